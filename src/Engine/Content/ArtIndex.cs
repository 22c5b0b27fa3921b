/*
 * Stores and restores page descriptions, sprites, figures and the font as one sequence without
 * field tags, so Write and Read must change together.
 */
namespace Varrow.Engine;

/// <summary>Everything about the pictures but their pixels.</summary>
internal sealed record ArtIndex(PageInfo[] Pages, Sprite[] Sprites, SkeletonData[] Figures, Font Font)
{
    public void Write(BinaryWriter to)
    {
        to.WriteAll(Pages, p => { to.Write(p.Group); to.Write(p.Width); to.Write(p.Height); to.Write(p.IsKept); });
        to.WriteAll(Sprites, s => s.Write(to));
        to.WriteAll(Figures, f => FigureFormat.Write(to, f));
        Font.Write(to);
    }

    /// <summary>
    /// C# evaluates arguments left to right, so their order here is the order of reading.
    /// </summary>
    public static ArtIndex Read(BinaryReader from) => new(
        from.ReadAll(f => new PageInfo(f.ReadString(), f.ReadInt32(), f.ReadInt32(), f.ReadBoolean())),
        from.ReadAll(Sprite.Read), from.ReadAll(FigureFormat.Read), Font.Read(from));
}
