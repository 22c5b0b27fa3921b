/*
 * Drops a fireball ahead of its caster at an even speed, then reports the landing, starts the hit
 * effect there and frees itself. getLandingPlace tells the place in advance from the same
 * constants, so a change to the offsets has to serve both.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The fireball that falls from the sky in front of its caster.</summary>
public sealed class FxE15SkillBullet : InGameFx
{
    private const float BULLET_X = 4, BULLET_Y = 12;
    private const float GroundY = -2, SecondsToFall = 7f / 15;
    private const int OrderAboveCaster = 10;

    /// <summary>
    /// A caster at x = 3 that looks to the left gives x = -1 and y = -2.
    /// </summary>
    public static Vector3 getLandingPlace(GameCharacterController pCaster) =>
        pCaster.Object.Position with { X = pCaster.Object.Position.X + (pCaster.isFaceToLeft() ? -BULLET_X : BULLET_X), Y = GroundY };

    /// <param name="pOnHitGround">Told where; the fireball then bursts and goes by itself.</param>
    public void startFx(GameCharacterController pCaster, Action<Vector3> pOnHitGround)
    {
        // Kept for the hit effect as well, which thus uses the caster's order at launch.
        var order = pCaster.getCurrentZOrder() + OrderAboveCaster;
        updateZOrder(order);
        Object.Position = pCaster.Object.Position + new Vector3(pCaster.isFaceToLeft() ? -BULLET_X : BULLET_X, BULLET_Y, 0);
        World.Tweens.Value(Object.LocalPosition.Y, GroundY, SecondsToFall, y => Object.LocalPosition = Object.LocalPosition with { Y = y }, Object)
            .With(Easing.Linear)
            .OnComplete(() =>
            {
                // Read before the callback and freeNow, so that both the callback and the hit
                // effect get the same place.
                var place = Object.Position;
                pOnHitGround(place);
                InGameFxManager.getInstance()?.obtainFx<FxE15SkillBulletHit>()?.startFx(place, order, 0);
                freeNow();
            });
    }
}
