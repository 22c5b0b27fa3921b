/*
 * Prepares the screens for goals, daily gifts and lucky wheels with progress that makes them worth
 * looking at. Open is the common path: it starts a late battle, unlocks the three features, clears
 * the panels and runs the scene's action. The actions change the game data first and show the
 * panel afterwards, so that it opens on the finished state. Claim and the wheels' roll press a
 * button after a short wait.
 */
namespace Varrow.Workbench;

/// <summary>Goals, daily gifts and the lucky wheels, over a late battle.</summary>
public sealed class GoalScenes : SceneSet
{
    public GoalScenes()
    {
        Open("goals", main =>
        {
            var quests = Data.challengeGroup.GetActivatedQuests();
            // Gives falling progress. With a need of 10 the quests get 12, 10, 8, 6 and so on, so
            // the first two are complete and the others partly done. The first is then claimed,
            // which puts claimed, claimable and unfinished quests side by side.
            for (var i = 0; i < quests.Count; i++) quests[i].AddCount(quests[i].currentNeed * (6 - i) / 5);
            quests[0].Claim(-1);
            main.ShowChallengePanel();
        });
        Open("goals/achievements", main =>
        {
            // Two thirds of the way to the next target: 66 or so of 100, so these bars are visibly
            // begun but not full.
            foreach (var goal in Data.challengeGroup.GetAchievements().Take(5)) goal.ManualAddCount(goal.GetNextTarget() * 2 / 3);
            TGame.raiseEvent(new AfterGoHomeEvent());
            main.ShowChallengePanel();
            main.ChallengePanel!.SwitchTab(ChallengeType.Achievement);
        });
        Open("goals/milestones", main =>
        {
            foreach (var milestone in Data.challengeGroup.GetMilestones()) if (milestone.baseData.stage < 45) milestone.Claim(-1);
            main.ShowChallengePanel();
            main.ChallengePanel!.SwitchTab(ChallengeType.Milestone);
        });
        Open("goals/claim", main =>
        {
            // Fills just the quests that pay in currency, so the reward claimed below is a
            // currency.
            foreach (var quest in Data.challengeGroup.GetActivatedQuests())
                if (quest.baseData.rewardType == IDs.REWARD_TYPE_CURRENCY) quest.AddCount(quest.currentNeed);
            main.ShowChallengePanel();
            Claim(main.ChallengePanel!);
        });
        // Opens no panel: goals and milestones are dealt with behind the battle, which stays in
        // view.
        Open("goals/late", static _ =>
        {
            foreach (var quest in Data.challengeGroup.GetActivatedQuests()) quest.AddCount(quest.currentNeed);
            foreach (var milestone in Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
            Data.checkinGroup.StartNewDay(false);
        });
        Open("checkin", main =>
        {
            Days(2);
            main.ShowDailyCheckinPanel();
        });
        Open("checkin/claim", main =>
        {
            Days(4);
            main.ShowDailyCheckinPanel();
            Claim(main.DailyCheckinPanel!);
        });
        // Six days are claimed and a new one begun, so the panel opens on the seventh with its
        // gift still waiting.
        Open("checkin/last", main =>
        {
            Days(6);
            main.ShowDailyCheckinPanel();
        });
        Wheels("wheels", 2, static _ => { });
        Wheels("wheels/roll", 4, static main => main.World.Delayed.After(0.6f, () => main.CasinoPanel!.Object.FindComponentInChildren<BuyButtonTMP>()!.Click()));
        Wheels("wheels/odds", 2, static main => main.PushPanelToTop(CasinoRatioDetailPopup.Template));
    }

    private static GameData Data => GameData.getInstance();

    private void Wheels(string name, int wheels, Action<MainPanel> then) => Open(name, main =>
    {
        // Gems and the number of wheels are set before the panel is shown, and the extra step runs
        // after it, when the panel exists.
        Data.currencyGroup.addGem(1320);
        Data.casinoGroup.SetNumberOfRoulette(wheels);
        main.ShowCasinoPanel();
        then(main);
    });

    private void Open(string name, Action<MainPanel> open) => Add(name, world => BattleScreenScenes.Late(world, () =>
    {
        Data.challengeGroup.UnlockDailyQuest();
        Data.casinoGroup.UnlockFeature();
        Data.checkinGroup.UnlockFeature();
        MainPanel.instance!.PopAllPanel();
        open(MainPanel.instance!);
    }));

    private static void Claim(PanelController panel)
    {
        // The button is found by its caption, so the text must equal the localized word in
        // capitals. If no running button bears it after the wait, First throws.
        var caption = Localization.Get(Localization.ID.CLAIM).ToUpperInvariant();
        panel.World.Delayed.After(0.6f, () => panel.Object.FindComponentsInChildren<ExtButton>().First(button => button.IsRunning && button.label?.Text == caption).Click());
    }

    private static void Days(int claimed)
    {
        // Claims today's gift and then starts the next day, in that order, so the last day begun
        // is left unclaimed. Days(2) ends on the third day.
        for (var day = 0; day < claimed; day++)
        {
            Data.checkinGroup.ClaimTodayReward();
            Data.checkinGroup.StartNewDay(false);
        }
    }
}
