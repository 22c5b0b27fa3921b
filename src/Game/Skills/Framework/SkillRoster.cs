namespace Varrow.Game;

/// <summary>Makes the skills of a unit, in the order of its rows in the sheet.</summary>
internal static class SkillRoster
{
    /// <summary>Empty for heroes who fight without skills.</summary>
    public static SkillBehavior[] OfHero(int heroId) => heroId switch
    {
        IDs.HERO_KNIGHT =>
        [
            new A4Skill01_HolySword(), new A4Skill02_ShieldBash(), new A4Skill03_PiercingStrike(), new A4Skill04_ShieldMastery(),
            new A4Skill05_DivineBlessing(), new A4Skill06_ProtectLadies(), new A4Skill07_CleaveAttack(), new A4Skill08_Gallantry(),
            new A4Skill09_PowerfullLunge(), new A4Skill10_ShinningArmor(), new A4Skill11_BlockCounter(),
        ],
        _ => [],
    };

    /// <summary>Bosses have one.</summary>
    public static SkillBehavior? OfEnemy(int enemyId) => enemyId switch
    {
        IDs.ENEMIES_4 => new E5Skill01_Teetotum(),
        IDs.ENEMIES_9 => new E10Skill01_StoneGaze(),
        IDs.ENEMIES_14 => new E15Skill01_Fireball(),
        _ => null,
    };
}
