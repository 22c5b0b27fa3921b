namespace Varrow.Game;

/// <summary>A hero's tile, with a badge while there is something to improve.</summary>
public sealed class HeroSlotDisplay : DataView
{
    private const float Side = 174;

    public static readonly ViewTemplate<HeroSlotDisplay> Template = new("HeroSlotDisplay", Side, Side);

    private TileView tile = null!;
    private Label rank = null!, mImgNotification = null!;
    private Image rankHexagon = null!;
    private HeroData? mHeroData;
    private Action<HeroData>? mSelect;

    public HeroData? HeroData => mHeroData;

    protected override bool HasData => mHeroData != null;

    public ExtButton GetButton() => tile.Button;

    public void setData(HeroData hero, bool isChosen, Action<HeroData> select)
    {
        (mHeroData, mSelect) = (hero, select);
        tile.IsChosen = isChosen;
        Refresh();
    }

    protected override void Build()
    {
        tile = Kit.Portrait(Object, 0, 0, Side, 0, "");
        tile.Button.Clicked += () => mSelect?.Invoke(mHeroData!);
        rank = Kit.Hexagon(tile.Face.Object, -Side / 2 + 33, -Side / 2 + 36, 50, 0, "");
        rankHexagon = rank.Object.Parent!.Get<Image>()!;
        mImgNotification = Kit.Badge(tile.Face.Object, Side / 2 - 12, Side / 2 - 12);
    }

    protected override void ShowData()
    {
        var hero = mHeroData!;
        tile.IsOwned = hero.isUnlocked();
        tile.Show(hero.GetIcon(), hero.rarity);
        rank.ShowPlate(hero.isUnlocked());
        rank.Text = NumberText.Of(hero.rank);
        rankHexagon.SetIcon(GeneralSetting.instance.GetRarityHexIcon(hero.rarity));
        mImgNotification.ShowPlate(hero.CanImprove());
    }
}
