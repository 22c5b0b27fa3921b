using System.Numerics;

namespace Varrow.Battle;

/// <summary>What the cannoneer drops on a place, and who stands around it.</summary>
public abstract class CannonBomb : BaseSkillBehavior
{
    private readonly List<GameCharacterController> mTargetList = [];

    protected abstract float getRadius();

    /// <summary>His enemy is close to him, or at the end of his reach.</summary>
    public override bool hasTarget()
    {
        if (mCharacter.getAttackController().getCurrentEnemy() is not { } enemy || !mCharacter.CanHit(enemy)) return false;
        var near = getRadius() / 2;
        return enemy.IsWithin(place, near) || enemy.IsWithin(mCharacter.GetPointAhead().AsVector2(), near);
    }

    /// <summary>The living opponents; a lonely king is one too.</summary>
    protected List<GameCharacterController> listTargets()
    {
        mCharacter.TakeOpponents(mTargetList, withTower: true);
        return mTargetList;
    }
}
