namespace Varrow.Battle;

/// <summary>Every blow becomes a cut through all who stand before the knight.</summary>
public sealed class A4Skill07_CleaveAttack : BasePassiveSkillBehavior
{
    private const float Turn = 360, HalfTurn = 180, QuarterTurn = 90;

    private readonly List<GameCharacterController> mTargetList = [];

    public override bool hasTarget() => mCharacter.getAttackController().getCurrentEnemy() != null;

    /// <summary>The cut always takes the place of the blow, even if it hits nobody.</summary>
    public override bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics)
    {
        if (!dealEffect(false)) dealEffect(true);
        return true;
    }

    /// <param name="pFocus">Turns the cut to the first opponent instead of straight ahead.</param>
    public bool dealEffect(bool pFocus)
    {
        mCharacter.TakeOpponents(mTargetList);
        if (mTargetList.Count == 0) return false;
        var damage = LogicGeneral.calcPercentage(mCharacter.CalcBlow(), GetAttributeValue(IDs.ATT_COMMON_CONE_ATTACK_DAMAGE));
        var reach = 2 * GetAttributeValue(IDs.ATT_COMMON_CONE_ATTACK_LENGTH);
        var halfAngle = GetAttributeValue(IDs.ATT_COMMON_CONE_ATTACK_ANGLE) / 2;
        var isToTheRight = !mCharacter.isFaceToLeft();
        var middle = 0f;
        if (pFocus || mTargetList.Count < 2) (middle, isToTheRight) = aimAt(mTargetList[0]);

        var isAnyoneHit = false;
        foreach (var target in mTargetList)
        {
            if (!mCharacter.CanHit(target) || !target.IsWithin(place, reach, middle - halfAngle, middle + halfAngle, isToTheRight)) continue;
            mCharacter.HitWithSkill(target, damage);
            isAnyoneHit = true;
        }
        return isAnyoneHit;
    }

    /// <summary>The direction to a target, counted from the side on which it stands.</summary>
    private (float Angle, bool IsToTheRight) aimAt(GameCharacterController target)
    {
        var angle = MathUtils.angleDeg(mCharacter.Object.Position, target.Object.Position);
        if (MathF.Abs(angle) <= QuarterTurn) return (angle, true);
        return ((angle + Turn) % Turn - HalfTurn, false);
    }
}
