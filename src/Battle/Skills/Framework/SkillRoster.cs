namespace Varrow.Battle;

/// <summary>Makes the skills of a unit, in the order of its rows in the sheet.</summary>
internal static class SkillRoster
{
    /// <summary>Empty for heroes who fight without skills.</summary>
    public static SkillBehavior[] OfHero(int heroId) => heroId switch
    {
        IDs.HERO_DRYAD =>
        [
            new A1Skill01_HealingFairy(), new A1Skill02_LivingArmor(), new A1Skill03_FairyDust(), new A1Skill04_Thorns(),
            new A1Skill05_DustSpreading(), new A1Skill06_FairyBlessing(), new A1Skill07_FaerieFire(), new A1Skill08_NatureProtection(),
            new A1Skill09_FairyTrick(), new A1Skill10_FairyBond(), new A1Skill11_EntanglingVines(),
        ],
        IDs.HERO_MUSKETEER =>
        [
            new A2Skill01_Sniper(), new A2Skill02_Buckshot(), new A2Skill03_AnimedShot(), new A2Skill04_ArmorBullet(),
            new A2Skill05_SpreadFire(), new A2Skill06_HeadShot(), new A2Skill07_QuickReload(), new A2Skill08_CarefulAim(),
            new A2Skill09_FixBayonet(), new A2Skill10_LongBarrel(), new A2Skill11_QuickFeet(),
        ],
        IDs.HERO_WITCH =>
        [
            new A3Skill01_Hex(), new A3Skill02_Charm(), new A3Skill03_PotionBrew(), new A3Skill04_EverlastingLove(),
            new A3Skill05_CounterMagic(), new A3Skill06_PowerOfLove(), new A3Skill07_Vulnerability(), new A3Skill08_Curse(),
            new A3Skill09_PotentMixture(), new A3Skill10_SpellCharning(), new A3Skill11_Prophecy(),
        ],
        IDs.HERO_KNIGHT =>
        [
            new A4Skill01_HolySword(), new A4Skill02_ShieldBash(), new A4Skill03_PiercingStrike(), new A4Skill04_ShieldMastery(),
            new A4Skill05_DivineBlessing(), new A4Skill06_ProtectLadies(), new A4Skill07_CleaveAttack(), new A4Skill08_Gallantry(),
            new A4Skill09_PowerfullLunge(), new A4Skill10_ShinningArmor(), new A4Skill11_BlockCounter(),
        ],
        IDs.HERO_LION =>
        [
            new A5Skill01_Rage(), new A5Skill02_Pounce(), new A5Skill03_Roar(), new A5Skill04_Hook(),
            new A5Skill05_ThickFur(), new A5Skill06_CounterPunch(), new A5Skill07_Anger(), new A5Skill08_SelfControl(),
            new A5Skill09_Resilence(), new A5Skill10_PackLeader(), new A5Skill11_LionCourage(),
        ],
        IDs.HERO_DUELIST =>
        [
            new A6Skill01_EnGrade(), new A6Skill02_SnackTime(), new A6Skill03_CallGift(), new A6Skill04_ProteinRich(),
            new A6Skill05_LavishGift(), new A6Skill06_Riposte(), new A6Skill07_FootWork(), new A6Skill08_ChinArmor(),
            new A6Skill09_Cuteness(), new A6Skill10_DeadlyHunter(), new A6Skill11_TalkingRich(),
        ],
        IDs.HERO_CANNONEER =>
        [
            new A7Skill01_BigBangShot(), new A7Skill02_GrapeShot(), new A7Skill03_SmokeBomb(), new A7Skill04_ExplosiveShell(),
            new A7Skill05_HeavyBall(), new A7Skill06_BigBlast(), new A7Skill07_Ballistics(), new A7Skill08_ShellShock(),
            new A7Skill09_TearGas(), new A7Skill10_BurningOil(), new A7Skill11_ArmorBreak(),
        ],
        IDs.HERO_HUNTER =>
        [
            new A8Skill01_RainArrow(), new A8Skill02_PoisonArrow(), new A8Skill03_TakeAim(), new A8Skill04_ParalyzingPoison(),
            new A8Skill05_LegShot(), new A8Skill06_AcidicPoison(), new A8Skill07_ArmShot(), new A8Skill08_HunterInstinct(),
            new A8Skill09_PurseShot(), new A8Skill10_WellPrepared(), new A8Skill11_MultiShot(),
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
