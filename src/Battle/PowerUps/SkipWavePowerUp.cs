namespace Varrow.Battle;

/// <summary>Sends the whole wave away, also those who are still on their way. Each use is good for one: where none is left, it waits for the next.</summary>
internal sealed class SkipWavePowerUp(PowerUpData powerUp) : PowerUpEffect(powerUp)
{
    private const float PuffSeconds = 0.5f;

    public override float Power => Value(IDs.ATT_POWER_UPS_WAVE_SKIP);

    public override void Start()
    {
        if (GameManager.instance is not { } battle) return;
        if (battle.hasWave) SendAway(battle);
        else World.Current.Delayed.When(() => battle.hasWave, () => SendAway(battle), owner: battle.Object);
    }

    /// <summary>Without a wait: whoever used it in the pause has one already.</summary>
    public override void GoOn()
    {
        if (GameManager.instance is { hasWave: true } battle) SendAway(battle);
    }

    private static void SendAway(GameManager battle)
    {
        var enemies = battle.getAliveEnemies();
        for (var i = enemies.Count - 1; i >= 0; i--)
        {
            if (i >= enemies.Count || !GameManager.holdsWave(enemies[i])) continue;
            var enemy = enemies[i];
            InGameFxManager.getInstance()?.obtainFx<FxA1BulletHit>()?.startFxAtTargetPosition(enemy, enemy.getCurrentZOrder(), PuffSeconds, false, 0);
            enemy.freeCharacter();
        }
    }
}
