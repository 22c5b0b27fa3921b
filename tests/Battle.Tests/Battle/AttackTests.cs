/*
 * Checks how units choose a target, how often they strike and what a blow does, on a battlefield
 * where just the placed units stand. Some tests let whole frames run through Play, others move a
 * single unit by Step or call dealDamage directly, which leaves time out of it. Enemies start with
 * 1000 health, so the health that is missing tells how many blows have landed.
 */
namespace Varrow.Battle.Tests;

public class AttackTests
{
    [Theory]
    [InlineData(2, 3, 5)]           // at 0, 2 and 4 seconds
    [InlineData(0.2f, 3, 0.6f)]     // the blow is played faster
    [InlineData(0, 3, 0.32f)]       // nobody strikes more often than ten times a second
    public void Blows_follow_each_other_in_the_weapons_time(float interval, int blows, float seconds)
    {
        using var field = new BattleField();
        var hero = field.Hero(0, (IDs.ATT_BASE_MELEE_ATTACK, 10), (IDs.ATT_BASE_MELEE_RANGE, 3), (IDs.ATT_BASE_MELEE_ATTACK_SPD, interval));
        var enemy = field.Enemy(1.5f);
        field.Play(seconds);
        Assert.Equal(1000 - 10 * blows, enemy.getHealthController().getHp().ToInt());
        Assert.Equal(CHARACTER_STATE.ATTACK, hero.getCharacterState().getCurrentState());
    }

    /// <summary>
    /// Blows must follow game time and not frames. At speed 3 and 30 frames a second a frame
    /// carries 0.1 seconds of game time. A hero with an interval of 0.11 who waited for the next
    /// whole frame would strike every 0.2 seconds, about 100 times instead of 180.
    /// </summary>
    [Theory]
    [InlineData(1, 144)]
    [InlineData(1, 30)]
    [InlineData(3, 144)]
    [InlineData(3, 60)]
    [InlineData(3, 30)]         // also behind a covered window
    public void A_hero_strikes_as_often_on_every_screen(float speed, int framesPerSecond)
    {
        const float seconds = 20;
        foreach (var interval in new[] { 0.11f, 0.37f, 1.09f })
        {
            using var field = new BattleField();
            field.Hero(0, (IDs.ATT_BASE_MELEE_ATTACK, 1), (IDs.ATT_BASE_MELEE_RANGE, 3), (IDs.ATT_BASE_MELEE_ATTACK_SPD, interval));
            var enemy = field.Enemy(1.5f);
            GameProperties.getInstance().setGameSpeed(speed);
            // Counts real frames: at speed 3 and 30 frames a second, 20 / 3 * 30 gives 200 frames,
            // which make 20 seconds of game time.
            for (var frames = seconds / speed * framesPerSecond; frames > 0; frames--) field.Run.Frame(1f / framesPerSecond);
            var blows = 1000 - enemy.getHealthController().getHp().ToInt();
            // Each blow costs one health. For an interval of 0.37 the quotient is 54.05, so 53 to
            // 55 blows pass; the room is for the first and the last blow.
            Assert.InRange(blows, seconds / interval - 2, seconds / interval + 1);
        }
    }

    [Theory]
    [InlineData(IDs.HERO_KNIGHT)]
    [InlineData(IDs.HERO_HUNTER)]       // close by
    public void Who_is_blind_misses_and_so_does_who_strikes_at_a_dodger(int striker)
    {
        using var field = new BattleField();
        var hero = field.Hero(0, new Fighter(HeroType.CHAR_HERO, (IDs.ATT_BASE_MELEE_ATTACK, 10), (IDs.ATT_BASE_MELEE_RANGE, 3)), striker);
        var enemy = field.Enemy(1.5f);
        var plan = new AttackTactics { target = enemy, weapon = hero.getData().getMeleeAttack()! };
        hero.addEffect(this, ID.EFFECT_BLIND, 5, 100);
        hero.getAttackController().dealDamage(plan);
        Assert.Equal(1000, enemy.getHealthController().getHp().ToInt());
        // The blow in between must land, from 1000 to 990. It proves that the same plan can hit,
        // so that the misses before and after it come from the effects.
        hero.removeEffect(this, ID.EFFECT_BLIND);
        hero.getAttackController().dealDamage(plan);
        Assert.Equal(990, enemy.getHealthController().getHp().ToInt());
        enemy.addEffect(this, ID.EFFECT_EVASION, 5, 100);
        hero.getAttackController().dealDamage(plan);
        Assert.Equal(990, enemy.getHealthController().getHp().ToInt());
    }

    /// <summary>
    /// Only the enemy is stepped, so the heroes neither move nor strike back.
    /// </summary>
    [Fact]
    public void Who_is_in_reach_takes_over_from_whom_the_unit_walks_to_but_not_from_whom_it_strikes()
    {
        using var field = new BattleField();
        var enemy = field.Enemy(0, (IDs.ATT_BASE_MELEE_ATTACK, 1), (IDs.ATT_BASE_MELEE_RANGE, 2), (IDs.ATT_BASE_MELEE_ATTACK_SPD, 1), (IDs.ATT_BASE_MOVE_SPD, 1));
        var far = field.Hero(-9);
        var attack = enemy.getAttackController();
        BattleField.Step(0.3f, enemy);
        Assert.Same(far, attack.getCurrentEnemy());

        var near = field.Hero(-1.5f);
        enemy.getHit(new AttackInfo { killer = near, damage = 1 }, false);
        BattleField.Step(0.3f, enemy);
        Assert.Same(near, attack.getCurrentEnemy());

        // This hero strikes from the other side and is within the reach of 2 as well, since the
        // enemy has walked 0.6 at most. What keeps the enemy from turning to him is that it
        // already strikes the near one.
        var other = field.Hero(1.2f);
        enemy.getHit(new AttackInfo { killer = other, damage = 1 }, false);
        BattleField.Step(3, enemy);
        Assert.Same(near, attack.getCurrentEnemy());
    }

    [Fact]
    public void The_king_is_struck_when_nobody_else_stands()
    {
        using var field = new BattleField();
        var king = field.King(-1.5f);
        var enemy = field.Enemy(0, (IDs.ATT_BASE_MELEE_ATTACK, 1), (IDs.ATT_BASE_MELEE_RANGE, 2), (IDs.ATT_BASE_MELEE_ATTACK_SPD, 1), (IDs.ATT_BASE_MOVE_SPD, 1));
        BattleField.Step(0.3f, enemy);
        Assert.Same(king, enemy.getAttackController().getCurrentEnemy());
        // Unlike a hero, the king loses his attacker to a newcomer even while he is within its
        // reach.
        var hero = field.Hero(1.5f);
        BattleField.Step(2, enemy);
        Assert.Same(hero, enemy.getAttackController().getCurrentEnemy());
    }

    [Fact]
    public void A_blow_is_heard_when_it_lands()
    {
        using var field = new BattleField();
        FixedShell.Open();
        var enemy = field.Victim(2);
        Assert.NotEmpty(SoundManager.instance.SFXClips);
        field.Play(0.4f);                       // until its sources stand
        field.Knight(0);
        // The condition is asked before each frame, so the comparison holds frame by frame: a
        // sound that comes before the damage fails as much as one that comes after it.
        field.PlayUntil(() =>
        {
            Assert.Equal(enemy.Lost() > 0, field.Run.World.Sounds.Changes.ToArray().Any(change => change.Clip.Id == SoundIDs.SOUND_BATTLE_GENERAL_SLASH));
            return enemy.Lost() > 0;
        });
    }
}
