namespace Varrow.Engine.Tests.Hosting;

public class AppLifeTests
{
    [Fact]
    public void A_closing_game_is_paused_first_and_everyone_hears_of_it()
    {
        var world = new World(new WorldServices());
        var heard = new List<AppNotice>();
        var failures = 0;
        world.Log.Caught += (_, _) => failures++;
        world.Life.Noticed += _ => throw new InvalidOperationException("broken");
        world.Life.Noticed += notice =>
        {
            Assert.Same(world, World.Current);
            heard.Add(notice);
        };
        world.Life.ReportFocus(true);       // nothing new
        world.Life.ReportFocus(false);
        world.Life.ReportClosing();
        world.Life.ReportClosing();
        Assert.Equal([AppNotice.FocusLost, AppNotice.Paused, AppNotice.Closing], heard);
        Assert.Equal(3, failures);
    }
}
