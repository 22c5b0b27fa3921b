/*
 * Shows the king's energy on a progress line and lets line and glow pulse while it is full. Each
 * TapEnergyChangeEvent sets the line, but the pulse is touched only when the energy becomes full
 * or stops being full.
 */
namespace Varrow.Game;

/// <summary>The king's energy. The line shimmers while it is full: the next click is the great one.</summary>
public sealed class TapEnergyHub : Component
{
    private const float Full = 100, Shine = 0.45f, ShineSeconds = 0.45f, LeastGlow = 0.35f;

    /// <summary>
    /// Doubles as the memory of the last state: it is set while the energy is full and null
    /// otherwise.
    /// </summary>
    private Tween? shimmer;

    public ProgressView tapEnergyProgress { get; set; } = null!;

    /// <summary>Around the line.</summary>
    public Image glow { get; set; } = null!;

    protected override void OnCreate()
    {
        glow.SetActive(false);
        TGame.addListener<TapEnergyChangeEvent>(onEnergyChange);
    }

    private void onEnergyChange(TapEnergyChangeEvent pEvent)
    {
        // Turns percent into a share: 50 gives 0.5.
        tapEnergyProgress.Value = pEvent.energyPercentage / Full;
        var isFull = pEvent.energyPercentage >= Full;
        // Full and already pulsing, or neither, needs no change. Without this check each event at
        // 100 would start the pulse anew.
        if (isFull == (shimmer != null)) return;
        shimmer?.Cancel();
        // Comes after Cancel, so that the old tween does not overwrite the resting look.
        Light(0);
        glow.SetActive(isFull);
        shimmer = !isFull ? null : World.Tweens.Value(0, 1, ShineSeconds, Light, Object).With(Easing.InOutSine).Forever(swing: true);
    }

    /// <summary>
    /// Share 0 gives phase 0 and alpha 0.35; share 1 gives phase 0.45 and alpha 0.35 + 0.65 = 1.
    /// </summary>
    private void Light(float share) => (tapEnergyProgress.Fill.FillPhase, glow.Alpha) = (Shine * share, LeastGlow + (1 - LeastGlow) * share);
}
