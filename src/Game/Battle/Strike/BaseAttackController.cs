namespace Varrow.Game;

/// <summary>Hits the target at once and shows a hit effect.</summary>
public class BaseAttackController : AttackController
{
    public override void releaseDamage(AttackInfo pInfo, AttackTactics? pAttackTactics) => pAttackTactics?.target.getHit(pInfo, false);
}
