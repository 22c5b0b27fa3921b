using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class LessonTests
{
    private const double MostSeconds = 30;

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
    [InlineData(TutFlowsGroup.TUT_2_UPGRADE)]
    [InlineData(TutFlowsGroup.TUT_3_RANK_UP)]
    [InlineData(TutFlowsGroup.TUT_4_BUILDING)]
    [InlineData(TutFlowsGroup.TUT_5_POWERUP)]
    [InlineData(TutFlowsGroup.TUT_6_PRESTIGE)]
    [InlineData(TutFlowsGroup.TUT_7_ARTIFACT)]
    [InlineData(TutFlowsGroup.TUT_8_EQUIP_ITEM)]
    [InlineData(TutFlowsGroup.TUT_9_BLACKSMITH)]
    [InlineData(TutFlowsGroup.TUT_10_EVOLE_ITEM)]
    [InlineData(TutFlowsGroup.TUT_12_DUNGEON)]
    [InlineData(TutFlowsGroup.TUT_13_FREE_CHEST)]
    [InlineData(TutFlowsGroup.TUT_14_EQUIP_HERO)]
    [InlineData(TutFlowsGroup.TUT_15_PET)]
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
    [InlineData(TutFlowsGroup.TUT_2_UPGRADE)]
    [InlineData(TutFlowsGroup.TUT_3_RANK_UP)]
    [InlineData(TutFlowsGroup.TUT_4_BUILDING)]
    [InlineData(TutFlowsGroup.TUT_5_POWERUP)]
    [InlineData(TutFlowsGroup.TUT_6_PRESTIGE)]
    [InlineData(TutFlowsGroup.TUT_7_ARTIFACT)]
    [InlineData(TutFlowsGroup.TUT_8_EQUIP_ITEM)]
    [InlineData(TutFlowsGroup.TUT_9_BLACKSMITH)]
    [InlineData(TutFlowsGroup.TUT_10_EVOLE_ITEM)]
    [InlineData(TutFlowsGroup.TUT_12_DUNGEON)]
    [InlineData(TutFlowsGroup.TUT_13_FREE_CHEST)]
    [InlineData(TutFlowsGroup.TUT_14_EQUIP_HERO)]
    [InlineData(TutFlowsGroup.TUT_15_PET)]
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
