/*
 * Compares the three ways to write a number of seconds: 100,800 is 86,400 + 14,400, one day and
 * four hours, while 0 is empty in the first two and full zeros in the third.
 */
namespace Varrow.Game.Tests;

public sealed class CaptionTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0, "", "", "00:00:00")]
    [InlineData(45, "45", "00:45", "00:00:45")]
    [InlineData(3599, "59:59", "59:59", "00:59:59")]
    [InlineData(3600, "01:00:00", "01:00:00", "01:00:00")]
    [InlineData(100_800, "1 day 04:00:00", "1 day 04:00:00", "1 day 04:00:00")]
    public void Clocks_drop_no_day_and_show_as_many_parts_as_their_place_wants(long seconds, string time, string clock, string full) =>
        Assert.Equal((time, clock, full), (Captions.Time(seconds), Captions.Clock(seconds), Captions.FullClock(seconds)));
}
