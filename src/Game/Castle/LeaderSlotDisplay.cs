namespace Varrow.Game;

/// <summary>A king's tile.</summary>
public sealed class LeaderSlotDisplay : PortraitSlot<LeaderData>
{
    public static readonly ViewTemplate<LeaderSlotDisplay> Template = new("LeaderSlotDisplay", Side, Side);

    protected override void ShowData()
    {
        tile.IsOwned = data!.isUnlocked();
        tile.Show(data.GetIcon(), data.GetEquipedSkin()?.baseData.rarity ?? IDs.RARITY_COMMON);
    }
}
