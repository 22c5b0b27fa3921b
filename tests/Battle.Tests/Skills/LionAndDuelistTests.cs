/*
 * Checks the skills of two melee heroes, both those they cast and those that act on blows, deaths
 * and new waves. Most tests get their hero from Place, which teaches, equips and positions him
 * with 1000 hit points; the exact health figures rest on that number. Some cast by hand, others
 * only let time pass and rely on the hero to use his skill himself. Chances are made certain
 * before the hero is placed.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public sealed class LionAndDuelistTests : IDisposable
{
    private const int Lion = IDs.HERO_LION, Duelist = IDs.HERO_DUELIST;

    private readonly BattleField field = new();

    public void Dispose() => field.Dispose();

    [Fact]
    public void What_heroes_always_bring_counts_from_the_first_wave_on()
    {
        // Learnt before the heroes enter the field, and no wave is started, so the effects have to
        // come from the reset alone.
        field.Learn(Lion, 3, 9);
        field.Run.Mode.equipHero(0, IDs.HERO_KNIGHT);
        field.Run.Mode.equipHero(1, Lion);
        field.Run.Mode.equipKing(0);
        field.Game.setGameState(GAME_STATE.HOME);
        field.Game.resetGame(field.Run.Mode.CurrentStageData);
        var (knight, lion) = (field.Game.getHero(IDs.HERO_KNIGHT)!, field.Game.getHero(Lion)!);
        Assert.Equal((8, 10, 10), (lion.Effect(ID.EFFECT_STUN_CHANCE), lion.Effect(ID.EFFECT_BUFF_DAMAGE), knight.Effect(ID.EFFECT_BUFF_DAMAGE)));
        // The bonus he lends the knight lasts only as long as he lives.
        lion.onDeath(null);
        Assert.Equal(0, knight.Effect(ID.EFFECT_BUFF_DAMAGE));
    }

    [Fact]
    public void A_gift_is_worth_the_wave_in_which_it_is_called()
    {
        var duelist = Place(Duelist, 2);
        var gift = duelist.getSkillController()!.getSkill<A6Skill03_CallGift>()!;
        // The rich wave comes first. If the gift kept its worth from there, the gold would pass
        // the upper limit after the cast in stage 1.
        Meet(300);
        Meet(1);
        field.Cast(duelist, 2);
        Assert.InRange(field.Gold, 1, 1000);

        void Meet(int stage)
        {
            field.Run.Mode.CurrentStageData.matchInfo(1, stage, 0);
            field.Game.startWave(field.Run.Mode.CurrentStageData, false);
            // Also makes the skill look for a target in each of the two waves, the moment at which
            // a worth could be remembered.
            Assert.True(gift.hasTarget());
        }
    }

    [Fact]
    public void Hits_charge_the_lion_for_his_rage()
    {
        var lion = Place(Lion, 0, 7, 8);
        for (var hit = 0; hit < 9; hit++) lion.lostHp(null, 1);
        // Nine hits, but the charge stops at seven.
        Assert.Equal(7, lion.getSkillController()!.getSkill<A5Skill01_Rage>()!.attackCharge);
        Assert.Equal(0, lion.Effect(ID.EFFECT_BUFF_DAMAGE));

        Assert.True(lion.doSkillManual(0));
        BattleField.Step(1.3f, lion);
        // A hit during the rage must not alter the effects checked next.
        lion.lostHp(null, 1);
        // All three divide evenly by the seven charges: 8, -3 and 0.5 for one. The negative attack
        // speed makes him faster.
        Assert.Equal((56, -21, 3.5f), (lion.Effect(ID.EFFECT_BUFF_DAMAGE), lion.Effect(ID.EFFECT_ATTACK_SPEED), lion.Effect(ID.EFFECT_HP_REGEN_PERCENTAGE)));
        BattleField.Step(10, lion);
        Assert.Equal(0, lion.Effect(ID.EFFECT_BUFF_DAMAGE));
    }

    [Fact]
    public void The_lion_survives_a_deadly_hit_but_nothing_wakes_the_dead()
    {
        field.MakeCertain(Lion, 5, IDs.ATT_SKILL_COUNTER_CHANCE);
        field.MakeCertain(Lion, 10, IDs.ATT_SKILL_AVOID_DEATH_CHANCE);
        var lion = Place(Lion, 5, 10);
        var enemy = field.Enemy(1, (IDs.ATT_BASE_MELEE_ATTACK, 1));
        lion.getHealthController().subtractHp(500);
        Strike(lion, enemy, 5000);
        // The blow of 5000 would kill him at 500. Instead he ends with 600, and this blow is not
        // countered, for the enemy is unhurt. The small one that follows is.
        Assert.Equal((600, 1000), (Health(lion), Health(enemy)));
        Strike(lion, enemy, 1);
        Assert.True(Health(enemy) < 1000);

        // Now he is dead before the blow falls, so the same certain chance must not raise him.
        lion.onDeath(null);
        lion.getHealthController().subtractHp(5000);
        Strike(lion, enemy, 5000);
        Assert.True(lion.getHealthController().isOutOfHp());
    }

    [Fact]
    public void The_lion_leaps_onto_his_enemy_and_stuns_him()
    {
        var lion = Place(Lion, 1);
        var enemy = field.Enemy(2.2f, (IDs.ATT_BASE_HP, 1e6f));
        field.Play(0.75f);
        // He lands with his position on the enemy's near edge, half a width before the centre.
        Assert.Equal(enemy.Object.Position.X - enemy.getCollisionRect().Size.X / 2, lion.Object.Position.X, 0.05f);
        Assert.True(enemy.getCharacterState().isState(CHARACTER_STATE.BLOCK));
        // So many hit points let the enemy outlive the leap; the tolerance covers float rounding
        // at that size.
        Assert.Equal(1e6f - 2 * lion.getDamage(true, false).readableValue, Health(enemy), 1f);
        field.Play(1.5f);
        Assert.True(enemy.getCharacterState().isState(CHARACTER_STATE.BLOCK));
        Assert.False(lion.getGameCharacterInfo().ghostTrail!.Object.IsActive);
    }

    [Fact]
    public void A_leap_that_a_victory_cuts_short_leaves_no_trail()
    {
        var lion = Place(Lion, 1);
        var trail = lion.getGameCharacterInfo().ghostTrail!.Object;
        // Started directly, so that the victory comes in mid-leap, before its normal end could
        // switch the trail off.
        lion.getSkillController()!.getSkillByIndex(1)!.doSkill();
        Assert.True(trail.IsActive);
        lion.setToWin();
        Assert.False(trail.IsActive);
    }

    [Fact]
    public void A_roar_draws_the_enemies_around_and_shields_the_lion()
    {
        var lion = Place(Lion, 2);
        var (near, far) = (field.Enemy(4, (IDs.ATT_BASE_MELEE_ATTACK, 1)), field.Enemy(8, (IDs.ATT_BASE_MELEE_ATTACK, 1)));
        lion.updateBattleLogic(0.02f);
        Assert.Equal(30, lion.Effect(ID.EFFECT_SHIELD_PERCENTAGE));
        // Joins after the roar. He is nearer to the enemy at 4 than the lion is, 3.5 against 4, so
        // only the roar explains that this one goes for the lion.
        var friend = field.Hero(7.5f);
        foreach (var enemy in new[] { near, far }) enemy.updateBattleLogic(0.3f);
        Assert.Equal((lion, friend), (near.getAttackController().getCurrentEnemy(), far.getAttackController().getCurrentEnemy()));
    }

    [Fact]
    public void The_duelist_snacks_when_he_is_low()
    {
        var duelist = Place(Duelist, 1, 3);
        field.Enemy(30);
        duelist.getHealthController().subtractHp(600);
        field.Play(1);
        // At 400 of 1000 he does not eat yet. At 200 he does, and the snack brings 300 and the
        // damage bonus.
        Assert.Equal(400, Health(duelist));
        duelist.getHealthController().subtractHp(200);
        field.Play(1);
        Assert.Equal((500, 20), (Health(duelist), duelist.Effect(ID.EFFECT_BUFF_DAMAGE)));
    }

    [Fact]
    public void The_duelist_calls_a_share_of_the_wave_but_at_least_one_coin()
    {
        Place(Duelist, 2);
        field.Enemy(30);
        // He calls the gift by himself within this second.
        field.Play(1);
        Assert.Equal(1, field.Gold);
    }

    [Theory]
    [InlineData(true, false, 900)]
    [InlineData(false, false, 1000)]
    [InlineData(true, true, 1000)]
    public void A_dodged_blow_from_near_comes_back(bool isMelee, bool fromSkill, int left)
    {
        field.MakeCertain(Duelist, 5, IDs.ATT_SKILL_EVADE_COUNTER_CHANCE);
        field.MakeCertain(Duelist, 6, IDs.ATT_COMMON_DODGE_CHANCE);
        var duelist = Place(Duelist, 5, 6);
        // Near and armed with both weapons in every case, so the outcome depends on the blow and
        // not on who stands where.
        var enemy = field.Enemy(1, (IDs.ATT_BASE_MELEE_ATTACK, 1), (IDs.ATT_BASE_RANGED_ATTACK, 1));
        var weapon = isMelee ? enemy.getData().getMeleeAttack() : enemy.getData().getRangeAttack();
        duelist.getHit(new AttackInfo { killer = enemy, damage = 100, weapon = weapon, fromSkill = fromSkill }, false);
        // He dodges all three blows, but only the melee one that is not from a skill is returned,
        // with its full 100.
        Assert.Equal((1000, left), (Health(duelist), Health(enemy)));
    }

    [Fact]
    public void Who_bleeds_suffers_more_from_critical_hits()
    {
        field.MakeCertain(Duelist, 7, IDs.ATT_SKILL_BLEEDING_CHANCE);
        var duelist = Place(Duelist, 7, 9);
        var enemy = field.Enemy(1, (IDs.ATT_BASE_HP, 1e6f));
        var tactics = new AttackTactics { target = enemy, weapon = duelist.getData().getMainAttackData()! };
        Assert.Equal((100, 100), (Damage(true), Damage(false)));

        var hit = new AttackInfo { killer = duelist, damage = 1 };
        // False leaves the blow to the caller, so the test delivers it with getHit. The enemy
        // bleeds only after both calls.
        Assert.False(duelist.getSkillController()!.onReleaseDamage(ref hit, tactics));
        enemy.getHit(hit, false);
        Assert.Equal((130, 100), (Damage(true), Damage(false)));
        var before = Health(enemy);
        BattleField.Step(1.1f, enemy);
        // The 1.1 seconds hold one loss of blood, as large as the duelist's main damage.
        Assert.Equal(duelist.getMainDamage().readableValue, before - Health(enemy), 1f);

        float Damage(bool isCritical)
        {
            // Starts from 100 at every call and is changed through the reference, so the result
            // reads as a percentage and nobody is hurt.
            BigNumberAlpha damage = 100;
            duelist.getSkillController()!.onCalcReleaseDamage(tactics, isCritical, ref damage);
            return damage.readableValue;
        }
    }

    [Fact]
    public void Nobody_strikes_hard_while_the_duelist_lives()
    {
        // One enemy is there before the duelist and one comes after him, announced by hand; both
        // have to lose 6 of their 100 and get them back at his death.
        var early = field.Enemy(3, (IDs.ATT_BASE_MELEE_ATTACK, 100));
        var duelist = Place(Duelist, 8);
        var late = field.Enemy(4, (IDs.ATT_BASE_MELEE_ATTACK, 100));
        TGame.raiseEvent(new GameCharacterSpawn(late));
        Assert.Equal((94, 94), (early.getMainDamage().ToInt(), late.getMainDamage().ToInt()));
        duelist.onDeath(null);
        Assert.Equal((100, 100), (early.getMainDamage().ToInt(), late.getMainDamage().ToInt()));
    }

    private static int Health(GameCharacterController unit) => unit.getHealthController().getHp().ToInt();

    private static void Strike(GameCharacterController target, GameCharacterController by, float damage) =>
        target.getHit(new AttackInfo { killer = by, damage = damage, weapon = by.getData().getMeleeAttack() }, true);

    /// <summary>In the first place, with a thousand hit points, next to a king who is far away.</summary>
    /// <param name="skills">By their places in the tree.</param>
    private GameCharacterController Place(int hero, params int[] skills)
    {
        field.Learn(hero, skills);
        field.Run.Mode.equipHero(0, hero);
        // Comes after learning and equipping; only then is the hero fetched from the game.
        field.King(-6);
        var unit = field.Game.getHero(hero)!;
        unit.Object.Position = new Vector3(0, BattleField.Y, 0);
        // His standing position has to move along with him, or the two would disagree.
        unit.setStandingPosition(unit.Object.Position).setInsideGameView(true).setToIdle();
        unit.getHealthController().resetData(1000, false);
        return unit;
    }
}
