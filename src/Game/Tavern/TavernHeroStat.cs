/*
 * Lists a hero's attack and health figures under two headings. Each ShowData writes a new
 * StatSheet from the current hero and shows it in the rows that Build made, so no figures are kept
 * between refreshes. Attack and hit points come from AtRank, armor and resistance from the hero's
 * own getters, and the rest from Total or AttackTime.
 */
namespace Varrow.Game;

/// <summary>All figures of a hero with its rank, gear and skills.</summary>
public sealed partial class TavernHeroStat : DataView
{
    private Rows<StatLine> mStatLines = null!;
    private HeroData? mHero;

    protected override bool HasData => mHero != null;

    public void setData(HeroData hero)
    {
        mHero = hero;
        Refresh();
    }

    protected override void Build() => mStatLines = Kit.Rows(Object, new Spot(512, -94, 576, 644), StatLine.Template, 7);

    /// <summary>
    /// A hero without melee or ranged attacks gets 0 as the attack time, so that AddUnlessZero
    /// leaves the line out. Lines added with Add stay even at zero.
    /// </summary>
    protected override void ShowData() => new StatSheet()
        .AddTitle(Localization.ID.HERO_STATS_CAT_ATK)
        .AddUnlessZero(IDs.ATT_BASE_MELEE_ATTACK, AtRank(IDs.ATT_BASE_MELEE_ATTACK))
        .AddUnlessZero(IDs.ATT_BASE_RANGED_ATTACK, AtRank(IDs.ATT_BASE_RANGED_ATTACK))
        .AddUnlessZero(IDs.ATT_BASE_MELEE_ATTACK_SPD, LogicGeneral.hasMelee(mHero!) ? AttackTime(true) : 0)
        .AddUnlessZero(IDs.ATT_BASE_RANGED_ATTACK_SPD, LogicGeneral.hasRange(mHero!) ? AttackTime(false) : 0)
        .AddUnlessZero(IDs.ATT_BASE_MELEE_RANGE, Total(IDs.ATT_BASE_MELEE_RANGE))
        .AddUnlessZero(IDs.ATT_BASE_MAXIMUM_RANGE, Total(IDs.ATT_BASE_MAXIMUM_RANGE))
        .Add(IDs.ATT_BASE_CRITICAL_CHANCE, NumberText.Of(Total(IDs.ATT_BASE_CRITICAL_CHANCE)) + "%")
        .Add(IDs.ATT_BASE_CRITICAL_DAMAGE, "+" + NumberText.Of(Total(IDs.ATT_BASE_CRITICAL_DAMAGE)) + "%")
        .AddTitle(Localization.ID.HERO_STATS_CAT_HP)
        .Add(IDs.ATT_BASE_HP, AtRank(IDs.ATT_BASE_HP).GetKKKString())
        .Add(IDs.ATT_BASE_ARMOR, NumberText.Of(mHero!.getArmor()))
        .Add(IDs.ATT_BASE_RESISTANCE, NumberText.Of(mHero.getResistannce()))
        .ShowIn(mStatLines);

    private BigNumberAlpha AtRank(int attribute) => mHero!.GetValueAtRank(attribute, mHero.rank);
    /// <summary>
    /// Two decimals are kept: 1.237 becomes 1.24.
    /// </summary>
    private float AttackTime(bool isMelee) => MathUtils.round(mHero!.getAtkSpeed(isMelee), 2);
    private float Total(int attribute) => mHero!.GetAttributeValue(attribute, true);
}
