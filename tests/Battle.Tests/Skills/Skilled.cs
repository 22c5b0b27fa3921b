/*
 * Supplies the skill tests with fighters of known strength and with ways to cast and measure.
 * Learned writes the levels into the run's data and then places the hero; Knight and Shooter go
 * through it with different weapons. Cast plays a skill frame by frame until its animation ends,
 * after which Lost and Effect read the outcome. Levels stay in the field's run, so they also hold
 * for a hero of the same id placed there later.
 */
namespace Varrow.Battle.Tests;

/// <summary>Puts units with learnt skills on the field.</summary>
internal static class Skilled
{
    public const int Ogre = IDs.ENEMIES_4, Cobra = IDs.ENEMIES_9, Baron = IDs.ENEMIES_14;

    /// <summary>
    /// With 100 per blow a loss reads as a percentage of the weapon's damage: 250 lost means 250 %.
    /// </summary>
    private static readonly (int, float)[] Sword =
        [(IDs.ATT_BASE_MELEE_ATTACK, 100), (IDs.ATT_BASE_MELEE_RANGE, 3), (IDs.ATT_BASE_MELEE_ATTACK_SPD, 1), (IDs.ATT_BASE_HP, 10000)];

    private static readonly (int, float)[] Gun =
        [(IDs.ATT_BASE_RANGED_ATTACK, 100), (IDs.ATT_BASE_MAXIMUM_RANGE, 8), (IDs.ATT_BASE_RANGED_ATTACK_SPD, 1), (IDs.ATT_BASE_HP, 10000)];

    /// <summary>He strikes with 100.</summary>
    /// <param name="slots">What he has learnt, at level 1.</param>
    public static GameCharacterController Knight(this BattleField field, float x, params int[] slots) =>
        field.Learned(IDs.HERO_KNIGHT, Sword, x, slots);

    /// <summary>The same for those who shoot: 100 from 8 steps away.</summary>
    public static GameCharacterController Shooter(this BattleField field, int hero, float x, params int[] slots) => field.Learned(hero, Gun, x, slots);

    public static void Learn(this BattleField field, int hero, params int[] slots)
    {
        var skills = field.Run.Data.skillTreeGroup.GetSkills(hero)!;
        // Written directly, so neither points nor earlier skills are needed.
        foreach (var slot in slots) skills[slot].setLevel(1);
    }

    /// <summary>A skill that cannot fail.</summary>
    public static void MakeCertain(this BattleField field, int hero, int slot, int chance)
    {
        var skill = field.Run.Data.skillTreeGroup.GetSkills(hero)![slot];
        // A wrong slot or attribute fails here, instead of giving the skill a chance that it did
        // not have.
        Assert.NotNull(skill.GetAttribute(chance, false));
        skill.Given(new Attribute(chance, 100));
    }

    public static GameCharacterController Boss(this BattleField field, float x, int id)
    {
        // The skill has to be in the data before the enemy is placed.
        KnownNumbers.GiveBossSkill(field.Run.Data, id);
        return field.Enemy(x, new Fighter(HeroType.CHAR_MONSTER, Sword) { Id = id }, id);
    }

    public static float Effect(this GameCharacterController unit, int id) => unit.getDurationEffectManager().getEffectValue(id);

    /// <summary>
    /// Enough hit points to outlive the casts, and a round number for shares: 1 % is 100.
    /// </summary>
    public static GameCharacterController Victim(this BattleField field, float x) => field.Enemy(x, (IDs.ATT_BASE_HP, 10000));

    /// <summary>What the unit has lost so far.</summary>
    public static int Lost(this GameCharacterController unit) => (unit.getMaxHp() - unit.getHealthController().getHp()).ToInt();

    /// <summary>Casts one skill, to the end of its animation.</summary>
    public static SkillBehavior Cast(this BattleField field, GameCharacterController caster, int slot)
    {
        var skill = caster.getSkillController()!.getSkillByIndex(slot)!;
        skill.doSkill();
        // doSkill must change the state at once. If the skill did not start, the loop below would
        // end immediately and the test would measure nothing.
        Assert.True(caster.getCharacterState().isState(CHARACTER_STATE.SKILL));
        // Gives up after 5 seconds, about 300 frames, so a cast that hangs fails in the next
        // assertion instead of looping for ever.
        for (var left = 5f; left > 0 && caster.getCharacterState().isState(CHARACTER_STATE.SKILL); left -= 1 / 60f) field.Run.Frame(1 / 60f);
        Assert.False(caster.getCharacterState().isState(CHARACTER_STATE.SKILL));
        return skill;
    }

    private static GameCharacterController Learned(this BattleField field, int hero, (int, float)[] weapon, float x, int[] slots)
    {
        // Learnt before the hero is placed, so no upgrade event has to be raised for him.
        field.Learn(hero, slots);
        return field.Hero(x, new Fighter(HeroType.CHAR_HERO, weapon) { Id = hero }, hero);
    }
}
