/*
 * Counts the waves of a stage and sums up what a wave or the equipped heroes are worth. The public
 * sums differ only in the lambda they pass to sumOfWave or sumOfHeroes, which look up the units
 * and add. Nothing is stored here, so each call walks its list again.
 */
namespace Varrow.Rules;

// Stages, waves, and what they are worth.
public static partial class LogicGeneral
{
    /// <summary>
    /// The formula for short stages grows into this number: stage 2 has 2 / 3 + 1 = 1 wave, stage 3
    /// has 2, and stage 29 has 10, so nothing jumps at stage 30.
    /// </summary>
    private const int WavesPerStage = 10;

    /// <summary>Stages of a new player that have fewer waves.</summary>
    private const int ShortStages = 30;

    /// <param name="pResetCount">Prestiges done.</param>
    public static int calcTotalWaveOfStage(int pStage, int pResetCount, bool pNormalMode) =>
        pResetCount <= 0 && pNormalMode && pStage < ShortStages ? pStage / 3 + 1 : WavesPerStage;

    /// <summary>
    /// The cast precedes the division, so wave 3 of 10 gives 0.3 and not 0.
    /// </summary>
    public static float calcStageProgress(int pCurrentWave, int pTotalWaveOfStage) => (float)pCurrentWave / pTotalWaveOfStage;

    /// <summary>Enemies have the level of the stage.</summary>
    public static BigNumberAlpha calcWavePower(WaveData pWave, UnitGroup pEnemyGroup, int pStage) =>
        sumOfWave(pWave, pEnemyGroup, pStage, static (enemy, stage) => enemy.calcPowerByLevel(stage));

    public static BigNumberAlpha calcWaveHp(WaveData pWave, UnitGroup pEnemyGroup, int pStage) =>
        sumOfWave(pWave, pEnemyGroup, pStage, static (enemy, stage) => enemy.getHeroData().getHpByLevel(stage));

    public static BigNumberAlpha calcWaveGold(WaveData pWave, UnitGroup pEnemyGroup, int pStage) =>
        sumOfWave(pWave, pEnemyGroup, pStage, static (enemy, stage) => enemy.calcBountyByLevel(stage));

    /// <param name="pGivenLevel">0 or less for the heroes' own levels.</param>
    public static BigNumberAlpha calcHeroPower(GameModeData pGameMode, UnitGroup pHeroGroup, int pGivenLevel) =>
        sumOfHeroes(pGameMode, pHeroGroup, pGivenLevel, static (hero, level) => hero.calcPowerByLevel(level));

    /// <summary>With artifacts and gear, which their power leaves out.</summary>
    /// <inheritdoc cref="calcHeroPower"/>
    public static BigNumberAlpha calcHeroAtk(GameModeData pGameMode, UnitGroup pHeroGroup, int pGivenLevel) =>
        sumOfHeroes(pGameMode, pHeroGroup, pGivenLevel, static (hero, level) => hero.calcAtkInForce(level));

    private static BigNumberAlpha sumOfWave(WaveData pWave, UnitGroup pEnemyGroup, int pStage, Func<CharacterData, int, BigNumberAlpha> pValue)
    {
        var sum = BigNumberAlpha.Zero;
        // An id unknown to the group adds nothing; 3 enemies worth 50 each add 150.
        foreach (var entry in pWave.getSpawnsData())
            if (entry.quantity > 0 && pEnemyGroup.getUnitById(entry.enemyId) is { } enemy) sum += pValue(enemy, pStage) * entry.quantity;
        return sum;
    }

    private static BigNumberAlpha sumOfHeroes(GameModeData pGameMode, UnitGroup pHeroGroup, int pGivenLevel, Func<CharacterData, int, BigNumberAlpha> pValue)
    {
        var sum = BigNumberAlpha.Zero;
        // The level is chosen per hero: given 0, heroes at 5 and 8 count as such; given 20, both
        // count at 20.
        foreach (var id in pGameMode.getEquippedHeroIds())
            if (pHeroGroup.getUnitById(id) is { } hero)
                sum += pValue(hero, pGivenLevel > 0 ? pGivenLevel : hero.getHeroData().getLevel());
        return sum;
    }
}
