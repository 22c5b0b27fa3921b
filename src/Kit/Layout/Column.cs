namespace Varrow.Ui;

/// <summary>Hands out places below each other, each as wide as the column, so that no element has to know its neighbours.</summary>
public sealed class Column(Spot area, float gap = 0)
{
    private float top = area.Y + area.Height / 2, bottom = area.Y - area.Height / 2;

    /// <summary>What is left between the upper and the lower ones.</summary>
    public Spot Rest => Between(top, bottom);

    /// <summary>Below those that were taken from the top.</summary>
    public Spot Next(float height)
    {
        var spot = Between(top, top - height);
        top -= height + gap;
        return spot;
    }

    /// <summary>Above those that were taken from the bottom.</summary>
    public Spot Last(float height)
    {
        var spot = Between(bottom + height, bottom);
        bottom += height + gap;
        return spot;
    }

    /// <summary>Divides what is left into places of equal height.</summary>
    public Spot[] Share(int count)
    {
        var height = (top - bottom - gap * (count - 1)) / count;
        return [.. Enumerable.Range(0, count).Select(i => Between(top - i * (height + gap), top - i * (height + gap) - height))];
    }

    private Spot Between(float upper, float lower) => area with { Y = (upper + lower) / 2, Height = upper - lower };
}
