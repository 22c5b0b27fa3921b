/*
 * Adds up the hit points of the wave's enemies and shows them as a share of the sum taken when the
 * wave began. A new wave renews both sums; a hit or a death among the enemies renews only the
 * current one.
 */
namespace Varrow.Game;

/// <summary>The bar of what the wave's enemies have left.</summary>
public sealed class WaveHpController : Component
{
    private BigNumberAlpha mCurrentWaveHp;
    private BigNumberAlpha mMaxWaveHp;

    public Label? waveHeader { get; set; }
    public ProgressView? hpProgress { get; set; }

    public void Init()
    {
        TGame.addListener<WaveChangeEvent>(onWaveChange);
        TGame.addListener<GameCharacterGetHit>(onGetHit);
        TGame.addListener<GameCharacterDeath>(onDeath);
    }

    /// <param name="pRefreshMax">A new wave: the bar is full.</param>
    public void refreshHp(bool pRefreshMax)
    {
        if (GameManager.instance is not { } battle) return;
        mCurrentWaveHp = 0;
        if (pRefreshMax) mMaxWaveHp = 0;
        foreach (var enemy in battle.getAliveEnemies())
        {
            var health = enemy.getHealthController();
            // A killed enemy still reports the hit points it had before the lethal hit, so without
            // this check the bar would never empty.
            if (enemy.getCharacterState().isAlive()) mCurrentWaveHp += health.getHp();
            if (pRefreshMax) mMaxWaveHp += health.getMaxHp();
        }
        // With 300 left of 1200 the bar stands at 0.25. A maximum of nothing shows a full bar and
        // avoids a division by zero.
        if (hpProgress != null) hpProgress.Value = pRefreshMax || !mMaxWaveHp.HasValue() ? 1 : (mCurrentWaveHp / mMaxWaveHp).readableValue;
    }

    private void onWaveChange(WaveChangeEvent e)
    {
        waveHeader?.Says(e.isBossWave && e.hasBoss ? Localization.ID.BOSS_HP : Localization.ID.WAVE_HP);
        refreshHp(true);
    }

    private void onGetHit(GameCharacterGetHit e) => onChange(e.character);
    private void onDeath(GameCharacterDeath e) => onChange(e.character);

    private void onChange(GameCharacterController character)
    {
        if (character.getCharacterType() == GameCharacterType.ENEMY) refreshHp(false);
    }
}
