/*
 * Adds up the attributes of the unlocked artifacts into four sets: heroes, king, normal enemies
 * and bosses. updateBonusInfo gathers everything in the heroes' set, adds what quality power
 * yields, then moves the attributes named in the lists to the sets they belong to. The sets are
 * kept between calls, so they are only as fresh as the last update, and so is the quality cap,
 * which reads the heroes' set. The sums by attribute id go to the slots instead.
 */
namespace Varrow.Rules;

// What all artifacts add up to.
public sealed partial class ArtifactGroup
{
    // Attributes that leave the heroes' set for another one.
    private static ReadOnlySpan<int> ForKings =>
    [
        IDs.ATT_ARTIFACT_KING_DAMAGE, IDs.ATT_ARTIFACT_KING_CRIT_CHANCE, IDs.ATT_ARTIFACT_KING_CRIT_DAMAGE, IDs.ATT_ARTIFACT_KING_SPECIAL_DAMAGE,
        IDs.ATT_ARTIFACT_KING_UPGRADE_COST,
    ];
    private static ReadOnlySpan<int> OnEnemies => [IDs.ATT_ARTIFACT_ENEMY_DAMAGE, IDs.ATT_ARTIFACT_ENEMY_HEALTH];
    private static ReadOnlySpan<int> OnBosses => [IDs.ATT_ARTIFACT_BOSS_DAMAGE, IDs.ATT_ARTIFACT_BOSS_HEALTH, IDs.ATT_ARTIFACT_BOSS_GOLD];

    /// <summary>Dropped gold is counted from the set of who drops it.</summary>
    private static ReadOnlySpan<int> OnBoth =>
        [IDs.ATT_ARTIFACT_GOLD_PERCENTAGE, IDs.ATT_ARTIFACT_GOLDEN_MONSTER_GOLD, IDs.ATT_MYTHICAL_GOLDEN_MONSTER_WAVE_GOLD];

    private readonly BuffData mHeroArtifactBonus = new();
    private readonly BuffData mKingArtifactBonus = new();
    private readonly BuffData mEnemyArtifactBonus = new();
    private readonly BuffData mEnemyBossArtifactBonus = new();

    /// <summary>
    /// The getters hand out the live sets, which updateBonusInfo refills in place, so a caller that
    /// keeps one sees later changes.
    /// </summary>
    public BuffData getHeroArtifactBonus() => mHeroArtifactBonus;
    public BuffData getKingArtifactBonus() => mKingArtifactBonus;
    public BuffData getNormalEnemyArtifactBonus() => mEnemyArtifactBonus;
    public BuffData getEnemyBossArtifactBonus() => mEnemyBossArtifactBonus;

    /// <summary>Called whenever an artifact changes.</summary>
    public void updateBonusInfo()
    {
        var hero = mHeroArtifactBonus;
        // Without the reset, each call would add the same artifacts once more.
        hero.resetAllAtt();
        foreach (var slot in GetNormalArtifacts(true)) slot.fillTo(hero);
        foreach (var slot in GetMythArtifacts(true)) slot.fillTo(hero);

        // This must wait until both kinds are in, as the mythical attributes read below say how
        // much the normal artifacts' quality power is worth. The gold share must also be in before
        // the gold is copied to the enemies.
        var quality = GetTotalQP();
        hero.addAttribute(IDs.ATT_ARTIFACT_ATTACK_PERCENTAGE, LogicGeneral.calcPercentage(quality, hero.getAttribute(IDs.ATT_MYTHICAL_DAMAGE_FROM_QP)));
        hero.addAttribute(IDs.ATT_ARTIFACT_HP_PERCENTAGE, LogicGeneral.calcPercentage(quality, hero.getAttribute(IDs.ATT_MYTHICAL_HP_FROM_QP)));
        hero.addAttribute(IDs.ATT_ARTIFACT_GOLD_PERCENTAGE, LogicGeneral.calcPercentage(quality, hero.getAttribute(IDs.ATT_MYTHICAL_GOLD_FROM_QP)));

        mKingArtifactBonus.resetAllAtt();
        mEnemyArtifactBonus.resetAllAtt();
        mEnemyBossArtifactBonus.resetAllAtt();
        // All copies come before the first drop, since copy reads the heroes' set and would find
        // zeros afterwards. A gold total of 0.5 ends as 0.5 for normal enemies, 0.5 for bosses and
        // 0 for heroes.
        copy(ForKings, mKingArtifactBonus);
        copy(OnEnemies, mEnemyArtifactBonus);
        copy(OnBosses, mEnemyBossArtifactBonus);
        copy(OnBoth, mEnemyArtifactBonus);
        copy(OnBoth, mEnemyBossArtifactBonus);
        drop(ForKings);
        drop(OnEnemies);
        drop(OnBosses);
        drop(OnBoth);
    }

    /// <summary>The sum over the normal artifacts.</summary>
    public float GetTotalN_AttributeValue(int pAttId) => sumOf(pAttId, false);

    /// <summary>The sum over all artifacts.</summary>
    public float GetAttributeValue(int pId) => sumOf(pId, false) + sumOf(pId, true);

    public float GetTotalQP() => GetNormalArtifacts(true).Sum(slot => slot.qualityPower);

    /// <summary>The most quality power that one normal artifact can have, give or take its luck.</summary>
    public float GetQPCap() => LogicGeneral.calcBuffValue((float)Constants.QP_CAP, mHeroArtifactBonus.getAttribute(IDs.ATT_MYTHICAL_QPCAP_INCREASE));

    /// <summary>The same for all of them together.</summary>
    public BigNumberAlpha GetMaxQPCap() => BigNumberAlpha.Create(CountUsedSlot(false)) * GetQPCap();

    private float sumOf(int pId, bool pIsMyth)
    {
        // Read from the slots, so attributes that left the heroes' set still count here, while the
        // shares gained from quality power do not.
        var sum = 0f;
        foreach (ArtifactData slot in slotsOf(pIsMyth))
            if (slot.IsUnlock()) sum += slot.GetAttributeValue(pId, false);
        return sum;
    }

    private void copy(ReadOnlySpan<int> pIds, BuffData pTo)
    {
        foreach (var id in pIds) pTo.setAttribute(id, mHeroArtifactBonus.getAttribute(id));
    }

    private void drop(ReadOnlySpan<int> pIds)
    {
        foreach (var id in pIds) mHeroArtifactBonus.setAttribute(id, 0);
    }
}
