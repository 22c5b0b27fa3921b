/*
 * Turns the running animations into one matrix, picture and draw position for each bone. Take is
 * called once per pose: it resets the offsets, lets each track's animation add its keys, blends
 * from the previous pose after a change, and then places the bones. The arrays are indexed by bone
 * and reused between poses, so the order of steps in Take matters. Springs and blending carry
 * state from one call to the next.
 */
using System.Numerics;

namespace Varrow.Engine;

/// <summary>
/// The bones of one skeleton as its animations place them. Feet stand on the ground and legs join them to the hips; loose
/// parts hang on damped springs and feel how the figure moves.
/// </summary>
internal sealed partial class FigurePose
{
    /// <summary>Drawing units in one frame. What goes further was placed anew and did not fly there.</summary>
    private const float FarthestMove = 300;

    private struct Offset
    {
        public float X, Y, Turn, ScaleX, ScaleY;
        /// <summary>
        /// Neutral start for a bone; a default Offset has scale 0 and would collapse it.
        /// </summary>
        public static readonly Offset None = new() { ScaleX = 1, ScaleY = 1 };

        public static Offset Mix(in Offset a, in Offset b, float t) => new()
        {
            X = a.X + (b.X - a.X) * t,
            Y = a.Y + (b.Y - a.Y) * t,
            Turn = a.Turn + (b.Turn - a.Turn) * t,
            ScaleX = a.ScaleX + (b.ScaleX - a.ScaleX) * t,
            ScaleY = a.ScaleY + (b.ScaleY - a.ScaleY) * t,
        };
    }

    private readonly SkeletonData data;
    private readonly Offset[] offsets, before;
    private readonly Matrix3x2[] matrices;
    private readonly Vector2[] tips, tipSpeeds;
    private readonly int[] shown, order;
    private float blend, blendLeft;
    private int changes;
    private bool isNew = true, isReordered;

    public FigurePose(SkeletonData data)
    {
        this.data = data;
        var count = data.Bones.Length;
        offsets = new Offset[count];
        before = new Offset[count];
        matrices = new Matrix3x2[count];
        tips = new Vector2[count];
        tipSpeeds = new Vector2[count];
        shown = new int[count];
        order = [.. data.DrawOrder];
    }

    /// <summary>From the drawing at rest to the posed figure, both in drawing units with y downwards.</summary>
    public ReadOnlySpan<Matrix3x2> Matrices => matrices;

    /// <summary>The picture of each bone; see <see cref="MotionTrack"/>.</summary>
    public ReadOnlySpan<int> Shown => shown;
    /// <summary>
    /// Bone indices in drawing order. Like the other spans it looks into the live array, which the
    /// next Take rewrites.
    /// </summary>
    public ReadOnlySpan<int> Order => order;

    public bool IsBlending => blendLeft > 0;

    /// <summary>The next pose is taken without blending, loose parts at rest.</summary>
    public void Forget() => isNew = true;

    /// <param name="delta">Seconds since the last pose.</param>
    /// <param name="moved">Way of the figure since then, in drawing units, forward is positive.</param>
    public void Take(AnimationTracks tracks, float delta, float moved, bool blends)
    {
        if (changes != tracks.Changes)
        {
            changes = tracks.Changes;
            blend = blendLeft = isNew ? 0 : tracks.Blend;
            // The offsets still hold the last pose, even a half blended one, so a change during a
            // blend starts from what was seen. This must come before they are reset below.
            if (blend > 0) offsets.CopyTo(before, 0);
        }
        if (!blends) blendLeft = 0;
        Array.Fill(offsets, Offset.None);
        Array.Fill(shown, MotionTrack.OwnPicture);
        if (isReordered) data.DrawOrder.CopyTo(order, 0);
        isReordered = false;
        // Tracks build on each other: turns and shifts add up, scales multiply, and for pictures
        // the later track wins.
        for (var i = 0; i < tracks.TrackCount; i++)
            if (tracks.Current(i) is { Animation: { } animation } entry) Add(animation, entry.Time);
        if (blendLeft > 0)
        {
            blendLeft -= delta;
            // With a blend of 0.2 s and 0.15 s left, the new pose has a weight of 0.25.
            if (blendLeft > 0) Blend(1 - blendLeft / blend);
        }
        Place(delta, MathF.Abs(moved) > FarthestMove ? 0 : moved);
        isNew = false;
    }

