namespace Varrow.Game;

/// <summary>What lies at the anvil. It is only chosen: nothing is taken from the player before the smith begins.</summary>
public sealed partial class WorkingSlots : DataView
{
    private const int Count = 4, PerRow = 2;

    private readonly CraftBreakSlot[] slots = new CraftBreakSlot[Count];

    /// <summary>Pieces in all places together.</summary>
    private int capacity;

    /// <summary>A click asks for one piece back.</summary>
    public Action<CraftBreakSlot>? onReturned { get; set; }

    public IEnumerable<CraftBreakSlot> Filled => slots.Where(slot => slot.quantity > 0);

    public int GetTotalUsage() => slots.Sum(slot => slot.quantity);
    public int GetFreeCapacity() => capacity - GetTotalUsage();

    /// <param name="gearId">-1 for elements.</param>
    public int GetUsage(int gearId, int rarity) => slots.Where(slot => slot.gearId == gearId && slot.rarity == rarity).Sum(slot => slot.quantity);

    /// <summary>How many pieces of each rarity.</summary>
    public Dictionary<int, int> GetRarities()
    {
        var rarities = new Dictionary<int, int>();
        foreach (var slot in Filled) rarities[slot.rarity] = rarities.GetValueOrDefault(slot.rarity) + slot.quantity;
        return rarities;
    }

    public void Clear()
    {
        foreach (var slot in slots) slot.Clear();
    }

    /// <summary>What lies there stays.</summary>
    public void SetCapacity(int capacity)
    {
        this.capacity = capacity;
        for (var i = 0; i < Count; i++) slots[i].Init(i < capacity, i < capacity ? (capacity + Count - 1) / Count : 0);
        Refresh();
    }

    /// <summary>An empty place, or else the least full one that holds the same. Null when there is none.</summary>
    public CraftBreakSlot? FindFor(int gearId, int rarity)
    {
        if (GetFreeCapacity() <= 0) return null;
        return Array.Find(slots, slot => slot.rarity == IDs.RARITY_NULL) ??
            slots.Where(slot => slot.gearId == gearId && slot.rarity == rarity).MinBy(slot => slot.quantity);
    }

    protected override void Build()
    {
        for (var i = 0; i < Count; i++) slots[i] = Kit.Part<CraftBreakSlot>(Object, new Spot(-95, 94, 156, 156).Cell(i, PerRow, 190, 188), slot => slot.Bench = this);
    }

    protected override void ShowData()
    {
        foreach (var slot in slots) slot.Refresh();
    }
}
