namespace Varrow.Game;

/// <summary>A king's tile.</summary>
public sealed class LeaderSlotDisplay : DataView
{
    private const float Side = 174;

    public static readonly ViewTemplate<LeaderSlotDisplay> Template = new("LeaderSlotDisplay", Side, Side);

    private TileView tile = null!;
    private Action<LeaderData>? mSelect;

    public ExtButton BtnSelect => tile.Button;
    public LeaderData? data { get; private set; }

    protected override bool HasData => data != null;

    public void setData(LeaderData king, bool isChosen, Action<LeaderData> select)
    {
        (data, mSelect) = (king, select);
        tile.IsChosen = isChosen;
        Refresh();
    }

    protected override void Build()
    {
        tile = Kit.Portrait(Object, 0, 0, Side, 0, "");
        tile.Button.Clicked += () => mSelect?.Invoke(data!);
    }

    protected override void ShowData()
    {
        tile.IsOwned = data!.isUnlocked();
        tile.Show(data.GetIcon(), data.GetEquipedSkin()?.baseData.rarity ?? IDs.RARITY_COMMON);
    }
}
