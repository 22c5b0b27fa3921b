/*
 * Routes rewarded videos to one client per network and brings their outcome back through two
 * shared callbacks. The constructor registers a plain AdClient for each network, which is never
 * ready and only logs a warning when shown; Use puts a working client in its place. AdsHelper sets
 * both callbacks before it asks for a video.
 */
namespace Varrow.Rules;

/// <summary>Whose videos are shown. On a desktop the game's own shows stand in the place of the engine's.</summary>
public enum RewardedAdNetwork { None = 0, AdMob = 1, AudienceNetwork = 2, TapJoy = 3, EngineAds = 4, IronSource = 5 }

/// <summary>One client for each network.</summary>
public sealed class Advertising
{
    private readonly Dictionary<RewardedAdNetwork, AdClient> clients = [];

    private Advertising()
    {
        (RewardedAdNetwork Network, string Plugin)[] missing =
        [
            (RewardedAdNetwork.AdMob, "AdMob (Google Mobile Ads)"), (RewardedAdNetwork.AudienceNetwork, "FB Audience Network"), (RewardedAdNetwork.TapJoy, "TapJoy"),
            (RewardedAdNetwork.EngineAds, "engine's ads"), (RewardedAdNetwork.IronSource, "ironSource"),
        ];
        foreach (var (network, plugin) in missing) Use(new AdClient(network, $"SDK missing. Please import the {plugin} plugin."));
    }

    public static Advertising instance => World.Current.Singleton(static () => new Advertising());

    public Action<RewardedAdNetwork>? onRewardedAdCompleted { get; set; }
    public Action<RewardedAdNetwork>? onRewardedAdSkipped { get; set; }

    /// <summary>Takes the place of the client that its network had.</summary>
    public void Use(AdClient client)
    {
        clients[client.Network] = client;
        // The callbacks are looked up when the video ends, not when the client is registered, so
        // those that AdsHelper sets later are the ones called.
        client.RewardedAdEnded = isWatched => (isWatched ? onRewardedAdCompleted : onRewardedAdSkipped)?.Invoke(client.Network);
    }

    public bool IsRewardedAdReady(RewardedAdNetwork network) => ClientOf(network).IsRewardedAdReady;
    public void ShowRewardedAd(RewardedAdNetwork network) => ClientOf(network).ShowRewardedAd();

    /// <summary>
    /// None has no client and throws here; AdsHelper picks a concrete network before it shows a
    /// video.
    /// </summary>
    private AdClient ClientOf(RewardedAdNetwork network) => clients.GetValueOrDefault(network) ?? throw new ArgumentException($"No client found for the network: {network}");
}
