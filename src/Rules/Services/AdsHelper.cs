namespace Varrow.Rules;

/// <summary>Whose videos are shown.</summary>
public enum RewardedAdNetwork { None = 0, AdMob = 1, AudienceNetwork = 2, TapJoy = 3, EngineAds = 4, IronSource = 5 }

/// <summary>Videos that the player watches for a reward. There are none yet.</summary>
public class AdsHelper
{
    public static AdsHelper instance => World.Current.Singleton(static () => new AdsHelper());

    public virtual bool IsVideoRewardedAdReady(RewardedAdNetwork network) => false;

    /// <param name="onCompleted">Told whether it was watched to its end. Never called when no video is ready.</param>
    public virtual void ShowVideoRewardedAd(Action<bool> onCompleted, RewardedAdNetwork network) { }
}
