namespace Varrow.Battle;

/// <summary>Sends away every enemy who is on the field and can be struck.</summary>
internal sealed class SkipWavePowerUp(PowerUpData powerUp) : PowerUpEffect(powerUp)
{
    private const float PuffSeconds = 0.5f;

    public override float Power => Value(IDs.ATT_POWER_UPS_WAVE_SKIP);

    public override void Start()
    {
        if (GameManager.instance is not { } battle) return;
        var enemies = battle.getAliveEnemies();
        for (var i = enemies.Count - 1; i >= 0; i--)
        {
            if (i >= enemies.Count || !enemies[i].canBeTarget(GameCharacterType.ALLIES)) continue;
            var enemy = enemies[i];
            InGameFxManager.getInstance()?.obtainFx<FxA1BulletHit>()?.startFxAtTargetPosition(enemy, enemy.getCurrentZOrder(), PuffSeconds, false, 0);
            enemy.freeCharacter();
        }
    }
}
