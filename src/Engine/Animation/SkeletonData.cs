using System.Numerics;

namespace Varrow.Engine;

/// <summary>A part of a figure. All places are those of the drawing at rest, y downwards.</summary>
public sealed record BoneData(string Name, int Parent, Vector2 Pivot)
{
    /// <summary>Around the picture; empty for a bone without one.</summary>
    public Vector2 Min { get; init; }
    public Vector2 Max { get; init; }

    /// <summary>For loose parts, which hang on a spring.</summary>
    public SwingData? Swing { get; init; }

    /// <summary>It stands on the ground, and the leg follows it.</summary>
    public bool IsFoot { get; init; }
}

/// <param name="Speed">Swings per second.</param>
/// <param name="Damping">1 does not overshoot.</param>
/// <param name="Limit">In degrees.</param>
/// <param name="Hang">How much the part hangs down whatever its parent does, 0 to 1.</param>
public sealed record SwingData(float Speed, float Damping, float Limit, float Hang = 0);

/// <summary>The bones that join the hips to a foot. A leg of one piece has no lower bone (-1).</summary>
public readonly record struct LegData(int Upper, int Lower, int Foot);

/// <summary>A piece of a texture page, and the place it takes in the drawing.</summary>
public readonly record struct PartPicture(int Page, Vector2 UvMin, Vector2 UvMax, Vector2 Min, Vector2 Max)
{
    internal static readonly PartPicture None = new(-1, default, default, default, default);
}

/// <summary>What the parts look like: a picture for each bone (page -1 for none), and the spare ones.</summary>
public sealed record FigureSkin(string Name, PartPicture[] Pictures, PartPicture[] Spares);

/// <summary>A figure with its animations and skins, shared by all skeletons that show it.</summary>
public sealed class SkeletonData(string name, AnimationData[] animations)
{
    /// <summary>Drawing units by which animations may carry a figure beyond its frame at rest.</summary>
    private const float Stride = 1000;

    private readonly Dictionary<string, AnimationData> byName = animations.ToDictionary(a => a.Name);
    private Bounds? reach;

    public string Name { get; } = name;
    public IReadOnlyList<AnimationData> Animations => animations;

    /// <summary>Parents first. The first two are the point on the ground between the feet, and the hips.</summary>
    public BoneData[] Bones { get; init; } = [];

    /// <summary>The bones that carry pictures, from back to front.</summary>
    public int[] DrawOrder { get; init; } = [];
    public LegData[] Legs { get; init; } = [];

    /// <summary>The first one is worn when none is named.</summary>
    public FigureSkin[] Skins { get; init; } = [];

    /// <summary>The part of the drawing outside of which there is never anything to be seen.</summary>
    internal Bounds Reach => reach ??= new Bounds(Frame.Min - new Vector2(Stride), Frame.Max + new Vector2(Stride));

    /// <summary>The frame around the figure at rest.</summary>
    public Bounds Frame
    {
        get
        {
            if (DrawOrder.Length == 0) return default;
            var frame = new Bounds(new Vector2(float.MaxValue), new Vector2(float.MinValue));
            foreach (var bone in DrawOrder) frame = new Bounds(Vector2.Min(frame.Min, Bones[bone].Min), Vector2.Max(frame.Max, Bones[bone].Max));
            return frame;
        }
    }

    public AnimationData? FindAnimation(string? animation) => animation == null ? null : byName.GetValueOrDefault(animation);
    public bool HasAnimation(string? animation) => FindAnimation(animation) != null;

    /// <summary>Seconds; 0 when it is missing.</summary>
    public float LengthOf(string? animation) => FindAnimation(animation)?.Length ?? 0;

    public FigureSkin? FindSkin(string? skin) => Array.Find(Skins, s => s.Name == skin);
    public bool HasSkin(string? skin) => FindSkin(skin) != null;

    /// <summary>The number of a bone, or -1.</summary>
    public int FindBone(string bone) => Array.FindIndex(Bones, b => b.Name == bone);
}
