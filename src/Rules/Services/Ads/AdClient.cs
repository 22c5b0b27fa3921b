namespace Varrow.Rules;

/// <summary>Shows the videos of one network. Without its plugin, as here, none is ever ready.</summary>
public class AdClient(RewardedAdNetwork pNetwork, string pNoSdkMessage)
{
    public RewardedAdNetwork Network => pNetwork;
    public string NoSdkMessage => pNoSdkMessage;
    public virtual bool IsSdkAvail => false;
    public virtual bool IsRewardedAdReady => false;

    /// <summary>Told whether the video was watched to its end.</summary>
    public Action<bool>? RewardedAdEnded { get; set; }

    public void ShowRewardedAd()
    {
        if (!IsSdkAvail) Debug.LogWarning(NoSdkMessage);
        else if (!IsRewardedAdReady) Debug.LogWarning($"Cannot show {Network} rewarded ad: ad is not loaded.");
        else Show();
    }

    protected virtual void Show() { }
}
