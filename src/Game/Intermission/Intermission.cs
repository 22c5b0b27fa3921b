namespace Varrow.Game;

/// <summary>Where others would show a video, the game's own actors play a short piece.</summary>
public sealed class Intermission() : AdClient(RewardedAdNetwork.EngineAds, "")
{
    public override bool IsSdkAvail => true;
    public override bool IsRewardedAdReady => MainPanel.instance is { } main && main.IntermissionPanel is not { IsShowing: true };

    protected override void Show() => MainPanel.instance!.ShowIntermission(isWatched => RewardedAdEnded?.Invoke(isWatched));
}
