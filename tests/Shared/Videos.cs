/*
 * Answers a rewarded ad inside the call that shows it, with whatever IsWatched says at that
 * moment.
 */
namespace Varrow.Tests;

/// <summary>Videos that are over at once.</summary>
internal sealed class Videos : AdsHelper
{
    public bool IsReady { get; set; } = true;
    public bool IsWatched { get; set; } = true;
    public int Shown { get; private set; }

    public override bool IsVideoRewardedAdReady(RewardedAdNetwork network) => IsReady;

    public override void ShowVideoRewardedAd(Action<bool> onCompleted, RewardedAdNetwork network)
    {
        // Counted before the callback, which may already look at it.
        Shown++;
        onCompleted(IsWatched);
    }
}
