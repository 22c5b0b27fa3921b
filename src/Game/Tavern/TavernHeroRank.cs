/*
 * Compares a hero's current rank with the next one and offers the step between them. Build creates
 * all parts, and ShowData fills them and chooses one of three arrangements: highest rank,
 * something missing, or ready to rank up. ShowNext switches the parts that only make sense with a
 * next rank, and Arrange sets the heights, so the heights of the hexagons, gains and preview given
 * in Build do not last beyond the first ShowData.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>What the next rank brings a hero, and the step there or what is missing for it.</summary>
public sealed class TavernHeroRank : DataView
{
    private const float X = 512;

    private RectArea hexagons = null!, gains = null!, preview = null!;
    private Label mTxtCurrentRank = null!, mTxtNextRank = null!;
    private SceneObject arrow = null!, highest = null!;
    private PictureView picture = null!;
    private RankGain mTxtCurrentDamage = null!, mTxtCurrentHP = null!;
    private NextRankPreview news = null!;
    private NoteView mTxtMessage = null!;
    private HeroData? mHero;

    public BuyButtonTMP BtnRankUp { get; private set; } = null!;

    protected override bool HasData => mHero != null;

    public void setData(HeroData hero)
    {
        mHero = hero;
        Refresh();
    }

    protected override void Build()
    {
        highest = Kit.Area(Object, new Spot(X, 2, 576, 448), "Highest").Object;
        picture = Kit.Picture(highest, Spot.Fill(), 0);
        Kit.Words(picture.Object, new Spot(0, -142, 540, 60), "", 42, Align.Center).Says(Localization.ID.MAX_LEVEL);
        hexagons = Kit.Area(Object, new Spot(X, 0, 576, 130));
        mTxtCurrentRank = Kit.Hexagon(hexagons.Object, -108, 0, 100, 0, "");
        arrow = Kit.Icon(hexagons.Object, new Spot(4, 0, 84, 64), "arrow_gain").Object;
        mTxtNextRank = Kit.Hexagon(hexagons.Object, 112, 0, 120, 0, "");

        gains = Kit.Area(Object, new Spot(X, 0, 576, 138));
        mTxtCurrentDamage = RankGain.Create(gains.Object, new Spot(0, 34, 576, 62), 0, "icon_sword", Localization.ID.ATK);
        mTxtCurrentHP = RankGain.Create(gains.Object, new Spot(0, -34, 576, 62), 1, "iconBigHeart", Localization.ID.HP);

        news = Kit.Part<NextRankPreview>(Object, new Spot(X, -204, 576, 200));
        // The same object as news, kept as an area so that Arrange can move it.
        preview = news.Object.Rect!;
        mTxtMessage = Kit.Note(Object, new Spot(X, -256, 576, 104));
        BtnRankUp = Captions.PriceButton(Object, new Spot(X, -373, 456, 104), Localization.ID.RANK_UP, "iconBigCrystal");
        BtnRankUp.Clicked += () => mHero!.RankUp();
    }

    protected override void ShowData()
    {
        var hero = mHero!;
        // At the highest rank next lies beyond the last one. Its hexagon is hidden then, and the
        // gains get null in place of a next value.
        var (now, next) = (hero.rank, hero.rank + 1);
        mTxtCurrentRank.Text = NumberText.Of(now);
        mTxtNextRank.Text = NumberText.Of(next);
        var hexagon = GeneralSetting.instance.GetRarityHexIcon(hero.rarity);
        // Kit.Hexagon hands back the label, while the image sits on its parent; hence the way up
        // through Parent, here and in ShowNext.
        foreach (var rank in new[] { mTxtCurrentRank, mTxtNextRank }) rank.Object.Parent!.Get<Image>()!.SetIcon(hexagon);
        picture.Rarity = hero.rarity;
        ShowNext(!hero.IsMaxRank());
        mTxtCurrentDamage.Show(AttackAt(now), hero.IsMaxRank() ? null : AttackAt(next));
        mTxtCurrentHP.Show(HitPointsAt(now), hero.IsMaxRank() ? null : HitPointsAt(next));
        news.setData(hero);

        var missing = hero.CanRankUp() ? "" : hero.GetRankUpRequirementMessage();
        mTxtMessage.Text = missing;
        // The first case must stay first, as the highest rank has no next step whatever the
        // message says. It enlarges the lone hexagon to 1.8. With a message the preview rises from
        // -204 to -128, because the note is centred at -256.
        if (hero.IsMaxRank()) Arrange(44, 1.8f, -320);
        else if (missing.Length > 0) Arrange(189, 0.84f, 62, -128);
        else Arrange(156, 1, 1);
        BtnRankUp.SetPrice(NumberText.Of(hero.GetRankUpCost()), hero.CanRankUp());
    }

    /// <summary>The highest rank stands alone, in a picture.</summary>
    private void ShowNext(bool hasNext)
    {
        foreach (var part in new[] { arrow, mTxtNextRank.Object.Parent!, BtnRankUp.Object }) part.SetActive(hasNext);
        news.SetActive(hasNext && NextRankPreview.HasNews(mHero!));
        // With its neighbour hidden the current rank moves to the middle; -108 is its place from
        // Build and has to match it.
        mTxtCurrentRank.Object.Parent!.Rect!.AnchoredPosition = new Vector2(hasNext ? -108 : 0, 0);
        highest.SetActive(!hasNext);
    }

    /// <summary>
    /// Reads both kinds of attack for any given rank, so the next rank can be shown without
    /// changing the hero.
    /// </summary>
    private string AttackAt(int rank) =>
        HeroSummary.WriteAttack(mHero!.GetValueAtRank(IDs.ATT_BASE_MELEE_ATTACK, rank), mHero.GetValueAtRank(IDs.ATT_BASE_RANGED_ATTACK, rank), value => value.GetKKKString());

    private string HitPointsAt(int rank) => mHero!.GetValueAtRank(IDs.ATT_BASE_HP, rank).GetKKKString();

    /// <summary>
    /// The default for previewY equals the height used in Build. Each call sets all positions anew,
    /// so nothing remains from the arrangement before.
    /// </summary>
    private void Arrange(float hexagonsY, float hexagonsScale, float gainsY, float previewY = -204)
    {
        hexagons.SetY(hexagonsY);
        hexagons.Object.LocalScale = new Vector2(hexagonsScale);
        gains.SetY(gainsY);
        preview.SetY(previewY);
    }
}
