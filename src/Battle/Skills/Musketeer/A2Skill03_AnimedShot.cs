/*
 * Chooses the target in onSkillActived, keeps it in mTarget under a mark while the musketeer aims,
 * and strikes that same one in onCast. dropMark ends the mark after a hit, on cancel and before a
 * new one.
 */
namespace Varrow.Battle;

/// <summary>The musketeer takes aim, and hits the one he chose at the start.</summary>
public sealed class A2Skill03_AnimedShot : SingleShotSkill
{
    private const int OrderAboveTarget = 10;

    private FxA2AnimedShot? mFxA2AnimedShot;
    private GameCharacterController? mTarget;

    protected override string getSkillAnimation() => "skill3";

    public override void cancelCast()
    {
        dropMark();
        base.cancelCast();
    }

    protected override float onSkillActived()
    {
        var seconds = base.onSkillActived();
        dropMark();
        mTarget = findTarget();
        if (mTarget == null || seconds <= 0) return seconds;
        mFxA2AnimedShot = InGameFxManager.getInstance()?.obtainFx<FxA2AnimedShot>();
        mFxA2AnimedShot?.startFxAtTargetPosition(mTarget, mTarget.getCurrentZOrder(), seconds, true, OrderAboveTarget);
        return seconds;
    }

    protected override void onCast()
    {
        mCharacter.ShowMuzzleFlash();
        // A target that can no longer be hit is not replaced by another.
        if (mTarget is not { } target || !mCharacter.CanHit(target)) return;
        var hit = mCharacter.CreateSkillHit(calcDamage());
        // The stun is written into the hit by reference, so this has to come before getHit.
        mCharacter.getSkillController()!.getSkill<A2Skill06_HeadShot>()?.dealEffect(ref hit);
        target.ShowBulletHit();
        target.getHit(hit, false);
        dropMark();
    }

    private void dropMark()
    {
        mFxA2AnimedShot?.deactivate();
        mFxA2AnimedShot = null;
    }
}
