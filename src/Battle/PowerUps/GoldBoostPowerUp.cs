namespace Varrow.Battle;

/// <summary>Enemies drop twice their gold.</summary>
internal sealed class GoldBoostPowerUp(PowerUpData powerUp) : PowerUpEffect(powerUp)
{
    /// <summary>
    /// The factor stays at 2 until Stop sets it back to 1, which leaves gold unchanged.
    /// </summary>
    public override void Start() => GameProperties.getInstance().setBoostGoldDrop(2);
    public override void Stop() => GameProperties.getInstance().setBoostGoldDrop(1);
}
