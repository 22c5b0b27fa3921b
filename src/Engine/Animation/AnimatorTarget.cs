/*
 * Records a child's resting place, scale, rotation, alpha and active state on construction, then
 * poses it from clip values relative to that record. Apply computes from the resting values and
 * not from the last frame, so repeated calls do not add up. Restore sends neutral values through
 * Apply.
 */
using System.Numerics;

namespace Varrow.Engine;

/// <summary>A child that clips move, and how it is at rest.</summary>
internal sealed class AnimatorTarget
{
    private readonly SceneObject item;
    private readonly IFades? fades;
    private readonly uint channels;
    private readonly Vector2 place, scale;
    private readonly float rotation, alpha;
    private readonly bool active;

    public AnimatorTarget(SceneObject item, uint channels)
    {
        this.item = item;
        this.channels = channels;
        // A CanvasGroup wins over another IFades; with neither, alpha channels do nothing.
        fades = item.Get<CanvasGroup>() ?? item.Get<IFades>();
        place = Place;
        scale = item.LocalScale;
        rotation = item.LocalRotation;
        alpha = fades?.Alpha ?? 1;
        active = item.IsActive;
    }

    private Vector2 Place
    {
        get => item.Rect?.AnchoredPosition ?? item.LocalPosition.AsVector2();
        // Writes only a changed place; without a rect the object keeps its Z.
        set
        {
            if (value == Place) return;
            if (item.Rect != null) item.Rect.AnchoredPosition = value;
            else item.LocalPosition = new Vector3(value, item.LocalPosition.Z);
        }
    }

    public void Apply(ClipChannel channel, float value)
    {
        if (!item.Exists()) return;
        switch (channel)
        {
            // The other axis is read as it is now, so X and Y tracks can both act in one frame.
            case ClipChannel.X: Place = new Vector2(place.X + value, Place.Y); break;
            case ClipChannel.Y: Place = new Vector2(Place.X, place.Y + value); break;
            case ClipChannel.Rotation: Turn(rotation + value); break;
            case ClipChannel.Scale: Resize(scale * value); break;
            case ClipChannel.ScaleX: Resize(new Vector2(scale.X * value, item.LocalScale.Y)); break;
            case ClipChannel.ScaleY: Resize(new Vector2(item.LocalScale.X, scale.Y * value)); break;
            case ClipChannel.Alpha: if (fades != null) fades.Alpha = alpha * value; break;
            case ClipChannel.Active: item.SetActive(value > 0); break;
        }
    }

    /// <summary>Brings back what clips may have changed, and nothing else.</summary>
    public void Restore()
    {
        for (var channel = ClipChannel.X; channel <= ClipChannel.Active; channel++)
        {
            // Bit n of the mask stands for channel n, so Alpha, the seventh, is bit 64. Channels
            // without a bit keep what other code has set.
            if ((channels & 1u << (int)channel) == 0) continue;
            // Neutral is 0 for what is added and 1 for what is a factor.
            Apply(channel, channel switch
            {
                ClipChannel.X or ClipChannel.Y or ClipChannel.Rotation => 0,
                ClipChannel.Active => active ? 1 : 0,
                _ => 1,
            });
        }
    }

    private void Turn(float value)
    {
        if (item.LocalRotation != value) item.LocalRotation = value;
    }

    private void Resize(Vector2 value)
    {
        if (item.LocalScale != value) item.LocalScale = value;
    }
}
