/*
 * Checks skills on units placed by hand in a BattleField, and the skill and king data in a bare
 * GameRun. The battle tests learn skills through PlaceKnight, start a cast or a blow, move time
 * with Step and read health, state or effect values. Step moves a single unit, while
 * field.Run.Frame moves the whole run, which the fireball needs after it has left the boss. The
 * data tests walk through heroes, levels and kings without any fight.
 */
using Varrow.Engine;

namespace Varrow.Game.Tests;

public class SkillTests
{
    /// <summary>
    /// Sets the skills at the given places of the hero's list to the level, then takes a knight
    /// from the pool and places him at 0 with that record.
    /// </summary>
    private static GameCharacterController PlaceKnight(BattleField field, int level, params int[] learnt)
    {
        var record = field.Run.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
        foreach (var place in learnt) record.GetSkills()![place].setLevel(level);
        return BattleField.Place(field.Game.getPoolsManager().obtainAllies(IDs.HERO_KNIGHT), record, 0);
    }

    /// <summary>Steps a unit and its animation as the frame does.</summary>
    private static void Step(GameCharacterController unit, float seconds)
    {
        // Fixed steps of 0.02 seconds; a rest smaller than one step still costs a whole one, so
        // time may run slightly over but not short.
        for (var left = seconds; left > 0; left -= 0.02f)
        {
            unit.getGameCharacterInfo().characterView!.Animate(0.02f);
            unit.onManagedUpdate(0.02f);
        }
    }

    [Fact]
    public void A_cast_strikes_at_its_moment_then_the_unit_fights_on_and_cools_down()
    {
        using var field = new BattleField();
        var knight = PlaceKnight(field, 1, 0);
        var near = field.Enemy(3);
        var far = field.Enemy(9);
        var skills = knight.getSkillController()!;
        var sword = skills.getSkillByIndex(0)!;
        // Only the skill at place 0 was given a level here, yet all eleven count.
        Assert.Equal(11, skills.getTotalSkill());

        Assert.True(knight.doSkillManual(0));
        Assert.Equal(CHARACTER_STATE.SKILL, knight.getCharacterState().getCurrentState());
        // Starting the cast must not hurt anybody yet; the blow belongs to a moment within the
        // casting time.
        Assert.Equal(1000, near.getHealthController().getHp().ToInt());
        // A tenth of a second beyond the cast, enough for the blow and for leaving the SKILL
        // state.
        Step(knight, sword.getCastingSeconds() + 0.1f);
        Assert.True(near.getHealthController().getHp() < 1000 && far.getHealthController().getHp() < 1000);
        Assert.NotEqual(CHARACTER_STATE.SKILL, knight.getCharacterState().getCurrentState());
        // The second try is refused because the skill is cooling down.
        Assert.False(knight.doSkillManual(0));
        Assert.InRange(sword.getCooldownSeconds(), 1, sword.getSkillCooldown());
    }

    [Fact]
    public void Who_falls_in_a_cast_does_not_go_on_with_it_in_the_next_life()
    {
        using var field = new BattleField();
        var knight = PlaceKnight(field, 1, 0);
        var enemy = field.Enemy(15);
        // Lets the deadly blow below land although the knight is casting.
        knight.getGameCharacterInfo().canReceiveDamageOnSkill = true;
        knight.doSkillManual(0);
        knight.lostHp(null, 1e5f);
        // Time passes while he is dead, then he is reset and made ready as for a new life.
        Step(knight, 3);
        knight.resetCharacter();
        knight.setCharacterReady(true).setInsideGameView(true);
        Step(knight, 2);
        Assert.NotEqual(CHARACTER_STATE.SKILL, knight.getCharacterState().getCurrentState());
        // A cast that had survived the reset would have cost this enemy health.
        Assert.Equal(1000, enemy.getHealthController().getHp().ToInt());
    }

    [Theory]
    [InlineData(new[] { 2f, 2.5f }, new[] { true, true })]          // straight ahead
    [InlineData(new[] { -3f, 20f }, new[] { true, false })]         // nobody ahead: towards the first
    public void Cleaving_cuts_all_before_the_knight_or_turns_to_the_first(float[] places, bool[] hit)
    {
        using var field = new BattleField();
        var knight = PlaceKnight(field, 5, 6);
        // False faces towards growing x: enemies at 2 and 2.5 are then ahead, and one at -3 is
        // behind.
        knight.turnFaceTo(false);
        var enemies = Array.ConvertAll(places, x => field.Enemy(x));
        // Puts the living enemies in the order of the case, so that the first of them is also the
        // target of the blow.
        field.Game.getAliveEnemies().Sort((a, b) => Array.IndexOf(enemies, a).CompareTo(Array.IndexOf(enemies, b)));
        AttackInfo blow = new() { killer = knight, damage = 5 };
        // True means that the skill has taken over the blow. In the second case the knight turns
        // to -3 and hits there, while 20 stays out of reach.
        Assert.True(knight.getSkillController()!.onReleaseDamage(ref blow, new AttackTactics { target = enemies[0], weapon = knight.getData().getMainAttackData()! }));
        Assert.Equal(hit, enemies.Select(enemy => enemy.getHealthController().getHp() < 1000));
    }

