using System.Numerics;

namespace Varrow.Engine;

/// <summary>
/// Shows a view of the world without perspective. It stands and turns with its object. In windows narrower than 16:9 it
/// sees more height, so that the width of 16:9 always stays in sight; nothing is ever stretched.
/// </summary>
public sealed class OrthoCamera : Component
{
    public const float StandardHalfHeight = 5.4f;
    public const float StandardAspect = 16f / 9;

    /// <summary>Half of the height in units that a 16:9 window shows.</summary>
    public float HalfHeightAtStandardAspect { get; set; } = StandardHalfHeight;

    /// <summary>Half of the height in units that this window shows.</summary>
    public float HalfHeight => HalfHeightAtStandardAspect * Fit(ScreenSize);

    /// <summary>The number of the view that this camera serves; see <see cref="DrawOrder"/>.</summary>
    public byte View { get; set; }

    /// <summary>A bit for each layer (0 to 31) that is shown.</summary>
    public uint Layers { get; set; } = uint.MaxValue;

    /// <summary>Moves the picture, in units, but not what the camera answers about places.</summary>
    public Vector2 Shake { get; set; }

    public Vector2 ScreenSize => World.Input.ScreenSize;
    public float Aspect => ScreenSize.X / ScreenSize.Y;

    /// <summary>The width and height in units that are seen.</summary>
    public Vector2 WorldSize => new Vector2(Aspect, 1) * (2 * HalfHeight);

    public Bounds Sight => Bounds.Around(Center, WorldSize);

    public Matrix3x2 ToScreen => Project(Center);
    internal Matrix3x2 DrawnToScreen => Project(Center + Shake);

    public Vector2 WorldToScreen(Vector2 point) => Vector2.Transform(point, ToScreen);

    public Vector2 ScreenToWorld(Vector2 pixel) =>
        Matrix3x2.Invert(ToScreen, out var back) ? Vector2.Transform(pixel, back) : Center;

    /// <summary>0 to 1 across the window, from its lower left corner.</summary>
    public Vector2 WorldToViewport(Vector2 point) => WorldToScreen(point) / ScreenSize;

    protected internal override void OnCreate() => World.Cameras.Join(this);
    protected internal override void OnDestroy() => World.Cameras.Leave(this);

    internal static Matrix3x2 StandardToScreen(Vector2 screenSize) =>
        Project(Vector2.Zero, 0, StandardHalfHeight * Fit(screenSize), screenSize);

    private Vector2 Center => Object.ToWorld.Translation;

    private Matrix3x2 Project(Vector2 center) => Project(center, Object.Rotation, HalfHeight, ScreenSize);

    private static float Fit(Vector2 screenSize) => Math.Max(1, StandardAspect * screenSize.Y / screenSize.X);

    private static Matrix3x2 Project(Vector2 center, float degrees, float halfHeight, Vector2 screenSize)
    {
        var matrix = Matrix3x2.CreateTranslation(-center);
        if (degrees != 0) matrix *= Matrix3x2.CreateRotation(-degrees * (MathF.PI / 180));
        return matrix * Matrix3x2.CreateScale(screenSize.Y / (2 * halfHeight)) * Matrix3x2.CreateTranslation(screenSize / 2);
    }
}
