using System.Numerics;

namespace Varrow.Ui;

public enum HorizontalType { LEFT = 0, RIGHT = 1, CENTER = 2 }

/// <summary>A row of objects.</summary>
public class HorizontalAlignment : LineAlignment
{
    /// <summary>The longest the row gets; 0 for any length. The distance that was made smaller stays so.</summary>
    public float maxContainerWidth;
    public HorizontalType horizontalType;
    public float cellDistance;

    /// <summary>How much higher each one stands than the one before.</summary>
    public float yOffset;

    protected override Vector2 Step => new(cellDistance, yOffset);

    protected override Vector2 Start => horizontalType switch
    {
        HorizontalType.RIGHT => -Step * (Count - 1),
        HorizontalType.CENTER => new Vector2(-cellDistance * (Count - 1) / 2, yOffset),
        _ => Vector2.Zero,
    };

    public override void Init()
    {
        base.Init();
        cellDistance = Fit(cellDistance, maxContainerWidth);
    }

    protected override void OnStart() => Align();
}