    [Fact]
    public void Passive_skills_lend_their_values_while_they_are_known()
    {
        using var field = new BattleField();
        // Place 3 in the knight's list is the shield mastery that is looked up by id below.
        var knight = PlaceKnight(field, 2, 3);
        var mastery = field.Run.Data.skillTreeGroup.GetSkill(IDs.HERO_KNIGHT, IDs.SHIELD_MASTERY)!;
        var chance = knight.getDurationEffectManager().getEffectValue(ID.EFFECT_BLOCK_CHANCE);
        Assert.Equal(mastery.GetAttributeValue(IDs.ATT_SKILL_BLOCK_CHANCE, true), chance);
        Assert.True(chance > 0);
        // The level is taken away from the record while the knight stands on the field; his block
        // chance must follow without placing him again.
        mastery.setLevel(0);
        Assert.Equal(0, knight.getDurationEffectManager().getEffectValue(ID.EFFECT_BLOCK_CHANCE));
    }

    [Fact]
    public void A_boss_casts_by_himself_and_his_fireball_hurts_less_further_out()
    {
        using var field = new BattleField();
        var data = field.Run.Data.enemiesGroup.getEnemyById(IDs.ENEMIES_14)!;
        var boss = BattleField.Place(field.Game.getPoolsManager().obtainEnemy(IDs.ENEMIES_14)!, data, 10);
        // True faces towards falling x, where both heroes stand: 4 away from the boss and 9.2
        // away.
        boss.turnFaceTo(true);
        // So much health lets both survive, and the loss can be read as 1e5 less what is left.
        var inner = field.Hero(6, (IDs.ATT_BASE_HP, 1e5f));
        var outer = field.Hero(0.8f, (IDs.ATT_BASE_HP, 1e5f));
        var fireball = boss.getSkillController()!.getSkillByIndex(0)!;
        fireball.doSkill();
        Step(boss, fireball.getCastingSeconds() + 0.1f);
        field.Run.Frame(0.1f);
        // Waits at most ten frames and stops at the first loss of health. Later frames would mix
        // burning into the damage of the impact.
        for (var i = 0; i < 10 && !inner.getHealthController().isLostHp(); i++) field.Run.Frame(0.1f);     // before anybody burns
        var (full, half) = (1e5f - inner.getHealthController().getHp(), 1e5f - outer.getHealthController().getHp());
        // The outer hero has to be hurt, but less than the inner one; no exact share is demanded.
        Assert.True(full > half && half > 0, $"{full} and {half}");
    }

    [Fact]
    public void The_tree_knows_what_comes_before_what()
    {
        using var run = new GameRun();
        var tree = run.Data.skillTreeGroup;
        foreach (var hero in run.Data.heroesGroup.mHeroesList)
        {
            var skills = tree.GetSkills(hero.getId())!;
            Assert.Equal(11, skills.Count);
            Assert.Equal([true, true, true], skills.Take(3).Select(skill => skill.isActiveType()));
            Assert.True(skills[0].baseData.isUltimate);
            // Two branches grow from the ultimate skill at place 0: places 1 and 2 both require
            // it, then 3 requires 1, 4 requires 2, 5 requires 3 and so on.
            for (var place = 1; place < skills.Count; place++)
                Assert.Equal(skills[Math.Max(0, place - 2)].baseData.id, skills[place].baseData.skillRequirement);
        }
    }

    /// <summary>Some skills subtract what the sheet says, others add it: a wrong sign would help the enemy.</summary>
    [Theory]
    [InlineData(IDs.FAERIE_FIRE, IDs.ATT_SKILL_ARMOR_REDUCTION, 1)]
    [InlineData(IDs.ACIDIC_POISON, IDs.ATT_SKILL_ARMOR_REDUCTION, 1)]
    [InlineData(IDs.ARMOR_BREAK, IDs.ATT_SKILL_ARMOR_REDUCTION, -1)]
    [InlineData(IDs.TEAR_GAS, IDs.ATT_SKILL_SLOW_ATTACK_SPEED, 1)]
    [InlineData(IDs.TEAR_GAS, IDs.ATT_SKILL_SLOW_MOVE_SPEED, -1)]
    [InlineData(IDs.LEG_SHOT, IDs.ATT_SKILL_SLOW_ATTACK_SPEED, 1)]
    [InlineData(IDs.LEG_SHOT, IDs.ATT_SKILL_SLOW_MOVE_SPEED, -1)]
    public void Signs_in_the_sheet_are_those_that_the_skills_expect(int skill, int attribute, int sign)
    {
        using var run = new GameRun();
        // The skill's owner is not given, so the heroes are searched until one has it; a skill
        // that nobody has makes First throw.
        var data = run.Data.heroesGroup.mHeroesList.Select(hero => run.Data.skillTreeGroup.GetSkill(hero.getId(), skill)).First(found => found != null)!;
        // Each level from 1 to the highest is checked, and a value of 0 fails too, because its
        // sign is 0.
        for (var level = 1; level <= data.getMaxLevel(); level++) Assert.Equal(sign, MathF.Sign(data.GetAttribute(attribute, false)!.GetValue(level)));
    }

    [Fact]
    public void Kings_who_are_not_tapping_never_gain_energy()
    {
        using var run = new GameRun();
        // Zero or a loss is allowed for each king; a positive value would fill his energy without
        // a tap.
        foreach (var king in run.Data.leadersGroup.GetLeaders()) Assert.True(king.GetAttributeValue(IDs.ATT_KING_ENERGY_PER_INACTIVE_SECOND, false) <= 0);
    }
}
