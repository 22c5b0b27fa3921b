/*
 * Each event carries the power-up concerned; PowerUpData raises one when Unlock is asked to tell,
 * the other at each OnStart.
 */
namespace Varrow.Rules;

public sealed class UnlockPowerUpEvent(PowerUpData? pPowerUpData) : GameEvent
{
    public readonly PowerUpData? powerUpData = pPowerUpData;
}

/// <summary>The effect of a power-up begins.</summary>
public sealed class ActivePowerUpEvent(PowerUpData pPowerUpData) : GameEvent
{
    public readonly PowerUpData powerUpData = pPowerUpData;
}
