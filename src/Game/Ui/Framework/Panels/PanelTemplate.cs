using Varrow.Engine;

namespace Varrow.Game;

/// <summary>What a panel is made of. It is built switched off, and fills its parent.</summary>
public sealed class PanelTemplate<T> : Template<T> where T : PanelController, new()
{
    /// <param name="build">Makes what is on the panel and sets its fields, before any hook runs.</param>
    public PanelTemplate(string name, Action<T> build) : base(name, (item, panel) =>
    {
        item.MakeRect().Stretch();
        build(panel);
    }) => StartsInactive = true;

    /// <summary>Each opening makes a new panel, which goes soon after it has hidden.</summary>
    public bool UseOnce { get; init; }
}
