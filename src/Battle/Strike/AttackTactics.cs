using System.Numerics;

namespace Varrow.Battle;

/// <summary>Whom a unit attacks, with what, and from where.</summary>
public sealed class AttackTactics
{
    public GameCharacterController target = null!;
    public AttackData weapon = null!;

    /// <summary>The unit's own place when the target is in reach.</summary>
    public Vector3 moveToPosition;
    public float distance;
    public bool inAttackRange;

    public AttackTactics clone() => (AttackTactics)MemberwiseClone();
}
