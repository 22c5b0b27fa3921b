using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class LessonTests
{
    private const double MostSeconds = 30;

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
}
