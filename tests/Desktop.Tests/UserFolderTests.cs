/*
 * Checks the folder where a player's files are kept: that one game at a time can claim it, and
 * that its log survives a restart, hides the player's name and never stops the game. Each test
 * gets a temporary folder of its own, which Dispose deletes.
 */
namespace Varrow.Desktop.Tests;

public sealed class UserFolderTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("varrow").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void One_game_at_a_time_has_the_folder()
    {
        using (var first = UserFolder.Claim(folder))
        {
            Assert.NotNull(first);
            // Null means that another game holds the folder; the claim lasts until it is disposed.
            Assert.Null(UserFolder.Claim(folder));
        }
        using var next = UserFolder.Claim(folder);
        Assert.NotNull(next);
    }

    /// <summary>It is no other game that is in the way.</summary>
    [Fact]
    public void A_folder_that_takes_no_files_is_not_taken()
    {
        // A directory in the place of the file "running" makes the claim fail. That must throw, as
        // null would blame another game.
        Directory.CreateDirectory(Path.Combine(folder, "running"));
        Assert.ThrowsAny<Exception>(() => UserFolder.Claim(folder));
    }

    [Fact]
    public void The_last_log_is_kept_and_tells_nobody_who_plays()
    {
        var (path, last) = (Path.Combine(folder, "log.txt"), Path.Combine(folder, "last.txt"));
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        // Each new log moves the one before it to last.txt, so after the third run the second is
        // found there.
        for (var run = 1; run < 4; run++)
        {
            using var log = new LogFile(path, last);
            log.Log.Info($"run {run} in {home}/save, on /media/{Environment.UserName}");
        }
        Assert.EndsWith("run 2 in ~/save, on /media/~", File.ReadAllText(last).TrimEnd(), StringComparison.Ordinal);
    }

    /// <summary>The first path takes no bytes, the second no file. Desktops keep what goes to the console on the same disk.</summary>
    [Theory]
    [InlineData("/dev/full")]
    [InlineData("/dev/null/log.txt")]
    public void A_log_that_cannot_be_written_ends_no_game(string path)
    {
        if (!OperatingSystem.IsLinux()) return;
        var console = Console.Error;
        // Writing to /dev/full fails for lack of space. Without buffers the failure comes at once,
        // inside the logging call.
        var full = new StreamWriter(new FileStream("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0)) { AutoFlush = true };
        Console.SetError(full);
        try
        {
            using var log = new LogFile(path);
            log.Log.Warning("one");
            log.Log.Error("two");
            Assert.True(log.HasErrors);
        }
        finally { Console.SetError(console); }
    }
}
