using System.Numerics;

namespace Varrow.Engine;

/// <summary>
/// A figure that plays animations. Bones are posed only when somebody looks: a skeleton that is neither drawn nor asked for
/// a bone costs its clock and its events.
/// </summary>
public abstract class SkeletonBase : ColoredComponent, IAnimated, IFades
{
    private AnimationTracks? tracks;
    private SkeletonData? data;
    private FigurePose? pose;
    private FigureSkin? skin;
    private float unposed;
    private int posedChanges;
    private float timeScale = 1;
    private bool isFrozen;
    private Vector2 lastPlace;

    /// <summary>Units of the object's space for one unit of the drawing.</summary>
    protected abstract float Scale { get; }

    /// <summary>The figure. Another one starts afresh, as <see cref="Initialize"/> does.</summary>
    public SkeletonData? Data
    {
        get => data;
        set
        {
            if (data == value) return;
            data = value;
            if (IsCreated) Initialize();
        }
    }

    /// <summary>Worn from the start; the figure's first skin when empty or missing.</summary>
    public string InitialSkin { get; set; } = "";

    /// <summary>Played from the start; none when empty.</summary>
    public string StartingAnimation { get; set; } = "";
    public bool StartingLoop { get; set; } = true;

    /// <summary>Set, queue and clear animations here. It stays the same whatever figure is shown.</summary>
    public AnimationTracks Tracks => tracks ??= new AnimationTracks(World.Log);

    /// <summary>What plays on track 0; empty for nothing.</summary>
    public string CurrentAnimation => Tracks.Current()?.Name ?? "";

    /// <summary>Set to 0 in an event, it stops the skeleton at that very event.</summary>
    public float TimeScale
    {
        get => timeScale;
        set
        {
            timeScale = value;
            if (value == 0) tracks?.Halt();
        }
    }

    /// <summary>Keeps the time of everything that plays, and with it the pose.</summary>
    public bool IsFrozen
    {
        get => isFrozen;
        set
        {
            isFrozen = value;
            if (value) tracks?.Halt();
        }
    }

    /// <summary>Runs on while the engine's time scale is 0.</summary>
    public bool IsUnscaled { get; set; }

    public bool IsBuilt => data != null && Tracks.Data == data;

    /// <summary>Builds the figure afresh: nothing plays but the starting animation, in the initial skin.</summary>
    public void Initialize()
    {
        Tracks.Use(data);
        pose = null;
        skin = data?.FindSkin(InitialSkin) ?? data?.Skins.FirstOrDefault();
        if (data != null && StartingAnimation != "") Tracks.Set(0, StartingAnimation, StartingLoop);
    }

    public string Skin => skin?.Name ?? "";
    public bool HasSkin(string name) => data?.HasSkin(name) == true;

    /// <summary>Changes the clothes and nothing else. False when the figure has no such skin.</summary>
    public bool SetSkin(string name)
    {
        if (data?.FindSkin(name) is not { } found) return false;
        skin = found;
        return true;
    }

    /// <summary>Seconds; 0 when it is missing.</summary>
    public float LengthOf(string animation) => data?.LengthOf(animation) ?? 0;

    /// <summary>
    /// How fast the figure has to move for the steps of an animation to stand on the ground, in units per second of the
    /// object's space. 0 for an animation on the spot.
    /// </summary>
    public float StrideSpeed(string animation) => data?.FindAnimation(animation) is { Travel: > 0, Length: > 0 } found ? found.Travel / found.Length * Scale : 0;

    public bool HasBone(string name) => data != null && data.FindBone(name) >= 0;

    /// <summary>Where the joint of a bone is in the world; the object's own place when there is no such bone.</summary>
    public Vector2 BonePosition(string name) => BonePosition(data?.FindBone(name) ?? -1);

    public Vector2 BonePosition(int bone) =>
        PoseNow() is { } now && bone >= 0 ? Vector2.Transform(data!.Bones[bone].Pivot, now.Matrices[bone] * ToWorld()) : Object.ToWorld.Translation;

    /// <summary>Degrees counter-clockwise in the world.</summary>
    public float BoneRotation(int bone)
    {
        if (PoseNow() is not { } now || bone < 0) return Object.Rotation;
        var matrix = now.Matrices[bone] * ToWorld();
        return MathF.IEEERemainder(MathF.Atan2(-matrix.M22, -matrix.M21) * (180 / MathF.PI) - 90, 360);     // of what points up at rest
    }

    /// <summary>1 at rest.</summary>
    public Vector2 BoneScale(int bone)
    {
        if (PoseNow() is not { } now || bone < 0) return Vector2.One;
        var matrix = now.Matrices[bone];
        return new Vector2(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length());
    }

    protected internal override void OnCreate() => Initialize();

    protected internal override void OnEnable() => pose?.Forget();

    public void Animate(float delta)
    {
        if (IsFrozen) return;
        if (IsUnscaled) delta = World.Clock.UnscaledDelta;
        delta *= TimeScale;
        unposed += delta;
        Tracks.Advance(delta * Tracks.TimeScale);
    }

    /// <summary>Adds the posed figure, all of it at one place in the drawing order.</summary>
    /// <param name="style">The skeleton's own colours come on top of it.</param>
    internal void Draw(DrawList list, DrawStyle style)
    {
        if (skin == null || data is not { DrawOrder.Length: > 0 }) return;
        AddColors(ref style);
        if (!list.TryPlace(style, ToWorld(), data.Reach, out var toScreen, out var clip) || PoseNow() is not { } now) return;
        var look = DrawVertex.From(style);
        var order = now.Order;
        for (var from = 0; from < order.Length;)
        {
            var page = PictureOf(now, order[from]).Page;
            var to = from + 1;
            while (to < order.Length && PictureOf(now, order[to]).Page == page) to++;
            if (page >= 0)
            {
                var quads = list.Add(style.Order, page, to - from, clip);
                for (var i = from; i < to; i++)
                {
                    ref readonly var picture = ref PictureOf(now, order[i]);
                    DrawList.SetQuad(quads[((i - from) * 4)..], look, now.Matrices[order[i]] * toScreen, new Bounds(picture.Min, picture.Max), picture.UvMin, picture.UvMax);
                }
            }
            from = to;
        }
    }

    private ref readonly PartPicture PictureOf(FigurePose now, int bone)
    {
        var shown = now.Shown[bone];
        if (shown == MotionTrack.Hidden) return ref PartPicture.None;
        if (shown >= 0 && shown < skin!.Spares.Length) return ref skin.Spares[shown];
        return ref skin!.Pictures[bone];
    }

    private FigurePose? PoseNow()
    {
        if (data == null || data.Bones.Length == 0) return null;
        if (pose != null && unposed == 0 && posedChanges == Tracks.Changes && !pose.IsBlending) return pose;
        pose ??= new FigurePose(data);
        var place = Object.ToWorld.Translation;
        var moved = (place.X - lastPlace.X) / (Scale * Object.Scale.X);
        // While time stands still nothing can blend: the new pose is there at once.
        pose.Take(Tracks, unposed, float.IsFinite(moved) ? moved : 0, blends: !IsFrozen && TimeScale * Tracks.TimeScale > 0);
        lastPlace = place;
        posedChanges = Tracks.Changes;
        unposed = 0;
        return pose;
    }

    /// <summary>From drawing units to the world. The point between the feet stands at the object's place.</summary>
    private Matrix3x2 ToWorld()
    {
        var ground = data!.Bones[0].Pivot;
        return new Matrix3x2(Scale, 0, 0, -Scale, -ground.X * Scale, ground.Y * Scale) * Object.ToWorld;
    }
}
