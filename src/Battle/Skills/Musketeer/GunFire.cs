using System.Numerics;

namespace Varrow.Battle;

/// <summary>What is seen of the musketeer's special shots, whose bullets are too fast for the eye.</summary>
internal static class GunFire
{
    private const float Seconds = 0.5f;
    private const int OrderAboveUnit = 10;

    public static void ShowMuzzleFlash(this GameCharacterController musketeer) => Spark(musketeer, musketeer.getFigureTriggerPoint());
    public static void ShowBulletHit(this GameCharacterController target) => Spark(target, new Vector3(target.getFigureCenter(), 0));

    private static void Spark(GameCharacterController unit, Vector3 place) =>
        InGameFxManager.getInstance()?.obtainFx<FxA1BulletHit>()?.startFx(place, unit.getCurrentZOrder() + OrderAboveUnit, Seconds);
}
