/*
 * Counts down from mMaxSeconds in the battle time that GameManager passes to onManagedUpdated, and
 * reports the end through onTimeUp. Each change is drawn by show, if a progress view is set.
 */
namespace Varrow.Battle;

/// <summary>The countdown of a boss fight or a dungeon run, in battle time.</summary>
public sealed class GameTimerController : Component
{
    /// <summary>It blinks while less than this part is left.</summary>
    private const float BlinkingPart = 0.2f;
    private const float BlinkSeconds = 0.1f;

    private float mSecondsRemain;
    private float mMaxSeconds;
    private bool mRunning;
    private float mBlinkSecondElapsed;

    public ProgressView? timerProgress { get; set; }

    public bool isRunning => mRunning;

    public void startCooldown(float pSeconds)
    {
        mMaxSeconds = pSeconds;
        Refresh();
    }

    /// <summary>
    /// The remaining seconds stay as they are, but Refresh starts again from the full time.
    /// </summary>
    public void stopCooldown() => mRunning = false;

    /// <summary>Starts anew.</summary>
    public void Refresh()
    {
        mRunning = true;
        mSecondsRemain = mMaxSeconds;
        show(0);
    }

    public void onManagedUpdated(float pDt)
    {
        // Once the time has reached zero this guard keeps onTimeUp from being called again until
        // Refresh.
        if (!mRunning || mSecondsRemain <= 0) return;
        mSecondsRemain -= GameProperties.getInstance().getTimerBoost() * pDt;
        show(pDt);
        if (mSecondsRemain <= 0) GameManager.instance!.onTimeUp();
    }

    private void show(float seconds)
    {
        if (timerProgress == null) return;
        var part = Math.Max(0, mSecondsRemain / mMaxSeconds);
        timerProgress.Value = part;
        if (part > BlinkingPart)
        {
            timerProgress.Fill.Enabled = true;
            mBlinkSecondElapsed = 0;
            return;
        }
        // Counts down to the next toggle. It is 0 on entering the last fifth, so the first frame
        // toggles at once; with steps of 0.04 s the next toggle comes three frames later.
        mBlinkSecondElapsed -= seconds;
        if (mBlinkSecondElapsed > 0) return;
        timerProgress.Fill.Enabled = !timerProgress.Fill.Enabled;
        mBlinkSecondElapsed = BlinkSeconds;
    }
}
