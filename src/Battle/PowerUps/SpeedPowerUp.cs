using System.Numerics;

namespace Varrow.Battle;

/// <summary>Makes all battle time pass faster.</summary>
internal sealed class SpeedPowerUp(PowerUpData powerUp) : PowerUpEffect(powerUp)
{
    private bool isShown;

    public override float Power => 100 + Bonus;

    private float Bonus => Value(IDs.ATT_POWER_UPS_SPEED_BONUS) + Mode.getArtifactValue(IDs.ATT_ARTIFACT_POWER_UPS_SPEED_UP_VALUE);

    public override void Start()
    {
        Hurry();
        ShowHaste();
    }

    /// <summary>Since they were put on, an artifact may have changed, or the player may have come back from home.</summary>
    public override float Pass(float seconds)
    {
        Hurry();
        if (!isShown) ShowHaste();
        return seconds;
    }

    public override void Stop()
    {
        isShown = false;
        GameProperties.getInstance().setGameSpeed(1);
        InGameFxManager.getInstance()?.freeAll<FxPowerUpSpeedUp>();
    }

    private void ShowHaste()
    {
        if (InGameFxManager.getInstance()?.obtainOnly<FxPowerUpSpeedUp>() is not { } haste) return;
        haste.Object.LocalPosition = Vector3.Zero;
        isShown = true;
    }

    private void Hurry() => GameProperties.getInstance().setGameSpeed(LogicGeneral.calcBuffValue(1f, Bonus));
}
