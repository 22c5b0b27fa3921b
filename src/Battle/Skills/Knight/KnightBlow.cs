namespace Varrow.Battle;

/// <summary>What the knight's two active skills share: he strikes when his enemy is within reach of the sword.</summary>
public abstract class KnightBlow : BaseSkillBehavior
{
    public override bool hasTarget()
    {
        var attack = mCharacter.getAttackController();
        return attack.getCurrentEnemy() is { } enemy && mCharacter.CanHit(enemy)
            && attack.getMainAttackData() is { } weapon && attack.isTargetInAttackRange(weapon, enemy, false);
    }

    /// <summary>Unlike <see cref="BaseSkillBehavior.calcDamage"/> it may be critical.</summary>
    protected BigNumberAlpha calcBlow() => mCharacter.CalcBlow() * (GetAttributeValue(IDs.ATT_COMMON_DAMAGE_ATTACK_PERCENTAGE) / 100);
}
