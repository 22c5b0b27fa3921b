/*
 * Ties a countdown to a progress image that may be unset. Time comes in as an argument of
 * onManagedUpdated, so the caller sets the pace.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The countdown of a timed fight.</summary>
public sealed class GameTimerController : Component
{
    public Image? timerProgress { get; set; }

    public void onManagedUpdated(float pDt) => throw new NotImplementedException();
    public void startCooldown(float pSeconds) => throw new NotImplementedException();
    public void stopCooldown() => throw new NotImplementedException();
    public void Refresh() => throw new NotImplementedException();
}
