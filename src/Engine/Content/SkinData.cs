namespace Varrow.Engine;

/// <summary>One look of a figure.</summary>
/// <param name="Pictures">By bone number; null where a bone has nothing to show.</param>
/// <param name="Spares">By number of the spare picture.</param>
public sealed record SkinData(string Name, Sprite?[] Pictures, Sprite?[] Spares)
{
    internal void Write(BinaryWriter to)
    {
        to.Write(Name);
        foreach (var list in (Sprite?[][])[Pictures, Spares])
        {
            to.WriteAll(list, s =>
            {
                to.Write(s != null);
                s?.Write(to);
            });
        }
    }

    internal static SkinData Read(BinaryReader from)
    {
        static Sprite? Picture(BinaryReader f) => f.ReadBoolean() ? Sprite.Read(f) : null;
        return new SkinData(from.ReadString(), from.ReadAll(Picture), from.ReadAll(Picture));
    }
}
