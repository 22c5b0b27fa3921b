/*
 * Checks that time in which nobody fights is paid for exactly once, wherever the player was
 * meanwhile. Each entry of Stands names a situation, how many times Away seconds are due, and the
 * steps that lead there, built from the small helpers below. The test takes the worth of one
 * absence from Worth, runs the steps, collects what is still offered and compares the sum in paid
 * with that worth. Disk and clock outlive the game, because Close replaces it by a new one that
 * must find the same save and a later hour.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>What counts as time away, and what as play.</summary>
public sealed class HoursAwayTests : IDisposable
{
    /// <summary>The first castle pays for twice that.</summary>
    private const int Away = 400;

    private readonly Disk disk = new();
    private readonly ManualTime time = new();
    private Playthrough game;
    /// <summary>
    /// Adds up the offline gold over all games of one case, since a case may close one game and
    /// begin another.
    /// </summary>
    private BigNumberAlpha paid = BigNumberAlpha.Zero;

    public HoursAwayTests()
    {
        game = RealGame.BeginAt(12, 2, disk, time: time);
        foreach (var milestone in game.Data.challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
        // Losing the boss keeps the stage from rising, so the worth of an hour stays the same
        // through the whole case.
        Endless.setBossNotPassed();     // the same wave again and again
        game.Run(10);
    }

    /// <summary>And how many times that long is paid for.</summary>
    public static TheoryData<string, int, Action<HoursAwayTests>> Stands => new()
    {
        { "closed", 1, static at => at.Close() },
        { "closed behind the gold for the last time", 2, static at => { at.Close(); at.Play(); at.Close(); } },
        { "minimised", 1, static at => at.Minimise(Away) },
        { "behind the gold for the last time", 1, static at => { at.Minimise(Away); at.Play(); at.Collect(); } },
        { "behind a question", 0, static at => { at.Ask(); at.Play(); at.Answer(); } },
        { "behind a question, minimised", 1, static at => { at.Ask(); at.Minimise(Away); at.game.Run(2); at.Answer(); } },
        { "in a lesson", 1, static at => { Teach(true); at.Wait(); Teach(false); } },
        { "in a lesson, and the clock is put forward", 1, static at => { Teach(true); at.Wait(); at.time.Utc += TimeSpan.FromDays(1); Teach(false); } },
        { "in the fight", 0, static at => at.Play() },
        { "at home, and the fight goes on", 0, static at => { GameBattleInit.instance!.backToHomeScene(); at.Play(); at.Return(); } },
        { "at home before a new journey", 0, static at => { at.game.Battle!.prestige(); at.game.Run(6); at.Wait(); at.Return(); } },
        { "minimised on the way to a new journey", 0, static at => { Main.showGoHomePanel(); at.Minimise(Away); Main.GoHomePanel!.btnGoHome.Click(); at.game.Run(6); at.Return(); } },
        { "in a dungeon", 0, static at => { at.Enter(); at.Play(); at.Minimise(1); at.Leave(); at.Return(); } },
        { "in a dungeon, minimised", 1, static at => { at.Enter(); at.Minimise(Away); at.game.Run(10); at.Leave(); at.Return(); } },
        { "behind a dungeon's result", 1, static at => { at.Enter(); at.Lose(); at.Wait(); at.Leave(); at.Return(); } },
        { "behind a dungeon's result, then in the next run", 1, static at => { at.Enter(); at.Lose(); at.Wait(); Main.BattleResultPopup!.mBtnReplay.Click(); at.game.Run(10); at.Leave(); at.Return(); } },
        { "at home after a dungeon", 1, static at => { at.Enter(); at.Leave(); at.Wait(); at.Return(); } },
    };

    private static MainPanel Main => MainPanel.instance!;
    private static NormalGameMode Endless => GameData.getInstance().gamePlayGroup.GameModeManager.NormalGame;

    public void Dispose() => game.Dispose();

    [Theory]
    [MemberData(nameof(Stands))]
    public void Time_is_paid_for_once_when_nobody_fights(string where, int times, Action<HoursAwayTests> pass)
    {
        // Measured before the steps, so that nothing earned or changed by them can move the
        // yardstick.
        var worth = Worth(Away);
        pass(this);
        game.Run(3);
        // Where nothing is due, the popup may not even open; a payment of nearly zero would
        // otherwise pass the check below.
        Assert.False(times == 0 && Main.OfflinePopup is { IsShowing: true }, where);
        Collect();
        game.Run(10);
        // The tolerance is a tenth of one absence: 1.05 passes for 1, but a second payment gives
        // about 2 and fails.
        Assert.True(Math.Abs((paid / worth).readableValue - times) < 0.1f, $"{where}: paid {(paid / worth).readableValue} times");
        Assert.False(Main.IsActive);
    }

    /// <summary>
    /// Asks the game's own formula for the gold of the given seconds, with groups built freshly
    /// from the hero and enemy lists. It needs a result; without one, reading Value throws.
    /// </summary>
    private static BigNumberAlpha Worth(int seconds)
    {
        var (heroes, enemies) = (new UnitGroup(), new UnitGroup());
        foreach (var hero in GameData.getInstance().heroesGroup.mHeroesList) heroes.addData(CharacterData.create(hero));
        foreach (var enemy in GameData.getInstance().enemiesGroup.getEnemies()) enemies.addData(CharacterData.create(enemy));
        return LogicGeneral.calcOfflineGold(seconds, Endless, heroes, enemies, -1, -1)!.Value;
    }

    private void Collect()
    {
        // Does nothing when no popup is open, so it may be called whether or not the steps have
        // collected already.
        if (Main.OfflinePopup is not { IsShowing: true } popup) return;
        // Read before the click, because the click settles the debt.
        paid += Endless.owedOfflineGold;
        popup.BtnOk.Click();
    }

    /// <summary>The window stays open, and nobody touches it.</summary>
    private void Wait() => time.Advance(Away);

    /// <summary>What is owed then is paid on the way out.</summary>
    private void Close()
    {
        // Noted while the old game still exists. The clock then moves between the end of that game
        // and the start of the next, so the absence falls wholly outside both.
        paid += Endless.owedOfflineGold;
        game.Dispose();
        time.Advance(Away);
        game = RealGame.Begin(disk, time: time);
        game.Run(3);
    }

    private void Minimise(int seconds)
    {
        // Pause and loss of focus are both reported, and both ended, around the jump of the clock;
        // no frame runs in between.
        game.World.Life.ReportPause(true);
        game.World.Life.ReportFocus(false);
        time.Advance(seconds);
        game.World.Life.ReportPause(false);
        game.World.Life.ReportFocus(true);
    }

    /// <summary>For longer than a short break.</summary>
    private void Play() => game.Run(Constants.MIN_TIME_CHECK_OFFLINE + 50, 0.1f);

    /// <summary>How to fight.</summary>
    private static void Teach(bool isTold) => TutorialsManager.Instance!.PauseBattle(isTold);

    private void Ask()
    {
        // Leaves the quit question open, so the steps that follow happen behind it until Answer
        // clicks yes.
        Main.ShowQuitPopup();
        game.Run(1);
    }

    private void Answer()
    {
        Main.MessagesPopup!.BtnYes.Click();
        game.Run(1);
    }

    private void Enter()
    {
        // Goes straight to the first floor without the gate. The endless battle is left for it,
        // and Return has to start that again.
        var dungeon = game.Data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
        dungeon.DungeonData = game.Data.arenaGroup.GetDungeonLevels()[0];
        GameBattleInit.instance!.startGame(dungeon);
        game.Run(10);
    }

    private void Lose()
    {
        // Ends the floor by time and runs on until the result popup stands, which is where the
        // waiting cases begin.
        game.Battle!.onTimeUp();
        game.Run(2);
    }

    private void Leave()
    {
        GameBattleInit.instance!.backToHomeScene();
        game.Run(2);
    }

    private void Return()
    {
        // Gold from an absence in the dungeon or at home is offered in the endless battle, so the
        // cases that leave it end here before collecting.
        GameBattleInit.instance!.startGame(Endless);
        game.Run(5);
    }
}
