/*
 * Decides which enemies a wave holds and returns the counts as a WaveData. The constructor loads
 * weighted rows from the wave data; getWaveData then takes one of three ways. A player without
 * prestige gets the fixed table up to stage 30, a lucky draw gives a pure gold wave, and otherwise
 * a weighted row is filled into six slots: four normal kinds, boss, gold monster. The boss and a
 * possible gold monster are put in last.
 */
namespace Varrow.Rules;

/// <summary>Chooses who comes in the next wave.</summary>
public sealed class WaveManager
{
    private const string FILE_PATH = "Data/Wave";
    private const int NormalKinds = 4, Slots = 6, BossSlot = 4, GoldSlot = 5;
    private const int GoldWaveSize = 5;
    private const int LastFixedStage = 30;

    /// <summary>Fixed waves of a player's first run: up to which stage, who comes, and whether a boss may.</summary>
    private static readonly (int LastStage, int[] Kinds, bool HasBoss)[] FirstWaves =
    [
        (1, [1, 0, 0, 0], false),
        (4, [2, 0, 0, 0], false),
        (10, [2, 1, 0, 0], true),
        (15, [1, 1, 1, 0], true),
        (20, [2, 0, 0, 1], true),
        (28, [1, 1, 0, 1], true),
        (LastFixedStage, [2, 1, 0, 1], true),
    ];

    private readonly List<WaveInfo> waveInfos = [];
    /// <summary>
    /// Sum of the rows' chances, taken at the first draw and kept once it is positive. Rows added
    /// after that would not be counted.
    /// </summary>
    private int mTotalChance;

    public WaveManager() => ParserUtils.parser<WaveInfo>(FILE_PATH, info =>
    {
        info.init();
        waveInfos.Add(info);
    });

    /// <param name="pOfflineGold">Asks for a typical wave: nothing golden comes.</param>
    /// <param name="pIgnoreGoldWave">The stage has had its gold wave.</param>
    public WaveData getWaveData(GameStageData pData, bool pOfflineGold, bool pIgnoreGoldWave)
    {
        var isBossWave = pData.isBossWave();
        // The fixed waves come before the gold draws, so neither flag matters here and no gold
        // monster appears.
        if (GameData.getInstance().playTrackingGroup.PrestigateCount <= 0 && pData.CurrentStage <= LastFixedStage)
            return firstWave(pData.CurrentStage, isBossWave);

        var artifacts = GameData.getInstance().CurrentGameMode().getArtifactManager();
        if (!pOfflineGold && !isBossWave && !pIgnoreGoldWave && isGoldWaveDrawn(artifacts)) return goldWave();

        Span<int> counts = stackalloc int[Slots];
        // The contents of stackalloc memory are not guaranteed, and slots that no row fills are
        // read later.
        counts.Clear();
        // Without a row a normal wave still needs someone to fight, so one enemy of slot 0 comes;
        // a boss wave has its boss.
        if (drawRow() is { } row) fill(counts, row);
        else if (!isBossWave) counts[0] = 1;
        if (isBossWave) counts[BossSlot] = 1;
        if (!pOfflineGold) drawGoldMonster(counts, artifacts);
        return WaveData.create(counts);
    }

    private static WaveData firstWave(int stage, bool isBossWave)
    {
        // The bands ascend, so the first that reaches the stage wins: stage 7 passes 1 and 4 and
        // takes 10. Stages above 30 match no band and must not get here.
        var band = Array.Find(FirstWaves, band => stage <= band.LastStage);
        Span<int> counts = [.. band.Kinds, band.HasBoss && isBossWave ? 1 : 0];
        return WaveData.create(counts);
    }

    private static bool isGoldWaveDrawn(ArtifactGroup? artifacts)
    {
        var chance = Constants.GOLDEN_MONSTER_WAVE_CHANCE + (artifacts?.GetAttributeValue(IDs.ATT_MYTHICAL_GOLDEN_MONSTER_WAVE_CHANCE) ?? 0);
        return chance > 0 && MathUtils.randomChance(chance, 100);
    }

    private static WaveData goldWave()
    {
        Span<int> counts = [0, 0, 0, 0, 0, GoldWaveSize];
        var wave = WaveData.create(counts);
        // create leaves the flag false, so it has to be set here.
        wave.setGoldWave(true);
        return wave;
    }

    /// <summary>Null when no row can come.</summary>
    private WaveInfo? drawRow()
    {
        if (mTotalChance <= 0) mTotalChance = waveInfos.Sum(info => info.Chance);
        if (mTotalChance <= 0) return null;
        var drawn = MathUtils.random(1, mTotalChance);
        // Each row takes its chance off the draw, and the one that reaches zero wins. With chances
        // 3 and 5, a draw of 3 gives the first row, 4 the second. A chance of 0 is passed over.
        foreach (var info in waveInfos)
            if ((drawn -= info.Chance) <= 0) return info;
        return null;
    }

    /// <summary>The row's last number is spread at random over the normal kinds.</summary>
    private static void fill(Span<int> counts, WaveInfo row)
    {
        // A row needs at least one number. [2, 1, 0, 0, 3] gives two and one of the first kinds,
        // then three more at random.
        var numbers = row.quantityPerType;
        numbers.AsSpan(0, numbers.Length - 1).CopyTo(counts);
        for (var i = 0; i < numbers[^1]; i++) counts[MathUtils.random(0, NormalKinds - 1)]++;
    }

    /// <summary>A gold monster takes the place of a normal enemy, never of the boss.</summary>
    private static void drawGoldMonster(Span<int> counts, ArtifactGroup? artifacts)
    {
        var chance = Constants.GOLDEN_MONSTER_CHANCE;
        chance += Math.Max(0, IBattlefield.OfLivingHero(IDs.HERO_DUELIST, IDs.ATT_SKILL_GOLDEN_MONSTER_CHANCE) / 100);
        if (artifacts != null) chance += Math.Max(0, artifacts.GetAttributeValue(IDs.ATT_ARTIFACT_GOLDEN_MONSTER_CHANCE) / 100);
        if (!MathUtils.randomChance(chance, 100)) return;

        var candidates = 0;
        foreach (var count in counts[..NormalKinds])
            if (count > 0) candidates++;
        if (candidates == 0) return;
        // Draws among the kinds present, not among single enemies.
        var chosen = MathUtils.random(0, candidates - 1);
        for (var kind = 0; kind < NormalKinds; kind++)
        {
            // Absent kinds don't use up the draw. For counts 2, 0, 1, 0 and chosen 1, kind 0
            // lowers it to 0, kind 1 is skipped and kind 2 gives up its enemy. The total stays the
            // same.
            if (counts[kind] == 0 || chosen-- > 0) continue;
            counts[kind]--;
            counts[GoldSlot]++;
            return;
        }
    }
}
