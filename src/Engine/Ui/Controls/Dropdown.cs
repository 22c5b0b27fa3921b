using System.Numerics;

namespace Varrow.Engine;

/// <summary>One of some texts, chosen from a list that unfolds below.</summary>
public sealed class Dropdown : Control, IPointerClick
{
    /// <summary>Added to the order of the surroundings, for the open list.</summary>
    private const int ListOrder = 5;

    private IReadOnlyList<string> options = [];
    private SceneObject? open;
    private int value;

    public event Action<int>? Changed;

    public Label? Caption { get; set; }

    /// <summary>Makes the list. The rows go below its scroll view's content, or below itself if it has none.</summary>
    public Template? List { get; set; }

    /// <summary>Makes a row: a button with a label.</summary>
    public Template? Row { get; set; }

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            options = value;
            this.value = Math.Clamp(this.value, 0, Math.Max(0, options.Count - 1));
            Show();
        }
    }

    public int Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            if (this.value == value) return;
            this.value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    public bool IsOpen => open.Exists();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!TakesClick) return;
        if (IsOpen) Close();
        else Open();
    }

    public void Open()
    {
        if (IsOpen || List == null || Row == null) return;
        var canvas = Object.GetAbove<Canvas>();
        var around = canvas?.EffectiveOrder ?? default;
        open = World.Create("Open list", Object);
        var area = open.MakeRect();
        area.Stretch();
        open.Add<Canvas>(c => (c.HasOwnOrder, c.Layer, c.Order) = (true, around.Layer, around.Order + ListOrder));

        // A press anywhere else closes the list, and does nothing but that.
        var beside = World.Create("Beside", open);
        beside.MakeRect().SizeDelta = new Vector2(10000);
        beside.Add<TouchArea>();
        beside.Add<Button>(b => b.ShowsHand = false).Clicked += Close;

        var list = List.Create(open);
        var rect = list.MakeRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 1));
        var rows = list.GetBelow<ScrollView>(true)?.Content?.Object ?? list;
        for (var i = 0; i < options.Count; i++)
        {
            var index = i;
            var row = Row.Create(rows, options[i]);
            if (row.GetBelow<Label>(true) is { } label) label.Text = options[i];
            if (row.GetBelow<Button>(true) is { } button) button.Clicked += () => Choose(index);
        }
    }

    public void Close()
    {
        if (open.Exists()) open.Destroy();
        open = null;
    }

    protected internal override void OnCreate() => Show();

    protected internal override void OnDisable()
    {
        Close();
        base.OnDisable();
    }

    private void Choose(int index)
    {
        Close();
        Value = index;
    }

    private void Show()
    {
        if (Caption != null) Caption.Text = value < options.Count ? options[value] : "";
    }
}
