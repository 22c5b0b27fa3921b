/*
 * Passes the time scale through to chestAnimation, and sets track 0 to IDLE_CLOSE.
 */
namespace Varrow.Game;

public sealed partial class ChestAnimationUI
{
    public float timeScale { get => chestAnimation.TimeScale; set => chestAnimation.TimeScale = value; }

    public void Close() => chestAnimation.Tracks.Set(0, IDLE_CLOSE, true);
}
