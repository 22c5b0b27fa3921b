using System.Numerics;

namespace Varrow.Battle;

/// <summary>Makes all battle time pass faster.</summary>
internal sealed class SpeedPowerUp(PowerUpData powerUp) : PowerUpEffect(powerUp)
{
    public override float Power => 100 + Bonus;

    private float Bonus => Value(IDs.ATT_POWER_UPS_SPEED_BONUS) + Mode.getArtifactValue(IDs.ATT_ARTIFACT_POWER_UPS_SPEED_UP_VALUE);

    public override void Start()
    {
        Hurry();
        if (InGameFxManager.getInstance()?.obtainOnly<FxPowerUpSpeedUp>() is { } haste) haste.Object.LocalPosition = Vector3.Zero;
    }

    /// <summary>An artifact may have changed since they were put on.</summary>
    public override float Pass(float seconds)
    {
        Hurry();
        return seconds;
    }

    public override void Stop()
    {
        GameProperties.getInstance().setGameSpeed(1);
        InGameFxManager.getInstance()?.freeAll<FxPowerUpSpeedUp>();
    }

    private void Hurry() => GameProperties.getInstance().setGameSpeed(LogicGeneral.calcBuffValue(1f, Bonus));
}
