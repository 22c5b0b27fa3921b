namespace Varrow.Rules;

/// <summary>
/// The lucky wheels: what they hold, what a roll costs, and what was drawn. A prize belongs to the player from the moment of
/// the draw, whatever happens to the wheel that shows it.
/// </summary>
public sealed class CasinoGroup : DataGroup
{
    public const string FILE_PATH = "Data/CasinoRewards";

    private const int ID_TICKETS = 1, ID_FREE_SPIN = 2, ID_USAGES = 3, ID_WHEELS = 4, ID_UNLOCKED = 5, ID_WON = 6;

    private readonly Dictionary<int, List<CasinoRewardDefinition>> rewardsDict;
    private readonly IntegerData mCasinoTicket;
    private readonly IntegerData mUsageCount;
    private readonly IntegerData mNumberOfRoulettes;
    private readonly BoolData mUnlocked;

    /// <summary>Rows that were drawn and not yet given.</summary>
    private readonly IntArrayString mWon;

    public CasinoGroup(int pId) : base(pId)
    {
        mCasinoTicket = addData(new IntegerData(ID_TICKETS));
        freeSpinTimer = addData(TimerTask.createTask(ID_FREE_SPIN));
        mUsageCount = addData(new IntegerData(ID_USAGES));
        mNumberOfRoulettes = addData(new IntegerData(ID_WHEELS, 1));
        mUnlocked = addData(new BoolData(ID_UNLOCKED));
        mWon = addData(new IntArrayString(ID_WON, -1));
        rewardsDict = ParserUtils.readSheet<CasinoRewardDefinition>(FILE_PATH)
            .GroupBy(row => row.rank).ToDictionary(wheel => wheel.Key, wheel => wheel.Order().ToList());
        TGame.addListener<StartNewDayEvent>(_ => SetNumberOfRoulette(1));
    }

    public int CasinoTicket => mCasinoTicket.getValue();
    public TimerTask freeSpinTimer { get; }

    /// <summary>Wheels spun so far.</summary>
    public int UsageCount => mUsageCount.getValue();

    /// <summary>Wheels that the next roll turns. Each day begins with one.</summary>
    public int NumberOfRoulettes => mNumberOfRoulettes.getValue();
    public bool Unlocked => mUnlocked.getValue();

    /// <summary>Wheels count from 1.</summary>
    public IEnumerable<int> Ranks => rewardsDict.Keys;

    public void UnlockFeature() => mUnlocked.setValue(true);
    public void SetNumberOfRoulette(int pValue) => mNumberOfRoulettes.setValue(pValue);
    public void AddCasinoTicket(int pQuantity) => mCasinoTicket.addValue(pQuantity);

    /// <summary>What comes most often stands first.</summary>
    public List<CasinoRewardDefinition> GetRewards(int pRank) => rewardsDict.GetValueOrDefault(pRank) ?? [];
    public CasinoRewardDefinition? GetReward(int pId) => rewardsDict.Values.SelectMany(rows => rows).FirstOrDefault(row => row.id == pId);

    public CasinoRewardDefinition? RandomReward(int pRank) => GetRewards(pRank) is var rewards && RandomReward(rewards) is >= 0 and var index ? rewards[index] : null;

    /// <summary>An index, each as likely as its weight in whole numbers; -1 when there is nothing to draw.</summary>
    public int RandomReward(List<CasinoRewardDefinition> pRewards)
    {
        var drawn = World.Current.Random.Int(0, Math.Max((int)pRewards.Sum(row => row.ratio), 1));
        var sum = 0f;
        return pRewards.FindIndex(row => (sum += row.ratio) > drawn);
    }

    /// <summary>Tickets pay for all wheels or for none.</summary>
    public int GetRollingCost()
    {
        if (CasinoTicket >= NumberOfRoulettes) return 0;
        return Enumerable.Range(0, NumberOfRoulettes).Sum(wheel => Constants.CASINO_COST + Constants.CASINO_COST_INC * wheel);
    }

    /// <summary>Pays for a roll and draws its prizes, one for each wheel. Null when it cannot be paid.</summary>
    public List<CasinoRewardDefinition>? Roll()
    {
        var cost = GetRollingCost();
        var drawn = new List<CasinoRewardDefinition>();
        for (var wheel = 1; wheel <= NumberOfRoulettes; wheel++)
            if (RandomReward(wheel) is { } reward) drawn.Add(reward);
        if (drawn.Count < NumberOfRoulettes || !GameData.getInstance().currencyGroup.payGem(cost)) return null;
        foreach (var reward in drawn)
        {
            Spin(cost == 0);
            mWon.addValue(reward.id);
        }
        return drawn;
    }

    /// <summary>What was drawn and not given yet.</summary>
    public List<CasinoRewardDefinition> GetWon() => [.. mWon.listValues().Select(GetReward).OfType<CasinoRewardDefinition>()];

    /// <summary>Gives what was drawn, and answers what the player got.</summary>
    public List<RewardInfo> CollectWon()
    {
        var rewards = GetWon().ConvertAll(row => new RewardInfo(row));
        mWon.clearValue();
        return LogicGeneral.CollectRewards(rewards);
    }

    /// <summary>Counts one wheel.</summary>
    public void Spin(bool pUseTicket)
    {
        if (pUseTicket) mCasinoTicket.addValue(-1);
        mUsageCount.addValue(1);
    }
}
