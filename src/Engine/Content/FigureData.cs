using System.Numerics;

namespace Varrow.Engine;

/// <summary>
/// A figure cut into parts, with its animations. The drawing at rest is the figure's own space: canvas units, y upwards,
/// (0, 0) on the ground between the feet. All its pictures have their place there, so a posed bone is one matrix from
/// the place at rest to the place now, and a spare picture can be shown by any bone.
/// </summary>
public sealed class FigureData
{
    public required string Name { get; init; }

    /// <summary>Parents come before their children. Number 0 is the root, on the ground between the feet.</summary>
    public required BoneData[] Bones { get; init; }

    /// <summary>Bones with pictures, back to front.</summary>
    public required int[] DrawOrder { get; init; }
    public required LegData[] Legs { get; init; }

    /// <summary>The first one is worn when nothing else is asked for.</summary>
    public required SkinData[] Skins { get; init; }

    /// <summary>Names of the pictures that bones can show in place of their own, such as faces.</summary>
    public required string[] SpareNames { get; init; }
    public required AnimationData[] Animations { get; init; }

    /// <summary>The frame around the figure at rest.</summary>
    public required Vector2 Min { get; init; }
    public required Vector2 Max { get; init; }

    /// <summary>The bone's number, or -1.</summary>
    public int FindBone(string name) => Array.FindIndex(Bones, b => b.Name == name);

    /// <summary>The skin's number, or -1.</summary>
    public int FindSkin(string name) => Array.FindIndex(Skins, s => s.Name == name);
    public AnimationData? FindAnimation(string name) => Array.Find(Animations, a => a.Name == name);

    internal void Write(BinaryWriter to)
    {
        to.Write(Name);
        to.WriteAll(Bones, b => b.Write(to));
        to.WriteAll(DrawOrder, i => to.Write((short)i));
        to.WriteAll(Legs, l => l.Write(to));
        to.WriteAll(Skins, s => s.Write(to));
        to.WriteAll(SpareNames, to.Write);
        var keys = Animations.SelectMany(a => a.Tracks).Select(t => t.Keys).Distinct().ToList();
        to.WriteAll(keys, k => to.WriteAll(k, x => x.Write(to)));
        to.WriteAll(Animations, a => a.Write(to, keys));
        to.Write(Min);
        to.Write(Max);
    }

    internal static FigureData Read(BinaryReader from)
    {
        var name = from.ReadString();
        var bones = from.ReadAll(BoneData.Read);
        var drawOrder = from.ReadAll(f => (int)f.ReadInt16());
        var legs = from.ReadAll(LegData.Read);
        var skins = from.ReadAll(SkinData.Read);
        var spares = from.ReadAll(f => f.ReadString());
        var keys = from.ReadAll(f => f.ReadAll(KeyData.Read));
        var animations = from.ReadAll(f => AnimationData.Read(f, keys));
        return new FigureData
        {
            Name = name, Bones = bones, DrawOrder = drawOrder, Legs = legs, Skins = skins, SpareNames = spares, Animations = animations,
            Min = from.ReadVector2(), Max = from.ReadVector2(),
        };
    }
}
