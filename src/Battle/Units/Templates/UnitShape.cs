using System.Numerics;

namespace Varrow.Battle;

/// <summary>The rectangles of a figure at rest, in units from the point between its feet.</summary>
/// <param name="Body">Without weapons and what flutters.</param>
/// <param name="Drawn">All of it.</param>
/// <param name="HeadTop">The middle of the head, at the height of what it wears.</param>
public readonly record struct UnitShape(Bounds Body, Bounds Drawn, Vector2 HeadTop)
{
    private const float DrawingUnits = 200;

    /// <summary>For figures that are only names and lengths.</summary>
    private static readonly Bounds Plain = new(new Vector2(-0.45f, 0), new Vector2(0.45f, 1.8f));

    public static UnitShape Of(SkeletonData? figure)
    {
        if (figure is not { DrawOrder.Length: > 0 }) return new UnitShape(Plain, Plain, new Vector2(0, Plain.Max.Y));
        var drawn = Upright(figure, figure.Frame);
        var torso = figure.FindBone("torso") is >= 0 and var bone ? Upright(figure, new Bounds(figure.Bones[bone].Min, figure.Bones[bone].Max)) : drawn;
        var head = figure.FindBone("head") is >= 0 and var found ? Upright(figure, new Bounds(figure.Bones[found].Min, figure.Bones[found].Max)) : torso;
        return new UnitShape(new Bounds(new Vector2(torso.Min.X, 0), new Vector2(torso.Max.X, head.Max.Y)), drawn, new Vector2(head.Center.X, TopOfHead(figure)));
    }

    /// <summary>With hat, hair and horns, in the first skin. Who has no head has a top all the same.</summary>
    private static float TopOfHead(SkeletonData figure)
    {
        var head = figure.FindBone("head");
        var top = float.MaxValue;
        foreach (var bone in figure.DrawOrder)
        {
            var picture = figure.Skins[0].Pictures[bone];
            if (picture.Page >= 0 && (head < 0 || IsPartOf(figure, bone, head))) top = Math.Min(top, picture.Min.Y);
        }
        return (figure.Bones[0].Pivot.Y - top) / DrawingUnits;
    }

    private static bool IsPartOf(SkeletonData figure, int bone, int whole)
    {
        while (bone > whole) bone = figure.Bones[bone].Parent;      // parents come first
        return bone == whole;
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
