namespace Varrow.Battle;

/// <summary>What a unit's defence made of a hit.</summary>
public enum HitOutcome
{
    Landed,

    /// <summary>Blocked in part: it hurts all the same.</summary>
    Softened,
    Blocked,
    Evaded,
}
