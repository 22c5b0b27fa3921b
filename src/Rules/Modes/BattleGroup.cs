/*
 * Builds the dungeon levels, their rules and the ticket counters from sheets and constants, then
 * answers questions about them. The constructor joins each level with its rewards and keeps levels
 * and tickets in two child groups, the rules in a plain list outside them. Ticket methods take a
 * mode and go through ticketsOf to its counter.
 */
namespace Varrow.Rules;

/// <summary>The battles outside the endless one: the levels of the dungeon, their rules, and the tickets that they cost.</summary>
public sealed class BattleGroup : DataGroup
{
    /// <summary>Together, to whoever has none left.</summary>
    public const int TicketsSold = 3;

    private const string LEVELS_PATH = "Data/DungeonLevels", REWARDS_PATH = "Data/DungeonRewards", RULES_PATH = "Data/DungeonRules";
    private const int ID_DUNGEON_LEVELS = 1, ID_TICKETS = 2;

    private readonly DataGroup mDungeonLevelsGroup;
    private readonly DataGroup mTicketTimerGroup;
    private readonly List<BattleRule> rules;

    public BattleGroup(int id) : base(id)
    {
        mDungeonLevelsGroup = addData(new DataGroup(ID_DUNGEON_LEVELS));
        mTicketTimerGroup = addData(new DataGroup(ID_TICKETS));
        var rewards = ParserUtils.readSheet<BattleRewardDefinition>(REWARDS_PATH);
        foreach (var level in ParserUtils.readSheet<DungeonDefinition>(LEVELS_PATH))
        {
            // Rewards are matched by battle id; a level without any gets an empty list, not null.
            level.rewards = rewards.FindAll(reward => reward.battleId == level.id);
            mDungeonLevelsGroup.addData(new DungeonData(level));
        }
        rules = ParserUtils.readSheet<BattleRule>(RULES_PATH);
        // The mode doubles as the id of its counter, which is how ticketsOf finds it. MODE_NORMAL
        // gets none.
        foreach (var mode in (int[])[IDs.MODE_DUNGEON, IDs.MODE_XXX, IDs.MODE_YYY])
            mTicketTimerGroup.addData(new TicketData(mode, Constants.MAXIMUM_TICKET, Constants.TICKET_COUNTDOWN, Constants.MAXIMUM_TICKET));
    }

    public DungeonData? GetDungeon(int pId) => mDungeonLevelsGroup.getDataById<DungeonData>(pId);
    public List<DungeonData> GetDungeonLevels() => [.. mDungeonLevelsGroup.getChildDatas().Cast<DungeonData>()];

    /// <summary>The first level for null; null after the last.</summary>
    public DungeonData? GetNextDungeon(DungeonData? pDungeon)
    {
        var levels = GetDungeonLevels();
        // IndexOf gives -1 for a level that is not in the list, which becomes 0 here, the same as
        // for null; the next line tells the two apart. With three levels, the last yields 3, past
        // the end, and so null.
        var at = pDungeon == null ? 0 : levels.IndexOf(pDungeon) + 1;
        return pDungeon != null && at == 0 ? null : levels.ElementAtOrDefault(at);
    }

    public BattleRule? GetBattleRule(int pRule) => rules.Find(rule => rule.id == pRule);

    public void BuyTickets(int pMode)
    {
        // Tickets are added only if the gems could be paid.
        if (GameData.getInstance().currencyGroup.payGem(Constants.REFILL_COST)) AddTicket(pMode, TicketsSold);
    }

    public void AddTicket(int pMode, int pValue) => ticketsOf(pMode).Add(pValue);
    public int GetTotalTicket(int pMode) => ticketsOf(pMode).Quantity;
    public long GetRemainTime(int pMode) => ticketsOf(pMode).RemainTime;
    public bool PayTicket(int pMode, int pValue) => ticketsOf(pMode).Pay(pValue);
    public bool CanPayTicket(int pMode, int pValue) => ticketsOf(pMode).CanPay(pValue);
    public void UnlockMode(int pMode) => ticketsOf(pMode).Unlock();
    public bool IsModeUnlocked(int pMode) => ticketsOf(pMode).UnlocUed;

    /// <summary>
    /// A mode without a counter throws, where GetDungeon and GetBattleRule return null for an
    /// unknown id.
    /// </summary>
    private TicketData ticketsOf(int pMode) =>
        mTicketTimerGroup.getDataById<TicketData>(pMode) ?? throw new ArgumentException($"Mode {pMode} has no tickets.");
}
