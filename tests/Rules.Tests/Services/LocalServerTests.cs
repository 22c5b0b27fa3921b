/*
 * Plays the game with the "local" login and checks that time, seasons and gift codes work with no
 * server behind them. Begin starts a GameRun, then calls Init and Login and lets a second pass
 * before anything is asked. The disk and the clock belong to the test and not to the run, so a
 * test can dispose the run and begin another that finds the same store and a later time.
 */
namespace Varrow.Rules.Tests;

public sealed class LocalServerTests : IDisposable
{
    private readonly Disk disk = new();
    private readonly ManualTime time = new();
    private GameRun game;

    public LocalServerTests() => game = Begin();

    public void Dispose() => game.Dispose();

    private GameRun Begin()
    {
        var run = new GameRun(disk, time);
        ServerManager.Init();
        ServerManager.Login("local", "", "Ann", null);
        run.Play(1);
        return run;
    }

    /// <summary>
    /// Gives the reason if there is one, else whether a gift came. "nothing" is left only if the
    /// callback was not called within the half second played here.
    /// </summary>
    private string Claim(string code)
    {
        var answer = "nothing";
        ServerManager.ClaimGiftCode(code, (gift, reason) => answer = reason ?? (gift == null ? "no gift" : "gift"));
        game.Play(0.5f);
        return answer;
    }

    [Fact]
    public void A_game_without_a_server_knows_time_player_and_calendar()
    {
        Assert.True(ServerManager.Synced);
        Assert.Equal("Ann", ServerManager.player!.displayName);
        Assert.Equal(TimeHelper.GetLocalTime(), ServerManager.GetCurrentTime()!.Value, TimeSpan.FromSeconds(2));
    }

    /// <summary>Easter Sunday was the 5th of April in 2026 and is the 28th of March in 2027.</summary>
    [Theory]
    [InlineData("2026-01-02", IDs.EVENT_NEW_YEAR)]
    [InlineData("2026-02-14", IDs.EVENT_VALENTINE)]
    [InlineData("2026-04-05", IDs.EVENT_EASTER)]
    [InlineData("2026-04-20", IDs.EVENT_NONE)]
    [InlineData("2027-03-28", IDs.EVENT_EASTER)]
    [InlineData("2027-04-05", IDs.EVENT_NONE)]
    [InlineData("2028-10-31", IDs.EVENT_HALLOWEEN)]
    [InlineData("2028-12-24", IDs.EVENT_CHRISTMAS)]
    [InlineData("2028-12-31", IDs.EVENT_NEW_YEAR)]
    public void Seasons_come_every_year(string day, int season)
    {
        game.Dispose();
        // Noon UTC is the same date in every time zone from UTC-12 to just short of UTC+12, so the
        // local zone hardly matters.
        time.Utc = DateTime.SpecifyKind(DateTime.Parse(day + " 12:00", System.Globalization.CultureInfo.InvariantCulture), DateTimeKind.Utc);
        game = Begin();
        Assert.Equal(season, ServerManager.GetCurrentEvent());
    }

    [Fact]
    public void A_gift_code_is_good_once_however_it_is_written_and_whatever_save_comes_back()
    {
        Assert.Equal("not_found", Claim("IMPS"));
        Assert.Equal("gift", Claim(" fryingpan "));
        Assert.Equal("used", Claim("FRYINGPAN"));
        // The claim has to outlive both the wiped game data and the new run, so it can't depend on
        // the state that resetData clears.
        game.Data.resetData();
        game.Dispose();
        game = Begin();
        Assert.Equal("used", Claim("FRYINGPAN"));
        Assert.Equal("gift", Claim("INKWELL"));
        time.Advance(TimeSpan.FromDays(365).TotalSeconds);
        Assert.Equal("expired", Claim("EGGHUNT26"));
    }
}
