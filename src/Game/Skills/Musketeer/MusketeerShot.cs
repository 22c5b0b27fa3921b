namespace Varrow.Game;

/// <summary>What the musketeer's two single shots share: their target.</summary>
public abstract class MusketeerShot : BaseSkillBehavior
{
    public override bool hasTarget() => mCharacter.IsFighting();

    /// <summary>The one he fights, if his gun reaches him; else the first of the enemies whom it reaches.</summary>
    public GameCharacterController? findTarget()
    {
        var attack = mCharacter.getAttackController();
        if (attack.getWidestRangeWeapon() is not { } weapon) return null;
        if (checkTarget(attack.getCurrentEnemy(), attack, weapon)) return attack.getCurrentEnemy();
        foreach (var enemy in mCharacter.getOpponentArmy())
            if (checkTarget(enemy, attack, weapon)) return enemy;
        return null;
    }

    /// <summary>Nobody wastes such a bullet on the fallen, or on an enemy who is charmed.</summary>
    public bool checkTarget(GameCharacterController? pTarget, AttackController pAttack, AttackData pWeapon) =>
        mCharacter.CanHit(pTarget) && pAttack.isTargetInAttackRange(pWeapon, pTarget!, true);
}
