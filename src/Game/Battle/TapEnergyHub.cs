namespace Varrow.Game;

/// <summary>The king's energy. The line shimmers while it is full: the next click is the great one.</summary>
public sealed class TapEnergyHub : Component
{
    private const float Full = 100, Shine = 0.45f, ShineSeconds = 0.45f;

    private Tween? shimmer;

    public ProgressView tapEnergyProgress { get; set; } = null!;

    protected override void OnCreate() => TGame.addListener<TapEnergyChangeEvent>(onEnergyChange);

    private void onEnergyChange(TapEnergyChangeEvent pEvent)
    {
        tapEnergyProgress.Value = pEvent.energyPercentage / Full;
        var isFull = pEvent.energyPercentage >= Full;
        if (isFull == (shimmer != null)) return;
        shimmer?.Cancel();
        tapEnergyProgress.Fill.FillPhase = 0;
        shimmer = !isFull ? null : World.Tweens.Value(0, Shine, ShineSeconds, light => tapEnergyProgress.Fill.FillPhase = light, Object).With(Easing.InOutSine).Forever(swing: true);
    }
}
