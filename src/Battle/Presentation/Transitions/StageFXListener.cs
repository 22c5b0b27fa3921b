namespace Varrow.Battle;

/// <summary>Hears the events of the full-screen transition, and calls back once.</summary>
public sealed class StageFXListener : Component
{
    private Action? mNewWorldStart;
    private Action? mNewWorldEnd;

    public TransitionFXController? stageFxCtr { get; set; }

    public void clearEvents() => mNewWorldStart = mNewWorldEnd = null;
    public void setOnNewWorldStartListener(Action? pListener) => mNewWorldStart = pListener;
    public void setOnNewWorldEndListener(Action? pListener) => mNewWorldEnd = pListener;

    /// <summary>The screen is fully closed.</summary>
    public void onNewWorldStart()
    {
        stageFxCtr?.resetVariables();
        call(ref mNewWorldStart);
    }

    /// <summary>The screen is fully open.</summary>
    public void onNewWorldAnimEnd()
    {
        stageFxCtr?.StopFX();
        call(ref mNewWorldEnd);
    }

    /// <summary>Forgotten first: the callback may set the next one.</summary>
    private static void call(ref Action? listener)
    {
        var once = listener;
        listener = null;
        once?.Invoke();
    }
}
