using Row = Varrow.Rules.BuildingGroup.MineRankDataHelper;

namespace Varrow.Rules;

/// <summary>
/// Brings crystals, food and bricks, each by a miner of its own. A miner waits with his load until the player takes it, and
/// all of them rest while the mine is rebuilt.
/// </summary>
public sealed partial class BuildingMineData : BuildingData
{
    private const int ID_TIMER = 20;
    private const int ID_MINED = 30;
    private const int ID_TEMP = 40;

    /// <summary>What each miner digs, in the order in which they come.</summary>
    public static readonly IReadOnlyList<int> MINE_TYPES = [IDs.CURRENCY_CRYSTAL, IDs.CURRENCY_FOOD, IDs.CURRENCY_BRICK];

    private static readonly Func<Row, int>[] Rates = [row => row.Resource1MiningRate, row => row.Resource2MiningRate, row => row.Resource3MiningRate];
    private static readonly Func<Row, int>[] Times = [row => row.Resource1MiningTime, row => row.Resource2MiningTime, row => row.Resource3MiningTime];

    private readonly List<Miner> mMiners = [];

    public BuildingMineData(BuildingGroup.BuildingDefinition pDefinition, List<Row> pRanks) : base(pDefinition, pRanks)
    {
        for (var i = 0; i < MINE_TYPES.Count; i++)
        {
            var type = MINE_TYPES[i];
            var miner = new Miner(type, addData(TimerTask.createTask(ID_TIMER + i)), addData(new IntegerData(ID_MINED + i)), addData(new LongData(ID_TEMP + i)));
            miner.timer.setTaskFinishListener((_, _) => miner.mined.addValue(GetMiningRate(type)));
            mMiners.Add(miner);
        }
    }

    public int GetAvailableNumberMinerAtRank(int pRank) => valueAtRank<Row>(pRank, row => row.NumberMiner);

    public bool IsMinerUnlocked(int pType) => IsMinerUnlocked(pType, rank);
    public bool IsMinerUnlocked(int pType, int pRank) => GetAvailableNumberMinerAtRank(pRank) > GetIndexOfMine(pType);

    /// <summary>What one load brings.</summary>
    public int GetMiningRate(int pType) => GetMiningRateAtRank(pType, rank);
    public int GetMiningRateAtRank(int pType, int pRank) => valueAtRank(pRank, Rates[GetIndexOfMine(pType)]);

    /// <summary>Seconds for one load.</summary>
    public int GetMiningTime(int pType) => GetMiningTimeAtRank(pType, rank);
    public int GetMiningTimeAtRank(int pType, int pRank) => valueAtRank(pRank, Times[GetIndexOfMine(pType)]);

    /// <summary>What the miner would bring in an hour, to the nearest whole one.</summary>
    public int GetMinedPerHour(int pType, int pRank) =>
        (int)MathF.Round(GetMiningRateAtRank(pType, pRank) * (float)TimeUtils.SECONDS_PER_HOUR / GetMiningTimeAtRank(pType, pRank));

    /// <summary>Seconds until the load can be taken.</summary>
    public long GetSecondsLeft(int pType) => minerOf(pType).SecondsLeft;

    /// <summary>From 0 to 1, when the load can be taken.</summary>
    public float GetMiningProgress(int pType) =>
        IsMinerUnlocked(pType) ? Math.Clamp(1 - (float)GetSecondsLeft(pType) / GetMiningTime(pType), 0, 1) : 0;

    /// <summary>What the miner has dug so far, and what he will bring. A load that waits keeps its size while the mine grows.</summary>
    public (int Dug, int All) GetLoad(int pType) => minerOf(pType).mined.getValue() is > 0 and var waiting
        ? (waiting, waiting)
        : ((int)(GetMiningProgress(pType) * GetMiningRate(pType)), GetMiningRate(pType));

    /// <summary>For what is not mined, the first miner's.</summary>
    public int GetIndexOfMine(int pType)
    {
        for (var i = 0; i < MINE_TYPES.Count; i++)
            if (MINE_TYPES[i] == pType) return i;
        Debug.LogError($"There is no mine with type {NumberText.Of(pType)}");
        return 0;
    }

    public bool CanCollect(int pType) => IsMinerUnlocked(pType) && minerOf(pType).mined.getValue() > 0;

    /// <summary>Pays the load out, and sends the miner for the next. Answers how much it was.</summary>
    public int CollectMinedResource(int pType)
    {
        if (!CanCollect(pType)) return 0;
        var miner = minerOf(pType);
        var amount = miner.mined.getValue();
        miner.mined.setValue(0);
        gameData.currencyGroup.addCurrency(miner.type, amount);
        miner.timer.start(GetMiningTime(pType));
        return amount;
    }

    public override void postLoad()
    {
        base.postLoad();
        if (!isUpgrading) CheckAvailableMiners();
    }

    public override bool Upgrade()
    {
        if (!base.Upgrade()) return false;
        if (isUpgrading) PauseMining();         // else it was done at once
        return true;
    }

    public override bool CancelUpgrading()
    {
        if (!base.CancelUpgrading()) return false;
        ResumeMining();
        return true;
    }

    public override void OnUpgradeComplete(TimerTask? task, long secondsRemain)
    {
        base.OnUpgradeComplete(task, secondsRemain);
        ResumeMining();
        CheckAvailableMiners();
        // The builders left while the game was closed, and work went on.
        if (secondsRemain < 0)
            foreach (var miner in mMiners) miner.timer.passSeconds(-secondsRemain);
    }

    /// <summary>Whoever has nothing to do begins.</summary>
    public void CheckAvailableMiners()
    {
        foreach (var miner in mMiners)
            if (IsMinerUnlocked(miner.type) && !miner.timer.isRunning() && miner.mined.getValue() == 0) miner.timer.start(GetMiningTime(miner.type));
    }

    public void PauseMining()
    {
        foreach (var miner in mMiners)
        {
            miner.secondsPaused.setValue(miner.timer.getRemainSeconds());
            miner.timer.stop();
        }
    }

    public void ResumeMining()
    {
        foreach (var miner in mMiners)
        {
            if (miner.secondsPaused.getValue() > 0) miner.timer.start(miner.secondsPaused.getValue());
            miner.secondsPaused.setValue(0);
        }
    }

    private Miner minerOf(int pType) => mMiners[GetIndexOfMine(pType)];

    private sealed record Miner(int type, TimerTask timer, IntegerData mined, LongData secondsPaused)
    {
        /// <summary>Also while he rests.</summary>
        public long SecondsLeft => timer.isRunning() ? timer.getRemainSeconds() : secondsPaused.getValue();
    }
}
