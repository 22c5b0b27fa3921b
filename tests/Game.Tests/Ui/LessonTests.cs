/*
 * Plays the tutorial lessons with a simulated mouse and checks their order, timing, words and
 * gifts, and how they cope with interruptions. Typically a test begins a RealGame, starts a lesson
 * through Classroom and lets a MousePlayer play until the lesson appears in its Lessons or is
 * finished in tutFlowsGroup. Managers and panels are reached through static instances, so a test
 * that needs a second run disposes of the first one before. Lessons are cut off by ReInit and
 * called up again by a BattleInitializedEvent.
 */
using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class LessonTests
{
    /// <summary>
    /// Upper bound for the seconds that the player notes for a lesson. The limits given to
    /// PlayUntil are wider and only end a run that is stuck.
    /// </summary>
    private const double MostSeconds = 30;

    private static readonly Vector2[] Windows = [new(1024, 768), new(2560, 1080), new(1920, 1080)];

    /// <summary>They explain the fight, and stop it meanwhile.</summary>
    private static readonly int[] AboutTheFight = [TutFlowsGroup.TUT_2_UPGRADE, TutFlowsGroup.TUT_5_POWERUP, TutFlowsGroup.TUT_14_EQUIP_HERO];

    /// <summary>They point at nothing.</summary>
    private static readonly int[] OnlySpoken = [TutFlowsGroup.TUT_1_TAP];

    public static TheoryData<int> All => [.. TutFlowsGroup.All];
    /// <summary>
    /// Lessons that only speak are left out, as the tests using this list need a hand to click on
    /// or past.
    /// </summary>
    public static TheoryData<int> WithHands => [.. TutFlowsGroup.All.Except(OnlySpoken)];

    /// <summary>Notes on which screens a click went past a hand, on which of them there were words then, and whether the fight stood.</summary>
    private sealed class Witness : Component, ILateUpdate
    {
        public SortedSet<string> Pointed { get; } = [];
        public SortedSet<string> Told { get; } = [];
        public bool HasSeenStandstill { get; private set; }

        /// <summary>
        /// Runs in each frame but notes a screen only when the mouse is pressed while a hand
        /// focuses something and the press hits no control. Told gets a screen only after Pointed
        /// did, so the two sets are equal exactly when there were words on every screen noted.
        /// </summary>
        public void LateUpdate(float delta)
        {
            // Comes before the early returns, so a standstill is noted in frames without a click
            // too. Once true it stays true.
            HasSeenStandstill |= GameManager.instance?.isGameState(GAME_STATE.PAUSE) == true;
            if (TransitionFXController.Instance is not { IsFocusing: true } || !World.Input.WasPressed) return;
            if (PointerEvents.Of(World).HitAt(World.Input.Pointer)?.GetAbove<Control>() != null) return;
            var screen = MainPanel.instance!.GetHighestPanel().GetType().Name;
            Pointed.Add(screen);
            if (MainPanel.instance.HintWidget is { IsRunning: true }) Told.Add(screen);
        }
    }

    [Theory]
    [MemberData(nameof(All))]
    public void Who_clicks_what_shines_learns_it_soon(int lesson)
    {
        using var game = RealGame.Begin();
        game.World.Input.ScreenSize = new Vector2(1280, 1024);
        var player = new MousePlayer(game);
        player.Look();
        Classroom.Begin(lesson);
        player.PlayUntil(p => p.Lessons.ContainsKey(lesson), 60);
        Assert.True(game.Data.tutFlowsGroup.IsFinished(lesson));
        Assert.InRange(player.Lessons[lesson], 0, MostSeconds);
        // Finishing is not enough: the player must also get back to a running battle with no panel
        // in the way.
        player.PlayUntil(static _ => MainPanel.instance is { InBattle: true, IsActive: false } && GameManager.instance!.isGameRunning(), 60);
    }

    /// <summary>There he could not level up any more.</summary>
    [Theory]
    [MemberData(nameof(All))]
    public void Only_lessons_that_lead_home_wait_for_who_has_his_hands_full_of_gold(int lesson)
    {
        using var game = RealGame.BeginAt(1, 4);
        game.Run(5);
        game.Data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, 1000);
        var (lessons, hasLedHome) = (TutorialsManager.Instance!, false);
        // Notes whether the screen changed between home and battle while a lesson was leading the
        // player.
        MainPanel.instance!.onUIModeChanged += _ => hasLedHome |= lessons.IsLeading;
        Classroom.Begin(lesson);
        game.Run(10);
        var hasBegun = lessons.IsLeading;
        new MousePlayer(game).PlayUntil(_ => game.Data.tutFlowsGroup.IsFinished(lesson), 60);
        // Exactly one of the two must hold. A lesson that began within the ten seconds may not
        // change the mode, and one that held back must do so once it leads.
        Assert.NotEqual(hasBegun, hasLedHome);
    }

    [Theory]
    [MemberData(nameof(WithHands))]
    public void Who_strikes_on_and_on_reads_the_words_beside_a_hand_on_each_screen(int lesson)
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game) { StrikesPerSecond = 4, SecondsToRead = 2 };
        game.Run(5);            // before the king is in sight nothing stands still
        player.Look();
        // Added before the lesson begins, so no screen of it is missed.
        var witness = game.World.Create("Witness").Add<Witness>();
        Classroom.Begin(lesson);
        player.PlayUntil(p => p.Lessons.ContainsKey(lesson), 120);
        Assert.True(game.Data.tutFlowsGroup.IsFinished(lesson));
        // Without this check a lesson that shows no hand would pass, as two empty sets are equal.
        Assert.True(witness.Pointed.Count > 0, $"Lesson {lesson} shows no hand. If it only speaks, it belongs to {nameof(OnlySpoken)}.");
        witness.Pointed.Remove(nameof(SelectCharacterPanel));       // its title is enough
        Assert.Equal(witness.Pointed, witness.Told);
        // Checks both ways: lessons about the fight must stop it, and the others must not.
        Assert.Equal(AboutTheFight.Contains(lesson), witness.HasSeenStandstill);
    }

    /// <summary>
    /// One may not be due any more in the next run: the hero's place was filled before. Another waits there until the gold for the time away
    /// could be spent.
    /// </summary>
    [Theory]
    [MemberData(nameof(WithHands))]
    public void A_lesson_outlives_a_new_window_and_a_killed_game_at_each_step(int lesson)
    {
        // The disk and the clock outlive the first game. The list collects one copy of the disk
        // for each step at which the player has read.
        var (disk, time, left) = (new Disk(), new ManualTime(), new List<Disk>());
        using (var game = RealGame.Begin(disk, time: time))
        {
            var player = new MousePlayer(game) { LessonRead = ResizeAndSave };
            player.Look();
            Classroom.Begin(lesson);
            player.PlayUntil(p => p.Lessons.ContainsKey(lesson), 60);
            Assert.True(game.Data.tutFlowsGroup.IsFinished(lesson));

            void ResizeAndSave()
            {
                // Goes round the three sizes: copies 0, 1 and 2 get one each, and copy 3 starts
                // again with 1024 by 768.
                game.World.Input.ScreenSize = Windows[left.Count % Windows.Length];
                game.Run(0.1f);
                // Focus is lost first, and only then is the disk copied as a crash would leave it,
                // so the copy can hold what the game writes at that moment.
                game.World.Life.ReportFocus(false);
                left.Add(disk.AfterCrash());
            }
        }
        // Guards the loop below, which would pass without checking anything if no step had been
        // reached.
        Assert.NotEmpty(left);
        foreach (var found in left)
        {
            // Each copy is started as a game of its own and disposed of before the next one. For
            // the lesson about equipping a hero it is enough that the game begins.
            using var next = new Playthrough(RealContent.Pack, 1, found, time, hasLessons: true).Begin();
            if (lesson != TutFlowsGroup.TUT_14_EQUIP_HERO) new MousePlayer(next).PlayUntil(_ => next.Data.tutFlowsGroup.IsFinished(lesson), 120);
        }
    }

    /// <summary>Who does not know yet how to spend gold is taught at once.</summary>
    [Theory]
    [InlineData(40, 200, TutFlowsGroup.TUT_8_EQUIP_ITEM, TutFlowsGroup.TUT_9_BLACKSMITH)]
    [InlineData(0, 10, TutFlowsGroup.TUT_2_UPGRADE)]
    public void Who_left_in_a_lesson_is_greeted_first_and_may_spend_his_gold_before_each(int least, int most, params int[] lessons)
    {
        var (disk, time) = (new Disk(), new ManualTime());
        using (var evening = RealGame.BeginAt(12, 4, disk, time: time))
        {
            foreach (var milestone in evening.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
            evening.Run(10);
            foreach (var lesson in lessons) Classroom.Begin(lesson);
            // The resets come after all the Begin calls, so every lesson of the row is open again
            // whatever a later Begin did to an earlier one.
            foreach (var lesson in lessons) evening.Data.tutFlowsGroup.Reset(lesson);
            evening.Run(60);        // his hands are full of gold
            // The evening ends while words are on the screen, so the player leaves in the middle
            // of a lesson.
            evening.RunUntil(static () => MainPanel.instance!.HintWidget is { IsRunning: true });
        }
        time.Advance(3600);
        using var game = new Playthrough(RealContent.Pack, 1, disk, time, hasLessons: true).Begin();
        // NaN stands until the popup about the time away is closed. A lesson that began earlier
        // would get a pause of NaN, which lies in no range and fails the test.
        var (quietSince, pauses) = (double.NaN, new List<double>());
        MainPanel.instance!.onAnyChildHide += panel => quietSince = panel is OfflinePopup ? game.World.Clock.UnscaledTime : quietSince;
        TutorialsManager.Instance!.onTutorialRun += _ => pauses.Add(game.World.Clock.UnscaledTime - quietSince);
        // For a second lesson the pause counts from the end of the first, so each one has to leave
        // time of its own to spend gold. Unscaled time goes on even while the fight stands still.
        TutorialsManager.Instance.onTutorialStop += _ => quietSince = game.World.Clock.UnscaledTime;
        new MousePlayer(game).PlayUntil(_ => lessons.All(game.Data.tutFlowsGroup.IsFinished), 300);
        // One pause for each lesson, so none of them began twice or was left out.
        Assert.Equal(lessons.Length, pauses.Count);
        Assert.All(pauses, pause => Assert.InRange(pause, least, most));
    }

    /// <summary>Between two journeys there is no gold to spend, and nothing else says what the drops are for.</summary>
    [Fact]
    public void Who_has_just_gone_home_learns_of_artifacts_before_he_sets_out_again()
    {
        using var game = RealGame.BeginAt(30, 3);
        var main = MainPanel.instance!;
        foreach (var milestone in game.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        main.ShowOfflinePopup(1000, 0);
        game.Run(2);
        main.OfflinePopup!.BtnOk.Click();
        // The lesson is only left open here and not begun, so going home has to call it up.
        Classroom.LeaveOnly(TutFlowsGroup.TUT_7_ARTIFACT);
        main.showGoHomePanel();
        game.Run(1);
        main.GoHomePanel!.btnGoHome.Click();
        game.Run(15);
        Assert.Equal((true, true), (main.InHome, TutorialsManager.Instance!.GetTutorial(TutFlowsGroup.TUT_7_ARTIFACT)!.showing));
    }

    /// <summary>Though another has waited for longer.</summary>
    [Theory]
    [InlineData(TutFlowsGroup.TUT_3_RANK_UP, TutFlowsGroup.TUT_4_BUILDING)]
    [InlineData(TutFlowsGroup.TUT_6_PRESTIGE, TutFlowsGroup.TUT_7_ARTIFACT)]
    public void What_a_lesson_announces_in_its_last_words_comes_next(int lesson, int next)
    {
        using var game = RealGame.Begin();
        Classroom.Begin(lesson);
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        // Three lessons are open after this: the two of the row and the one about items, which
        // must not come between them.
        foreach (var open in (int[])[lesson, next]) game.Data.tutFlowsGroup.Reset(open);
        var begun = new List<int>();
        TutorialsManager.Instance!.onTutorialRun += begun.Add;
        // Stops at the second start, as only the first two places in the order matter.
        new MousePlayer(game).PlayUntil(_ => begun.Count > 1, 60);
        Assert.Equal([lesson, next], begun);
    }

    /// <summary>The second artifact is the one that every later journey needs.</summary>
    [Theory]
    [InlineData(500, false, 2, 1)]
    [InlineData(210, false, 1, 1)]
    [InlineData(130, false, 1, 0)]
    [InlineData(500, true, 2, 1)]
    public void An_artifact_is_rolled_again_with_drops_that_the_second_one_does_not_need(int drops, bool wasCutOff, int rolls, int rollsOfSecond)
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        var artifacts = game.Data.artifactGroup.GetNormalArtifacts(false);
        Classroom.Begin(TutFlowsGroup.TUT_7_ARTIFACT);
        if (wasCutOff)
        {
            // The first roll is answered and the second left open, so rollCount is 2 before the
            // player starts. As 2 is also expected at the end, the lesson has to go on with the
            // open roll and may not pay for a third.
            artifacts[0].ApplyRollResult(artifacts[0].Roll());
            artifacts[0].Roll();        // and never answered
        }
        // The purse is emptied first, so the lesson starts with exactly the drops of the row,
        // whatever was there before.
        game.Data.currencyGroup.ClearCurrency(IDs.CURRENCY_HOLYDROP);
        game.Data.currencyGroup.addHoly(drops);
        player.PlayUntil(static p => p.Lessons.ContainsKey(TutFlowsGroup.TUT_7_ARTIFACT), 60);
        Assert.True(game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_7_ARTIFACT));
        Assert.Equal((rolls, rollsOfSecond), (artifacts[0].rollCount, artifacts[1].rollCount));
    }

    [Fact]
    public void The_click_that_the_first_lesson_asks_for_strikes()
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        var taps = game.Battle!.tapController.getTapMechanicController()!.getTapMechanic()!;
        // Energy starts at zero, so what is there at the end comes from clicks made during the
        // lesson.
        Assert.Equal(0, taps.getCurrentEnergy());
        Classroom.Begin(TutFlowsGroup.TUT_1_TAP);
        player.PlayUntil(static p => p.Lessons.ContainsKey(TutFlowsGroup.TUT_1_TAP), 60);
        Assert.True(taps.getCurrentEnergy() > 0);
    }

    [Theory]
    [InlineData(TutFlowsGroup.TUT_4_BUILDING, 100, 200, 300)]
    [InlineData(TutFlowsGroup.TUT_9_BLACKSMITH, 101, 102, 110, 100, 201, 200)]
    public void A_lesson_that_is_cut_off_at_every_step_goes_on_and_gives_nothing_twice(int lesson, params int[] steps)
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        Classroom.Begin(lesson);
        var record = game.Data.tutFlowsGroup.GetTutorial(lesson)!;
        var gifts = 0;
        // Counts gains only, and leaves out gold, which the fight itself brings in.
        TGame.addListener<CurrencyChangeEvent>(e => gifts += e.currencyId != IDs.CURRENCY_GOLD && e.additionalValue > 0 ? 1 : 0);
        // After each round done and given take the current counts, so the next round runs until
        // one more step or gift has been added, or the lesson is complete.
        for (var (done, given) = (0, 0); !record.Completed; (done, given) = (steps.Count(record.IsStepFinished), gifts))
        {
            player.PlayUntil(_ => record.Completed || steps.Count(record.IsStepFinished) > done || gifts > given, 90);
            // A lesson may hand out no more gifts than it has steps: three for the building
            // lesson, six for the smithy.
            Assert.InRange(gifts, 0, steps.Length);
            // Cuts the lesson off where it stands. The event after it is what brings it back.
            TutorialsManager.Instance!.ReInit();
            TGame.raiseEvent(new BattleInitializedEvent());
        }
        // All that was given must also have been spent. A gift handed out twice would leave
        // something over here.
        Assert.All((int[])[IDs.CURRENCY_BRICK, IDs.CURRENCY_GEM, IDs.CURRENCY_CRYSTAL], currency =>
            Assert.True(game.Data.currencyGroup.GetNumberValue(currency) == 0, $"Of currency {currency} the lesson has given more than it takes."));
    }

    [Fact]
    public void The_click_that_a_rank_asks_for_gives_it()
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        game.Data.buildingGroup.tavernData.rank = 2;
        Classroom.Begin(TutFlowsGroup.TUT_3_RANK_UP);
        player.PlayUntil(static p => p.Lessons.ContainsKey(TutFlowsGroup.TUT_3_RANK_UP), 60);
        Assert.Equal(2, game.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!.rank);
    }

    /// <summary>Its next work takes hours, and would cost 1,200 gems to finish at once.</summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(5, 5)]
    public void Who_has_built_up_the_tavern_himself_is_taught_only_what_is_left(int rank, int rankAfter)
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        var (tavern, hero) = (game.Data.buildingGroup.tavernData, game.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!);
        // Castle and tavern both get rank 4, and the bricks added below pay for exactly one
        // upgrade, which is then under way when the lesson is begun.
        tavern.rank = game.Data.buildingGroup.castleData.rank = 4;
        game.Data.currencyGroup.addBrick(tavern.GetUpgradeCost());
        Assert.True(tavern.Upgrade());
        hero.SetCurrentRank(rank);
        game.Data.currencyGroup.addCrystal(hero.GetRankUpCost());
        Classroom.Begin(TutFlowsGroup.TUT_4_BUILDING);
        game.Run(2);
        Assert.False(TutorialsManager.IsShowing);

        // Ends the work directly, without gems or waiting, so the lesson can go on.
        tavern.OnUpgradeComplete(null, 0);
        player.PlayUntil(_ => game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_4_BUILDING), 60);
        // No gems may be left over. A hero of rank 1 is raised to 2 with the crystals given, while
        // one of rank 5 stays as he is.
        Assert.Equal((0, rankAfter), (game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM), hero.rank));
    }

    [Theory]
    [InlineData(TutFlowsGroup.TUT_3_RANK_UP, IDs.BUILDING_TAVERN)]
    [InlineData(TutFlowsGroup.TUT_4_BUILDING, IDs.BUILDING_THRONE)]
    [InlineData(TutFlowsGroup.TUT_7_ARTIFACT, IDs.BUILDING_MAGIC_LAB)]
    [InlineData(TutFlowsGroup.TUT_8_EQUIP_ITEM, IDs.BUILDING_TAVERN)]
    [InlineData(TutFlowsGroup.TUT_9_BLACKSMITH, IDs.BUILDING_BLACKSMITH)]
    [InlineData(TutFlowsGroup.TUT_9_BLACKSMITH, IDs.BUILDING_BLACKSMITH, true)]
    [InlineData(TutFlowsGroup.TUT_15_PET, IDs.BUILDING_THRONE)]
    public void A_lesson_waits_for_the_builders(int lesson, int building, bool areSentAway = false)
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        Classroom.Begin(lesson);
        var house = game.Data.buildingGroup.GetBuildingById(building)!;
        // The flag is set by hand, without paying, right after Begin and before the game runs on,
        // so the lesson finds the builders at work when its turn comes.
        house.isUpgrading = true;
        game.Run(5);
        Assert.False(TutorialsManager.IsShowing);
        // The wait must end either way, whether the work is broken off or completed.
        if (areSentAway) house.CancelUpgrading();
        else house.OnUpgradeComplete(null, 0);
        player.PlayUntil(_ => game.Data.tutFlowsGroup.IsFinished(lesson), 60);
    }

    /// <summary>The player was quicker.</summary>
    [Theory]
    [InlineData(TutFlowsGroup.TUT_3_RANK_UP)]
    [InlineData(TutFlowsGroup.TUT_8_EQUIP_ITEM)]
    [InlineData(TutFlowsGroup.TUT_10_EVOLE_ITEM)]
    [InlineData(TutFlowsGroup.TUT_12_DUNGEON)]
    [InlineData(TutFlowsGroup.TUT_12_DUNGEON, true)]
    [InlineData(TutFlowsGroup.TUT_13_FREE_CHEST)]
    [InlineData(TutFlowsGroup.TUT_15_PET)]
    public void A_lesson_without_anything_to_show_says_nothing(int lesson, bool hasAllTickets = false)
    {
        using var game = RealGame.Begin();
        // This and the lines up to the equipped pet take away what the lessons would point at:
        // free chests, dungeon tickets or an unfinished dungeon, and a pet still to be unlocked.
        // All of it is done for every row, whichever lesson is asked for.
        game.Data.shopItemGroup.GetChests().ForEach(static chest => chest.ResetFreeCountdown());
        game.Data.UnlockFeature(IDs.FEATURE_DUNGEON_MODE);
        if (hasAllTickets) game.Data.arenaGroup.GetDungeon(0)!.SetCompleted();
        else game.Data.arenaGroup.PayTicket(IDs.MODE_DUNGEON, 1);
        var pet = game.Data.leadersGroup.GetLeader(IDs.LEADER_KING)!.GetPets()![0];
        pet.Unlock();
        pet.Equip(true);
        Classroom.LeaveOnly(lesson);
        TGame.raiseEvent(new TriggerTutorialEvent(lesson));
        var isTold = false;
        for (var frames = 0; frames < 300; frames++)
        {
            game.Frame(Mouse.Step);
            // Looked at in each of the 300 frames, so words that flash up only briefly are caught
            // as well.
            isTold |= MainPanel.instance!.HintWidget is { IsRunning: true };
        }
        Assert.False(isTold || TutorialsManager.IsShowing);
    }

    [Fact]
    public void A_lesson_that_is_missing_in_the_list_is_named()
    {
        using var game = RealGame.Begin();
        // A lesson the manager does not know must raise an error that tells which one it was,
        // instead of being passed over.
        var error = Assert.Throws<ArgumentException>(static () => TutorialsManager.Instance!.ActiveTutorial(TutFlowsGroup.TUT_11_EVOLE_HERO));
        Assert.Contains("110", error.Message, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(TutFlowsGroup.TUT_1_TAP)]
    [InlineData(TutFlowsGroup.TUT_14_EQUIP_HERO)]
    public void No_lesson_stops_an_empty_field(int lesson)
    {
        using var game = RealGame.Begin();
        Classroom.Begin(lesson);
        game.RunUntil(() => game.Battle!.isGameState(GAME_STATE.PAUSE));
        var king = game.Battle!.getMyTower(GameCharacterType.ALLIES)!;
        // When the fight stops, the king must already stand 1 to 5 units inside the left edge of
        // the view, so the player sees whom the words are about.
        Assert.InRange(king.Object.Position.X - game.Battle.cameraFollower.getLeftEdgeX(), 1, 5);
    }

    [Fact]
    public void A_lesson_waits_until_the_gifts_are_taken()
    {
        using var game = RealGame.Begin();
        GameBattleInit.instance!.backToHomeScene();
        game.Run(2);
        var main = MainPanel.instance!;
        main.ShowRewardsPopup(new RewardInfo(IDs.REWARD_TYPE_CURRENCY, IDs.CURRENCY_GEM, 1));
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        game.Run(5);
        // Five seconds with the rewards still open must bring no words. Closing them is the only
        // thing that changes before the lesson has to start.
        Assert.Null(main.HintWidget);
        main.RewardsPopup!.Close();
        game.RunUntil(() => main.HintWidget is { IsRunning: true });
    }

    [Fact]
    public void A_click_in_the_moment_in_which_a_lesson_begins_only_puts_it_off()
    {
        using var game = RealGame.Begin();
        game.Run(5);
        var begun = 0;
        TutorialsManager.Instance!.onTutorialRun += _ =>
        {
            // Only the first start is disturbed. The panel is opened through Post, so it comes
            // after the handlers of this event and not in the midst of them.
            if (begun++ == 0) game.World.Post(static () => MainPanel.instance!.showUpgradePanel());
        };
        Classroom.Begin(TutFlowsGroup.TUT_9_BLACKSMITH);
        game.Run(8);
        // Eight seconds later the lesson has not started again, as the panel is still open. The
        // second start comes once the player goes on.
        Assert.Equal(1, begun);
        new MousePlayer(game).PlayUntil(_ => game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_9_BLACKSMITH), 120);
        Assert.Equal(2, begun);
    }

    [Fact]
    public void A_question_lies_over_the_words_and_takes_the_first_click()
    {
        using var game = RealGame.Begin();
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        var main = MainPanel.instance!;
        game.RunUntil(() => main.HintWidget is { IsRunning: true });
        // The back key brings up the question while the words are still showing.
        game.World.Input.ReportBack();
        game.Run(2);
        var mouse = new Mouse(game);
        // A real click at the button's place on the screen, not a call to Click, so it would fail
        // if something lay over the button.
        mouse.Click(mouse.PlaceOf(main.MessagesPopup!.BtnYes));
        game.Run(1);
        Assert.False(main.IsActive);
        Assert.True(main.HintWidget!.IsRunning);
    }

    [Fact]
    public void The_first_lesson_takes_no_question_away()
    {
        using var game = RealGame.Begin();
        Classroom.Begin(TutFlowsGroup.TUT_1_TAP);
        game.Run(2);
        game.World.Input.ReportBack();
        // Long enough for the lesson to come up if it did not wait. The question must still be
        // open, and the words follow only after it is answered.
        game.Run(20);
        var main = MainPanel.instance!;
        Assert.True(main.IsAsking);
        main.MessagesPopup!.BtnYes.Click();
        game.RunUntil(() => main.HintWidget is { IsRunning: true });
    }

    [Fact]
    public void Words_about_a_free_place_do_not_stay_over_the_heroes()
    {
        using var game = RealGame.Begin();
        Classroom.Begin(TutFlowsGroup.TUT_14_EQUIP_HERO);
        game.RunUntil(static () => TransitionFXController.Instance!.IsFocusing);
        // Clicks the free place that the hand points at, which opens the choice of heroes.
        new Mouse(game).Click(Pupil.FindShining(game.World)!.Value);
        game.RunUntil(static () => MainPanel.instance!.SelectCharacterPanel is { IsLock: true });
        game.Run(0.5f);
        // The widget still exists but must have stopped, or its words would cover the heroes to
        // choose from.
        Assert.False(MainPanel.instance!.HintWidget!.IsRunning);
    }

    [Fact]
    public void The_first_pet_goes_along_at_once()
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        Classroom.LeaveOnly(TutFlowsGroup.TUT_15_PET);
        game.Data.UnlockFeature(IDs.FEATURE_PET);
        // With the feature unlocked and enough collected for the king's first pet the lesson
        // becomes due by itself. Nothing here begins it directly.
        game.Data.leadersGroup.GetLeader(IDs.LEADER_KING)!.GetPets()![0].Collect(100);
        player.PlayUntil(static p => p.Lessons.ContainsKey(TutFlowsGroup.TUT_15_PET), 60);
        Assert.Contains(game.Data.petsGroup.GetPets(), static pet => pet.equiped);
    }

    [Fact]
    public void Who_clicks_the_queen_just_before_the_hand_comes_to_the_kings_pet_may_take_hers()
    {
        using var game = RealGame.Begin();
        var queen = game.Data.leadersGroup.GetLeader(IDs.LEADER_QUEEN)!;
        queen.unlock();
        queen.GetPets()![0].Collect(100);
        var isQuick = true;
        var player = new MousePlayer(game) { LessonRead = ClickQueen };
        player.Look();
        Classroom.Begin(TutFlowsGroup.TUT_15_PET);
        player.PlayUntil(_ => game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_15_PET), 60);
        // Shows that the queen really was clicked. If the hand had never come to the pet, the test
        // would otherwise pass without trying anything.
        Assert.False(isQuick);

        void ClickQueen()
        {
            // Acts once, and only while the focus lies on the select button of the king's frog. If
            // the panel, the slot or the button is missing, the pattern does not match and nothing
            // happens.
            if (!isQuick || MainPanel.instance!.LeaderPanel?.GetPetSlotDisplay(IDs.PET_FROG)?.BtnSelect.Rect is not { } hand || hand != TransitionFXController.Instance!.FocusedTarget) return;
            MainPanel.instance.LeaderPanel.SelectLeader(queen);
            isQuick = false;
        }
    }

    [Fact]
    public void A_lesson_waits_for_a_slow_reader()
    {
        using var game = RealGame.Begin();
        // With 25 seconds for each text the lesson takes far longer than usual, hence the limit of
        // 900. Its words may not run out on the reader.
        var player = new MousePlayer(game) { SecondsToRead = 25 };
        player.Look();
        Classroom.Begin(TutFlowsGroup.TUT_4_BUILDING);
        player.PlayUntil(static p => p.Lessons.ContainsKey(TutFlowsGroup.TUT_4_BUILDING), 900);
        Assert.True(game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_4_BUILDING));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_first_way_home_can_be_paid_double_or_put_off(bool isDoubled)
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        game.Data.currencyGroup.addGem(100);
        Classroom.Begin(TutFlowsGroup.TUT_6_PRESTIGE);
        // The artifact lesson is opened again, so the last check can tell whether it follows at
        // home.
        game.Data.tutFlowsGroup.Reset(TutFlowsGroup.TUT_7_ARTIFACT);
        player.PlayUntil(static _ => MainPanel.instance!.GoHomePanel is { IsShowing: true }, 30);
        game.Run(1);
        var (panel, mouse) = (MainPanel.instance!.GoHomePanel!, new Mouse(game));
        mouse.Click(mouse.PlaceOf(isDoubled ? panel.btnDoubleReward : panel.btnBack!));
        game.Run(1);
        // The lesson counts as finished either way, but the journey has ended only if the double
        // reward was taken.
        Assert.Equal((true, isDoubled), (game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_6_PRESTIGE), game.Data.playTrackingGroup.PrestigateCount > 0));

        game.Run(3);
        MainPanel.instance.ShowHomeUI();
        game.Run(1);
        Assert.Equal(isDoubled, TutorialsManager.IsShowing);        // without drops there is nothing to teach in the lab
    }

    [Fact]
    public void Who_goes_home_without_the_lesson_reads_what_stays_behind()
    {
        using var game = RealGame.Begin();
        // No lesson is begun in this test, so the text has to come from the panel itself.
        game.Mode.CurrentStageData.jumpStage(30);
        MainPanel.instance!.showGoHomePanel();
        Assert.Contains(MainPanel.instance.GoHomePanel!.Object.FindComponentsInChildren<Label>(), static label => label.Text == Localization.Get(Localization.ID.TUT_PRESTIGE_2));
    }

    [Fact]
    public void Words_beside_a_window_come_back_to_their_place()
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        Classroom.Begin(TutFlowsGroup.TUT_6_PRESTIGE);
        player.PlayUntil(static _ => MainPanel.instance!.GoHomePanel is { IsShowing: true }, 30);
        game.Run(2);
        var (words, mouse) = (MainPanel.instance!.HintWidget!, new Mouse(game));
        var label = words.Object.FindComponentInChildren<Label>()!;
        var place = mouse.PlaceOf(MainPanel.instance.GoHomePanel!.btnDoubleReward);
        // Measured while the words stand in their first place, to be compared once they have come
        // back.
        var distance = Distance();
        // A click into the middle of the screen hides the words at once, and within four seconds
        // they must be there again.
        mouse.Click(game.World.Input.ScreenSize / 2);
        Assert.False(words.IsRunning);
        game.Run(4);
        Assert.True(words.IsRunning);
        Assert.Equal(distance, Distance(), 10f);

        // The button's place was taken once and is already in screen units, so the label's centre
        // is turned into screen units too before the two are compared.
        float Distance() => Vector2.Distance(place, Vector2.Transform(label.Rect.WorldCenter, game.World.Cameras.ToScreen(DrawOrder.InterfaceView)));
    }

    [Fact]
    public void Escape_leads_from_the_first_choice_of_a_hero_into_no_frozen_battle()
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        Classroom.Begin(TutFlowsGroup.TUT_14_EQUIP_HERO);
        player.PlayUntil(static _ => MainPanel.instance!.SelectCharacterPanel is { IsLock: true }, 30);
        // The panel is locked at this point, so the back key must not close it. Otherwise the
        // fight would stay paused with nothing left to choose.
        game.World.Input.ReportBack();
        game.Run(1);
        Assert.True(MainPanel.instance!.SelectCharacterPanel!.IsShowing);
        player.PlayUntil(static p => p.Lessons.ContainsKey(TutFlowsGroup.TUT_14_EQUIP_HERO), 30);
        Assert.True(game.Battle!.isGameRunning());
    }

    [Fact]
    public void A_lesson_that_is_broken_off_leaves_nothing_behind_and_comes_again()
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        Classroom.Begin(TutFlowsGroup.TUT_5_POWERUP);
        player.PlayUntil(static _ => MainPanel.instance!.PurchasePowerUpPanel is { IsLock: true }, 30);
        Assert.True(game.Battle!.isGameState(GAME_STATE.PAUSE));

        TutorialsManager.Instance!.ReInit();
        // No frame is played after ReInit, so the fight, the panels and the focus all have to be
        // released within the call itself.
        Assert.True(game.Battle.isGameRunning());
        Assert.False(MainPanel.instance!.IsBusy() || TransitionFXController.Instance!.Transiting || TutorialsManager.IsShowing);

        // Calls the lesson up again, and this time it has to run to its end.
        TGame.raiseEvent(new BattleInitializedEvent());
        player.PlayUntil(static p => p.Lessons.ContainsKey(TutFlowsGroup.TUT_5_POWERUP), 60);
        Assert.True(game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_5_POWERUP));
    }
}
