/*
 * Turns each press into a strike through the controller and keeps the energy account around it.
 * Real presses, the king's own taps and the power-up's taps all run through onPointerDown, so all
 * of them strike and add energy alike. The two automatic kinds have separate timers but share one
 * offset from the king, which is drawn anew about once a second while the power-up is updated.
 * updateData has to run before the king can tap by himself, for it sets his interval.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>Every touch strikes the nearest enemy. With full energy it strikes a random one with all might, and lightning leaps on from there.</summary>
public sealed class Tap1Mechanic(Tap1Controller pController) : TapMechanic
{
    private const float SecondsPerPlace = 1;

    private readonly Tap1Controller mController = pController;
    private readonly List<GameCharacterController> mUltiTargets = [];

    // The king taps by himself, if he can; the power-up taps for the player.
    private float mPetAutoTapSecondsElapsed;
    /// <summary>
    /// Zero means that the king does not tap by himself.
    /// </summary>
    private float mPetAutoTapInterval;
    private float mAutoTapSecondsElapsed;

    private float mAutoTapPositionSecondsElapsed;
    private bool mAutoTapPositionGen;
    private Vector2 mAutoTapPosition;

    /// <summary>Each press is a strike.</summary>
    protected override bool HoldsOn => false;

    protected override void onPointerDown(TapPoint pPoint)
    {
        // Energy is drained only after a special strike that hit. If nobody could be struck it
        // stays full, and the next press tries again.
        if (!isMaxEnergy()) dealNormalAttack(pPoint);
        else if (dealSpecialAttack(pPoint)) drainEnergy();
        addTapEnergy();
    }

    protected override bool dealNormalAttack(TapPoint pPoint) => mController.dealAttack(getNearestEnemy(pPoint.position), pPoint.position, false);

    protected override bool dealSpecialAttack(TapPoint pPoint)
    {
        var first = getRandomEnemyExcludes(null);
        // The first target may be null. The lines below rely on dealAttack returning false in that
        // case.
        if (!mController.dealAttack(first, pPoint.position, true)) return false;
        mUltiTargets.Clear();
        mUltiTargets.Add(first!);
        var from = first!.getFigurePosition();
        // Counts down by one while anything is left, so a value of 2.5 gives three leaps: at 2.5,
        // 1.5 and 0.5.
        for (var more = GetAttributeValue(IDs.ATT_KING_SPECIAL_NUMBER_OF_SUB_TARGET); more > 0; more--)
        {
            // Whoever was struck is on the list, so no enemy is struck twice, and the leaps end
            // early when nobody else is found.
            if (getRandomEnemyExcludes(mUltiTargets) is not { } next) break;
            mUltiTargets.Add(next);
            // All leaps start at the first enemy, not at the one struck before, and count as
            // normal attacks.
            mController.dealAttack(next, from.AsVector2(), false);
        }
        TGame.raiseEvent(new UseSpecialAttackEvent());
        return true;
    }

    public override void updateData(GameCharacterController pKing)
    {
        base.updateData(pKing);
        var rate = pKing.getData().GetAttributeValue(IDs.ATT_KING_AUTOTAP_PER_SECOND);
        // Four taps per second give an interval of 0.25. The check also keeps a rate of zero from
        // being divided by.
        mPetAutoTapInterval = rate > 0 ? 1 / rate : 0;
        mPetAutoTapSecondsElapsed = 0;
    }

    public override void reset()
    {
        base.reset();
        // The next automatic tap then draws a new place before it strikes.
        mAutoTapPositionGen = false;
    }

    protected override void onUpdate(float pSeconds)
    {
        base.onUpdate(pSeconds);
        if (mPetAutoTapInterval <= 0) return;
        mPetAutoTapSecondsElapsed += pSeconds;
        if (mPetAutoTapSecondsElapsed <= mPetAutoTapInterval) return;
        // The rest is kept, so the rate holds over time. One update gives one tap at most: with an
        // interval of 0.25, an update of 0.6 taps once and leaves 0.35 for the next.
        mPetAutoTapSecondsElapsed -= mPetAutoTapInterval;
        doAutoTap();
    }

    protected override void onAutoTapUpdated(float pSeconds)
    {
        mAutoTapSecondsElapsed += pSeconds;
        var powerUp = GameData.getInstance().CurrentGameMode().getPowerUpById(IDs.POWER_UPS_AUTO_TAP);
        var rate = powerUp?.GetAttributeValue(IDs.ATT_POWER_UPS_TAP_PER_SECOND) ?? 1;
        // A rate of 5 and a ratio of 2 give a tap every 0.1 seconds. Without the power-up's data
        // the rate is 1.
        var interval = 1 / (rate * GameProperties.getInstance().getAutoTapRatio());
        if (mAutoTapSecondsElapsed >= interval)
        {
            mAutoTapSecondsElapsed -= interval;
            doAutoTap();
        }
        mAutoTapPositionSecondsElapsed += pSeconds;
        if (mAutoTapPositionSecondsElapsed < SecondsPerPlace) return;
        mAutoTapPositionSecondsElapsed -= SecondsPerPlace;
        generateNewTapPosition();
    }

    /// <summary>Near the king. It neither holds the energy nor keeps it from fading.</summary>
    private void doAutoTap()
    {
        if (King is not { } king) return;
        if (!mAutoTapPositionGen) generateNewTapPosition();
        var place = king.getFigureCenter() + mAutoTapPosition;
        mController.showTap(place);
        onPointerDown(new TapPoint(0, place));
    }

    private void generateNewTapPosition()
    {
        mAutoTapPositionGen = true;
        // A ring around the king's centre: never closer than 1, at most 3.5 away.
        var (radius, angle) = (MathUtils.random(1f, 3.5f), MathUtils.random(0, 360));
        mAutoTapPosition = radius * new Vector2(MathUtils.cosDeg(angle), MathUtils.sinDeg(angle));
    }
}
