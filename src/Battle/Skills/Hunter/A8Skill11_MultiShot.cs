/*
 * Repeats a ranged shot at the other opponents in reach by cloning its tactics and dealing damage
 * through the attack controller.
 */
namespace Varrow.Battle;

/// <summary>Some shots go to every enemy in reach at once.</summary>
public sealed class A8Skill11_MultiShot : BasePassiveSkillBehavior
{
    private readonly List<GameCharacterController> mTargets = [];

    /// <summary>Above 0 while the shots are let go: they start no others.</summary>
    private int mMultiShotTargetCount;

    public override bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics)
    {
        // Dealing a clone's damage can lead back here; the counter stops a chain of shots and
        // keeps mTargets from being refilled while it is looped over.
        if (mMultiShotTargetCount > 0 || pAttackTactics.weapon.isMelee() || !MathUtils.randomChance(GetAttributeValue(IDs.ATT_SKILL_MULTI_ATTACK_CHANCE), 100)) return false;
        findTarget();
        mMultiShotTargetCount = mTargets.Count;
        foreach (var target in mTargets)
        {
            // The original shot still goes to this one, as returning false does not replace it.
            if (target == pAttackTactics.target) continue;
            var shot = pAttackTactics.clone();
            shot.target = target;
            mCharacter.getAttackController().dealDamage(shot);
        }
        mMultiShotTargetCount = 0;
        return false;
    }

    public void findTarget()
    {
        mTargets.Clear();
        foreach (var enemy in mCharacter.getOpponentArmy())
            if (mCharacter.getAttackController().IsInReach(enemy)) mTargets.Add(enemy);
    }
}
