namespace Varrow.Rules;

/// <summary>Videos that the player watches for a reward.</summary>
public class AdsHelper
{
    /// <summary>Asked in this order when any will do.</summary>
    private static readonly RewardedAdNetwork[] AnyNetwork =
        [RewardedAdNetwork.AdMob, RewardedAdNetwork.EngineAds, RewardedAdNetwork.AudienceNetwork, RewardedAdNetwork.IronSource];

    /// <summary>Whoever waits for the answer.</summary>
    private Action<bool>? mOnRewardedAdCompleted;

    public static AdsHelper instance => World.Current.Singleton(static () => new AdsHelper());

    /// <param name="network">None: any.</param>
    public virtual bool IsVideoRewardedAdReady(RewardedAdNetwork network) => FindReady(network) != RewardedAdNetwork.None;

    /// <param name="onCompleted">Told once whether it was watched to its end. Never called when no video is ready.</param>
    /// <param name="network">None: any.</param>
    public virtual void ShowVideoRewardedAd(Action<bool> onCompleted, RewardedAdNetwork network)
    {
        var ads = Advertising.instance;
        (ads.onRewardedAdCompleted, ads.onRewardedAdSkipped) = (_ => Answer(true), _ => Answer(false));
        mOnRewardedAdCompleted = onCompleted;
        if (FindReady(network) is not RewardedAdNetwork.None and var ready) ads.ShowRewardedAd(ready);
    }

    private void Answer(bool isWatched)
    {
        var waiting = mOnRewardedAdCompleted;
        mOnRewardedAdCompleted = null;
        waiting?.Invoke(isWatched);
    }

    private static RewardedAdNetwork FindReady(RewardedAdNetwork network) => network switch
    {
        RewardedAdNetwork.None => Array.Find(AnyNetwork, Advertising.instance.IsRewardedAdReady),
        RewardedAdNetwork.TapJoy => RewardedAdNetwork.None,     // has a wall of offers, no videos for the game
        _ => Advertising.instance.IsRewardedAdReady(network) ? network : RewardedAdNetwork.None,
    };
}
