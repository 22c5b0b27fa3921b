using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public class RestoreTests
{
    private readonly MemoryDocuments documents = new();

    [Fact]
    public void A_game_goes_on_from_its_backup_and_the_replaced_one_is_kept()
    {
        using var game = new Playthrough(RealContent.Pack, 1, documents: documents).Begin();
        game.Data.currencyGroup.addGem(77);
        var gems = game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM);
        var panel = OpenCloud(game);
        Press(game, panel, Localization.ID.BACK_UP);
        game.Data.currencyGroup.addGem(1000);
        MainPanel.instance!.ShowOfflinePopup(1000, 0);      // waits until the panels are closed

        Press(game, panel, Localization.ID.RESTORE);
        MainPanel.instance!.MessagesPopup!.BtnYes.Click();
        game.Run(10);

        Assert.Equal(gems, game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
        Assert.True(game.Battle!.isGameRunning() && MainPanel.instance is { InBattle: true, IsActive: false });
        Assert.Equal(2, documents.Files.Count);
    }

    [Fact]
    public void A_lesson_keeps_nobody_from_his_backup()
    {
        using var game = new Playthrough(RealContent.Pack, 1, documents: documents).Begin();
        Press(game, OpenCloud(game), Localization.ID.BACK_UP);
        var gems = game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM);
        game.Data.currencyGroup.addGem(1000);
        MainPanel.instance!.PopAllPanel();
        Classroom.Begin(TutFlowsGroup.TUT_2_UPGRADE);
        game.Run(5);
        Assert.True(TransitionFXController.Instance!.IsFocusing);
        GameInitializer.ImportCloudData();
        game.Run(5);
        Assert.Equal(gems, game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
    }

    [Fact]
    public void Another_machine_asks_for_the_backup_at_its_start()
    {
        using (var first = new Playthrough(RealContent.Pack, 1, documents: documents).Begin())
        {
            first.Mode.CurrentStageData.jumpStage(30);
            foreach (var milestone in first.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
            first.Data.checkinGroup.UnlockFeature();
            Press(first, OpenCloud(first), Localization.ID.BACK_UP);
        }
        using var game = new Playthrough(RealContent.Pack, 2, documents: documents).Begin();
        game.Run(5);
        Assert.True(MainPanel.instance!.MessagesPopup is { IsShowing: true });
        MainPanel.instance.MessagesPopup!.BtnYes.Click();
        game.Run(10);
        Assert.InRange(game.Mode.currentStage, 30, 35);
        Assert.Equal(NumberText.Of(game.Mode.currentStage), game.World.Find<WaveHub>()!.txtCurrentStage!.Text);
        Assert.True(game.Battle!.isGameRunning());
        Assert.True(MainPanel.instance.DailyCheckinPanel is { IsShowing: true });      // today's present still waits
    }

    [Fact]
    public void A_game_that_has_begun_anew_asks_before_it_takes_the_place_of_a_further_one()
    {
        using var game = new Playthrough(RealContent.Pack, 1, documents: documents).Begin();
        game.Mode.CurrentStageData.jumpStage(30);
        var panel = OpenCloud(game);
        Press(game, panel, Localization.ID.BACK_UP);
        var far = documents.Files.Single().Value;

        game.Mode.CurrentStageData.jumpStage(-30);
        Press(game, panel, Localization.ID.BACK_UP);
        Assert.Equal(far, documents.Files.Single().Value);
        MainPanel.instance!.MessagesPopup!.BtnYes.Click();
        game.Run(1);
        Assert.NotEqual(far, documents.Files.Single().Value);
    }

    [Fact]
    public void A_backup_that_fails_is_told_and_the_panel_stays_alive()
    {
        documents.IsBroken = true;
        using var game = new Playthrough(RealContent.Pack, 1, documents: documents).Begin();
        var panel = OpenCloud(game);
        Press(game, panel, Localization.ID.BACK_UP);
        Assert.True(MainPanel.instance!.MessagesPopup!.IsShowing && panel.CanvasGroup.Interactable);
    }

    private static CloudPanel OpenCloud(Playthrough game)
    {
        game.Run(3);
        MainPanel.instance!.ShowSettingPanel();
        var panel = MainPanel.instance.GetCachedPanel(SettingPanel.Template)!.ReplacePanel(CloudPanel.Template);
        game.Run(1);
        return panel;
    }

    private static void Press(Playthrough game, CloudPanel panel, Localization.ID caption)
    {
        var text = Localization.Get(caption).ToUpperInvariant();
        panel.Object.FindComponentsInChildren<ExtButton>().Single(button => button.label?.Text == text && button.enabledExt).Click();
        game.Run(1);
    }
}
