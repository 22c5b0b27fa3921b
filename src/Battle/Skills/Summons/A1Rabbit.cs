/*
 * Gives an enemy something harmless to chase. setUp places and starts the rabbit, distractTarget
 * turns the nearest enemy to it, and onKilled sends it off to the left. From then on mRunAway is
 * set: the rabbit can be no target, does not follow the formation, and is freed by onManagedUpdate
 * once out of view. resetCharacter clears the flag for the next use.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>A decoy of the dryad. Beaten, it runs away instead of dying.</summary>
public sealed class A1Rabbit : GameCharacterController
{
    private static readonly AnimCfg Animations = new("idle", "idle", "idle", "getHit", "idle", "die", "idle", "Gpoint", "appear");
    private static readonly Vector3 FarAway = new(-100, 0, 0);

    private bool mRunAway;

    /// <summary>Puts it into play where its owner stands, who also gives it hit points.</summary>
    public A1Rabbit setUp(GameCharacterController pOwer)
    {
        setData(pOwer.getData(), true);
        getAttackController().setCharacterData(null);       // it is only there to be seen
        Object.Position = pOwer.Object.Position;
        setStandingPosition(Object.Position);
        startGame();
        return this;
    }

    /// <summary>The nearest enemy goes for it.</summary>
    public void distractTarget()
    {
        GameCharacterController? nearest = null;
        var least = float.MaxValue;
        foreach (var enemy in getOpponentArmy())
        {
            var distance = getDistanceToTarget(enemy);
            // Of two enemies equally near the first is kept; with no enemies nobody is sent.
            if (distance < least) (nearest, least) = (enemy, distance);
        }
        nearest?.getAttackController().setHighPiorityTarget(this);
    }

    public override GameCharacterController resetCharacter()
    {
        mRunAway = false;
        base.resetCharacter();
        getAnimationController().setAnimCfg(Animations);
        return this;
    }

    public override void onItemFree()
    {
        base.onItemFree();
        // Takes back what onKilled set.
        setInvincible(false);
        getMySideArmy().Remove(this);
    }

    public override bool canBeTarget(GameCharacterType pAttackerType) => !mRunAway && base.canBeTarget(pAttackerType);

    public override void onKilled(GameCharacterController? pKiller)
    {
        mRunAway = true;
        setInvincible(true);
        // The standing position moves along, 100 to the left, and serves as the goal of the run.
        setStandingPosition(getStandingPosition() + FarAway);
        moveToTarget(getStandingPosition());
    }

    public override void followKing(float pSecondsElapsed)
    {
        if (!mRunAway) base.followKing(pSecondsElapsed);
    }

    public override void onManagedUpdate(float pSecondsElapsed)
    {
        // Its right edge is compared with the left edge of the view, so it goes only when wholly
        // out of sight.
        if (mRunAway && getFigureOutline().Max.X <= getGameManager().cameraFollower.getLeftEdgeX()) freeCharacter();
        else base.onManagedUpdate(pSecondsElapsed);
    }
}
