namespace Varrow.Battle;

/// <summary>From afar it burns its target with a beam, whose end brings the damage.</summary>
public sealed class E4AttackController : BaseAttackController
{
    public override void releaseDamage(AttackInfo pInfo, AttackTactics? pAttackTactics)
    {
        if (pAttackTactics?.weapon.isRange() != true || InGameFxManager.getInstance()?.obtainFx<FxE4RangeBullet>() is not { } beam)
        {
            base.releaseDamage(pInfo, pAttackTactics);
            return;
        }
        var plan = pAttackTactics.clone();          // the attacker may have chosen another target by then
        var life = plan.target.Object.Life;
        beam.showFx(mCharacter, plan.target, () =>
        {
            if (plan.target.Object.Life == life) base.releaseDamage(pInfo, plan);
        });
    }
}
