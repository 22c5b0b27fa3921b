/*
 * Turns a written animation into tracks that point at one figure's bones by index. The public Make
 * scales the travel and converts each track with the private one, which finds the bone, works out
 * the gain and translates the keys through Value. Tracks that do not fit are dropped, and names
 * that cannot be found are reported at the place where the track is written.
 */
namespace Varrow.ContentBuilder;

/// <summary>Fits written animations to the bones of one figure.</summary>
public sealed class AnimationMaker(StepContext context, ContentFile figure, MotionText text, List<BoneData> bones, List<string> spares)
{
    /// <summary>
    /// Arrays compare by identity, so tracks that share one written array also share the converted
    /// keys, and a wrong word in them is reported once. Gain and delay stay out of the keys, as
    /// they may differ from track to track.
    /// </summary>
    private readonly Dictionary<(WrittenKey[], MotionChannel), MotionKey[]> done = [];

    public AnimationData Make(WrittenAnimation written) => new(written.Name, written.Length)
    {
        Loops = written.Loops,
        Travel = written.Travel * text.Size * text.Stride,
        Tracks = [.. written.Tracks.Select(Make).OfType<MotionTrack>()],
        Events = [.. written.Events.OrderBy(e => e.Time)],
    };

    private MotionTrack? Make(WrittenTrack track)
    {
        var bone = FindBone(track.Bone);
        if (bone < 0)
        {
            // Shared animations move parts that only some figures have.
            if (track.Place.File == figure) Report(track, $"There is no part \"{track.Bone}\".");
            return null;
        }
        // A shared animation may switch pictures that this figure lacks; without this each of
        // their names would be reported.
        if (track.Channel == MotionChannel.Show && spares.Count == 0 && track.Place.File != figure) return null;
        // Sideways movement of feet is stretched by the stride just as Travel is, so that steps
        // and travel keep the same proportion.
        var gain = track.Channel switch
        {
            MotionChannel.Turn => text.TurnOf(track.Bone),
            MotionChannel.X => text.Size * (bones[bone].IsFoot ? text.Stride : 1),
            MotionChannel.Y => text.Size,
            _ => 1,
        };
        if (!done.TryGetValue((track.Keys, track.Channel), out var keys))
            done[(track.Keys, track.Channel)] = keys = Array.ConvertAll(track.Keys, k => new MotionKey(k.Time, Value(track, k), k.Ease));
        return new MotionTrack(bone, track.Channel, keys) { Gain = track.Gain * gain, Delay = track.Delay };
    }

    /// <summary>Arms of one piece take the keys of the upper piece; those of the lower piece go to the hand.</summary>
    private int FindBone(string name)
    {
        var at = bones.FindIndex(b => b.Name == name);
        if (at >= 0) return at;
        // The figure may have the limb in one piece: "arm_far_upper" then finds "arm_far". If that
        // is missing too, the answer is -1.
        var other = name switch
        {
            "arm_far_lower" => "hand_far",
            "arm_near_lower" => "hand_near",
            _ => name.Replace("_upper", ""),
        };
        return bones.FindIndex(b => b.Name == other);
    }

    private float Value(WrittenTrack track, WrittenKey key)
    {
        // Show and Order name a picture or a part, which becomes its index in the figure's list;
        // the other channels hold plain numbers.
        if (track.Channel is not (MotionChannel.Show or MotionChannel.Order)) return key.Value;
        if (key.Word == "-") return MotionTrack.OwnPicture;
        if (track.Channel == MotionChannel.Show && key.Word == "0") return MotionTrack.Hidden;
        var number = track.Channel == MotionChannel.Show ? spares.IndexOf(key.Word) : bones.FindIndex(b => b.Name == key.Word);
        if (number < 0) Report(track, track.Channel == MotionChannel.Show ? $"{figure.Name} has no spare picture \"{key.Word}\"." : $"{figure.Name} has no part \"{key.Word}\".");
        return number;
    }

    private void Report(WrittenTrack track, string message) => context.Report(track.Place.File, track.Place.Line, message);
}
