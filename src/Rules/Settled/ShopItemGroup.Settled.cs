/*
 * Finds shop packs by their main reward, reads stock and contents, and claims items by id. Each
 * claim first looks the item up and then leaves the work to the item's own Claim. An unknown id
 * leads to null or 0, not to an exception.
 */
namespace Varrow.Rules;

public sealed partial class ShopItemGroup
{
    // The first whose main reward it is.
    public BundleData? FindBundlePackByReward(int pRewardType, int pRewardId) => find<BundleData>(mBundlesGroup, pRewardType, pRewardId);

    public NormalPackData? FindNormalPackByReward(int pRewardType, int pRewardId) => find<NormalPackData>(mNormalPacksGroup, pRewardType, pRewardId);

    public FlashPackData? FindFlashlPackByReward(int pRewardType, int pRewardId) => find<FlashPackData>(mFlashsGroup, pRewardType, pRewardId);

    /// <summary>
    /// Type and id must both match; a pack without a main reward is passed over.
    /// </summary>
    private static T? find<T>(DataGroup group, int type, int id) where T : PackData =>
        all<T>(group).Find(pack => pack.baseData.GetMainReward() is { } main && main.rewardType == type && main.rewardId == id);

    public void UnlockAllPowerUps() => GetPowerUps(false).ForEach(powerUp => powerUp.Unlock(false));

    /// <summary>
    /// A result of 0 can mean an empty stock or a chest that was not found.
    /// </summary>
    public int GetChestQuantity(int pChestId) => GetChest(pChestId)?.stockNumber ?? 0;

    public int GetBundleQuantity(int pId) => GetBundle(pId)?.stockNumber ?? 0;

    public List<ChestRewardDefinition>? GetRewardOfChest(int pChestId) => GetChest(pChestId)?.baseData.rewards;

    public List<RewardInfo>? ClaimChest(int pId) => GetChest(pId)?.Claim();

    public List<RewardInfo>? ClaimBundle(int pId) => GetBundle(pId)?.Claim();

    public List<RewardInfo>? ClaimNormalPack(int pId) => GetNormalPack(pId)?.Claim();

    /// <summary>
    /// Goes through inBattle, unlike UnlockAllPowerUps, which takes its list from GetPowerUps.
    /// </summary>
    public List<RewardInfo>? ClaimPowerUpItem(int pId) => inBattle(pId)?.Claim();

    public float GetAdsRewardCountdown() => GetAdRewardCooldown();
}
