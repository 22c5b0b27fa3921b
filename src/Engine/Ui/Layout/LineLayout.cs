/*
 * Measures and places children in one line, across in RowLayout and down in ColumnLayout. Widths
 * are settled before heights, because a child's height is asked for at a given width. Along the
 * line, Fill hands spare room to the children through Share and WeightOf; otherwise the children
 * keep their measured length and Align moves the line as a whole. The preferred heights go through
 * the same widths as Arrange, so both count on the same height for each child.
 */
using System.Numerics;

namespace Varrow.Engine;

/// <summary>What a layout group does with a side of its children.</summary>
public enum ChildSize
{
    /// <summary>They keep the size they have.</summary>
    Own,

    /// <summary>As large as their content would like.</summary>
    Preferred,

    /// <summary>They share all the room there is, at least what their content would like.</summary>
    Fill,
}

/// <summary>Children in one line.</summary>
public abstract class LineLayout : LayoutGroup
{
    private float spacing;
    private ChildSize childWidth, childHeight;

    public float Spacing { get => spacing; set => Change(ref spacing, value); }
    public ChildSize ChildWidth { get => childWidth; set => Change(ref childWidth, value); }
    public ChildSize ChildHeight { get => childHeight; set => Change(ref childHeight, value); }

    /// <summary>
    /// Fill starts from the preferred width too; the share of the spare room is added by the
    /// caller.
    /// </summary>
    private protected float WidthOf(RectArea child) => childWidth == ChildSize.Own ? child.OwnWidth : child.PreferredWidth;

    private protected float HeightOf(RectArea child, float width) =>
        childHeight == ChildSize.Own ? child.OwnHeight(width) : child.PreferredHeight(width);

    /// <summary>
    /// Gaps lie only between children: three with a spacing of 10 need 20, one or none needs 0.
    /// </summary>
    private protected float Gaps(int count) => spacing * Math.Max(0, count - 1);

    /// <summary>The spare room for one unit of weight.</summary>
    private protected static float Share(List<RectArea> children, float spare)
    {
        var weight = 0f;
        foreach (var child in children) weight += WeightOf(child);
        // Weights 1 and 3 with 80 to spare give 20 a unit, so 20 and 60. Room that is too small
        // counts as none to spare, so nobody shrinks below the measured size; without any weight
        // the spare room stays empty.
        return weight > 0 ? Math.Max(0, spare) / weight : 0;
    }

    private protected static float WeightOf(RectArea child) => child.Element?.Weight ?? 1;
}

/// <summary>Children side by side, from the left.</summary>
public sealed class RowLayout : LineLayout
{
    internal override float PreferredWidth => Padding.Sum.X + TotalWidth(Collect());

    internal override float PreferredHeight(float width)
    {
        var children = Collect();
        var share = ShareOf(children, width - Padding.Sum.X);
        var height = 0f;
        // The share belongs to the width here, as a child that Fill widens may need less height.
        foreach (var child in children) height = Math.Max(height, HeightOf(child, WidthOf(child) + WeightOf(child) * share));
        return height + Padding.Sum.Y;
    }

    private protected override void Arrange(List<RectArea> children, Vector2 room)
    {
        var share = ShareOf(children, room.X);
        // Negative when the children need more than there is: 50 too much starts a line aligned
        // right at -50, so it sticks out on the left. Under Fill it is 0, and the line starts at
        // the left.
        var free = ChildWidth == ChildSize.Fill ? 0 : room.X - TotalWidth(children);
        var align = Align.Fraction();
        var x = free * align.X;
        foreach (var child in children)
        {
            var width = WidthOf(child) + WeightOf(child) * share;
            var height = ChildHeight == ChildSize.Fill ? room.Y : HeightOf(child, width);
            Place(child, new Vector2(x, (room.Y - height) * (1 - align.Y)), new Vector2(width, height));
            x += width + Spacing;
        }
    }

    private float ShareOf(List<RectArea> children, float room) =>
        ChildWidth == ChildSize.Fill ? Share(children, room - TotalWidth(children)) : 0;

    /// <summary>
    /// Works on the list it is given, since Collect would empty and refill the very list that
    /// Arrange is walking through.
    /// </summary>
    private float TotalWidth(List<RectArea> children)
    {
        var total = Gaps(children.Count);
        foreach (var child in children) total += WidthOf(child);
        return total;
    }
}

/// <summary>Children below each other, from the top.</summary>
public sealed class ColumnLayout : LineLayout
{
    internal override float PreferredWidth
    {
        get
        {
            var width = 0f;
            // No room is known yet, so the widths are not capped as they are in WidthIn.
            foreach (var child in Collect()) width = Math.Max(width, WidthOf(child));
            return width + Padding.Sum.X;
        }
    }

    internal override float PreferredHeight(float width) => Padding.Sum.Y + TotalHeight(Collect(), width - Padding.Sum.X);

    private protected override void Arrange(List<RectArea> children, Vector2 room)
    {
        // Measured at the widths the children will get, before any height is shared out; the loop
        // below must use the same WidthIn and HeightOf, or the line would not end where the room
        // does.
        var total = TotalHeight(children, room.X);
        var share = ChildHeight == ChildSize.Fill ? Share(children, room.Y - total) : 0;
        var free = ChildHeight == ChildSize.Fill ? 0 : room.Y - total;
        var align = Align.Fraction();
        var y = free * (1 - align.Y);
        foreach (var child in children)
        {
            var width = WidthIn(child, room.X);
            var height = HeightOf(child, width) + WeightOf(child) * share;
            Place(child, new Vector2((room.X - width) * align.X, y), new Vector2(width, height));
            y += height + Spacing;
        }
    }

    /// <summary>Texts that would like more room than there is get what there is, and wrap.</summary>
    private float WidthIn(RectArea child, float room) => ChildWidth switch
    {
        ChildSize.Fill => room,
        ChildSize.Preferred => Math.Min(room, child.PreferredWidth),
        _ => child.OwnWidth,
    };

    private float TotalHeight(List<RectArea> children, float room)
    {
        var total = Gaps(children.Count);
        foreach (var child in children) total += HeightOf(child, WidthIn(child, room));
        return total;
    }
}
