using System.Collections;

namespace Varrow.Battle;

/// <summary>Keeps the trail of a pooled bullet from reaching back to where the bullet was last used.</summary>
public sealed class FxBulletTrailController : Component
{
    private const int FramesWithout = 2;

    private Trail? trail;
    private float trailTime;
    private float trailWidth;

    protected override void OnEnable()
    {
        if (trail == null)
        {
            trail = Get<Trail>();
            if (trail == null) return;
            (trailTime, trailWidth) = (trail.Time, trail.WidthMultiplier);
        }
        trail.Time = trail.WidthMultiplier = 0;
        StartRoutine(Restore(trail));
    }

    private IEnumerator Restore(Trail restored)
    {
        for (var i = 0; i < FramesWithout; i++) yield return Wait.EndOfFrame;
        (restored.Time, restored.WidthMultiplier) = (trailTime, trailWidth);
    }
}
