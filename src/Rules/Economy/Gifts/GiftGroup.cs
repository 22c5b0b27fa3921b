/*
 * Reads three gift sheets into three tables of GiftData and draws from them by chance. A draw
 * first keeps the gifts that canCome allows, then picks one by its rate. Drawing alone uses up
 * nothing: bounties are counted right here, while for couriers and buildings the caller has to
 * call CountSpawn when the gift is given. A StartNewDayEvent sets the counts of all three tables
 * back.
 */
namespace Varrow.Rules;

/// <summary>What comes by chance: with the courier, hidden in the buildings at home, and from fallen bosses.</summary>
public sealed partial class GiftGroup : DataGroup
{
    public const string COURIER_GIFT_FILE_PATH = "Data/CourierRewards";
    public const string BUILDING_GIFT_FILE_PATH = "Data/BuildingRewards";
    public const string BOUNTY_REWARDS_FILE_PATH = "Data/BountyRewards";

    private readonly DataGroup mCourierGiftsGroup;
    private readonly DataGroup mBuildingGiftsGroup;
    private readonly DataGroup mBountyGiftsGroup;

    public GiftGroup(int pId) : base(pId)
    {
        mCourierGiftsGroup = addGifts(0, COURIER_GIFT_FILE_PATH);
        mBuildingGiftsGroup = addGifts(1, BUILDING_GIFT_FILE_PATH);
        mBountyGiftsGroup = addGifts(2, BOUNTY_REWARDS_FILE_PATH);
        TGame.addListener<StartNewDayEvent>(OnStartNewDay);
    }

    public static int HighestStage => GameData.getInstance().gamePlayGroup.HighestStage;

    // Null when nothing can come now. Couriers and buildings may keep what they have: it counts for the day when it is given.
    public GiftData? RandomizeCourierGift(bool pIncludeAds) => RandomizeGift(mCourierGiftsGroup, pIncludeAds);
    public GiftData? RandomizeBuildingGift() => RandomizeGift(mBuildingGiftsGroup, false);

    /// <summary>Given at once, so it counts at once.</summary>
    public GiftData? RandomizeBountyGift() => count(RandomizeGift(mBountyGiftsGroup, false));

    /// <summary>
    /// The id is that of the sheet row, so a gift drawn earlier can be found again by it.
    /// </summary>
    public GiftData? GetCourierGift(int pId) => mCourierGiftsGroup.getDataById<GiftData>(pId);
    public GiftData? GetBuildingGift(int pId) => mBuildingGiftsGroup.getDataById<GiftData>(pId);

    /// <summary>Draws by rate, and counts nothing.</summary>
    public static GiftData? RandomizeGift(DataGroup pSource, bool pIncludeAds)
    {
        var season = ServerManager.GetCurrentEvent();
        var candidates = pSource.getChildDatas().Cast<GiftData>().Where(gift => canCome(gift, pIncludeAds, season)).ToList();
        // The sum is cut to a whole number. With rates that add up to less than 1 the bound is 0,
        // nothing is drawn at random, and the first candidate with a rate above 0 wins.
        var bound = (int)candidates.Sum(gift => gift.baseData.rate);
        var drawn = bound > 0 ? World.Current.Random.Int(0, bound) : 0;
        var sum = 0f;
        // The running sum grows as Find walks the list. With rates 2, 3 and 5 and 4 drawn, it goes
        // 2, 5 and stops at the second gift. No candidates give null.
        return candidates.Find(gift => (sum += gift.baseData.rate) > drawn);
    }

    public void OnStartNewDay(StartNewDayEvent pEvent)
    {
        foreach (var table in getChildDatas().Cast<DataGroup>())
            foreach (var gift in table.getChildDatas()) gift.resetData();
    }

    private static bool canCome(GiftData gift, bool includeAds, int season)
    {
        var row = gift.baseData;
        // Only a currency can belong to a season; -1 means that the reward may come at any time.
        var seasonOfReward = row.rewardType == IDs.REWARD_TYPE_CURRENCY ? LogicGeneral.GetRelevantEvent(row.rewardId) : -1;
        return (includeAds || !row.hasAd) && HighestStage >= row.stageUnlock && gift.CanSpawn() && (seasonOfReward == -1 || seasonOfReward == season);
    }

    private static GiftData? count(GiftData? gift)
    {
        gift?.CountSpawn();
        return gift;
    }

    private DataGroup addGifts(int id, string path)
    {
        var table = addData(new DataGroup(id));
        foreach (var row in ParserUtils.readSheet<GiftDefinition>(path)) table.addData(new GiftData(row.id, row));
        return table;
    }
}
