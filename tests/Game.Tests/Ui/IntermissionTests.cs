/*
 * Tests the shows that are played as rewarded ads: when they count as seen, what leaving them
 * early costs, and how an offer to watch one is answered. Show asks AdsHelper for a show, and its
 * answer lands in the list answers, which is compared as a whole so that a second answer would be
 * noticed. The first press on BtnSkip only warns, the second one leaves.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class IntermissionTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(1, 3);
    private readonly List<bool> answers = [];

    private static MainPanel Main => MainPanel.instance!;

    public void Dispose() => game.Dispose();

    private void Show() => AdsHelper.instance.ShowVideoRewardedAd(answers.Add, RewardedAdNetwork.None);

    [Fact]
    public void Only_who_stays_to_the_end_has_seen_the_show()
    {
        Show();
        // After 7 seconds the show still runs and no other is ready. After 13 it has ended and
        // answered.
        game.Run(7);
        Assert.Equal((0, false), (answers.Count, AdsHelper.instance.IsVideoRewardedAdReady(RewardedAdNetwork.None)));
        game.Run(6);
        Assert.Equal([true], answers);

        Show();
        game.Run(2);
        Main.IntermissionPanel!.BtnSkip.Click();
        game.Run(1);
        Assert.Equal([true], answers);
        Main.IntermissionPanel.BtnSkip.Click();
        game.Run(15);
        Assert.Equal([true, false], answers);
        Assert.True(AdsHelper.instance.IsVideoRewardedAdReady(RewardedAdNetwork.None));
    }

    [Fact]
    public void Who_is_about_to_leave_reads_how_much_gold_that_costs_him()
    {
        game.Data.WearArtifact((IDs.ATT_ARTIFACT_OFFLINE_GOLD, 50));
        foreach (var milestone in game.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        Main.ShowOfflinePopup(1000, 0);
        game.Run(2);
        Main.OfflinePopup!.BtnDoubleOk.Click();
        // 1000 gold with the artifact's 50 percent on top makes 1500, written as 1.5K.
        AssertWarns("1.5K");
        Main.IntermissionPanel!.BtnSkip.Click();
        game.Run(1);
        Show();
        AssertWarns(Localization.Get(Localization.ID.SHOW_LEAVE));

        // Leaves the show with its warning open, so one more press on skip ends it.
        void AssertWarns(string words)
        {
            game.Run(1);
            Main.IntermissionPanel!.BtnSkip.Click();
            game.Run(2);
            Assert.Contains(Main.IntermissionPanel.Object.FindComponentsInChildren<Label>(), label => label.Object.IsActive && label.Text.Contains(words, StringComparison.Ordinal));
        }
    }

    [Fact]
    public void The_same_piece_is_never_played_twice_in_a_row()
    {
        var before = "";
        for (var i = 0; i < 20; i++)
        {
            Show();
            game.Run(1);
            // A piece is told from the next by the names of its actors' skeletons, in the order
            // they are found.
            var actors = string.Join(' ', Main.IntermissionPanel!.Object.FindComponentsInChildren<SkeletonGraphic>().Select(static actor => actor.Data!.Name));
            Assert.NotEqual(before, actors);
            before = actors;
            Main.IntermissionPanel.BtnSkip.Click();
            Main.IntermissionPanel.BtnSkip.Click();
            game.Run(1);
        }
    }

    /// <summary>Whoever asks is told exactly once, and what opens then stays.</summary>
    [Theory]
    [InlineData("yes", true)]
    [InlineData("no", false)]
    [InlineData("gone", false)]
    public void An_offer_is_answered_once(string way, bool expected)
    {
        Main.ShowWatchAdPopup(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 3), answer =>
        {
            answers.Add(answer);
            Main.showUpgradePanel();
        });
        var popup = Main.WatchAdPopup!;
        game.Run(0.5f);
        // Hiding the popup without pressing a button counts as a no.
        if (way == "gone") popup.Hide(null);
        else (way == "yes" ? popup.mBtnYes : popup.mbtnNo).Click();
        game.Run(0.5f);
        Assert.Equal([expected], answers);
        Assert.Equal((false, true), (popup.IsShowing, Main.UpgradeSkillPanel!.IsShowing));
    }
}
