using System.Numerics;

namespace Varrow.Battle;

/// <summary>Hits the target at once and shows a hit effect.</summary>
public class BaseAttackController : AttackController
{
    private const float SecondsOfHitFx = 0.5f;

    /// <summary>The class of its effect. Without one, every second blow shows the usual spark.</summary>
    public Type? meleeHitFx { get; set; }
    public Type? rangeHitFx { get; set; }

    public override void releaseDamage(AttackInfo pInfo, AttackTactics? pAttackTactics)
    {
        if (pAttackTactics == null) return;
        pAttackTactics.target.getHit(pInfo, false);
        showHitFx(pAttackTactics.weapon.isMelee(), pAttackTactics.target);
    }

    public virtual Vector3 getHitPosition(GameCharacterController pTarget, InGameFx pFx, bool pMelee) => new(pTarget.getFigureCenter(), 0);

    private void showHitFx(bool isMelee, GameCharacterController target)
    {
        if (InGameFxManager.getInstance() is not { } effects) return;
        var type = isMelee ? meleeHitFx : rangeHitFx;
        if (type == null && isMelee && MathUtils.randomBoolean()) type = typeof(FxA1BulletHit);
        var fx = type == null ? null : effects.obtainFx<InGameFx>(type);
        fx?.startFx(getHitPosition(target, fx, isMelee), target.getCurrentZOrder(), SecondsOfHitFx);
    }
}
