namespace Varrow.Ui;

/// <summary>Hands out places side by side, each as high as the row.</summary>
public sealed class Row(Spot area, float gap = 0)
{
    private float left = area.X - area.Width / 2, right = area.X + area.Width / 2;

    /// <summary>What is left between the left and the right ones.</summary>
    public Spot Rest => Between(left, right);

    /// <summary>Right of those that were taken from the left.</summary>
    public Spot Next(float width)
    {
        var spot = Between(left, left + width);
        left += width + gap;
        return spot;
    }

    /// <summary>Left of those that were taken from the right.</summary>
    public Spot Last(float width)
    {
        var spot = Between(right - width, right);
        right -= width + gap;
        return spot;
    }

    /// <summary>Divides what is left into places of equal width.</summary>
    public Spot[] Share(int count)
    {
        var width = (right - left - gap * (count - 1)) / count;
        return [.. Enumerable.Range(0, count).Select(i => Between(left + i * (width + gap), left + i * (width + gap) + width))];
    }

    private Spot Between(float from, float to) => area with { X = (from + to) / 2, Width = to - from };
}
