namespace Varrow.Rules;

// What comes back with time: new flash deals, and gifts for a video.
public sealed partial class ShopItemGroup
{
    /// <summary>The time of the old deals has run out.</summary>
    public Action? onStartNewFlashDeals { get; set; }

    public static int GetRefreshFlashCost() => Constants.FLASH_REFRESH_COST;
    public static bool CanRefreshFlash() => GameData.getInstance().currencyGroup.canPayGem(GetRefreshFlashCost());
    public float GetFlashRemainDuration() => mFlashTimerTask.getRemainSeconds();

    /// <summary>One pack of each slot, each as likely as the others.</summary>
    public void StartNewFlashDeals()
    {
        foreach (var slot in all<FlashPackData>(mFlashsGroup).GroupBy(pack => pack.baseData.slot))
        {
            var packs = slot.ToList();
            var drawn = packs.FindAll(pack => pack.IsDeal).Random(out _);
            packs.ForEach(pack => pack.Active(pack == drawn));
        }
    }

    /// <summary>New deals at once, for gems.</summary>
    public bool RefreshFlashDeals()
    {
        if (!GameData.getInstance().currencyGroup.payGem(GetRefreshFlashCost())) return false;
        restartFlashDeals();
        return true;
    }

    public void StartFlashRoutine()
    {
        if (!mFlashTimerTask.isRunning()) restartFlashDeals();
        mFlashTimerTask.setTaskFinishListener((_, _) =>
        {
            restartFlashDeals();
            onStartNewFlashDeals.Raise();
        });
    }

    public int RemainedAdRewards => mRemainedAdRewards.getValue();

    /// <summary>Seconds until there is one more.</summary>
    public float GetAdRewardCooldown() => mAdRewardTimer.getRemainSeconds();

    /// <summary>Takes one; what it gives is the caller's business.</summary>
    public void GetFreeReward()
    {
        mRemainedAdRewards.addValue(-1);
        StartAdsRewardTimer();
    }

    public void StartAdsRewardTimer()
    {
        mAdRewardTimer.setTaskFinishListener((_, remain) => regainAdRewards(-remain));
        if (RemainedAdRewards < Constants.ADS_REWARD_TOTAL_CHANCES && !mAdRewardTimer.isRunning()) mAdRewardTimer.start(Constants.ADS_REWARD_COOLDOWN);
    }

    /// <param name="secondsLate">The game was closed when the countdown ended, and others would have followed.</param>
    private void regainAdRewards(long secondsLate)
    {
        var regained = 1 + secondsLate / Constants.ADS_REWARD_COOLDOWN;
        mRemainedAdRewards.setValue((int)Math.Min(RemainedAdRewards + regained, Constants.ADS_REWARD_TOTAL_CHANCES));
        if (RemainedAdRewards < Constants.ADS_REWARD_TOTAL_CHANCES) mAdRewardTimer.start(Constants.ADS_REWARD_COOLDOWN - secondsLate % Constants.ADS_REWARD_COOLDOWN);
    }

    private void restartFlashDeals()
    {
        mFlashTimerTask.start(Constants.FLASH_DURATION);
        StartNewFlashDeals();
    }
}
