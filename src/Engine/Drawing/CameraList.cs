using System.Numerics;

namespace Varrow.Engine;

/// <summary>What a view shows: which layers, and where in the window its units land.</summary>
internal readonly record struct Look(Matrix3x2 ToScreen, uint Layers);

/// <summary>The cameras of a world, also those that are switched off.</summary>
public sealed class CameraList(InputState input)
{
    private readonly List<OrthoCamera> cameras = [];

    /// <summary>The camera that serves a view: the youngest that runs, or null.</summary>
    public OrthoCamera? Of(byte view)
    {
        for (var i = cameras.Count - 1; i >= 0; i--)
            if (cameras[i].View == view && cameras[i].IsRunning) return cameras[i];
        return null;
    }

    /// <summary>From the units of a view to pixels. A view without a camera is seen from the origin.</summary>
    public Matrix3x2 ToScreen(byte view) => Of(view)?.ToScreen ?? OrthoCamera.StandardToScreen(input.ScreenSize);

    public Vector2 FromScreen(byte view, Vector2 pixel)
    {
        if (Of(view) is { } camera) return camera.ScreenToWorld(pixel);
        return Matrix3x2.Invert(OrthoCamera.StandardToScreen(input.ScreenSize), out var back) ? Vector2.Transform(pixel, back) : default;
    }

    internal void Join(OrthoCamera camera) => cameras.Add(camera);
    internal void Leave(OrthoCamera camera) => cameras.Remove(camera);

    /// <summary>A view without any camera is seen from the origin; one whose cameras are all off shows nothing.</summary>
    internal Look Look(byte view)
    {
        if (Of(view) is { } camera) return new Look(camera.DrawnToScreen, camera.Layers);
        foreach (var other in cameras)
            if (other.View == view) return default;
        return new Look(OrthoCamera.StandardToScreen(input.ScreenSize), uint.MaxValue);
    }
}
