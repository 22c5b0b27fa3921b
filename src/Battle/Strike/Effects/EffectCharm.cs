using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// The unit fights for the other side. When the charm is over, it pays its gold, walks off the field, still charmed, and goes
/// back to its pool.
/// </summary>
public sealed class EffectCharm(int pId, GameCharacterController pCharacter) : DurationEffect(pId)
{
    private const float LongestRetreat = 10;
    private const float RetreatSpeed = 2;

    /// <summary>How far beyond the band around the camera the unit has to come.</summary>
    private const float OutOfSight = 3;

    private static readonly Vector3 Away = new(1000, 0, 0);

    private readonly GameCharacterController mCharacter = pCharacter;
    private bool mStartRetreat;

    public override void onSkillStart()
    {
        mStartRetreat = false;
        mCharacter.oweBounty();
    }

    public override void onManagedUpdate(float pSecondsElapsed)
    {
        if (mStartRetreat && hasLeft()) onEffectFinished();
        else base.onManagedUpdate(pSecondsElapsed);
    }

    public override void onEffectFinished()
    {
        if (!mStartRetreat)
        {
            walkOff();
            return;
        }
        base.onEffectFinished();
        mCharacter.freeCharacter();
    }

    public override void stopEffect()
    {
        mStartRetreat = true;
        onEffectFinished();
        mStartRetreat = false;
    }

    private void walkOff()
    {
        mStartRetreat = true;
        mCharacter.payOwedBounty();
        mSecondsRemain += LongestRetreat;
        var goal = mCharacter.Object.Position + Away;
        mCharacter.setStandingPosition(goal);
        mCharacter.getMovementController().moveToTarget(goal, mCharacter.getMoveSpeed() * RetreatSpeed);
        mCharacter.getCharacterState().setCurrentState(CHARACTER_STATE.RETREAT);
    }

    private bool hasLeft()
    {
        var x = mCharacter.Object.Position.X;
        var camera = mCharacter.getGameManager().cameraFollower;
        return x > camera.getMaxP() + OutOfSight || x < camera.getMinP() - OutOfSight;
    }
}
