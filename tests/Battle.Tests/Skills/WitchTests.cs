/*
 * Tests the witch's skills by placing her at 0 on a battle field, adding units at chosen
 * distances, and reading their state after a cast, a hit or some seconds. Each test passes Place
 * the skill slots it is about, then acts through the field or through the skill itself. Time is
 * moved on by BattleField.Step for the units handed to it, so the expected numbers hold only with
 * these steps in this order.
 */
namespace Varrow.Battle.Tests;

/// <summary>Her attack is 100.</summary>
public sealed class WitchTests : IDisposable
{
    private const int Hex = 0, Charm = 1, PotionBrew = 2, EverlastingLove = 3, PowerOfLove = 5, Vulnerability = 6, Curse = 7;

    /// <summary>
    /// xUnit creates a new instance for each test case, so no unit or skill level carries over from
    /// one case to the next.
    /// </summary>
    private readonly BattleField field = new();

    public void Dispose() => field.Dispose();

    [Fact]
    public void A_hexed_enemy_is_a_pig_for_a_while_and_has_thin_skin()
    {
        var witch = Place(Hex, Vulnerability);
        // The lists below name exactly who is hexed, so the cast must not depend on luck.
        field.MakeCertain(IDs.HERO_WITCH, Hex, IDs.ATT_SKILL_HEX_CHANCE);
        var enemies = new[] { field.Victim(2), field.Victim(3), Gold(4) };
        field.Cast(witch, Hex);
        Assert.Equal([false, true, false], enemies.Select(IsPig));
        enemies[1].getHit(new AttackInfo { killer = witch, damage = 100 }, true);
        // The hit of 100 costs 120, a fifth more, because the target is hexed and Vulnerability
        // was placed too.
        Assert.Equal(120, enemies[1].Lost());

        field.Cast(witch, Hex);
        Assert.Equal([true, true, false], enemies.Select(IsPig));
        BattleField.Step(9, enemies);
        Assert.DoesNotContain(enemies, IsPig);

        bool IsPig(GameCharacterController unit) => unit.getGameCharacterInfo() != unit.getDefaultCharacterInfo();
    }

    [Fact]
    public void The_weak_fall_in_love_and_fight_for_her()
    {
        var witch = Place(Charm, EverlastingLove, PowerOfLove);
        // 501 and 499 lie on either side of the limit for being charmed. The boss further down has
        // 1 health and still stays an enemy, so low health alone is not enough.
        var strong = field.Enemy(2, (IDs.ATT_BASE_HP, 501));
        var weak = field.Enemy(3, (IDs.ATT_BASE_HP, 499), (IDs.ATT_BASE_MELEE_ATTACK, 100));
        var gold = Gold(4);
        var boss = BattleField.Place(field.Game.getPoolsManager().obtainEnemy(Skilled.Ogre)!, field.Run.Data.enemiesGroup.getEnemyById(Skilled.Ogre)!, 5);
        boss.getHealthController().resetData(1, false);
        field.Cast(witch, Charm);
        Assert.Equal([GameCharacterType.ENEMY, GameCharacterType.ALLIES, GameCharacterType.ENEMY, GameCharacterType.ENEMY],
            new[] { strong, weak, gold, boss }.Select(unit => unit.getCharacterType()));
        Assert.Equal(130, weak.getMainDamage().ToInt());
        BattleField.Step(5.2f, weak);
        // The extra 30 damage ends first, by 5.2 seconds, while he is still on her side. By 6.5
        // seconds in all he retreats.
        Assert.Equal((100, GameCharacterType.ALLIES), (weak.getMainDamage().ToInt(), weak.getCharacterType()));
        BattleField.Step(1.3f, weak);
        Assert.True(weak.getCharacterState().isState(CHARACTER_STATE.RETREAT));
    }

    [Theory]
    [InlineData(2, 3, 3, 1, 1)]     // one for each side
    [InlineData(5, 4, 1, 4, 1)]     // when a side has no more takers, the other one gets the rest
    [InlineData(5, 1, 2, 1, 2)]     // and nobody gets two
    public void Potions_go_to_both_sides_by_turns(int potions, int foes, int friends, int foesServed, int friendsServed)
    {
        var witch = Place(PotionBrew);
        field.Run.Data.skillTreeGroup.GetSkills(IDs.HERO_WITCH)![PotionBrew].Given(new Attribute(IDs.ATT_SKILL_MAXIMUM_TARGET, potions));
        // Starts at 1 because the witch counts as a friend herself: with friends = 3 only two
        // heroes are added, at -1 and -2.
        for (var i = 1; i < friends; i++) field.Hero(-i);
        for (var i = 0; i < foes; i++) field.Victim(2 + i);
        var brew = field.Cast(witch, PotionBrew);
        Assert.Equal((foesServed, friendsServed), (Served(field.Game.getAliveEnemies()), Served(field.Game.getAliveTroops())));

        // Counts units, not effects, so a unit with two potions would show up as one too few
        // served.
        int Served(List<GameCharacterController> army) => army.Count(unit => unit.getDurationEffectManager().getEffectList().Exists(entry => entry.castSource == brew));
    }

    [Fact]
    public void Some_potions_are_as_strong_as_she_is()
    {
        var witch = Place(PotionBrew);
        var (friend, foe) = (field.Hero(-2), field.Victim(3));
        var brew = witch.getSkillController()!.getSkill<A3Skill03_PotionBrew>()!;
        brew.buff(friend, 5, 5);
        friend.lostHp(null, 600);
        // 600 is taken and 100 is lost, so the potion absorbed 500, five times her attack.
        Assert.Equal(100, friend.Lost());
        brew.debuff(foe, 5, 2);
        BattleField.Step(1.1f, foe);
        Assert.Equal(100, foe.Lost());
    }

    [Fact]
    public void Whom_she_attacks_strikes_more_weakly()
    {
        var witch = Place(Curse);
        var enemy = field.Enemy(3, (IDs.ATT_BASE_HP, 10000), (IDs.ATT_BASE_MELEE_ATTACK, 100));
        // Nothing is cast here: half a second of her own acting is enough to bring the enemy's 100
        // down to 92.
        BattleField.Step(0.5f, witch);
        Assert.Equal(92, enemy.getMainDamage().ToInt());
    }

    private GameCharacterController Place(params int[] slots) => field.Shooter(IDs.HERO_WITCH, 0, slots);

    private GameCharacterController Gold(float x) => field.Enemy(x, new Fighter(HeroType.CHAR_MONSTER) { Id = IDs.ENEMIES_99 });
}
