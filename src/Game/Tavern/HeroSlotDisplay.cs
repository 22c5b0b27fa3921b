/*
 * Adds a rank hexagon and an improvement badge to the portrait tile of its base class. Build makes
 * them once; ShowData fills them from the hero.
 */
namespace Varrow.Game;

/// <summary>A hero's tile, with a badge while there is something to improve.</summary>
public sealed class HeroSlotDisplay : PortraitSlot<HeroData>
{
    public static readonly ViewTemplate<HeroSlotDisplay> Template = new("HeroSlotDisplay", Side, Side);

    private Label rank = null!, mImgNotification = null!;
    private Image rankHexagon = null!;

    protected override void Build()
    {
        base.Build();
        rank = Kit.Hexagon(tile.Face.Object, -Side / 2 + 33, -Side / 2 + 36, 50, 0, "");
        // The label sits inside its hexagon, so the picture to recolour by rarity is found on the
        // label's parent.
        rankHexagon = rank.Object.Parent!.Get<Image>()!;
        mImgNotification = Kit.Badge(tile.Face.Object, Side / 2 - 12, Side / 2 - 12);
    }

    protected override void ShowData()
    {
        var hero = data!;
        tile.IsOwned = hero.isUnlocked();
        tile.Show(hero.GetIcon(), hero.rarity);
        // A locked hero shows no rank, though the text is still set.
        rank.ShowPlate(hero.isUnlocked());
        rank.Text = NumberText.Of(hero.rank);
        rankHexagon.SetIcon(GeneralSetting.instance.GetRarityHexIcon(hero.rarity));
        mImgNotification.ShowPlate(hero.CanImprove());
    }
}
