/*
 * Shows one king or hero as a portrait tile with an optional badge, and hands him to the caller's
 * action when clicked. setData has to come first, as it supplies both the character and the
 * action. It and the notification setters return the tile, so that calls can be chained.
 */
namespace Varrow.Game;

/// <summary>A king's or hero's tile in a list of which one is chosen.</summary>
public sealed partial class HeroSlotItem : DataView
{
    private const float Side = 118;

    public static readonly ViewTemplate<HeroSlotItem> Template = new("HeroSlotItem", Side, Side);

    private TileView tile = null!;
    private Label notificationView = null!;
    private IHeroData? mHeroData;
    private Action<IHeroData>? mSelectAction;

    /// <summary>Wears the yellow ring.</summary>
    public bool IsChosen { set => tile.IsChosen = value; }

    protected override bool HasData => mHeroData != null;

    public HeroSlotItem setData(IHeroData data, Action<IHeroData> action)
    {
        (mHeroData, mSelectAction) = (data, action);
        Object.Name = $"Hero_{data.getId()}_{data.getName()}";
        Refresh();
        return this;
    }

    public HeroSlotItem setNotificationVisible(bool visible)
    {
        notificationView.ShowPlate(visible);
        return this;
    }

    public HeroSlotItem setNotification(string text)
    {
        notificationView.Text = text;
        return this;
    }

    protected override void Build()
    {
        tile = Kit.Portrait(Object, 0, 0, Side, 0, "");
        // Wired once in Build, but it reads the fields at the moment of the click, so a tile given
        // new data calls the new action with the new character.
        tile.Button.Clicked += () => mSelectAction?.Invoke(mHeroData!);
        notificationView = Kit.Badge(tile.Face.Object, Side / 2 - 8, Side / 2 - 8);
        // The badge stays hidden until a caller asks for it; setting its text alone doesn't show
        // it.
        setNotificationVisible(false);
    }

    protected override void ShowData() => tile.Show(mHeroData!.GetIcon(), mHeroData.getRarity());
}
