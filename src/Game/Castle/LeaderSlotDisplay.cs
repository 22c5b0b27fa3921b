/*
 * Draws one king's portrait in the list, framed by the rarity of the skin he wears, with a badge
 * that follows CanImprovePet.
 */
namespace Varrow.Game;

/// <summary>A king's tile, with a badge while one of his pets waits.</summary>
public sealed class LeaderSlotDisplay : PortraitSlot<LeaderData>
{
    public static readonly ViewTemplate<LeaderSlotDisplay> Template = new("LeaderSlotDisplay", Side, Side);

    private Label mImgNotification = null!;

    protected override void Build()
    {
        base.Build();
        mImgNotification = Kit.Badge(tile.Face.Object, Side / 2 - 12, Side / 2 - 12);
    }

    protected override void ShowData()
    {
        tile.IsOwned = data!.isUnlocked();
        // Without an equipped skin the frame falls back to the common rarity.
        tile.Show(data.GetIcon(), data.GetEquipedSkin()?.baseData.rarity ?? IDs.RARITY_COMMON);
        mImgNotification.ShowPlate(data.CanImprovePet());
    }
}
