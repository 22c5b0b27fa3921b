namespace Varrow.Battle;

/// <summary>One special shot for whom its owner fights.</summary>
public abstract class SingleShotSkill : BaseSkillBehavior
{
    public override bool hasTarget() => mCharacter.IsFighting();

    /// <summary>The one he fights, if his weapon reaches him; else the first of the enemies whom it reaches.</summary>
    public GameCharacterController? findTarget()
    {
        var current = mCharacter.getAttackController().getCurrentEnemy();
        if (checkTarget(current)) return current;
        foreach (var enemy in mCharacter.getOpponentArmy())
            if (checkTarget(enemy)) return enemy;
        return null;
    }

    /// <summary>Nobody wastes such a shot on the fallen, or on an enemy who is charmed.</summary>
    public bool checkTarget(GameCharacterController? pTarget) => mCharacter.CanHit(pTarget) && mCharacter.getAttackController().IsInReach(pTarget);
}
