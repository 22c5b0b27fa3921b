namespace Varrow.Battle.Tests;

public class LearningTests
{
    private const int FirstPassive = 3, Heroes = 8;

    public static TheoryData<int> AllHeroes => [.. Enumerable.Range(0, Heroes)];

    /// <summary>The screen with the skills stays open while a won stage is cheered, and while a lesson stops the battle.</summary>
    [Theory]
    [MemberData(nameof(AllHeroes))]
    public void What_a_hero_learns_between_two_fights_counts_as_if_he_had_learnt_it_in_one(int hero)
    {
        var inFight = Learn(hero, GAME_STATE.RUNNING);
        foreach (var state in (int[])[GAME_STATE.WIN, GAME_STATE.PAUSE]) Assert.Equal(inFight, Learn(hero, state));
    }

    /// <returns>After each of his passive skills, how strong he is, a comrade and an enemy.</returns>
    private static string[] Learn(int hero, int state)
    {
        using var field = new BattleField();
        var comrade = (hero + 1) % Heroes;
        field.Run.Mode.equipHero(0, hero);
        field.Run.Mode.equipHero(1, comrade);
        field.King(-6);
        GameCharacterController[] units = [field.Game.getHero(hero)!, field.Game.getHero(comrade)!, field.Enemy(20, (IDs.ATT_BASE_MELEE_ATTACK, 100))];
        field.Game.setGameState(state);
        return [.. field.Run.Data.skillTreeGroup.GetSkills(hero)!.Skip(FirstPassive).Select(skill =>
        {
            skill.setLevel(1);
            TGame.raiseEvent(new CharacterSkillUpgrade(skill));
            return $"{skill.GetName()}: {string.Join("; ", units.Select(Describe))}";
        })];
    }

    private static string Describe(GameCharacterController unit)
    {
        var effects = unit.getDurationEffectManager().getEffectList().Select(entry => $"effect {entry.effect.getId()} of {entry.effect.getEffectValue()}");
        return string.Join(", ", effects.Prepend($"{unit.getMainDamage()} damage, {unit.getMaxHp()} hit points, {unit.getArmor()} armour"));
    }
}
