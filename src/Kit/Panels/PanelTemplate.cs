namespace Varrow.Ui;

/// <summary>What a panel is made of. It is built switched off, and fills its parent.</summary>
public sealed class PanelTemplate<T> : Template<T> where T : PanelController, new()
{
    /// <param name="change">What this template has other than the panel usually has.</param>
    public PanelTemplate(string name, Action<T>? change = null) : base(name, (item, panel) =>
    {
        item.MakeRect().Stretch();
        panel.Make();
        change?.Invoke(panel);
    }) => StartsInactive = true;

    /// <summary>Each opening makes a new panel, which goes soon after it has hidden.</summary>
    public bool UseOnce { get; init; }
}
