using System.Numerics;

namespace Varrow.Battle;

/// <summary>An effect that takes its own time, whatever the caller asks.</summary>
public abstract class LongFx : InGameFx
{
    private const float Seconds = 2.2f;

    public override void startFx(Vector3 pPosition, int pZOrder, float pDuration) => base.startFx(pPosition, pZOrder, Seconds);
}

public sealed class FxA3CharmHit : LongFx;
public sealed class FxA3HexHit : LongFx;
public sealed class FxA3PotionBrewHitBuff : LongFx;
public sealed class FxA3PotionBrewHitDeBuff : LongFx;
public sealed class FxE15SkillBulletHit : LongFx;

/// <summary>What is left of a bewitched unit.</summary>
public sealed class FxPigDie : LongFx;
