namespace Varrow.Game;

// Whether this machine draws the home screen fast enough.
public sealed partial class MainPanel
{
    private const float MeasuredSeconds = 60, LeastFramesPerSecond = 50;

    private float mTimeEslap;
    private int mCountFrame;

    /// <summary>It is too slow: loose things and workers are switched off on the floors where the player has not stopped.</summary>
    public bool needOptimizeUI { get; private set; }

    /// <summary>Second by second while the player is at home, in the first minute only.</summary>
    private void MeasureFrames()
    {
        if (World.Clock.Time >= MeasuredSeconds) return;
        mCountFrame++;
        mTimeEslap += World.Clock.UnscaledDelta;
        if (InHome && mTimeEslap < 1) return;
        if (InHome) needOptimizeUI = mCountFrame / mTimeEslap < LeastFramesPerSecond;
        (mCountFrame, mTimeEslap) = (0, 0);
    }
}
