/*
 * Shows a hero's card progress, attack and hit points, and animates the figures when they change.
 * setData keeps the hero and refreshes; ShowData then fills the bar and compares the new figures
 * with those kept in shown. The same hero with other figures counts from old to new, while another
 * hero's figures appear at once. Write draws both cases, the second with a share of 1.
 */
namespace Varrow.Game;

/// <summary>Below a hero: the cards for its next rank, attack and hit points. What grows counts up.</summary>
public sealed class HeroSummary : DataView
{
    private const float CountSeconds = 0.6f;

    private ProgressBar mRankBar = null!;
    private Label attack = null!, hitPoints = null!;
    private HeroData? hero;
    /// <summary>
    /// The figures last aimed at, which a running count may not have reached yet. Together with
    /// shownOf it tells growth from a mere change of hero.
    /// </summary>
    private (BigNumberAlpha Melee, BigNumberAlpha Ranged, BigNumberAlpha Hp) shown;
    private HeroData? shownOf;

    protected override bool HasData => hero != null;

    public void setData(HeroData pHero)
    {
        hero = pHero;
        Refresh();
    }

    /// <summary>Melee and ranged attack, each only if there is one.</summary>
    public static string WriteAttack(BigNumberAlpha melee, BigNumberAlpha ranged, Func<BigNumberAlpha, string> write) =>
        Utils.JoinString("/", melee > BigNumberAlpha.Zero ? write(melee) : "", ranged > BigNumberAlpha.Zero ? write(ranged) : "");

    protected override void Build()
    {
        Kit.Field(Object, Spot.Fill());
        Kit.Words(Object, new Spot(-97, 51, 198, 32), "", 24, Align.Center).Says(Localization.ID.CARDS).Tint = KitColors.Secondary;
        mRankBar = Kit.RankBar(Object, new Spot(-97, 0, 198, 48), gap: 13, fill: "white");
        // Keeps a sliver of colour visible when few or no cards are collected.
        mRankBar.minFill = 0.1f;
        Kit.Round(Object, new Spot(28, 0, 5, 112), KitColors.Tan, 2);
        Kit.Paragraph(Object, new Spot(154, 47, 216, 56), "", 23, Align.Center).Says(Localization.ID.BEFORE_ARTIFACTS).Tint = KitColors.Secondary;
        attack = Line(-2, Localization.ID.ATK);
        hitPoints = Line(-44, Localization.ID.HP);
    }

    protected override void ShowData()
    {
        // A locked hero's bar wears the common colour, whatever the hero's own rarity.
        var rarity = hero!.isUnlocked() ? hero.rarity : IDs.RARITY_COMMON;
        mRankBar.rarity = rarity;
        mRankBar.fillColor = GeneralSetting.instance.GetRarityColor(rarity);
        (mRankBar.rank, mRankBar.total, mRankBar.value) = (hero.rank, hero.getNextTarget(), hero.collected);
        mRankBar.SetProgressDisplay();
        // At the highest rank the bar is full whatever was collected. Below it, 3 cards of 4 give
        // 0.75; the cast to float keeps the fraction.
        mRankBar.fillAmount = hero.IsMaxRank() ? 1 : hero.collected / (float)hero.getNextTarget();
        if (hero.IsMaxRank()) mRankBar.txtProgessValue.Text = Localization.Get(Localization.ID.MAX);

        var old = shown;
        shown = (At(IDs.ATT_BASE_MELEE_ATTACK), At(IDs.ATT_BASE_RANGED_ATTACK), At(IDs.ATT_BASE_HP));
        // Returns before the cancelling below, so a refresh without changes lets a running count
        // finish.
        if (shownOf == hero && shown == old) return;
        // An older count would go on writing to the same labels. The new one starts from the older
        // one's goal, not from the number on screen.
        World.Tweens.CancelAll(Object);
        if (shownOf == hero) World.Tweens.Value(0, 1, CountSeconds, share => Write(old, share), Object).Unscaled();
        else Write(shown, 1);
        shownOf = hero;
    }

    private Label Line(float y, Localization.ID name)
    {
        var parts = new Row(new Spot(154, y, 216, 40), 8);
        Kit.Words(Object, parts.Next(56), "", 28).Says(name).Tint = KitColors.Secondary;
        return Kit.Words(Object, parts.Rest, "", 28, Align.Right);
    }

    private BigNumberAlpha At(int attribute) => hero!.GetValueAtRank(attribute, hero.rank);

    /// <param name="share">Of the way from the old values to the present ones.</param>
    private void Write((BigNumberAlpha Melee, BigNumberAlpha Ranged, BigNumberAlpha Hp) old, float share)
    {
        attack.Text = WriteAttack(Between(old.Melee, shown.Melee), Between(old.Ranged, shown.Ranged), static value => value.ToString());
        hitPoints.Text = Between(old.Hp, shown.Hp).GetKKKString();
        attack.Tint = hitPoints.Tint = share < 1 ? KitColors.Gain : KitColors.Text;

        // Halfway from 100 to 150 this gives 100 + 50 * 0.5 = 125. At the end it answers the goal
        // itself, so no rounding is left over.
        BigNumberAlpha Between(BigNumberAlpha from, BigNumberAlpha to) => share < 1 ? from + (to - from) * share : to;
    }
}
