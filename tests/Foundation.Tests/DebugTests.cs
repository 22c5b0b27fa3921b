/*
 * Checks the line each Debug call writes, and that none is written before DevSetting.EnableLog is
 * on. Each case pairs a call with its line, and the test makes the call twice in a world of its
 * own, before and after the switch.
 */
namespace Varrow.Foundation.Tests;

public class DebugTests
{
    /// <summary>
    /// The calls are kept as delegates because they must run inside the test's world. The last case
    /// expects silence even with the log on: the list has an empty title.
    /// </summary>
    public static TheoryData<Action, string> Lines => new()
    {
        { static () => Debug.Log("plain"), "Info: plain" },
        { static () => Debug.Log("red", Color.Rgb(0xFF0000)), "Info: <color=\"#FF0000FF\">red</color>" },
        { static () => Debug.Log("Title", Color.Rgb(0x00FF00), "text"), "Info: <b><color=\"#00FF00FF\">Title</color></b> text" },
        { static () => Debug.Log(new Version(1, 0), " speaks"), "Info: <color=yellow>System.Version</color> speaks" },
        { static () => Debug.LogWarning("careful"), "Warning: careful" },
        { static () => Debug.LogError("broken"), "Error: broken" },
        { static () => Debug.LogNull(null, 1), "Info: 0 is NULL, 1 is NOT NULL" },
        { static () => Debug.LogArray(["a", null], "all "), "Info: all [a, null]" },
        { static () => Debug.LogList([1, 2], "list"), "Info: list{1| 2| }" },
        { static () => Debug.LogList([1, 2], ""), "" },
    };

    [Theory, MemberData(nameof(Lines))]
    public void It_writes_only_when_asked_to(Action write, string line)
    {
        using var world = new World(new WorldServices());
        using var scope = world.Enter();
        var written = "";
        // Lines are appended, so a call that wrote twice would fail too.
        world.Services.Log.Written += (level, text) => written += $"{level}: {text}";
        write();
        Assert.Equal("", written);
        DevSetting.EnableLog = true;
        write();
        Assert.Equal(line, written);
    }
}
