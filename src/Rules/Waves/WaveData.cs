namespace Varrow.Rules;

/// <summary>What a wave consists of.</summary>
public sealed class WaveData
{
    public const int BOSS = 4, GOLD_MONSTER = IDs.ENEMIES_99;

    /// <summary>The enemies of the slots 0 to 5: four normal kinds, the boss, the gold monster.</summary>
    private static readonly int[] SlotIds = [0, 1, 2, 3, BOSS, GOLD_MONSTER];

    /// <summary>Who comes first.</summary>
    public static readonly int[] SORT = [GOLD_MONSTER, 2, 0, 1, 3, BOSS];

    private readonly List<EnemyWaveInfo> mData = [];
    private bool mGoldWave;

    /// <param name="pValues">How many for each slot; slots may be missing at the end.</param>
    public static WaveData create(ReadOnlySpan<int> pValues)
    {
        var wave = new WaveData();
        wave.init(pValues);
        return wave;
    }

    public void init(ReadOnlySpan<int> pValues)
    {
        mData.Clear();
        for (var slot = 0; slot < pValues.Length; slot++)
            if (pValues[slot] > 0) mData.Add(new EnemyWaveInfo(SlotIds[slot], pValues[slot]));
    }

    public List<EnemyWaveInfo> getSpawnsData() => mData;
    public bool isGoldWave() => mGoldWave;
    public void setGoldWave(bool pGoldWave) => mGoldWave = pGoldWave;

    public int quantityOf(int id)
    {
        foreach (var info in mData)
            if (info.enemyId == id) return info.quantity;
        return 0;
    }
}
