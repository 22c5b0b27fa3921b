/*
 * Lets callers read mTotalSecondsElapsed without being able to change it.
 */
namespace Varrow.Foundation;

public sealed partial class AnimatedSprite
{
    public float getTotalSecondsElapsed() => mTotalSecondsElapsed;
}
