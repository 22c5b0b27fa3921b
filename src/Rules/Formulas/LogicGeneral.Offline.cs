namespace Varrow.Rules;

// Gold for the time away.
public static partial class LogicGeneral
{
    /// <summary>
    /// The heroes go on only while they have more than this many times the power of a wave. What artifacts and gear add to their
    /// attack makes them faster, but takes them no further, so that journeys keep their pace.
    /// </summary>
    private const int PowerToPass = 2;

    /// <summary>
    /// Plays the waves on paper: the heroes clear them while they are strong enough, then earn from the first that is too
    /// strong, for the rest of the time. Null when no hero can fight.
    /// </summary>
    /// <param name="pGivenHeroLevel">0 or less for the heroes' own levels.</param>
    /// <param name="pGivenWave">0 or less to start where the mode stands.</param>
    public static BigNumberAlpha? calcOfflineGold(float pOfflineSeconds, GameModeData pGameMode, UnitGroup pHeroGroup, UnitGroup pEnemyGroup,
        int pGivenHeroLevel, int pGivenWave)
    {
        var at = new GameStageData(0, pGameMode);
        var current = pGameMode.CurrentStageData;
        if (pGivenWave >= 1) at.matchInfo(1, (pGivenWave - 1) / WavesPerStage + 1, 0);
        else at.matchInfo(current.CurrentWave, current.CurrentStage, current.TotalWave);

        var attack = calcHeroAtk(pGameMode, pHeroGroup, pGivenHeroLevel);
        var power = calcHeroPower(pGameMode, pHeroGroup, pGivenHeroLevel);
        if (!attack.HasValue() || !power.HasValue()) return null;
        var powerInForce = sumOfHeroes(pGameMode, pHeroGroup, pGivenHeroLevel,
            static (hero, level) => hero.getHeroData().getHpByLevel(level) * hero.calcAtkInForce(level));

        var waves = GameData.getInstance().waveManager;
        var remaining = new BigNumberAlpha(pOfflineSeconds);
        var total = BigNumberAlpha.Zero;
        while (true)
        {
            var wave = waves.getWaveData(at, true, false);
            var stage = at.CurrentStage;
            var wavePower = calcWavePower(wave, pEnemyGroup, stage);
            var gold = calcWaveGold(wave, pEnemyGroup, stage);
            var waveTime = Constants.BASE_WAVE_TIME + BigNumberAlpha.Max(calcWaveHp(wave, pEnemyGroup, stage) / attack, wavePower / powerInForce);
            if (power <= wavePower * PowerToPass || remaining < waveTime)
                return remaining.HasValue() ? total + gold * remaining / waveTime : total;
            remaining -= waveTime;
            total += gold;
            at.addWave(1);
        }
    }
}
