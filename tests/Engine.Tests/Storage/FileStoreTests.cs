/*
 * Exercises FileStore on a temporary folder: values are set in memory, written by Flush or
 * FlushSoon, and checked by opening a second store on the same path. Besides "save" the tests deal
 * with "save.new", which is written first, "save.last", the version before, and "*.damaged", where
 * unreadable files are kept. Obstacles are made by putting a directory where a file should go.
 */
namespace Varrow.Engine.Tests;

public sealed class FileStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("varrow").FullName;

    private string File1 => Path.Combine(folder, "save");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Values_come_back_once_flushed()
    {
        var store = new FileStore(File1);
        // The text ends in half of a surrogate pair, which has no valid UTF-8 form. Only the part
        // before it is compared afterwards.
        store.SetString("text", "König, \"王\"\n\ud800");
        store.SetInt("number", int.MinValue);
        store.Flush();
        // This is not flushed, so the second store must still see int.MinValue.
        store.SetInt("number", 5);

        var next = new FileStore(File1);
        Assert.StartsWith("König, \"王\"\n", next.GetString("text"));
        Assert.Equal(int.MinValue, next.GetInt("number"));
        Assert.Null(next.GetString("number"));
    }

    [Fact]
    public void What_is_written_later_comes_in_order_and_tells_of_its_failure()
    {
        var store = new FileStore(File1);
        for (var i = 0; i <= 20; i++, store.FlushSoon()) store.SetInt("number", i);
        store.Flush();
        Assert.Equal(20, new FileStore(File1).GetInt("number"));

        var inTheWay = Directory.CreateDirectory(File1 + ".new");
        store.SetInt("number", 21);
        // This call returns without an error. The failure shows in the calls that follow, and the
        // value 21 stays due until a write succeeds.
        store.FlushSoon();
        AssertRefused(store.Flush);
        AssertRefused(store.FlushSoon);
        inTheWay.Delete();
        store.FlushSoon();
        Assert.Equal(21, new FileStore(File1).GetInt("number"));

        // A write that was broken off between its two steps.
        File.Delete(File1);
        inTheWay = Directory.CreateDirectory(File1);
        store.SetInt("number", 22);
        AssertRefused(store.Flush);
        inTheWay.Delete();
        // No value was set since the refusal, so the failed flush must have left 22 marked as
        // still to be written.
        store.Flush();
        Assert.Equal(22, new FileStore(File1).GetInt("number"));
    }

    /// <summary>Every state of the files in which a write can be cut off, or a disk can leave them.</summary>
    [Theory]
    [InlineData("good", "cut", "old", "good")]
    [InlineData("good", "good", "old", "good")]
    [InlineData(null, "good", "old", "good")]
    [InlineData("cut", null, "old", "old")]
    [InlineData("flipped", "cut", "old", "old")]
    [InlineData("empty", "empty", "empty", null)]
    [InlineData(null, "cut", "cut", null)]
    [InlineData(null, "cut", null, null)]
    [InlineData(null, null, null, null)]
    public void Opens_whatever_was_left(string? current, string? beside, string? last, string? expected)
    {
        Leave("", current);
        Leave(".new", beside);
        Leave(".last", last);
        var store = new FileStore(File1);
        Assert.Equal(expected, store.GetString("value"));
        // A damaged path is reported only if nothing could be read and "save" or "save.last" was
        // there. A cut ".new" alone is just an unfinished first write and counts as no loss.
        Assert.Equal(expected == null && (current ?? last) != null, store.DamagedPath != null);

        // The next write must not cost the good copy.
        store.SetString("value", "newest");
        store.Flush();
        Assert.Equal("newest", new FileStore(File1).GetString("value"));
        if (last != "old") return;
        File.WriteAllText(File1, "damaged");
        // Writing "newest" moves a good "save" to ".last". If "save" was missing or broken,
        // ".last" keeps "old", even where the store had opened "good" from ".new".
        Assert.Equal(current == "good" ? "good" : "old", new FileStore(File1).GetString("value"));
    }

    /// <summary>Somebody may still get something out of it, and out of what was lost before.</summary>
    [Theory]
    [InlineData("save")]
    [InlineData("save.last")]
    [InlineData("save", "save.last", "save.damaged")]
    public void What_nothing_can_read_is_kept(params string[] files)
    {
        foreach (var name in files) File.WriteAllText(Path.Combine(folder, name), name);
        var store = new FileStore(File1);
        // Three writes in a row would push an unreadable file out through ".last" if it were not
        // put aside first.
        for (var i = 0; i < 3; i++, store.Flush()) store.SetInt("number", i);
        Assert.Equal(files[0], File.ReadAllText(store.DamagedPath!));
        // Each unreadable content must be found exactly once. With "save.damaged" already taken,
        // the two others need different names.
        Assert.Equal(files.Order(), Directory.GetFiles(folder, "*.damaged").Select(File.ReadAllText).Order());
        Assert.Null(new FileStore(File1).DamagedPath);
    }

    /// <summary>Each system has its own word for what lies in the way.</summary>
    private static void AssertRefused(Action write) => Assert.True(Record.Exception(write) is IOException or UnauthorizedAccessException);

    /// <summary>
    /// Has a real store write a file under another name and puts its bytes, spoiled as the state
    /// demands, at "save" plus the suffix. Null leaves no file there.
    /// </summary>
    private void Leave(string suffix, string? state)
    {
        if (state == null) return;
        var made = Path.Combine(folder, "made");
        File.Delete(made);
        var store = new FileStore(made);
        store.SetString("value", state == "old" ? "old" : "good");
        store.Flush();
        var bytes = File.ReadAllBytes(made);
        // One changed bit keeps the length the same, so only a check of the content can notice it.
        if (state == "flipped") bytes[^5] ^= 4;
        File.WriteAllBytes(File1 + suffix, state switch { "cut" => bytes[..^3], "empty" => [], _ => bytes });
    }
}
