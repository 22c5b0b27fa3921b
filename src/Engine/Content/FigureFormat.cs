/*
 * Packs a figure into a binary stream and rebuilds it from one. The stream holds no field names or
 * tags, so each reader must take the same values, in the same order and widths, as its writer put
 * down. Key lists come first, as a shared pool, and tracks then refer to them by index. The
 * readers rely on C# evaluating arguments and initializers in the order they are written, so
 * reordering those lines changes what is read.
 */
namespace Varrow.Engine;

/// <summary>How figures lie in packed files. Keys that several animations share are stored once.</summary>
internal static class FigureFormat
{
    public static void Write(BinaryWriter to, SkeletonData figure)
    {
        to.Write(figure.Name);
        // Arrays compare by reference here, so only tracks that hold the very same array share an
        // entry; two arrays with equal contents are both stored.
        var keys = figure.Animations.SelectMany(a => a.Tracks).Select(t => t.Keys).Distinct().ToList();
        to.WriteAll(keys, list => to.WriteAll(list, k => { to.Write(k.Time); to.Write(k.Value); to.Write((byte)k.Ease); }));
        to.WriteAll(figure.Animations, a => Write(to, a, keys));
        to.WriteAll(figure.Bones, b => Write(to, b));
        // Bone numbers and similar indices go out as signed 16-bit values, which keeps a -1 intact
        // but limits them to 32767.
        to.WriteAll(figure.DrawOrder, i => to.Write((short)i));
        to.WriteAll(figure.Legs, l => { to.Write((short)l.Upper); to.Write((short)l.Lower); to.Write((short)l.Foot); });
        to.WriteAll(figure.Skins, s => { to.Write(s.Name); to.WriteAll(s.Pictures, p => Write(to, p)); to.WriteAll(s.Spares, p => Write(to, p)); });
    }

    public static SkeletonData Read(BinaryReader from)
    {
        var name = from.ReadString();
        // The pool must be complete before the animations are read, because each track looks up
        // its keys in it at once.
        var keys = from.ReadAll(f => f.ReadAll(k => new MotionKey(k.ReadSingle(), k.ReadSingle(), (KeyEase)k.ReadByte())));
        return new SkeletonData(name, from.ReadAll(f => ReadAnimation(f, keys)))
        {
            Bones = from.ReadAll(ReadBone),
            DrawOrder = from.ReadAll(f => (int)f.ReadInt16()),
            Legs = from.ReadAll(f => new LegData(f.ReadInt16(), f.ReadInt16(), f.ReadInt16())),
            Skins = from.ReadAll(f => new FigureSkin(f.ReadString(), f.ReadAll(ReadPicture), f.ReadAll(ReadPicture))),
        };
    }

    private static void Write(BinaryWriter to, AnimationData animation, List<MotionKey[]> keys)
    {
        to.Write(animation.Name);
        to.Write(animation.Length);
        to.Write(animation.Loops);
        to.Write(animation.Travel);
        to.Write(animation.Blend);
        to.WriteAll(animation.Tracks, t =>
        {
            to.Write((short)t.Bone);
            to.Write((byte)t.Channel);
            // The search is by reference too and finds the array, as the pool was gathered from
            // these same tracks. Two tracks that hold the second array both store 1, and after
            // reading both point to keys[1] again.
            to.Write((short)keys.IndexOf(t.Keys));
            to.Write(t.Gain);
            to.Write(t.Delay);
        });
        to.WriteAll(animation.Events, e => { to.Write(e.Time); to.Write(e.Name); });
    }

    /// <summary>
    /// Gain and Delay stand in the track's initializer, so they are read after its bone, channel
    /// and key index, just as they were written.
    /// </summary>
    private static AnimationData ReadAnimation(BinaryReader from, MotionKey[][] keys) => new(from.ReadString(), from.ReadSingle())
    {
        Loops = from.ReadBoolean(),
        Travel = from.ReadSingle(),
        Blend = from.ReadSingle(),
        Tracks = from.ReadAll(f => new MotionTrack(f.ReadInt16(), (MotionChannel)f.ReadByte(), keys[f.ReadInt16()]) { Gain = f.ReadSingle(), Delay = f.ReadSingle() }),
        Events = from.ReadAll(f => new MotionEvent(f.ReadSingle(), f.ReadString())),
    };

    private static void Write(BinaryWriter to, BoneData bone)
    {
        to.Write(bone.Name);
        to.Write((short)bone.Parent);
        to.Write(bone.Pivot);
        to.Write(bone.Min);
        to.Write(bone.Max);
        to.Write(bone.IsFoot);
        // This flag tells the reader whether four more numbers follow; a bone without swing ends
        // here.
        to.Write(bone.Swing != null);
        if (bone.Swing is not { } swing) return;
        to.Write(swing.Speed);
        to.Write(swing.Damping);
        to.Write(swing.Limit);
        to.Write(swing.Hang);
    }

    private static BoneData ReadBone(BinaryReader from) => new(from.ReadString(), from.ReadInt16(), from.ReadVector2())
    {
        Min = from.ReadVector2(),
        Max = from.ReadVector2(),
        IsFoot = from.ReadBoolean(),
        Swing = from.ReadBoolean() ? new SwingData(from.ReadSingle(), from.ReadSingle(), from.ReadSingle(), from.ReadSingle()) : null,
    };

    private static void Write(BinaryWriter to, PartPicture picture)
    {
        to.Write((short)picture.Page);
        to.Write(picture.UvMin);
        to.Write(picture.UvMax);
        to.Write(picture.Min);
        to.Write(picture.Max);
    }

    private static PartPicture ReadPicture(BinaryReader from) =>
        new(from.ReadInt16(), from.ReadVector2(), from.ReadVector2(), from.ReadVector2(), from.ReadVector2());
}
