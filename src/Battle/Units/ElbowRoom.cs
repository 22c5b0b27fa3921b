using System.Numerics;

namespace Varrow.Battle;

/// <summary>Finds room for the figures of a fight, so that everybody can be seen. The king never gives way, a boss only while he walks, and whoever has room stays.</summary>
public sealed class ElbowRoom
{
    /// <summary>The share of the smaller one that two bodies may have in common.</summary>
    private const float Tolerated = 0.2f;

    /// <summary>Seconds by which figures look ahead on their way.</summary>
    private const float Foresight = 0.4f;

    /// <summary>What a step costs for each second that it takes, and how much more room there must be for the first.</summary>
    private const float StepCost = 0.06f, LeastGain = 0.1f;

    /// <summary>The heroes' portraits begin below.</summary>
    private const float LowestGround = -3.5f;

    /// <summary>As far as nobody doubts where a unit fights.</summary>
    private static readonly Vector2 Farthest = new(0.9f, 0.4f);

    /// <summary>Hats, tails and weapons reach beyond the body on both sides.</summary>
    private static readonly Vector2 Outline = new(0.2f, 0);

    private static readonly Vector2[] Steps = [.. from x in Enumerable.Range(-6, 13) from y in Enumerable.Range(-2, 5) select Farthest * new Vector2(x / 6f, y / 2f)];

    private readonly List<(GameCharacterController Unit, Bounds Body)> mBodies = [];

    public void update(GameManager pGameManager, float pSeconds)
    {
        mBodies.Clear();
        var king = pGameManager.getMyTower(GameCharacterType.ALLIES);
        if (king != null) add(king);
        foreach (var hero in pGameManager.getAliveTroops()) add(hero);
        foreach (var enemy in pGameManager.getAliveEnemies()) add(enemy);
        foreach (var (unit, body) in mBodies)
        {
            if (unit == king) continue;
            if (unit.getData().isBoss() && unit.getCharacterState().notState(CHARACTER_STATE.MOVE)) unit.wantedSidestep = unit.sidestep;
            else chooseStep(unit, body);
            unit.stepAside(pSeconds);
        }
    }

    private void add(GameCharacterController unit)
    {
        if (!unit.isCharacterReady() || !unit.getCharacterState().isAlive()) return;
        var way = unit.getMovementController().getVelocity() * Foresight;
        if (unit.getAttackController().getCurrentAttackTactics() is { inAttackRange: false } plan)
        {
            var rest = (plan.moveToPosition - unit.Object.Position).AsVector2();
            if (rest.LengthSquared() < way.LengthSquared()) way = rest;
        }
        var body = unit.getCollisionRect().Moved(way);
        mBodies.Add((unit, new Bounds(body.Min - Outline, body.Max + Outline)));
    }

    private void chooseStep(GameCharacterController unit, in Bounds body)
    {
        var present = unit.wantedSidestep;
        var least = crowding(unit, body.Moved(present)) - LeastGain;
        if (least <= -LeastGain) return;
        var inPicture = unit.getGameManager().cameraFollower.getRightEdgeX() - unit.getVisibleRect().Max.X;
        var stepCost = StepCost / unit.sidestepSpeed;
        foreach (var step in Steps)
        {
            if (step.Y < 0 && unit.Object.Position.Y + step.Y < LowestGround) continue;
            if (step.X > 0 && step.X > inPicture) continue;
            var cost = crowding(unit, body.Moved(step)) + stepCost * Vector2.Distance(step, present);
            if (cost < least) (unit.wantedSidestep, least) = (step, cost);
        }
    }

    private float crowding(GameCharacterController unit, in Bounds body)
    {
        var sum = 0f;
        foreach (var (other, place) in mBodies)
            if (other != unit) sum += Math.Max(0, body.CommonShare(place.Moved(other.wantedSidestep)) - Tolerated);
        return sum;
    }
}
