using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class LessonTests
{
    private const double MostSeconds = 30;

    private static readonly Vector2[] Windows = [new(1024, 768), new(2560, 1080), new(1920, 1080)];

    public static TheoryData<int> WithHands =>
    [
        TutFlowsGroup.TUT_2_UPGRADE, TutFlowsGroup.TUT_3_RANK_UP, TutFlowsGroup.TUT_4_BUILDING, TutFlowsGroup.TUT_5_POWERUP, TutFlowsGroup.TUT_6_PRESTIGE,
        TutFlowsGroup.TUT_7_ARTIFACT, TutFlowsGroup.TUT_8_EQUIP_ITEM, TutFlowsGroup.TUT_9_BLACKSMITH, TutFlowsGroup.TUT_10_EVOLE_ITEM,
        TutFlowsGroup.TUT_12_DUNGEON, TutFlowsGroup.TUT_13_FREE_CHEST, TutFlowsGroup.TUT_14_EQUIP_HERO, TutFlowsGroup.TUT_15_PET,
    ];

    /// <summary>Notes on which screens a click went past a hand, and on which of them there were words then.</summary>
    private sealed class Witness : Component, ILateUpdate
    {
        public SortedSet<string> Pointed { get; } = [];
        public SortedSet<string> Told { get; } = [];

        public void LateUpdate(float delta)
        {
            if (TransitionFXController.Instance is not { IsFocusing: true } || !World.Input.WasPressed) return;
            if (PointerEvents.Of(World).HitAt(World.Input.Pointer)?.GetAbove<Control>() != null) return;
            var screen = MainPanel.instance!.GetHighestPanel().GetType().Name;
            Pointed.Add(screen);
            if (MainPanel.instance.HintWidget is { IsRunning: true }) Told.Add(screen);
        }
    }

    [Theory]
    [InlineData(TutFlowsGroup.TUT_1_TAP)]
    [MemberData(nameof(WithHands))]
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
        player.PlayUntil(static _ => MainPanel.instance is { InBattle: true, IsActive: false } && GameManager.instance!.isGameRunning(), 60);
    }

    [Theory]
    [MemberData(nameof(WithHands))]
    public void Who_strikes_on_and_on_reads_the_words_beside_a_hand_on_each_screen(int lesson)
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game) { StrikesPerSecond = 4, SecondsToRead = 2 };
        player.Look();
        var witness = game.World.Create("Witness").Add<Witness>();
        Classroom.Begin(lesson);
        player.PlayUntil(p => p.Lessons.ContainsKey(lesson), 120);
        Assert.True(game.Data.tutFlowsGroup.IsFinished(lesson));
        Assert.NotEmpty(witness.Pointed);
        Assert.Equal(witness.Pointed, witness.Told);
    }

    /// <summary>Two are not due at once in the next run: the artifact's begins at home, and the hero's place may be filled before.</summary>
    [Theory]
    [MemberData(nameof(WithHands))]
    public void A_lesson_outlives_a_new_window_and_a_killed_game_at_each_step(int lesson)
    {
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
                game.World.Input.ScreenSize = Windows[left.Count % Windows.Length];
                game.Run(0.1f);
                game.World.Life.ReportFocus(false);
                left.Add(disk.AfterCrash());
            }
        }
        Assert.NotEmpty(left);
        foreach (var found in left)
        {
            using var next = new Playthrough(RealContent.Pack, 1, found, time, hasLessons: true).Begin();
            if (lesson is not (TutFlowsGroup.TUT_7_ARTIFACT or TutFlowsGroup.TUT_14_EQUIP_HERO)) new MousePlayer(next).PlayUntil(_ => next.Data.tutFlowsGroup.IsFinished(lesson), 60);
        }
    }

    [Fact]
    public void The_click_that_the_first_lesson_asks_for_strikes()
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        var taps = game.Battle!.tapController.getTapMechanicController()!.getTapMechanic()!;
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
        for (var done = 0; !record.Completed; done = steps.Count(record.IsStepFinished))
        {
            player.PlayUntil(_ => record.Completed || steps.Count(record.IsStepFinished) > done, 90);
            TutorialsManager.Instance!.ReInit();
            TGame.raiseEvent(new BattleInitializedEvent());
        }
        Assert.Equal([0, 0, 0], ((int[])[IDs.CURRENCY_BRICK, IDs.CURRENCY_GEM, IDs.CURRENCY_CRYSTAL]).Select(game.Data.currencyGroup.GetNumberValue));
    }

    [Fact]
    public void A_lesson_waits_for_a_slow_reader()
    {
        using var game = RealGame.Begin();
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
        game.Data.tutFlowsGroup.Reset(TutFlowsGroup.TUT_7_ARTIFACT);
        player.PlayUntil(static _ => MainPanel.instance!.GoHomePanel is { IsShowing: true }, 30);
        game.Run(1);
        var (panel, mouse) = (MainPanel.instance!.GoHomePanel!, new Mouse(game));
        mouse.Click(mouse.PlaceOf(isDoubled ? panel.btnDoubleReward : panel.btnBack!));
        game.Run(1);
        Assert.Equal((true, isDoubled), (game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_6_PRESTIGE), game.Data.playTrackingGroup.PrestigateCount > 0));

        game.Run(3);
        MainPanel.instance.ShowHomeUI();
        game.Run(1);
        Assert.Equal(isDoubled, TutorialsManager.IsShowing);        // without drops there is nothing to teach in the lab
    }

    [Fact]
    public void Escape_leads_from_the_first_choice_of_a_hero_into_no_frozen_battle()
    {
        using var game = RealGame.Begin();
        var player = new MousePlayer(game);
        player.Look();
        Classroom.Begin(TutFlowsGroup.TUT_14_EQUIP_HERO);
        player.PlayUntil(static _ => MainPanel.instance!.SelectCharacterPanel is { IsLock: true }, 30);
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
        Assert.True(game.Battle.isGameRunning());
        Assert.False(MainPanel.instance!.IsBusy() || TransitionFXController.Instance!.Transiting || TutorialsManager.IsShowing);

        TGame.raiseEvent(new BattleInitializedEvent());
        player.PlayUntil(static p => p.Lessons.ContainsKey(TutFlowsGroup.TUT_5_POWERUP), 60);
        Assert.True(game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_5_POWERUP));
    }
}
