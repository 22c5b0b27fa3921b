/*
 * Counts frames and sums their durations until at least one second has passed, then writes the
 * rounded average to the label and starts again.
 */
namespace Varrow.Foundation;

/// <summary>Shows once per second how many frames it had.</summary>
public sealed class DisplayFPS : Component, IUpdate
{
    public bool showFps;
    public Label? txtFps;

    private float timeEslap;
    private int countFrame;

    public void Update(float delta)
    {
        if (!showFps) return;
        countFrame++;
        timeEslap += delta;
        if (timeEslap < 1) return;
        UIHelper.setText(txtFps, $"FPS: {MathF.Round(countFrame / timeEslap)}");
        // Both restart together, or the next average would mix two spans.
        timeEslap = countFrame = 0;
    }
}
