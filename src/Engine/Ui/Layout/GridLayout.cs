/*
 * Puts the children in equal cells, whatever size they would like. PreferredWidth asks for a
 * single row, cut at Columns when that is set, and PreferredHeight counts the rows that a given
 * width leads to. Arrange finds its columns the same way and places the block of used cells by
 * Align.
 */
using System.Numerics;

namespace Varrow.Engine;

/// <summary>Children in cells of one size, row after row from the upper left corner.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 cellSize = new(100), spacing;
    private int columns;

    public Vector2 CellSize { get => cellSize; set => Change(ref cellSize, value); }
    public Vector2 Spacing { get => spacing; set => Change(ref spacing, value); }

    /// <summary>0: as many as there is room for.</summary>
    public int Columns { get => columns; set => Change(ref columns, value); }

    internal override float PreferredWidth
    {
        get
        {
            var count = Collect().Count;
            return Length(columns > 0 ? Math.Min(count, columns) : count, cellSize.X, spacing.X) + Padding.Sum.X;
        }
    }

    internal override float PreferredHeight(float width) =>
        Length(Lines(Collect().Count, ColumnsIn(width - Padding.Sum.X)), cellSize.Y, spacing.Y) + Padding.Sum.Y;

    private protected override void Arrange(List<RectArea> children, Vector2 room)
    {
        // With no children this is 0, and the loop that divides by it does not run.
        var across = Math.Min(children.Count, ColumnsIn(room.X));
        var used = new Vector2(Length(across, cellSize.X, spacing.X), Length(Lines(children.Count, across), cellSize.Y, spacing.Y));
        var align = Align.Fraction();
        // Place measures down from the top, where the fraction is 1, so Y is turned round.
        var start = (room - used) * new Vector2(align.X, 1 - align.Y);
        for (var i = 0; i < children.Count; i++)
            Place(children[i], start + new Vector2(i % across, i / across) * (cellSize + spacing), cellSize);
    }

    /// <summary>
    /// The last cell needs no gap, so one is added to the room: 320 with cells of 100 and gaps of
    /// 10 gives 330.01 / 110, which is 3. The 0.01 keeps rounding from losing a column that just
    /// fits.
    /// </summary>
    private int ColumnsIn(float room) =>
        columns > 0 ? columns : Math.Max(1, (int)MathF.Floor((room + spacing.X + 0.01f) / (cellSize.X + spacing.X)));

    private static int Lines(int count, int perLine) => perLine == 0 ? 0 : (count + perLine - 1) / perLine;
    private static float Length(int count, float cell, float gap) => count == 0 ? 0 : count * (cell + gap) - gap;
}
