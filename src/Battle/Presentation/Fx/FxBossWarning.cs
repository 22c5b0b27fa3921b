using System.Numerics;

namespace Varrow.Battle;

/// <summary>Tells that a boss comes. It needs only to be obtained: it plays once and goes.</summary>
public sealed class FxBossWarning : InGameFx
{
    private const string Animation = "animation";

    public SkeletonGraphic skeletonAnimation { get; set; } = null!;

    public override void startFx(Vector3 pPosition, int pZOrder, float pDuration)
    {
        base.startFx(pPosition, pZOrder, pDuration);
        Play();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Play();
        free(Math.Max(skeletonAnimation.LengthOf(Animation), 0.1f));
    }

    private void Play() => skeletonAnimation.Tracks.Set(0, Animation, false);
}
