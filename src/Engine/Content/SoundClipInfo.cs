namespace Varrow.Engine;

/// <summary>What the game must know of a sound without hearing it.</summary>
/// <param name="Id">Unique among effects; music has a numbering of its own.</param>
/// <param name="Kind">Decides what gives way when too much is heard at once.</param>
/// <param name="Limit">How many may be heard at once.</param>
/// <param name="Files">One for each version, relative to the packed folder.</param>
/// <param name="Seconds">Length of each version.</param>
public sealed record SoundClipInfo(string Name, int Id, bool IsMusic, bool Loop, string Kind, int Limit, string[] Files, float[] Seconds)
{
    public int Versions => Files.Length;

    internal void Write(BinaryWriter to)
    {
        to.Write(Name);
        to.Write(Id);
        to.Write(IsMusic);
        to.Write(Loop);
        to.Write(Kind);
        to.Write(Limit);
        to.WriteAll(Files, to.Write);
        to.WriteAll(Seconds, to.Write);
    }

    internal static SoundClipInfo Read(BinaryReader from) => new(from.ReadString(), from.ReadInt32(), from.ReadBoolean(), from.ReadBoolean(),
        from.ReadString(), from.ReadInt32(), from.ReadAll(f => f.ReadString()), from.ReadAll(f => f.ReadSingle()));
}
