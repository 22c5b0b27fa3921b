using System.Numerics;

namespace Varrow.Battle;

// Whom to attack, with what, and from where
public abstract partial class AttackController
{
    // Seconds between two searches, drawn anew each time so that units do not think in step.
    private const float ShortestSearch = 0.15f, LongestSearch = 0.25f;

    /// <summary>How far inside its reach a unit goes, so that rounding does not leave it outside.</summary>
    private const float ReachMargin = 0.1f;

    private GameCharacterController? mHighPiorityTarget;
    private GameCharacterController? mAttractTarget;
    private GameCharacterController? mLastAttackEnemy;

    /// <summary>The next search must not find whom it attacked last.</summary>
    private bool mForceSwitchTarget;
    private float mFindTargetSecondElapsed;
    private AttackTactics? mLastTactics;

    /// <summary>A way to attack an enemy that is not decided on yet.</summary>
    private readonly record struct Plan(GameCharacterController Target, AttackData Weapon, Vector3 Point, float Distance, bool IsInRange);

    /// <summary>A target to prefer, unless the unit is busy with one in its reach.</summary>
    public AttackController setHighPiorityTarget(GameCharacterController? pTarget)
    {
        if (pTarget == null || pTarget == mCharacter || mAttractTarget != null || pTarget == mCharacter.getOpponentTower()) return this;
        if (mCurrentAttackTactics is { } plan && (plan.target == pTarget || isTargetInAttackRange(plan.weapon, plan.target, false))) return this;
        mHighPiorityTarget = pTarget;
        return this;
    }

    /// <summary>A target that the unit is made to attack.</summary>
    public void setAttractTarget(GameCharacterController? pTarget)
    {
        mHighPiorityTarget = null;
        mAttractTarget = pTarget;
    }

    public void releaseTarget()
    {
        mCurrentAttackTactics?.target.getAttackController().removeCounter(mCharacter);
        mCurrentAttackTactics = null;
    }

    public bool isTargetInAttackRange(AttackData pWeapon, GameCharacterController pTarget, bool pIgnoreInsideMinRange) =>
        isTargetInAttackRange(new Vector2(pWeapon.getMinAttackRange(), pWeapon.getMaxAttackRange()), pTarget, pIgnoreInsideMinRange);

    public bool isTargetInAttackRange(Vector2 pMinMaxRange, GameCharacterController pTarget, bool pIgnoreInsideMinRange) =>
        isTargetInAttackRange(mCharacter.getCollisionRect().Center, pMinMaxRange, pTarget, pIgnoreInsideMinRange);

    /// <summary>Whether some of the target's body is within the reach; all of it may be too near.</summary>
    public static bool isTargetInAttackRange(Vector2 pFrom, Vector2 pMinMaxRange, GameCharacterController pTarget, bool pIgnoreInsideMinRange)
    {
        var body = pTarget.getCollisionRect();
        var reach = LogicGeneral.getEllipseRange(pMinMaxRange.Y);
        if (!MathUtils.intersectOrOverlapEllipseRectangle(pFrom, reach.X, reach.Y, body, 0, 360, true)) return false;
        return pIgnoreInsideMinRange || !isTooNear(pFrom, pMinMaxRange.X, body);
    }

    private static bool isTooNear(Vector2 from, float minRange, in Bounds body)
    {
        var near = LogicGeneral.getEllipseRange(minRange);
        return minRange > 0 && MathUtils.rectInsideEllipse(from, near.X, near.Y, body);
    }

    /// <summary>Where the unit must stand to have the target's nearer side just within its reach.</summary>
    public Vector3 getPositionToAttack(GameCharacterController pTarget, AttackData pAttackData)
    {
        var from = mCharacter.getCollisionRect().Center;
        var body = pTarget.getCollisionRect();
        var isNear = isTooNear(from, pAttackData.getMinAttackRange(), body);
        var halfHeight = body.Size.Y / 2;
        var lift = Math.Clamp((body.Center.Y - from.Y) * halfHeight / 2, -halfHeight, halfHeight);
        var aim = new Vector2(body.Center.X <= from.X ? body.Max.X : body.Min.X, body.Center.Y - lift);

        var reach = LogicGeneral.getEllipseRange(isNear ? pAttackData.getMinAttackRange() : pAttackData.getMaxAttackRange()) + new Vector2(isNear ? ReachMargin : -ReachMargin);
        var (sin, cos) = MathF.SinCos(MathF.Atan2(aim.Y - from.Y, aim.X - from.X));
        var place = aim - new Vector2(cos, sin) / new Vector2(cos / reach.X, sin / reach.Y).Length();
        var deviation = mCharacter.getGameCharacterInfo().getCollisionDeviation();
        return new Vector3(place.X >= from.X ? place.X - deviation.X : place.X + deviation.X, place.Y - deviation.Y, 0);
    }