    private void Add(AnimationData animation, float time)
    {
        foreach (var track in animation.Tracks)
        {
            var at = time - track.Delay;
            // Before its delay is over, a looping track plays the end of its cycle: -0.2 in a loop
            // of 1 s becomes 0.8. Otherwise it waits at 0.
            if (at < 0) at = animation.Loops ? at + animation.Length : 0;
            var keys = track.Keys;
            // Counts the keys already reached, so keys must be in order of time; keys[next - 1] is
            // the one in force.
            var next = 0;
            while (next < keys.Length && keys[next].Time <= at) next++;
            if (track.Channel == MotionChannel.Show)
            {
                if (next > 0) shown[track.Bone] = (int)keys[next - 1].Value;
                continue;
            }
            if (track.Channel == MotionChannel.Order)
            {
                // A negative value leaves the order as it is.
                if (next > 0 && keys[next - 1].Value >= 0) DrawAfter(track.Bone, (int)keys[next - 1].Value);
                continue;
            }
            var value = track.Gain * ValueAt(animation, keys, next, at);
            ref var offset = ref offsets[track.Bone];
            switch (track.Channel)
            {
                case MotionChannel.Turn: offset.Turn += value; break;
                case MotionChannel.X: offset.X += value; break;
                case MotionChannel.Y: offset.Y += value; break;
                case MotionChannel.ScaleX: offset.ScaleX *= value; break;
                case MotionChannel.ScaleY: offset.ScaleY *= value; break;
                case MotionChannel.Scale: offset.ScaleX *= value; offset.ScaleY *= value; break;
                // A value of 0.2 makes the bone 1.2 times as wide and 0.8 times as high.
                case MotionChannel.Squash: offset.ScaleX *= 1 + value; offset.ScaleY *= 1 - value; break;
            }
        }
    }

    /// <summary>
    /// Holds the first value before the first key and, without a loop, the last value after the
    /// last.
    /// </summary>
    private static float ValueAt(AnimationData animation, MotionKey[] keys, int next, float time)
    {
        if (next == 0) return keys[0].Value;
        var from = keys[next - 1];
        if (next == keys.Length && !animation.Loops) return from.Value;
        var to = next < keys.Length ? keys[next] : keys[0] with { Time = animation.Length };      // a loop closes itself
        var span = to.Time - from.Time;
        // Keys at the same time would divide by zero, as when a loop's last key lies at its very
        // end.
        return span <= 0 ? to.Value : from.Value + (to.Value - from.Value) * Eased(to.Ease, (time - from.Time) / span);
    }

    private static float Eased(KeyEase ease, float t)
    {
        var left = t - 1;
        return ease switch
        {
            KeyEase.Linear => t,
            KeyEase.In => t * t,
            KeyEase.Out => 1 + left * left * left,
            KeyEase.Over => 1 + 2.7f * left * left * left + 1.7f * left * left,
            KeyEase.Step => t < 1 ? 0 : 1,
            _ => t * t * (3 - 2 * t),
        };
    }

    /// <summary>
    /// Takes the bone out and puts it back right behind the other. In 0 1 2 3, moving 0 after 2
    /// gives 1 2 0 3. The search leaves out the last slot, which is a stale copy once the gap is
    /// closed.
    /// </summary>
    private void DrawAfter(int bone, int other)
    {
        var from = Array.IndexOf(order, bone);
        if (from < 0 || bone == other) return;
        isReordered = true;
        Array.Copy(order, from + 1, order, from, order.Length - from - 1);
        var to = Array.IndexOf(order, other, 0, order.Length - 1) + 1;
        Array.Copy(order, to, order, to + 1, order.Length - to - 1);
        order[to] = bone;
    }

    /// <summary>
    /// Only offsets are mixed; pictures and drawing order switch at once.
    /// </summary>
    private void Blend(float t)
    {
        for (var i = 0; i < offsets.Length; i++) offsets[i] = Offset.Mix(before[i], offsets[i], t);
    }

    private void Place(float delta, float moved)
    {
        for (var i = 0; i < matrices.Length; i++)
        {
            var bone = data.Bones[i];
            var offset = offsets[i];
            // Lifts a foot only by what its turn pushes into the ground. If the turn sinks it by 4
            // and it is already raised by 3, it rises by 1; a downward shift from the animation
            // itself stays.
            if (bone.IsFoot) offset.Y -= Math.Min(Sunk(bone, offset.Y, offset.Turn), Sunk(bone, 0, offset.Turn));
            matrices[i] = Local(bone.Pivot, offset);
            // Parents must come before their children in Bones, or a child would take the parent's
            // matrix from the last pose.
            if (bone.Parent >= 0) matrices[i] *= matrices[bone.Parent];
            // Done within the loop so that later children inherit the swing.
            if (bone.Swing != null) Swing(i, bone, bone.Swing, delta, moved);
        }
        // Legs come last because they need the final hips and feet.
        foreach (var leg in data.Legs) Join(leg);
    }
}
