using System.Numerics;

namespace Varrow.Battle;

/// <summary>A leap onto an enemy, who is hit hard and stunned.</summary>
public sealed class A5Skill02_Pounce : BaseSkillBehavior
{
    /// <summary>The part of the animation that he spends in the air.</summary>
    private const float Flight = 0.8f;

    private static readonly Vector2 Reach = new(0, 2.5f);

    private GameCharacterController? mTarget;

    protected override string getSkillAnimation() => "skill2";

    public override bool hasTarget()
    {
        mTarget = findTarget();
        return mTarget != null;
    }

    /// <summary>The one he fights, if he is near enough; else the last of the enemies who is.</summary>
    public GameCharacterController? findTarget()
    {
        var enemies = mCharacter.getOpponentArmy();
        if (enemies.Count == 0) return null;
        var current = mCharacter.getAttackController().getCurrentEnemy();
        if (checkTarget(current)) return current;
        for (var i = enemies.Count - 1; i >= 0; i--)
            if (checkTarget(enemies[i])) return enemies[i];
        return null;
    }

    public bool checkTarget(GameCharacterController? pTarget) =>
        mCharacter.CanHit(pTarget) && mCharacter.getAttackController().isTargetInAttackRange(Reach, pTarget, true);

    public override void cancelCast()
    {
        setGhostEnable(false);
        base.cancelCast();
    }

    protected override float onSkillActived()
    {
        if (mCharacter.getSkillController()!.getSkill<A5Skill04_Hook>()?.isEnable() == true)
            mCharacter.addEffect(this, ID.EFFECT_STUN_CHANCE, getSkillDuration(), 100);
        var seconds = base.onSkillActived();
        setGhostEnable(seconds > 0);
        if (mTarget != null && seconds > 0) leapTo(mTarget, seconds * Flight);
        return seconds;
    }

    protected override void onCast()
    {
        var target = mTarget;
        mTarget = null;
        setGhostEnable(false);
        if (!mCharacter.CanHit(target)) return;
        var damage = mCharacter.getDamage(true, false) * GetAttributeValue(IDs.ATT_COMMON_DAMAGE_ATTACK_PERCENTAGE);
        target.getHit(mCharacter.CreateSkillHit(damage).AddStun(100, getSkillDuration()), false);
    }

    /// <summary>Lands at the target's left side. It is a move like any other: it ends with the lion, and stands while the battle does.</summary>
    private void leapTo(GameCharacterController target, float seconds)
    {
        var place = mCharacter.Object.Position;
        var x = target.Object.Position.X - target.getCollisionRect().Size.X / 2;
        mCharacter.turnFaceToTarget(target);
        mCharacter.getMovementController().moveToTarget(place with { X = x }, MathF.Abs(x - place.X) / seconds);
    }

    private void setGhostEnable(bool pEnable) => mCharacter.getDefaultCharacterInfo().ghostTrail?.Object.SetActive(pEnable);
}
