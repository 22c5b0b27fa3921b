using System.Numerics;

namespace Varrow.Engine;

/// <summary>Where the object stands. Units with y upwards, degrees counter-clockwise, z only breaks ties in drawing.</summary>
public sealed partial class SceneObject
{
    private Vector3 localPosition;
    private float localRotation;
    private Vector2 localScale = Vector2.One;
    private Matrix3x2 toWorld = Matrix3x2.Identity;
    private bool isPlaced;

    /// <summary>The rectangle of an interface element; null for anything else.</summary>
    public RectArea? Rect { get; private set; }

    public RectArea MakeRect()
    {
        if (Rect != null) return Rect;
        Rect = new RectArea(this);
        MarkResized();
        return Rect;
    }

    public Vector3 LocalPosition
    {
        get => Rect == null ? localPosition : new Vector3(Rect.LocalPosition, localPosition.Z);
        set
        {
            if (Rect != null) Rect.LocalPosition = value.AsVector2();
            localPosition = value;
            MarkMoved();
        }
    }

    public float LocalRotation
    {
        get => localRotation;
        set { localRotation = value; MarkMoved(); }
    }

    /// <summary>A negative x mirrors.</summary>
    public Vector2 LocalScale
    {
        get => localScale;
        set { localScale = value; MarkMoved(); }
    }

    public Matrix3x2 ToWorld
    {
        get
        {
            if (isPlaced) return toWorld;
            var local = Matrix3x2.CreateScale(localScale);
            if (localRotation != 0) local *= Matrix3x2.CreateRotation(localRotation * (MathF.PI / 180));
            local.Translation = LocalPosition.AsVector2();
            toWorld = Parent == null ? local : local * Parent.ToWorld;
            isPlaced = true;
            return toWorld;
        }
    }

    public Vector3 Position
    {
        get
        {
            var at = ToWorld.Translation;
            return new Vector3(at, Depth);
        }
        set
        {
            var local = Parent == null ? value.AsVector2() : Parent.ToLocal(value.AsVector2());
            LocalPosition = new Vector3(local, value.Z - (Parent?.Depth ?? 0));
        }
    }

    public float Depth => localPosition.Z + (Parent?.Depth ?? 0);

    public float Rotation
    {
        get => localRotation + (Parent?.Rotation ?? 0);
        set => LocalRotation = value - (Parent?.Rotation ?? 0);
    }

    public Vector2 Scale
    {
        get => Parent == null ? localScale : localScale * Parent.Scale;
        set => LocalScale = Parent == null ? value : Divide(value, Parent.Scale);
    }

    public Vector2 ToLocal(Vector2 worldPoint) =>
        Matrix3x2.Invert(ToWorld, out var back) ? Vector2.Transform(worldPoint, back) : Vector2.Zero;

    public Vector2 ToWorldPoint(Vector2 localPoint) => Vector2.Transform(localPoint, ToWorld);

    /// <summary>What is derived from the placement, here and below, is worked out anew when it is next read.</summary>
    internal void MarkMoved()
    {
        if (!isPlaced) return;      // then nothing below is placed either
        isPlaced = false;
        if (Rect is { IsSought: true }) World.NoteTouchChange(this);
        foreach (var child in children) child.MarkMoved();
    }

    /// <summary>The same for the sizes of rectangles, which may change those below them.</summary>
    internal void MarkResized()
    {
        if (!isPlaced && Rect is not { IsResolved: true }) return;
        isPlaced = false;
        if (Rect is { IsSought: true }) World.NoteTouchChange(this);
        Rect?.Forget();
        foreach (var child in children) child.MarkResized();
    }

    private static Vector2 Divide(Vector2 a, Vector2 b) => new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y);
}
