using System.Numerics;

namespace Varrow.Ui;

/// <summary>A window or popup of the kit. What it shows goes below its object.</summary>
public sealed class WindowView : Component
{
    /// <summary>Of the frame.</summary>
    public Spot Spot { get; set; }

    /// <summary>The place for a page below tabs.</summary>
    public Spot Page => new(Spot.X, Kit.PageY, Spot.Width - 72, Kit.PageHeight);

    /// <summary>What is free inside the frame, below the ribbon.</summary>
    public Spot Content => Spot.Inset(new Margins(46, 64, 46, 48));

    public RectArea Frame { get; set; } = null!;
    public Label Title { get; set; } = null!;

    /// <summary>Null where the player must answer.</summary>
    public ExtButton? Close { get; set; }

    /// <summary>By another one of the same size: then it is not drawn, or its ribbon would stick out behind the other's.</summary>
    public bool IsCovered { set => (Get<CanvasGroup>() ?? Object.Add<CanvasGroup>()).Alpha = value ? 0 : 1; }

    /// <summary>The place for a currency, left of the cross.</summary>
    /// <param name="index">Further ones stand to the left of the first.</param>
    public Spot Chip(int index = 0) => new(Spot.X + Spot.Width / 2 - 256 - 246 * index, Spot.Y + Spot.Height / 2 - 75, 232, 54);

    /// <summary>Gives the frame another size; ribbon and cross stay on its edges. What else lies on the window is placed anew by its owner.</summary>
    public void Resize(Vector2 size)
    {
        Spot = Spot with { Width = size.X, Height = size.Y };
        Spot.ApplyTo(Frame);
        var corner = new Vector2(Spot.X + size.X / 2, Spot.Y + size.Y / 2);
        Title.Object.Parent!.Rect!.AnchoredPosition = new Vector2(Spot.X, corner.Y);
        if (Close != null) Close.Rect.AnchoredPosition = corner - Kit.CloseOffset;
    }

    /// <summary>Grows with a small overshoot.</summary>
    public Tween Open() => KitMotion.Grow(Object);

    /// <summary>Shrinks away; the caller then switches it off.</summary>
    public Tween Leave() => KitMotion.Shrink(Object);
}
