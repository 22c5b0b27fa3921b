namespace Varrow.Game;

public sealed partial class ChestAnimationUI
{
    public void Close() => chestAnimation.Tracks.Set(0, IDLE_CLOSE, true);
}
