/*
 * Runs one pooled whirlwind from startFx until its duration is used up. Each update first deals
 * the strikes that have come due, then shortens the duration, and then either moves towards the
 * current target or returns the whirlwind to its pool. The strikes hit all enemies within an
 * ellipse around it, whether or not they are the one it follows. Damage, duration and game manager
 * must be set by whoever starts it, as startFx does not touch them.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>A whirlwind that hunts the nearest enemy and strikes all around it.</summary>
public sealed class Tap4UltimateController : Component, IUpdate
{
    /// <summary>Whoever was struck is spared for so many seconds, counted from strike to strike: on every screen alike.</summary>
    private const float mGetHitTargetsInterval = 0.25f;
    private const float NearEnough = 0.1f;

    /// <summary>
    /// Enemies struck lately, with the seconds for which each is still spared.
    /// </summary>
    private readonly List<(GameCharacterController Unit, float Seconds)> mGetHitTargets = [];
    private TapMechanic mTapMechanic = null!;
    private GameCharacterController? mCurrentTarget;
    private bool mMove;
    private float mAttackSpeed;
    private float mSecondsElapsed;

    /// <summary>In the order of drawing.</summary>
    public IRenderer[] renderers { get; set; } = [];
    public MovementController movementController { get; set; } = null!;
    public GameManager gameManager { get; set; } = null!;
    public Pool<Tap4UltimateController>? pool { get; set; }
    public BigNumberAlpha damage { get; set; }

    /// <summary>Seconds left.</summary>
    public float duration { get; set; }

    private Vector2 Place => Object.LocalPosition.AsVector2();

    public void startFx(TapMechanic pMechanic, int pOrder)
    {
        mTapMechanic = pMechanic;
        updateZOrder(pOrder);
        mMove = false;
        mCurrentTarget = null;
        var rate = pMechanic.GetAttributeValue(IDs.ATT_KING_SPECIAL_ATTACK_PER_SECOND);
        // Without a rate the interval is so long that no strike comes due.
        mAttackSpeed = rate > 0 ? 1 / rate : float.MaxValue;
        mGetHitTargets.Clear();
    }

    public void updateZOrder(int pOrder)
    {
        // Each renderer lies one step above the one before it.
        for (var i = 0; i < renderers.Length; i++) renderers[i].Order = pOrder + i;
    }

    public void Update(float delta)
    {
        // While the allies have no tower everything stands still, the duration too.
        if (gameManager.getMyTower(GameCharacterType.ALLIES) == null) return;
        var seconds = GameProperties.getInstance().getGameTimeDelta();
        // Time beyond the end of its life earns no strikes: with 0.2 seconds left, a step of 0.5
        // adds just under 0.2.
        mSecondsElapsed += Math.Min(seconds, duration - DurationEffect.Rounding);
        // A long step makes up for all strikes it covers: at an interval of 0.1, 0.35 seconds give
        // three and leave 0.05.
        for (; mSecondsElapsed >= mAttackSpeed; mSecondsElapsed -= mAttackSpeed) Strike();
        duration -= seconds;
        if (duration > DurationEffect.Rounding) Chase(seconds);
        else pool?.free(this);
    }

    private void Strike()
    {
        // Runs backwards because entries are removed on the way.
        for (var i = mGetHitTargets.Count - 1; i >= 0; i--)
        {
            // Counts by the interval between strikes, not by the frame. At 0.1 seconds an enemy
            // goes from 0.25 to 0.15, 0.05 and below zero, so every third strike can hit him.
            mGetHitTargets[i] = mGetHitTargets[i] with { Seconds = mGetHitTargets[i].Seconds - mAttackSpeed };
            if (mGetHitTargets[i].Seconds < 0) mGetHitTargets.RemoveAt(i);
        }
        var reach = LogicGeneral.getEllipseRange(mTapMechanic.GetAttributeValue(IDs.ATT_KING_SPECIAL_FULL_DAMAGE_AOE));
        foreach (var enemy in mTapMechanic.getTargets())
        {
            if (IsSpared(enemy) || !MathUtils.intersectOrOverlapEllipseRectangle(Place, reach.X, reach.Y, enemy.getFigureRect(), 0, 360, true)) continue;
            mTapMechanic.dealDamage(enemy, damage, IDs.ATT_KING_SPECIAL_SLOW_CHANCE);
            mGetHitTargets.Add((enemy, mGetHitTargetsInterval));
        }
    }

    private bool IsSpared(GameCharacterController enemy)
    {
        foreach (var (unit, _) in mGetHitTargets)
            if (unit == enemy) return true;
        return false;
    }

    /// <summary>Who is near enough when he is chosen is not followed.</summary>
    private void Chase(float seconds)
    {
        // A target is kept until it can no longer be struck, even if another comes nearer. Without
        // one, the search is repeated at each update.
        if (mCurrentTarget?.canBeTarget(GameCharacterType.ALLIES) != true)
        {
            mCurrentTarget = mTapMechanic.getNearestEnemy(Place);
            // Decided once for each target and false without one, so the target is never null
            // where it is followed below.
            mMove = mCurrentTarget != null && Vector3.Distance(mCurrentTarget.getFigurePosition(), Object.LocalPosition) > NearEnough;
        }
        if (mMove)
        {
            movementController.moveToTarget(mCurrentTarget!.getFigurePosition(), mTapMechanic.GetAttributeValue(IDs.ATT_KING_EFFECT_MOVE_SPEED));
            // Moving up or down the field changes what the whirlwind stands in front of.
            updateZOrder(ZOrderController.calcZOrder(Place.Y));
        }
        movementController.onManagedUpdate(seconds);
    }
}
