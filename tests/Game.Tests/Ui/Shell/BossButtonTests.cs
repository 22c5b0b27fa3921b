/*
 * Holds the boss button down across the end of a wave, to check which wish is still fulfilled at
 * the release. The constructor starts the boss fight, waits until the button is awake and keeps
 * its place on the screen for all later input. The tests report press and release separately, so
 * that a wave can end between them, and then read the stage.
 */
using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>In the real game, with the mouse, before a boss.</summary>
public sealed class BossButtonTests : IDisposable
{
    private const float Frame = 0.05f;

    private readonly Playthrough game = RealGame.BeginAt(12, 0);
    private readonly ButtonBossFightController boss;
    private readonly Vector2 place;

    public BossButtonTests()
    {
        boss = game.World.Find<ButtonBossFightController>(includeInactive: true)!;
        GameManager.instance!.startFightBossNow();
        game.RunUntil(() => boss.btnFightOrLeave.enabledExt);
        MainPanel.instance!.SetActive(false);       // with the news that lie over the button
        place = new Mouse(game).PlaceOf(boss.btnFightOrLeave);
    }

    private bool IsBossThere => game.Mode.CurrentStageData.isBossWave();

    public void Dispose() => game.Dispose();

    /// <summary>The button sleeps in the first second of a wave.</summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1.5f, 0, true)]
    [InlineData(0, 200, false)]
    [InlineData(0, 0, false, true)]
    public void A_press_on_fight_counts_also_when_its_wave_ends_before_it(float secondsInNextWave, float beside, bool expected, bool losesWindow = false)
    {
        // The boss is there at first, so this click leaves him. Only then does the button offer
        // the fight.
        new Mouse(game).Click(place);
        game.RunUntil(() => !IsBossThere && boss.btnFightOrLeave.enabledExt);
        game.World.Input.ReportPress(place);
        game.Frame(Frame);
        game.Battle!.poolsManager.freeAllEnemies();
        // The button falls asleep when the next wave begins. The mouse is still down at this
        // point.
        game.RunUntil(() => !boss.btnFightOrLeave.enabledExt);
        game.Run(secondsInNextWave, Frame);
        // Losing the window or releasing 200 below the button takes the press back; a release on
        // the button counts, whether it sleeps (0 seconds) or is awake again (1.5).
        if (losesWindow) game.World.Life.ReportFocus(false);
        else game.World.Input.ReportRelease(place + new Vector2(0, -beside));
        game.Run(3, Frame);
        Assert.Equal((expected, !expected), (IsBossThere, game.Mode.isBossLeave()));
    }

    [Fact]
    public void A_press_on_leave_that_ends_after_the_king_has_fallen_does_not_call_the_boss_back()
    {
        game.World.Input.ReportPress(place);
        game.Frame(Frame);
        game.Battle!.onTowerDestroy(GameCharacterType.ALLIES);
        game.RunUntil(() => !IsBossThere);
        game.Frame(Frame);
        game.World.Input.ReportRelease(place);
        // Time enough for a wrongly kept press to bring the boss back.
        game.Run(3, Frame);
        Assert.False(IsBossThere);
    }
}