    /// <summary>Heroes stay at their places or in the king's sight, unless others hold him up; he himself walks to nobody.</summary>
    public bool canMoveTo(Vector3 pNextPosition)
    {
        if (mCharacter.getCharacterType() == GameCharacterType.ENEMY) return true;
        var king = mCharacter.getMyTower();
        if (king == mCharacter) return false;
        if (pNextPosition.X <= mCharacter.getStandingPosition().X) return true;
        return king != null && (king.overlooks(pNextPosition.AsVector2()) || king.isHeldUp());
    }

    private void findTargetUpdate(float seconds)
    {
        mFindTargetSecondElapsed -= seconds;
        if (mFindTargetSecondElapsed > 0) return;
        mFindTargetSecondElapsed = MathUtils.random(ShortestSearch, LongestSearch);
        findTarget();
    }

    /// <summary>
    /// In this order: whom the unit is made to attack, whom it prefers when he is in reach, whoever is nearest, the king, and
    /// at last the one it had.
    /// </summary>
    private void findTarget()
    {
        var side = mCharacter.getCharacterType();
        var enemies = mCharacter.getOpponentArmy();
        var tower = mCharacter.getOpponentTower();
        var last = mCurrentAttackTactics?.target;
        if (last != null && (last == tower || !last.canBeTarget(side)))
        {
            releaseTarget();
            last = null;
        }
        if (mAttractTarget?.canBeTarget(side) == false) mAttractTarget = null;

        if (enemies.Count > 0 || last == null || mAttractTarget != null || mHighPiorityTarget != null || mForceSwitchTarget)
        {
            var chosen = choose(enemies, side);
            if (chosen is { } plan)
            {
                releaseTarget();
                doAttackTactics(plan);
            }
            mForceSwitchTarget = false;
            mHighPiorityTarget = null;
            if (chosen != null) return;
            if (mCurrentAttackTactics == null && tower?.canBeTarget(side) == true && findAttackTactics(tower) is { } siege)
            {
                doAttackTactics(siege);
                return;
            }
        }
        if (last != null && findAttackTactics(last) is { } old) doAttackTactics(old);
    }

    private Plan? choose(List<GameCharacterController> enemies, GameCharacterType side)
    {
        if (mAttractTarget != null && findAttackTactics(mAttractTarget) is { } forced) return forced;
        if (mHighPiorityTarget?.canBeTarget(side) == true && findAttackTactics(mHighPiorityTarget) is { IsInRange: true } preferred) return preferred;

        Plan? chosen = null;
        for (var i = enemies.Count - 1; i >= 0; i--)
        {
            var enemy = enemies[i];
            if (!enemy.canBeTarget(side) || mForceSwitchTarget && enemy == mLastAttackEnemy) continue;
            if (findAttackTactics(enemy) is not { } plan) continue;
            if (mHighPiorityTarget is A1Rabbit) return plan;
            if (chosen == null || plan.Distance < chosen.Value.Distance) chosen = plan;
        }
        return chosen;
    }

    /// <summary>The weapon that needs the shortest way; of two in reach the ranged one. Null when the unit may not go there.</summary>
    private Plan? findAttackTactics(GameCharacterController enemy)
    {
        Plan? best = null;
        var weapons = mCharacterData!.getAttackAbility();
        for (var i = weapons.Count - 1; i >= 0; i--)
        {
            var weapon = weapons[i];
            var own = mCharacter.Object.Position;
            if (isTargetInAttackRange(weapon, enemy, false)) return new Plan(enemy, weapon, own, 0, true);
            var point = getPositionToAttack(enemy, weapon);
            if (!canMoveTo(point)) continue;
            var distance = LogicGeneral.getBattleDistance(own, point);
            if (best == null || distance < best.Value.Distance) best = new Plan(enemy, weapon, point, distance, false);
        }
        return best;
    }

    private void doAttackTactics(in Plan plan)
    {
        // Hits under way keep their plan, so only one for the same target is used again.
        if (mLastTactics?.target != plan.Target || mLastTactics.weapon != plan.Weapon) mLastTactics = new AttackTactics { target = plan.Target, weapon = plan.Weapon };
        (mLastTactics.moveToPosition, mLastTactics.distance, mLastTactics.inAttackRange) = (plan.Point, plan.Distance, plan.IsInRange);
        mCurrentAttackTactics = mLastTactics;
        plan.Target.getAttackController().addCounter(mCharacter);
        if (plan.IsInRange) setReadyToFight();
        else mCharacter.moveToTarget(plan.Point);
    }
}
