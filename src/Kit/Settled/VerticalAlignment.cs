using System.Numerics;

namespace Varrow.Ui;

public enum VerticalType { TOP = 0, BOTTOM = 1, CENTER = 2 }

/// <summary>A column of objects.</summary>
public class VerticalAlignment : LineAlignment
{
    public VerticalType verticalType;
    public float rowDistance;

    /// <summary>How much further right each one stands than the one before.</summary>
    public float xOffset;

    protected override Vector2 Step => new(xOffset, rowDistance);

    protected override Vector2 Start => verticalType switch
    {
        VerticalType.BOTTOM => -Step * (Count - 1),
        VerticalType.CENTER => new Vector2(xOffset, -rowDistance * (Count - 1) / 2),
        _ => Vector2.Zero,
    };

    protected override void OnStart() => Align();
}
