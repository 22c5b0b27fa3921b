using System.Numerics;

namespace Varrow.Battle;

/// <summary>A boss's skill: it hits all who stand in an area before him.</summary>
public abstract class EnemySkill : BaseSkillBehavior
{
    protected readonly List<GameCharacterController> mTargetList = [];

    protected override string getSkillAnimation() => "skill1";

    /// <summary>A point at this distance in front of the caster.</summary>
    protected Vector2 placeAhead(float distance) => place + new Vector2(distance * facing, 0);

    /// <summary>Whether the unit he is fighting stands in a smaller area around that point.</summary>
    protected bool isEnemyWithin(Vector2 center, float reach) =>
        mCharacter.getAttackController().getCurrentEnemy() is { } enemy && mCharacter.CanHit(enemy) && enemy.IsWithin(center, reach);

    protected AttackInfo createStunningHit(BigNumberAlpha damage, int chanceId) =>
        mCharacter.CreateSkillHit(damage).AddStun(GetAttributeValue(chanceId), getSkillDuration());
}
