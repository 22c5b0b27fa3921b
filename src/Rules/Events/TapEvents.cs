namespace Varrow.Rules;

/// <summary>How full the king's energy is, told at every step of it.</summary>
/// <param name="pPercentage">0 to 100.</param>
public sealed class TapEnergyChangeEvent(float pPercentage) : GameEvent
{
    public readonly float energyPercentage = pPercentage;
}

/// <summary>The player has released the king's full energy.</summary>
public sealed class UseSpecialAttackEvent : GameEvent;
