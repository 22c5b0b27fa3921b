/*
 * Sorts the children of its object into group objects and lays them out on two levels: an
 * alignment on each group places the children, and one of the other direction on the table places
 * the groups. Initialize builds this and must run before Align, and again after children or
 * settings change, since the alignments take their settings when they are made. ClearAll undoes
 * it, and the emptied groups stay below the table, inactive, for the next build.
 */
namespace Varrow.Ui;

/// <summary>Divides its children into rows or columns of equal number and puts those in a line.</summary>
public sealed class TableAlignment : MyAlignment
{
    public enum TableLayoutType { HORIZONTAL = 0, VERTICAL = 1 }

    public TableLayoutType layoutType;
    public HorizontalType horizontalType;
    public VerticalType verticalType;

    /// <summary>How many stand in a row, or in a column.</summary>
    public int maxColumn, maxRow;
    public float columnDistance, rowDistance;

    /// <summary>Within each row, or column.</summary>
    public float xOffset, yOffset;

    private readonly List<SceneObject> _pool = [];
    private readonly List<MyAlignment> _groupAligners = [];
    private MyAlignment? _aligner;

    public override void Initialize()
    {
        // Brings the children back under the table before they are counted, and frees the groups
        // for reuse.
        ClearAll();
        var isRows = layoutType == TableLayoutType.HORIZONTAL;
        var perGroup = isRows ? maxColumn : maxRow;
        if (perGroup <= 0)
        {
            PlatformLog.Error($"{(isRows ? "maxColumn" : "maxRow")} must be greater than 0");
            return;
        }
        // Pooled groups are children of the table too and must not be grouped themselves. The list
        // is a copy, because the loop moves the children away.
        var children = Object.Children.Where(child => !_pool.Contains(child)).ToList();
        // Seven children, three to a group: first is 0, 3 and 6, and the groups get 3, 3 and 1.
        for (var first = 0; first < children.Count; first += perGroup)
        {
            var group = MakeGroup(first / perGroup);
            foreach (var child in children.Skip(first).Take(perGroup)) child.SetParent(group, keepWorldPlacement: false);
            _groupAligners.Add(isRows ? MakeRow(group) : MakeColumn(group));
        }
        // The 0 is passed because null would fall back to xOffset or yOffset.
        _aligner = isRows ? MakeColumn(Object, 0) : MakeRow(Object, 0);
    }

    public override void Align()
    {
        _aligner?.Align();
        foreach (var aligner in _groupAligners) aligner.Align();
    }

    /// <summary>Gives the children back to the table.</summary>
    public void ClearAll()
    {
        foreach (var group in _pool)
        {
            foreach (var child in group.GetChildren()) child.SetParent(Object, keepWorldPlacement: false);
            group.SetActive(false);
        }
        foreach (var aligner in _groupAligners) aligner.Object.Remove(aligner);
        _groupAligners.Clear();
        if (_aligner != null) Object.Remove(_aligner);
        _aligner = null;
    }

    public SceneObject? GetObjectFromPool() => _pool.Find(group => !group.IsActive);

    private SceneObject MakeGroup(int number)
    {
        if (GetObjectFromPool() is not { } group)
        {
            group = World.Create("", Object);
            if (Object.Rect != null) group.MakeRect();
            _pool.Add(group);
        }
        group.Name = $"Group_{number}";
        group.SetActive(true);
        group.MoveToFront();
        return group;
    }

    private HorizontalAlignment MakeRow(SceneObject item, float? offset = null) =>
        item.Add<HorizontalAlignment>(a => (a.cellDistance, a.horizontalType, a.yOffset) = (columnDistance, horizontalType, offset ?? yOffset));

    private VerticalAlignment MakeColumn(SceneObject item, float? offset = null) =>
        item.Add<VerticalAlignment>(a => (a.rowDistance, a.verticalType, a.xOffset) = (rowDistance, verticalType, offset ?? xOffset));
}
