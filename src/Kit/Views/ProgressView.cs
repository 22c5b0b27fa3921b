using System.Numerics;

namespace Varrow.Ui;

/// <summary>A progress line of the kit.</summary>
public sealed class ProgressView : Component
{
    private float value;
    private bool isReady;

    /// <summary>From one end of the trough to the other.</summary>
    public SceneObject Line { get; set; } = null!;

    /// <summary>The part of the line that is full; the fill is seen only there.</summary>
    public RectArea Filled { get; set; } = null!;
    public Image Fill { get; set; } = null!;
    public Label Text { get; set; } = null!;

    /// <summary>The colour of the fill while it is not ready.</summary>
    public string FillName { get; set; } = "gold";

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (this.value == value) return;
            this.value = value;
            ShowValue();
        }
    }

    /// <summary>Full, and there is something to claim: green.</summary>
    public bool IsReady
    {
        get => isReady;
        set
        {
            isReady = value;
            ShowColor();
        }
    }

    protected override void OnCreate()
    {
        ShowColor();
        ShowValue();
    }

    private void ShowColor() => Fill.Sprite = Kit.FindSprite("bar_fill_" + (isReady ? "ready" : FillName));

    /// <summary>The round ends need some room: of a fill that is shorter than high, only its beginning is seen.</summary>
    private void ShowValue()
    {
        Fill.Object.SetActive(value > 0);
        var room = Line.Rect!.Size;
        AlignLeft(Filled, room.X * value);
        AlignLeft(Fill.Rect, Math.Min(room.X, Math.Max(room.Y, room.X * value)));
    }

    private static void AlignLeft(RectArea part, float width)
    {
        part.AnchorMax = new Vector2(0, 1);
        part.SizeDelta = new Vector2(width, 0);
        part.AnchoredPosition = new Vector2(width / 2, 0);
    }
}
