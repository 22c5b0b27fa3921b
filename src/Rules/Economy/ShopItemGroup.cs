/*
 * Builds the shop's catalogue from the data sheets and keeps the player's state beside it: an
 * unlock flag, the count of gifts left and two countdowns. The constructor joins the reward rows
 * to their chest or pack by id, then adds the items to one group per kind. After loading, postLoad
 * sets the countdowns going. The getters by id answer null for an unknown id, while the lists for
 * display are filtered anew at each call.
 */
namespace Varrow.Rules;

/// <summary>Everything that the shop sells, and how much of it the player has.</summary>
public sealed partial class ShopItemGroup : DataGroup
{
    public const string CHEST_PATH = "Data/Chests", CHEST_REWARD_PATH = "Data/ChestRewards";
    public const string BUNDLE_PATH = "Data/Bundles", BUNDLE_REWARD_PATH = "Data/BundleRewards";
    public const string POWERUP_PATH = "Data/PowerUps";
    public const string NORMAL_PACK_PATH = "Data/NormalPacks", NORMAL_PACK_REWARDS_PATH = "Data/NormalPackRewards";
    public const string FLASH_PACK_PATH = "Data/FlashPacks", FLASH_PACK_REWARDS_PATH = "Data/FlashPackRewards";

    private readonly DataGroup mChestsGroup;
    private readonly DataGroup mBundlesGroup;
    private readonly DataGroup mPowerUpsGroup;
    private readonly DataGroup mNormalPacksGroup;
    private readonly DataGroup mFlashsGroup;
    private readonly TimerTask mFlashTimerTask;
    private readonly BoolData mUnlocked;
    private readonly TimerTask mAdRewardTimer;
    private readonly IntegerData mRemainedAdRewards;

    public ShopItemGroup(int id) : base(id)
    {
        // The ids tell the children of this group apart, so a new child needs one that is not
        // taken yet.
        mChestsGroup = addData(new DataGroup(0));
        mBundlesGroup = addData(new DataGroup(1));
        mPowerUpsGroup = addData(new DataGroup(2));
        mNormalPacksGroup = addData(new DataGroup(3));
        mFlashsGroup = addData(new DataGroup(4));
        mFlashTimerTask = addData(TimerTask.createTask(5));
        mUnlocked = addData(new BoolData(7));       // 6 was for the seasonal events
        mAdRewardTimer = addData(TimerTask.createTask(8));
        // Starts full, and with a full count StartAdsRewardTimer leaves the countdown alone until
        // GetFreeReward takes one.
        mRemainedAdRewards = addData(new IntegerData(9, Constants.ADS_REWARD_TOTAL_CHANCES));

        // A lookup answers an empty sequence for an unknown key, so a chest without reward rows
        // gets an empty list instead of an exception.
        var chestRewards = ParserUtils.readSheet<ChestRewardDefinition>(CHEST_REWARD_PATH).ToLookup(row => row.chestId);
        foreach (var chest in sorted<ChestDefinition>(CHEST_PATH))
        {
            chest.rewards = [.. chestRewards[chest.id]];
            mChestsGroup.addData(new ChestData(chest.id, chest));
        }
        foreach (var row in sorted<PowerUpDefinition>(POWERUP_PATH)) mPowerUpsGroup.addData(new PowerUpData(row.id, row));
        addPacks(mBundlesGroup, sorted<PackDefinition>(BUNDLE_PATH), BUNDLE_REWARD_PATH, row => new BundleData(row.id, row));
        addPacks(mNormalPacksGroup, sorted<PackDefinition>(NORMAL_PACK_PATH), NORMAL_PACK_REWARDS_PATH, row => new NormalPackData(row.id, row));
        // Flash packs go in as the sheet lists them; the other kinds are sorted first.
        addPacks(mFlashsGroup, ParserUtils.readSheet<FlashPackDefinition>(FLASH_PACK_PATH), FLASH_PACK_REWARDS_PATH, row => new FlashPackData(row.id, row));
    }

    public bool Unlocked => mUnlocked.getValue();
    public void UnlockFeature() => mUnlocked.setValue(true);

    public ChestData? GetChest(int pId) => mChestsGroup.getDataById<ChestData>(pId);
    public BundleData? GetBundle(int pId) => mBundlesGroup.getDataById<BundleData>(pId);
    public NormalPackData? GetNormalPack(int pId) => mNormalPacksGroup.getDataById<NormalPackData>(pId);
    public FlashPackData? GetFlashPack(int pId) => mFlashsGroup.getDataById<FlashPackData>(pId);

    // What is on show. The event market sells what belongs to a seasonal event.
    public List<ChestData> GetChests() => all<ChestData>(mChestsGroup).FindAll(chest => chest.CanShow());
    public List<BundleData> GetBundles(bool pExceptEvent) => onShow<BundleData>(mBundlesGroup, pExceptEvent);
    public List<NormalPackData> GetNormalPacks(bool pExcludeEvents) => onShow<NormalPackData>(mNormalPacksGroup, pExcludeEvents);
    public List<FlashPackData> GetFlashPacks(bool pExceptEvent) => onShow<FlashPackData>(mFlashsGroup, pExceptEvent);

    /// <summary>Also what is not on show now.</summary>
    public List<PackData> GetEventDeals(int pEvent) =>
        [.. new[] { mBundlesGroup, mNormalPacksGroup, mFlashsGroup }.SelectMany(all<PackData>).Where(pack => pack.baseData.EventType == pEvent)];

    public override void postLoad()
    {
        base.postLoad();
        // Draws new deals only when no countdown is running, so deals whose time is not up survive
        // a restart of the game. The listener is set in both cases.
        StartFlashRoutine();
        StartAdsRewardTimer();
    }

    private static void addPacks<T>(DataGroup group, List<T> packs, string rewardPath, Func<T, PackData> make) where T : PackDefinition
    {
        var rewards = ParserUtils.readSheet<PackRewardDefinition>(rewardPath).ToLookup(row => row.packId);
        foreach (var pack in packs)
        {
            // The rewards must be in the row before make wraps it, so that the pack's constructor
            // already finds them there.
            pack.rewards = [.. rewards[pack.id]];
            group.addData(make(pack));
        }
    }

    /// <summary>
    /// Order() compares the rows themselves, so the definitions have to be comparable with each
    /// other.
    /// </summary>
    private static List<T> sorted<T>(string path) where T : ConsumableItemDefinition => [.. ParserUtils.readSheet<T>(path).Order()];
    /// <summary>
    /// Copies the children into a new list, which callers may filter or change without touching the
    /// group. A child of another type makes the cast throw.
    /// </summary>
    private static List<T> all<T>(DataGroup group) => [.. group.getChildDatas().Cast<T>()];

    /// <summary>
    /// A pack that can be shown and belongs to an event is dropped when exceptEvents is true and
    /// kept when it is false.
    /// </summary>
    private static List<T> onShow<T>(DataGroup group, bool exceptEvents) where T : PackData =>
        all<T>(group).FindAll(pack => pack.CanShow() && !(exceptEvents && pack.baseData.AvailableForEvent()));
}
