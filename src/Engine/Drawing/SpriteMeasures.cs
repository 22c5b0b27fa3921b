using System.Numerics;

namespace Varrow.Engine;

public static class SpriteMeasures
{
    /// <summary>Canvas units in one unit of the world.</summary>
    public const float PixelsPerUnit = 100;

    extension(Sprite sprite)
    {
        /// <summary>The whole picture around its pivot, in units of the world.</summary>
        public Bounds WorldFrame => new(-sprite.Pivot / PixelsPerUnit, (sprite.Size - sprite.Pivot) / PixelsPerUnit);

        /// <summary>The part of the frame that is drawn, as fractions of it.</summary>
        internal Bounds DrawnShare => new((sprite.Min + sprite.Pivot) / sprite.Size, (sprite.Max + sprite.Pivot) / sprite.Size);

        /// <summary>Where the lower left corner of the drawn part lies on the page; pages count downwards.</summary>
        internal Vector2 UvLow => new(sprite.UvMin.X, sprite.UvMax.Y);
        internal Vector2 UvHigh => new(sprite.UvMax.X, sprite.UvMin.Y);
    }
}
