namespace Varrow.Rules.Tests;

public class TimeAwayTests
{
    /// <summary>The server may answer before the save is read or after it; its time wins over a clock that was changed.</summary>
    [Theory]
    [InlineData(true, 0)]
    [InlineData(true, 7200)]
    [InlineData(false, 0)]
    public void Time_away_counts_once_whenever_the_server_answers(bool isEarly, double clockError)
    {
        var machine = new Machine();
        var disk = new Disk();
        Assert.Equal(0, AwayInNextRun());
        machine.Seconds += 1000;
        machine.ClockError = clockError;
        Assert.Equal(1000, AwayInNextRun());

        float AwayInNextRun()
        {
            machine.Restart();
            using var run = new TestRun(disk, machine, machine);
            var time = TGame.newInstance().getTimeManager();
            if (isEarly) time.setServerAddress("time");
            var root = new DataGroup(0);
            var offline = root.addData(new OfflineGroup(1));
            root.setKey("g0").setDataSaver(OneKeyDataSaver.create("gD", new PrefFileData()).setDataEncryption(new GameEncryption(ScrambleKeys.Save)));
            root.load();
            root.postLoad();
            time.setServerAddress("time");
            run.Frame();
            offline.refreshOfflineSeconds();        // as when the window gets the focus
            offline.onManagedUpdated(6);
            return offline.getOfflineSeconds(true);
        }
    }
}
