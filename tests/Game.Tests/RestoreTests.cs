/*
 * Checks backing up a game and going back to it, with MemoryDocuments in the place of the player's
 * documents. Most tests open the cloud panel with OpenCloud, press its buttons with Press and
 * answer the question that follows. Become turns the running game into one that can be told apart
 * by its gems, and GemsOf reads that mark from a live game or from a stored save. Restore watches
 * each frame of the change from one game to the other. The documents are shared by the games
 * within a test, which is how a second machine or a later run finds the backup.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public class RestoreTests
{
    /// <summary>
    /// Where the latest backup lies among the documents; other kept games have names of their own.
    /// </summary>
    private const string Newest = "Varrow Backup/Varrow.json";
    /// <summary>
    /// More gold than the game could earn in these seconds, so a drop carried over into the
    /// restored game would show.
    /// </summary>
    private const int Fortune = 1_000_000;

    private readonly MemoryDocuments documents = new();
    /// <summary>
    /// Gems by the text of a save. Reading a save takes a whole GameRun, and Restore asks for the
    /// same few texts in each frame.
    /// </summary>
    private readonly Dictionary<string, int> known = [];

    [Fact]
    public void A_game_goes_on_from_its_backup_and_the_replaced_one_is_kept()
    {
        using var game = new Playthrough(RealContent.Pack, 1, documents: documents).Begin();
        game.Data.currencyGroup.addGem(77);
        var gems = game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM);
        var panel = OpenCloud(game);
        Press(game, panel, Localization.ID.BACK_UP);
        // Makes the running game differ from its backup, so that the restored count can be told
        // from this one.
        game.Data.currencyGroup.addGem(1000);
        MainPanel.instance!.ShowOfflinePopup(1000, 0);      // waits until the panels are closed
        // Gold that still lies on the field belongs to the game that is about to be replaced.
        GiftManager.instance.Drop(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GOLD, new BigNumberAlpha(Fortune), 0), 5);

        Press(game, panel, Localization.ID.RESTORE);
        // A stage is won while the question is open, so its celebration and the change of games
        // meet.
        game.Battle!.onTowerDestroy(GameCharacterType.ENEMY);
        MainPanel.instance!.MessagesPopup!.BtnYes.Click();
        game.Run(40);       // longer than anything lies on the field

        Assert.Equal(gems, game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
        Assert.True(game.Battle.isGameRunning() && MainPanel.instance is { InBattle: true, IsActive: false });
        // The backup and the game that it replaced.
        Assert.Equal(2, documents.Files.Count);
        Assert.Equal(2, StorageGameData.Read(documents.Files[Newest])!.shortData!.currentStage);
        Assert.True(game.Data.currencyGroup.GetValue(IDs.CURRENCY_GOLD) < Fortune);
    }

    /// <summary>The backup is the first game, today's the second. Which one is played after each press?</summary>
    [Theory]
    [InlineData(0, 0, 1, 2, 1)]
    [InlineData(0, 30, 1, 2, 2)]
    [InlineData(30, 0, 1, 1, 1)]
    public void Both_games_are_kept_however_often_one_goes_back(int stagesOfBackup, int stagesOfToday, params int[] played)
    {
        // With equal stages the games change places at each press: 1, 2, 1. When today's game is
        // 30 stages ahead, the second press brings it back and the third stays with it; when the
        // backup is ahead, it is played after each press.
        var disk = new Disk();
        using (var game = BeginFar(disk))
        {
            var panel = OpenCloud(game);
            var first = Become(game, 100, stagesOfBackup);
            Press(game, panel, Localization.ID.BACK_UP);
            // The jump counts from where the first game stands: with 30 and 0 it is -30, with 0
            // and 30 it is +30.
            var second = Become(game, 1000, stagesOfToday - stagesOfBackup);
            foreach (var number in played)
            {
                // The check runs in each frame of the restore, so there is no moment at which
                // either game is missing.
                Restore(game, OpenCloud(game), () => AssertKept(first, second));
                Assert.Equal(number == 1 ? first : second, GemsOf(game.Data));
            }
            Press(game, OpenCloud(game), Localization.ID.BACK_UP);
            // The question comes only in some of the cases, so it is answered if it is there.
            if (MainPanel.instance!.IsAsking) MainPanel.instance.MessagesPopup!.BtnYes.Click();
            game.Run(1);
            AssertKept(first, second);
        }
        // A new run on the same disk must go on quietly, without offering the backup again.
        using var next = new Playthrough(RealContent.Pack, 1, disk, documents: documents).Begin();
        next.Run(5);
        Assert.False(MainPanel.instance!.IsAsking);

        // Also when the program ends here.
        void AssertKept(params int[] games)
        {
            // All the games in the documents, and the one that the disk would hold if the program
            // ended now.
            var kept = documents.Files.Values.Select(text => GemsOf(StorageGameData.Read(text)!.gameData)).Append(GemsOf(disk.AfterCrash().GetString("gD")!));
            // The wanted games come first, what was found second; more may be kept than these two.
            Assert.Superset(games.ToHashSet(), kept.ToHashSet());
        }
    }

    /// <summary>
    /// Each obstacle is applied after a good backup has been made. The damaged one still has its
    /// outer form, since only the text of the game within it is altered.
    /// </summary>
    public static TheoryData<string, Action<MemoryDocuments>> Obstacles => new()
    {
        { "today's game cannot be kept", static at => at.IsBroken = true },
        { "the backup cannot be reached", static at => at.IsOffline = true },
        { "the backup has gone", static at => at.Files.Clear() },
        { "nobody answers", static at => at.IsSilent = true },
        { "the backup is damaged", static at => at.Files[Newest] = at.Files[Newest].Replace("\"gameData\":\"", "\"gameData\":\"x", StringComparison.Ordinal) },
    };

    [Theory]
    [MemberData(nameof(Obstacles))]
    public void Nobody_goes_back_when(string what, Action<MemoryDocuments> happens)
    {
        using var game = BeginFar(new Disk());
        var panel = OpenCloud(game);
        Press(game, panel, Localization.ID.BACK_UP);
        // Differs from the backup in gems alone, so a restore that went through would be noticed.
        var today = Become(game, 1000, 0);
        happens(documents);
        // Read after the obstacle, so it is null when the backup has gone and the altered text
        // when it is damaged. The restore must leave it exactly so.
        var backup = documents.Files.GetValueOrDefault(Newest);
        var seesDog = false;
        Restore(game, panel, () =>
        {
            // Restore looks 300 times, which moves the clock on by 30 seconds and lets a silent
            // store run out of time.
            game.Time.Advance(0.1f);        // nobody waits for minutes
            // Once seen it stays true, even if the loading layer has gone by the last frame.
            seesDog |= TransitionFXController.Instance!.mLoadingLayer.IsActive;
        });
        Assert.Equal(documents.IsSilent, seesDog);
        Assert.Equal((today, backup, true), (GemsOf(game.Data), documents.Files.GetValueOrDefault(Newest), MainPanel.instance!.IsAsking));
        // The two messages tell whether today's game could not be kept or the backup could not be
        // brought back.
        var reason = Localization.Get(documents.IsBroken ? Localization.ID.KEEP_FAILED : Localization.ID.RESTORE_FAILED);
        Assert.Contains(MainPanel.instance.MessagesPopup!.Object.FindComponentsInChildren<Label>(), label => label.Text == reason);
        MainPanel.instance.MessagesPopup.BtnYes.Click();
        game.Run(1);
        Assert.True(game.Battle!.isGameRunning(), what);
    }

    [Fact]
    public void A_lesson_keeps_nobody_from_his_backup()
    {
        using var game = new Playthrough(RealContent.Pack, 1, documents: documents).Begin();
        Press(game, OpenCloud(game), Localization.ID.BACK_UP);
        var gems = game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM);
        game.Data.currencyGroup.addGem(1000);
        // The lesson needs the battle free of panels, and the cloud panel is still open.
        MainPanel.instance!.PopAllPanel();
        Classroom.Begin(TutFlowsGroup.TUT_2_UPGRADE);
        game.Run(5);
        // Makes sure that the lesson really holds the screen when the import starts; otherwise the
        // test would prove nothing.
        Assert.True(TransitionFXController.Instance!.IsFocusing);
        // Starts the import directly, because the buttons cannot be reached through the lesson.
        GameInitializer.ImportCloudData();
        game.Run(5);
        Assert.Equal(gems, game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM));
    }

    /// <summary>There is no smithy in it yet.</summary>
    [Fact]
    public void A_lesson_that_still_waits_stays_with_its_game()
    {
        using var game = new Playthrough(RealContent.Pack, 1, documents: documents).Begin();
        // The backup is made with this lesson still to come, then the lesson is begun in the game
        // that gets replaced.
        Classroom.LeaveOnly(TutFlowsGroup.TUT_9_BLACKSMITH);
        var panel = OpenCloud(game);
        Press(game, panel, Localization.ID.BACK_UP);
        Classroom.Begin(TutFlowsGroup.TUT_9_BLACKSMITH);
        var begun = 0;
        // Attached after that beginning, so it counts only what starts from here on.
        TutorialsManager.Instance!.onTutorialRun += _ => begun++;
        Press(game, panel, Localization.ID.RESTORE);
        MainPanel.instance!.MessagesPopup!.BtnYes.Click();
        game.Run(20);
        Assert.Equal((false, 0), (game.Data.buildingGroup.blacksmithData.IsUnlocked(), begun));
        // Shows that the lesson is still open in the restored game and that the counter works, so
        // the 0 above was a real one.
        TGame.raiseEvent(new TriggerTutorialEvent(TutFlowsGroup.TUT_9_BLACKSMITH));
        game.Run(5);
        Assert.Equal(1, begun);
    }

    [Fact]
    public void Another_machine_asks_for_the_backup_at_its_start()
    {
        // The two games have stores of their own and share only the documents, as two machines
        // would.
        using (var first = new Playthrough(RealContent.Pack, 1, documents: documents).Begin())
        {
            first.Mode.CurrentStageData.jumpStage(30);
            // Claimed beforehand, so that no milestone popup gets in the way of the panels.
            foreach (var milestone in first.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
            first.Data.checkinGroup.UnlockFeature();
            Press(first, OpenCloud(first), Localization.ID.BACK_UP);
        }
        using var game = new Playthrough(RealContent.Pack, 2, documents: documents).Begin();
        game.Run(5);
        Assert.True(MainPanel.instance!.MessagesPopup is { IsShowing: true });
        MainPanel.instance.MessagesPopup!.BtnYes.Click();
        game.Run(10);
        // The battle goes on for some seconds after the restore, so a few stages more than 30 are
        // allowed.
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

        // Back to where it began: now the backup is 30 stages further than the game that wants to
        // replace it.
        game.Mode.CurrentStageData.jumpStage(-30);
        Press(game, panel, Localization.ID.BACK_UP);
        // Nothing may be written before the answer, and Single also shows that no second file has
        // appeared.
        Assert.Equal(far, documents.Files.Single().Value);
        MainPanel.instance!.MessagesPopup!.BtnYes.Click();
        game.Run(1);
        Assert.NotEqual(far, documents.Files.Single().Value);
    }

    /// <summary>Somebody strikes at an enemy, or presses a button again and again, when the question comes.</summary>
    [Theory]
    [InlineData(false, Mouse.Step)]
    [InlineData(true, Mouse.Step)]
    [InlineData(true, 0.8f)]
    public void Clicks_that_were_meant_for_something_else_decide_about_no_game(bool comesByItself, float secondsHeld)
    {
        using var game = BeginFar(new Disk());
        var panel = OpenCloud(game);
        Press(game, panel, Localization.ID.BACK_UP);
        var backup = documents.Files[Newest];
        // Thirty stages behind the backup, so that backing up asks first.
        var today = Become(game, 1000, -30);
        var mouse = new Mouse(game);
        // The place is taken while the panel is open and is used for all clicks, also after the
        // panel has closed. The button of the question that says yes lies under it too.
        var place = mouse.PlaceOf(panel.Object.FindComponentsInChildren<ExtButton>().Single(static button => button.label?.Text == "BACK UP"));
        // Otherwise the first of the clicks below presses the backup button and so brings up the
        // question itself.
        if (comesByItself)
        {
            MainPanel.instance!.PopAllPanel();
            game.Run(1);
            GameInitializer.ShowImportDataPopup();
        }
        // Nine clicks with 0.55 seconds after each are too close together to count as an answer.
        for (var clicks = 0; clicks < 9; clicks++) Click(0.55f);
        Assert.Equal((true, backup, today), (MainPanel.instance!.IsAsking, documents.Files[Newest], GemsOf(game.Data)));

        game.Run(0.2f);
        // After a rest of 0.55 + 0.2 = 0.75 seconds a click at the same place is taken as meant,
        // and the answer gets time to work.
        Click(5);
        // A question that came by itself replaces the running game; the other one replaces the
        // backup.
        Assert.True(comesByItself ? GemsOf(game.Data) != today : documents.Files[Newest] != backup);

        void Click(float secondsToNext)
        {
            mouse.Click(place, secondsHeld);
            game.Run(secondsToNext);
        }
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_backup_that_fails_is_told_and_the_panel_stays_alive(bool isBroken, bool isOffline)
    {
        (documents.IsBroken, documents.IsOffline) = (isBroken, isOffline);
        using var game = new Playthrough(RealContent.Pack, 1, documents: documents).Begin();
        var panel = OpenCloud(game);
        Press(game, panel, Localization.ID.BACK_UP);
        // The failure is told, and the panel takes clicks again.
        Assert.True(MainPanel.instance!.MessagesPopup!.IsShowing && panel.CanvasGroup.Interactable);
        Assert.Empty(documents.Files);      // what cannot be seen there may have come further
    }

    /// <summary>With a whole stage between it and the next one, and nothing to celebrate.</summary>
    private Playthrough BeginFar(Disk disk)
    {
        var game = new Playthrough(RealContent.Pack, 1, disk, documents: documents).Begin();
        game.Mode.CurrentStageData.jumpStage(30);
        foreach (var milestone in game.Data.challengeGroup.GetMilestones()) milestone.Claim(-1);
        return game;
    }

    /// <summary>Another game from now on.</summary>
    /// <returns>By what it is known again.</returns>
    private static int Become(Playthrough game, int gems, int stagesAhead)
    {
        // The jump is relative and may be negative. The game is saved at once, so the disk knows
        // it before anything else happens.
        game.Mode.CurrentStageData.jumpStage(stagesAhead);
        game.Data.currencyGroup.addGem(gems);
        game.Data.saveGame();
        return GemsOf(game.Data);
    }

    private static int GemsOf(GameData data) => data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM);

    /// <param name="save">As it is stored, with a seal or without.</param>
    private int GemsOf(string save)
    {
        if (known.TryGetValue(save, out var gems)) return gems;
        var store = new MemoryStore();
        // The stored text goes in under the key from which a game loads, so a GameRun on this
        // store reads it as its own save.
        store.SetString("gD", save);
        using var run = new GameRun(store);
        return known[save] = GemsOf(run.Data);
    }

    /// <summary>One cover lies over all from the game that stands to the one that goes on.</summary>
    /// <param name="look">Again and again until the game goes on.</param>
    private static void Restore(Playthrough game, CloudPanel panel, Action look)
    {
        Press(game, panel, Localization.ID.RESTORE);
        MainPanel.instance!.MessagesPopup!.BtnYes.Click();
        // Counts how often the cover comes down. Seen over frames as no, yes, yes, no, yes, the
        // second yes after a no would make 2 and fail. Battle time has to stand still as soon as
        // the cover is there.
        var (covers, wasCovered) = (0, false);
        // 300 frames of a sixtieth make five seconds.
        for (var frame = 0; frame < 300; frame++)
        {
            game.Frame(1 / 60f);
            look();
            var isCovered = TransitionFXController.Instance!.IsChangingScene;
            if (isCovered && !wasCovered) Assert.Equal((1, false), (++covers, game.Battle!.isTimeRunning));
            wasCovered = isCovered;
        }
    }

    private static CloudPanel OpenCloud(Playthrough game)
    {
        // Lets what is still going on settle before the settings are opened; the cloud panel then
        // takes their place.
        game.Run(3);
        MainPanel.instance!.ShowSettingPanel();
        var panel = MainPanel.instance.GetCachedPanel(SettingPanel.Template)!.ReplacePanel(CloudPanel.Template);
        game.Run(1);
        return panel;
    }

    private static void Press(Playthrough game, CloudPanel panel, Localization.ID caption)
    {
        // The buttons show their captions in capitals, so the text is raised before it is
        // compared.
        var text = Localization.Get(caption).ToUpperInvariant();
        // Exactly one enabled button must carry the caption: none, a disabled one or two of them
        // make Single throw.
        panel.Object.FindComponentsInChildren<ExtButton>().Single(button => button.label?.Text == text && button.enabledExt).Click();
        game.Run(1);
    }
}
