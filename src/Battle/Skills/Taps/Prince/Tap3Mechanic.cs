using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// A held finger gathers energy. When it is let go, ice falls for as long as energy is left; with full energy a wave sweeps the
/// field instead.
/// </summary>
public sealed class Tap3Mechanic(Tap3Controller pController) : TapMechanic
{
    private const float AutoHoldSeconds = 4, AutoPauseSeconds = 1.5f;

    private readonly Tap3Controller mController = pController;
    private float secondsToShard;

    /// <summary>For so long ice falls although the player or the power-up holds.</summary>
    private float secondsToFall;
    private float mAttackSpeed;
    private TapPoint mPointerDown;
    private float mAutoTapHoldSeconds;
    private float mAutoTapDelaySeconds;

    protected override void onPointerDown(TapPoint pPoint)
    {
        base.onPointerDown(pPoint);
        mPointerDown = pPoint;
        if (pPoint.id != AutoPointId) secondsToFall = 0;
    }

    protected override void onPointerUp()
    {
        if (isMaxEnergy())
        {
            dealSpecialAttack(mPointerDown);
            drainEnergy();
            secondsToFall = 0;
        }
        var rate = GetAttributeValue(IDs.ATT_KING_ATTACK_PER_SECOND);
        mAttackSpeed = rate > 0 ? 1 / rate : float.MaxValue;
        secondsToShard = 0;         // the first one falls at once
    }

    /// <summary>Ice falls as long as it would without the other, who keeps the energy from fading.</summary>
    protected override void onOneUp()
    {
        secondsToFall = mEnergyInactiveThreshold + mCurrentEnergy / mEnergyReducePersecond;
        onPointerUp();
    }

    protected override void onUpdate(float pSeconds)
    {
        var energy = mCurrentEnergy;
        base.onUpdate(pSeconds);
        secondsToFall -= pSeconds;
        if (mIsDown && secondsToFall <= 0 || energy <= 0) return;
        secondsToShard -= isOutOfEnergy() ? energy / mEnergyReducePersecond : pSeconds;
        if (secondsToShard > 0) return;
        secondsToShard += mAttackSpeed;
        if (getRandomEnemy() != null) dealNormalAttack(default);
    }

    protected override bool dealNormalAttack(TapPoint pPoint) => mController.dealAttack(getRandomEnemy(), pPoint.position, false);

    protected override bool dealSpecialAttack(TapPoint pPoint)
    {
        mController.dealAttack(null, pPoint.position, true);
        TGame.raiseEvent(new UseSpecialAttackEvent());
        return true;
    }

    /// <summary>Holds for a while, lets go, and holds again after a pause. A new wave takes the finger away: it comes down anew.</summary>
    protected override void onAutoTapUpdated(float pSeconds)
    {
        if (AutoPoints.Count == 0)
        {
            mAutoTapDelaySeconds -= pSeconds;
            if (mAutoTapDelaySeconds > 0) return;
            mAutoTapHoldSeconds = 0;
            pressAuto(Vector2.Zero);
            return;
        }
        mAutoTapHoldSeconds += pSeconds;
        if (mAutoTapHoldSeconds < AutoHoldSeconds) return;
        mAutoTapDelaySeconds = AutoPauseSeconds;
        releaseAuto();
    }
}
