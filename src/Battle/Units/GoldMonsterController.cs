/*
 * Adds hovering, idle flourishes and a timed payout to the base enemy. Each logic update runs the
 * base first and then acts on the state: MOVE sets the unit at its place ahead of the king, IDLE
 * counts down to the next flourish. The bounty is collected from an event within the death
 * animation, for which resetCharacter subscribes.
 */
namespace Varrow.Battle;

/// <summary>Hovers before the king and bursts into gold.</summary>
public sealed class GoldMonsterController : EnemyController
{
    private const string DeathAnimation = "die", BurstEvent = "boom", RestAnimation = "idle1";

    private static readonly string[] mIldesAnim = ["idle2", "idle3", "idle4"];

    /// <summary>Where it hovers: a share of the king's sight, ahead of him.</summary>
    private float mDistanceToKingRatio;
    private float mSecondsElapsedChangeIdle;

    public override GameCharacterController resetCharacter()
    {
        base.resetCharacter();
        mDistanceToKingRatio = MathUtils.random(0.7f, 0.9f);
        mSecondsElapsedChangeIdle = drawIdleSeconds();
        var animation = getAnimationController().setAnimCfg(AnimCfg.GOLD_MONSTER_CONFIG);
        // Removed before it is added, so that repeated resets leave one subscription; with two, a
        // single burst would collect the bounty twice.
        animation.removeAnimationEvent(onDeathAnimationEvent);
        animation.addAnimationEvent(onDeathAnimationEvent);
        return this;
    }

    public override void updateBattleLogic(float pSecondsElapsed)
    {
        base.updateBattleLogic(pSecondsElapsed);
        switch (getCharacterState().getCurrentState())
        {
            case CHARACTER_STATE.MOVE:
                hoverBeforeKing();
                break;
            case CHARACTER_STATE.IDLE:
                flourish(pSecondsElapsed);
                break;
        }
    }

    private void hoverBeforeKing()
    {
        if (getOpponentTower() is not { } king) return;
        // With a sight of 10 and a ratio of 0.8 it hovers 8 units to the right of the king. Its
        // height stays as it was.
        var x = king.Object.Position.X + king.getData().getLookingSight() * mDistanceToKingRatio;
        setStandingPosition(getStandingPosition() with { X = x });
        continueMoving();
    }

    private void flourish(float pSecondsElapsed)
    {
        // Checked before the time is taken off, so a wait that runs out in this update starts its
        // flourish in the next idle one.
        if (mSecondsElapsedChangeIdle <= 0)
        {
            mSecondsElapsedChangeIdle = drawIdleSeconds();
            getAnimationController().addAnimation(MathUtils.random(mIldesAnim), false);
            getAnimationController().addAnimation(RestAnimation, true);
        }
        mSecondsElapsedChangeIdle -= pSecondsElapsed;
    }

    private void onDeathAnimationEvent(string pAnim, string pEvent)
    {
        if (pAnim == DeathAnimation && pEvent == BurstEvent) collectBounty();
    }

    private static float drawIdleSeconds() => MathUtils.random(2f, 4.5f);
}
