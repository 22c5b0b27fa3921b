namespace Varrow.Engine;

/// <summary>Bones of a leg that joins the hips to a foot. A leg of one piece has no lower bone: -1.</summary>
public readonly record struct LegData(int Upper, int Lower, int Foot)
{
    internal void Write(BinaryWriter to)
    {
        to.Write((short)Upper);
        to.Write((short)Lower);
        to.Write((short)Foot);
    }

    internal static LegData Read(BinaryReader from) => new(from.ReadInt16(), from.ReadInt16(), from.ReadInt16());
}
