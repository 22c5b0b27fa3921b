using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The rectangles of a figure at rest, in units from the point between its feet.</summary>
/// <param name="Body">Without weapons and what flutters.</param>
/// <param name="Drawn">All of it.</param>
public readonly record struct UnitShape(Bounds Body, Bounds Drawn)
{
    private const float DrawingUnits = 200;

    /// <summary>For figures that are only names and lengths.</summary>
    private static readonly Bounds Plain = new(new Vector2(-0.45f, 0), new Vector2(0.45f, 1.8f));

    public static UnitShape Of(SkeletonData? figure)
    {
        if (figure is not { DrawOrder.Length: > 0 }) return new UnitShape(Plain, Plain);
        var drawn = Upright(figure, figure.Frame);
        var torso = figure.FindBone("torso") is >= 0 and var bone ? Upright(figure, new Bounds(figure.Bones[bone].Min, figure.Bones[bone].Max)) : drawn;
        var top = figure.FindBone("head") is >= 0 and var head ? Upright(figure, new Bounds(figure.Bones[head].Min, figure.Bones[head].Max)).Max.Y : torso.Max.Y;
        return new UnitShape(new Bounds(new Vector2(torso.Min.X, 0), new Vector2(torso.Max.X, top)), drawn);
    }

    /// <summary>Drawings have y downwards.</summary>
    private static Bounds Upright(SkeletonData figure, in Bounds drawing)
    {
        var ground = figure.Bones[0].Pivot;
        return new Bounds(
            new Vector2(drawing.Min.X - ground.X, ground.Y - drawing.Max.Y) / DrawingUnits,
            new Vector2(drawing.Max.X - ground.X, ground.Y - drawing.Min.Y) / DrawingUnits);
    }
}
