using System.Numerics;

namespace Varrow.Ui;

/// <summary>Fits its image to the sprite, in the size that is set here.</summary>
public sealed class SketchImage : Component
{
    public Image mImage = null!;
    public Vector2 mPreferSize;

    /// <summary>The sprite is never enlarged.</summary>
    public bool native;

    public void Sketch() => mImage.Sketch(mPreferSize, native);
    public void SketchWidth() => mImage.SketchWidth(mPreferSize.X, native);
    public void SketchHeight() => mImage.SketchHeight(mPreferSize.Y, native);
}
