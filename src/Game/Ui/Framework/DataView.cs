using Varrow.Engine;

namespace Varrow.Game;

/// <summary>
/// Shows data that its caller hands over. It shows them as soon as it is both active and bound, whichever comes last,
/// and again each time it comes back.
/// </summary>
public abstract class DataView : Component
{
    private bool isBound;

    /// <summary>The data are there: call this after taking them.</summary>
    protected void Bind()
    {
        isBound = true;
        if (IsRunning) ShowData();
    }

    protected virtual void ShowData() { }

    protected override void OnEnable()
    {
        if (isBound) ShowData();
    }
}
