/*
 * Drops a potion visual onto a unit: it appears above the target's feet, falls straight down by a
 * tween, then runs the caller's hit action and deactivates itself.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>A potion that falls from the sky onto a unit.</summary>
public sealed class A3PotionBrewBullet : InGameFx
{
    private const int LowestStart = 7, HighestStart = 9;
    private const float SecondsToFall = 0.15f, Downwards = -90;

    public A3PotionBrewBullet startFx(GameCharacterController pTarget, Action? pHitAction)
    {
        updateZOrder(pTarget.getCurrentZOrder() + 1);
        var feet = pTarget.getFigurePosition();
        Object.Position = feet + new Vector3(0, MathUtils.random(LowestStart, HighestStart), 0);
        Object.LocalRotation = Downwards;
        // The end height is read once, at the start, so the fall does not follow a target that
        // moves meanwhile.
        World.Tweens.Value(Object.Position.Y, feet.Y + pTarget.getTouchRect().Size.Y / 2, SecondsToFall, Object.SetY, Object)
            .With(Easing.Linear)
            .OnComplete(() =>
            {
                pHitAction?.Invoke();
                deactivate();
            });
        return this;
    }
}
