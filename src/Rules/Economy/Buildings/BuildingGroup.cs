/*
 * Builds one data object for each building from its definition row and its table of ranks, and
 * keeps them as children of one group. Lookups by id, the search for work in progress and
 * unlocking all go through that group, while the properties give the same objects by their type. A
 * separate countdown spaces out the gifts: HasGift needs it to have stopped, and TakeGift starts
 * it again, then draws, announces and pays out.
 */
namespace Varrow.Rules;

/// <summary>The buildings at home, and the gifts that are hidden there.</summary>
public sealed partial class BuildingGroup : DataGroup
{
    private readonly DataGroup mBuildingsGroup;
    private readonly TimerTask mGiftCountdown;

    public BuildingGroup(int pId) : base(pId)
    {
        mBuildingsGroup = addData(new DataGroup(0));
        mGiftCountdown = addData(TimerTask.createTask(1));
        // Must be read before the first building is made, since define searches this list and
        // throws when a row is missing.
        buildings = ParserUtils.readSheet<BuildingDefinition>("Data/Buildings");

        // It has no rows of ranks, so HighestRank is 0 and IsMaxRank holds already at rank 0.
        rooftop = add(new BuildingData(define(IDs.BUILDING_ROOFTOP), []));
        castleData = add(new BuildingCastleData(define(IDs.BUILDING_THRONE), ParserUtils.readSheet<CastleRankDataHelper>("Data/Castle")));
        tavernData = add(new BuildingTavernData(define(IDs.BUILDING_TAVERN), ParserUtils.readSheet<TavernRankDataHelper>("Data/Tavern")));
        blacksmithData = add(new BuildingBlacksmithData(define(IDs.BUILDING_BLACKSMITH), ParserUtils.readSheet<BlacksmithRankDataHelper>("Data/Blacksmith")));
        magicLabData = add(new BuildingMagicLabData(define(IDs.BUILDING_MAGIC_LAB), ParserUtils.readSheet<MagicLabRankDataHelper>("Data/Museum")));
        mineData = add(new BuildingMineData(define(IDs.BUILDING_MINE), ParserUtils.readSheet<MineRankDataHelper>("Data/Mine")));
    }

    public List<BuildingDefinition> buildings { get; }
    public BuildingData rooftop { get; }
    public BuildingCastleData castleData { get; }
    public BuildingTavernData tavernData { get; }
    public BuildingBlacksmithData blacksmithData { get; }
    public BuildingMagicLabData magicLabData { get; }
    public BuildingMineData mineData { get; }

    public BuildingData? GetBuildingById(int pId) => mBuildingsGroup.getDataById<BuildingData>(pId);

    /// <summary>A new list, by id.</summary>
    public List<BuildingData> GetBuildings() => [.. mBuildingsGroup.getChildDatas().Cast<BuildingData>()];
    public BuildingDefinition? GetBuildingDef(int pId) => buildings.Find(row => row.id == pId);

    /// <summary>One building is worked on at a time.</summary>
    public bool IsUpgrading() => GetUpgradingBuilding() != null;
    public BuildingData? GetUpgradingBuilding() => (BuildingData?)mBuildingsGroup.getChildDatas().Find(building => ((BuildingData)building).isUpgrading);

    /// <summary>False for what is no building.</summary>
    public bool UnlockBuilding(int pId)
    {
        if (GetBuildingById(pId) is not { } building) return false;
        building.Unlock();
        return true;
    }

    /// <summary>Whether a gift waits to be found.</summary>
    public bool HasGift() => !mGiftCountdown.isRunning() && GameData.getInstance().giftGroup.RandomizeBuildingGift() != null;

    /// <summary>What the player found at a building, already his; null when there was nothing. The next gift takes a while.</summary>
    public RewardInfo? TakeGift(int pBuildingId)
    {
        // Starts before the draw, so a visit that finds nothing also costs the wait. The draw
        // below is a new one and need not match what HasGift saw.
        mGiftCountdown.start(World.Current.Random.Int(Constants.BUILDING_REWARD_INTERVAL_MIN, Constants.BUILDING_REWARD_INTERVAL_MAX));
        if (GameData.getInstance().giftGroup.RandomizeBuildingGift() is not { } gift) return null;
        TGame.raiseEvent(new OpenHiddenObject(pBuildingId));
        var row = gift.baseData;
        var given = LogicGeneral.CollectReward(new RewardInfo(row.rewardType, row.rewardId, row.rewardAmount, row.rewardRarity));
        // Counts only a gift that was really handed over; when CollectReward gives null, the count
        // stays as it was.
        if (given != null) gift.CountSpawn();
        return given;
    }

    private BuildingDefinition define(int pId) =>
        GetBuildingDef(pId) ?? throw new InvalidOperationException($"The sheet of the buildings has no row {NumberText.Of(pId)}.");

    /// <summary>
    /// The constraint lets only buildings into the group, which the casts in GetBuildings and
    /// GetUpgradingBuilding rely on.
    /// </summary>
    private T add<T>(T pBuilding) where T : BuildingData => mBuildingsGroup.addData(pBuilding);
}
