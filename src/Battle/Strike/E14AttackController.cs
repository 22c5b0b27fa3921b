using System.Numerics;

namespace Varrow.Battle;

/// <summary>Its magic rises from the ground under the target.</summary>
public sealed class E14AttackController : BaseAttackController
{
    public override Vector3 getHitPosition(GameCharacterController pTarget, InGameFx pFx, bool pMelee) =>
        pMelee ? base.getHitPosition(pTarget, pFx, pMelee) : pTarget.getFigurePosition();
}
