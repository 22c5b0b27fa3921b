/*
 * Holds a fixed number of slot views and reuses them for whatever chunk of slots the grid hands
 * over. The grid calls setData first and Enlarge after it, because Enlarge counts the slots that
 * setData left active.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>Slots side by side. A row of them, because the board opens between two rows.</summary>
public sealed class ArtifactRow : DataView
{
    public const int NormalCapacity = 7, MythicalCapacity = 4;

    /// <summary>
    /// Pitch times capacity gives the row's width: 7 × 170 = 1190 and 4 × 294 = 1176. The last
    /// number is its height, from which a slot takes its side.
    /// </summary>
    public static readonly ViewTemplate<ArtifactRow> Normal = Of("ArtifactRow", NormalCapacity, 170, 134);
    public static readonly ViewTemplate<ArtifactRow> Mythical = Of("MythArtifactRow", MythicalCapacity, 294, 200);

    public List<ArtifactSlotDisplay> artifactSlots { get; } = [];

    /// <summary>
    /// Set by the template's initializer; Build needs it to divide the row.
    /// </summary>
    private int capacity;

    /// <summary>Large slots stand in the middle, and a little lower.</summary>
    public void Enlarge(bool isLarge)
    {
        const float scale = 1.5f, drop = 70;
        var pitch = Object.Rect!.Width / capacity;
        var shown = isLarge ? artifactSlots.Count(static slot => slot.Object.IsActive) : capacity;
        for (var i = 0; i < capacity; i++)
        {
            // Small slots are centred as a full row, so a partly filled one begins at the left: at
            // pitch 170 the first stands at -510. Four large ones are centred among themselves,
            // the first at -1.5 × 170 × 1.5 = -382.5.
            var (slot, x) = (artifactSlots[i].Object, (i - (shown - 1) / 2f) * pitch);
            slot.LocalScale = new Vector2(isLarge ? scale : 1);
            slot.Rect!.AnchoredPosition = isLarge ? new Vector2(x * scale, -drop) : new Vector2(x, 0);
        }
    }

    /// <param name="slots">As many as there is room for, or fewer.</param>
    public void setData(ArtifactGrid grid, (ArtifactData? Data, bool IsForSale)[] slots)
    {
        for (var i = 0; i < capacity; i++)
        {
            artifactSlots[i].SetActive(i < slots.Length);
            if (i < slots.Length) artifactSlots[i].setData(grid, slots[i].Data, slots[i].IsForSale);
        }
    }

    protected override void Build()
    {
        foreach (var place in new Row(new Spot(0, 0, Object.Rect!.Width, Object.Rect.Height)).Share(capacity)) artifactSlots.Add(Kit.Part<ArtifactSlotDisplay>(Object, place));
    }

    private static ViewTemplate<ArtifactRow> Of(string name, int capacity, float pitch, float side) => new(name, capacity * pitch, side, row => row.capacity = capacity);
}
