using System.Numerics;

namespace Varrow.Battle;

/// <summary>The flash of a hit, in a colour of its own.</summary>
public abstract class HitFx : SkeletalFx
{
    /// <summary>Degrees by which one differs from the next, each way.</summary>
    private const int Turn = 30;

    public Color hitColor { get; set; } = Color.White;

    public override void startFx(Vector3 pPosition, int pZOrder, float pDuration)
    {
        base.startFx(pPosition, pZOrder, pDuration);
        play("animation");
        skeletonAnimation.Tint = hitColor;
        Object.LocalRotation = MathUtils.random(-Turn, Turn);
    }
}

/// <summary>The spark of every blow that has none of its own.</summary>
public class FxA1BulletHit : HitFx;
public sealed class FxE2BulletHit : FxA1BulletHit;
public sealed class FxE7BulletHit : FxA1BulletHit;
public sealed class FxE12BulletHit : FxA1BulletHit;
public sealed class FxA8BulletHit : HitFx;

public class FxA7BulletHit : SkeletalFx
{
    private const float Seconds = 0.7f;

    public override void startFx(Vector3 pPosition, int pZOrder, float pDuration)
    {
        base.startFx(pPosition, pZOrder, Seconds);
        play("animation");
    }
}

/// <summary>The same explosion, over a whole crater.</summary>
public sealed class FxA7BigBang : FxA7BulletHit
{
    private const float Size = 3;

    public override void startFx(Vector3 pPosition, int pZOrder, float pDuration)
    {
        base.startFx(pPosition, pZOrder, pDuration);
        Object.LocalScale = new Vector2(Size);
    }
}

public sealed class FxE14RangeHit : SkeletalFx
{
    public override void startFx(Vector3 pPosition, int pZOrder, float pDuration)
    {
        base.startFx(pPosition, pZOrder, pDuration);
        play("animation");
    }
}
