using System.Numerics;

namespace Varrow.Battle;

/// <summary>Stops the countdown for a part of the mode's time. Another use begins that part anew.</summary>
internal sealed class FreezeTimePowerUp(PowerUpData powerUp) : PowerUpEffect(powerUp)
{
    private const float IceBelowClock = 0.08f;

    /// <summary>In seconds.</summary>
    public override float Power => Value(IDs.ATT_POWER_UPS_FREEZE_TIME) * Mode.getGameModeDuration() / 100;

    public override void Start()
    {
        PowerUp.SecondsRemain = Power;
        GameProperties.getInstance().setTimerBoost(0);
        if (GameManager.instance?.gameTimerController is { } clock && InGameFxManager.getInstance()?.obtainOnly<FxPowerUpFreezeTimer>() is { } ice)
            ice.Object.Position = clock.Object.Position - new Vector3(0, IceBelowClock, 0);
    }

    public override void Stop()
    {
        GameProperties.getInstance().setTimerBoost(1);
        InGameFxManager.getInstance()?.freeAll<FxPowerUpFreezeTimer>();
    }
}
