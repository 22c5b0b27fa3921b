namespace Varrow.Battle;

/// <summary>
/// Sends the whole wave away, also those who are still on their way. Each use is good for one: its time stands until there is a
/// wave that leads on, and ends with it.
/// </summary>
internal sealed class SkipWavePowerUp(PowerUpData powerUp) : PowerUpEffect(powerUp)
{
    private const float PuffSeconds = 0.5f;

    public override float Power => Value(IDs.ATT_POWER_UPS_WAVE_SKIP);

    public override float Pass(float seconds)
    {
        if (GameManager.instance is not { hasWave: true } battle) return 0;
        var enemies = battle.getAliveEnemies();
        for (var i = enemies.Count - 1; i >= 0; i--)
        {
            if (i >= enemies.Count || !GameManager.holdsWave(enemies[i])) continue;
            var enemy = enemies[i];
            InGameFxManager.getInstance()?.obtainFx<FxA1BulletHit>()?.startFxAtTargetPosition(enemy, enemy.getCurrentZOrder(), PuffSeconds, false, 0);
            enemy.freeCharacter();
        }
        return PowerUp.duration;
    }
}
