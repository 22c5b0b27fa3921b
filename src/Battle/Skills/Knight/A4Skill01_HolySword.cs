/*
 * Shows the falling sword when the skill is activated, then deals the damage in onCast to the
 * whole opposing army, wherever it stands. The blessing for the allies comes last and does not
 * depend on anyone being hit.
 */
namespace Varrow.Battle;

/// <summary>A sword falls from the sky and hits every enemy; learnt with it, a blessing strengthens all allies.</summary>
public sealed class A4Skill01_HolySword : BaseSkillBehavior
{
    // From the nearest enemy or, without one, from the knight
    private const float BeforeEnemy = 5, BehindKnight = 2.5f, BeforeKnight = 8.5f;

    private readonly List<GameCharacterController> mTargetList = [];

    protected override string getSkillAnimation() => "skill1";
    public override bool hasTarget() => false;

    protected override float onSkillActived()
    {
        var knight = mCharacter.Object.Position;
        var enemy = mCharacter.getGameManager().getNearestEnemyOf(GameCharacterType.ALLIES, knight);
        // With an enemy at 20 the effect starts at 15. With none and the knight at 0, it starts at
        // -2.5 when he looks right and at -8.5 when he looks left.
        var x = enemy != null ? enemy.Object.Position.X - BeforeEnemy : knight.X - (mCharacter.isFaceToLeft() ? BeforeKnight : BehindKnight);
        InGameFxManager.getInstance()?.obtainFx<FxA4HolySword>()?.startFx(knight with { X = x }, mCharacter.getCurrentZOrder(), 0);
        return base.onSkillActived();
    }

    protected override void onCast()
    {
        var percentage = GetAttributeValue(IDs.ATT_SKILL_DAMAGE_ALL);
        mCharacter.TakeOpponents(mTargetList);
        // CalcBlow runs for each target, so each hit has its own chance to be critical.
        foreach (var target in mTargetList)
            if (mCharacter.CanHit(target)) mCharacter.HitWithSkill(target, LogicGeneral.calcPercentage(mCharacter.CalcBlow(), percentage));
        if (mCharacter.getSkillController()!.getSkill<A4Skill05_DivineBlessing>() is { } blessing && blessing.isEnable()) blessing.dealEffect();
    }
}
