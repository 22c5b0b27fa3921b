using System.Numerics;

namespace Varrow.Battle;

/// <summary>A finger that is dragged leaves fires behind. Held long enough, it sets off an explosion.</summary>
public sealed class Tap2Mechanic(Tap2Controller pController) : TapMechanic
{
    private const float LargestGap = 1.5f;
    private const float DegreesPerSecond = 200;

    private static readonly Vector2 EmptyCenter = new(6, 0), CircleRadii = new(3, 1.5f);        // the first from the queen

    private readonly Tap2Controller mController = pController;
    private int mPointId;

    /// <summary>Where the next fire goes: the player's, and the power-up's.</summary>
    private Vector2 mLastPosition, mAutoLastPosition;
    private float r;

    /// <summary>The trail follows the player, and the power-up while he rests.</summary>
    private TapPoint TrailPoint => getActivePointById(ActivePoints.Count > 0 ? mPointId : AutoPointId);

    protected override void onPointerDown(TapPoint pPoint)
    {
        // An explosion silences both for a while: clicks do not hasten the power-up's.
        if (pPoint.id == AutoPointId || AutoPoints.Count == 0) base.onPointerDown(pPoint);
        if (pPoint.id == AutoPointId) mAutoLastPosition = pPoint.position;
        else mPointId = pPoint.id;
        mLastPosition = TrailPoint.position;
        mController.onPress(mLastPosition);
    }

    protected override void onOneUp() => mController.onPress(TrailPoint.position);

    protected override void onUpdate(float pSeconds)
    {
        base.onUpdate(pSeconds);
        if (!mIsDown) return;
        var point = TrailPoint;
        mController.onMove(point.position);
        if (ActivePoints.Count > 0 && generateFire(mLastPosition, point.position)) mLastPosition = point.position;
        if (AutoPoints.Count > 0 && generateFire(mAutoLastPosition, AutoPoints[0].position)) mAutoLastPosition = AutoPoints[0].position;
        if (!isMaxEnergy()) return;
        dealSpecialAttack(findBlastPoint(point));
        drainEnergy();
    }

    /// <summary>Under the player's finger, unless the power-up's would strike more.</summary>
    private TapPoint findBlastPoint(TapPoint pPlayer) =>
        AutoPoints.Count > 0 && mController.getStruck(AutoPoints[0].position).Count > mController.getStruck(pPlayer.position).Count ? AutoPoints[0] : pPlayer;

    /// <summary>From the first place up to, but not at, the second: there the next stretch begins.</summary>
    private bool generateFire(Vector2 pFrom, Vector2 pTo)
    {
        var distance = Vector2.Distance(pFrom, pTo);
        if (distance < LargestGap) return false;
        var count = (int)(distance / LargestGap) + 1;
        for (var i = 0; i < count; i++) dealNormalAttack(new TapPoint(mPointId, Vector2.Lerp(pFrom, pTo, (float)i / count)));
        return true;
    }

    protected override bool dealNormalAttack(TapPoint pPoint) => mController.dealAttack(pPoint.position, false);

    protected override bool dealSpecialAttack(TapPoint pPoint)
    {
        mController.dealAttack(pPoint.position, true);
        TGame.raiseEvent(new UseSpecialAttackEvent());
        return true;
    }

    /// <summary>As fast as idle energy fades; at once for a queen whose energy never does.</summary>
    protected override void drainEnergy()
    {
        base.drainEnergy();
        if (mEnergyReducePersecond != 0) mTotalDrainSeconds = MathF.Abs(mMaxEnergy / mEnergyReducePersecond);
    }

    /// <summary>Round and round. To another enemy the finger is lifted, so that no line of fires leads there.</summary>
    protected override void onAutoTapUpdated(float pSeconds)
    {
        if (AutoPoints.Count == 0)
        {
            r = 0;
            pressAuto(calcAutoTapMovingPoint(0));
            return;
        }
        var place = calcAutoTapMovingPoint(pSeconds);
        if (Vector2.Distance(place, AutoPoints[0].position) >= LargestGap)
        {
            mAutoLastPosition = place;
            if (ActivePoints.Count == 0) mController.onPress(place);
        }
        AutoPoints[0] = new TapPoint(AutoPointId, place);
    }

    /// <summary>Around the enemy next to the queen; in front of her while there is none.</summary>
    private Vector2 calcAutoTapMovingPoint(float pSeconds)
    {
        r += DegreesPerSecond * pSeconds;
        var queen = King?.Object.Position.AsVector2() ?? Vector2.Zero;
        var center = getNearestEnemy(queen)?.getFigurePosition().AsVector2() ?? queen + EmptyCenter;
        return center + CircleRadii * new Vector2(MathUtils.cosDeg(r), MathUtils.sinDeg(r));
    }
}
