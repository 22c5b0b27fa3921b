namespace Varrow.Game;

// What the player has won without being there to take it.
public sealed partial class MainPanel
{
    private const int OfflineWait = 10129, MilestoneWait = 10128;

    /// <summary>Less is not worth a popup.</summary>
    private static readonly BigNumberAlpha LeastOfflineGold = new(10);

    /// <summary>The popup owes the gold from now on, also while a lesson keeps it from being shown.</summary>
    public void ShowOfflinePopup(BigNumberAlpha gold, int stage)
    {
        if (gold + GameData.getInstance().CurrentGameMode().owedOfflineGold <= LeastOfflineGold) return;
        var popup = CreatePanel(Game.OfflinePopup.Template);
        popup.Init(gold, stage);
        if (!TutorialsManager.IsShowing) PushPanelToTop(popup);
        else World.Delayed.When(static () => !TutorialsManager.IsShowing, () => PushPanelToTop(popup), OfflineWait);
    }

    /// <summary>The player can make room, or stop before more is lost.</summary>
    private void OnSaveFailed(SaveFailedEvent e) => SystemPanel.instance?.ShowMessagePopup(new MessagesPopup.Message
    {
        title = Localization.Get(Localization.WARNING),
        content = Utils.formatString(Localization.Get(Localization.SAVE_FAILED), e.reason),
        yesActionLabel = Localization.Get(Localization.CONTINUE),
        yesAction = static () => { },
        popupSize = QuestionSize,
        allowIgnore = true,
    });

    /// <summary>They wait until the player looks at a running battle.</summary>
    private void OnBreakingMilestone(MilestoneAchievedEvent e) => ShowAfterStart(() => World.Delayed.When(
        () => InBattle && (!IsActive || TopPanel == MileStonePopup) && !TutorialsManager.IsShowing && GameManager.instance?.isGameRunning() == true, ShowMilestones, MilestoneWait));

    private void ShowMilestones()
    {
        var reached = GameData.getInstance().challengeGroup.GetBreakableMilestones();
        if (reached.Count > 0) PushPanelToTop(MilestonePopup.Template).Init(reached);
    }
}
