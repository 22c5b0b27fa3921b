using System.Numerics;

namespace Varrow.Ui;

/// <summary>Centres a child of known height on the canvas, whatever shape the window has.</summary>
public sealed class VerticalLayoutGroupScaler : Component
{
    public ColumnLayout mVerticalLayoutGroup = null!;
    public Vector2 mChildSize;

    protected override void OnStart()
    {
        if (Object.getCanvasScaler() is not { } scaler) return;
        var margin = MathF.Floor((scaler.Rect.SizeDelta.Y - mChildSize.Y) * 0.5f);
        mVerticalLayoutGroup.Padding = mVerticalLayoutGroup.Padding with { Top = margin, Bottom = margin };
    }
}
