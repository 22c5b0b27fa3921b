/*
 * Tests the queue of message popups and the report of an exception, on a bare world with nothing
 * but a SystemPanel on a canvas. Click finds a button by its caption and sends a press and a
 * release through the input, and Wait runs frames so that popups can come and go. Answers are
 * written to the shared list done, whose order shows when each action ran. The platform object
 * records links and quitting, so both can be checked.
 */
using System.Numerics;

namespace Varrow.Game.Tests;

public sealed class MessageTests : IDisposable
{
    private readonly NoPlatform platform = new();
    private readonly World world;
    private readonly World.Scope scope;
    private readonly SystemPanel panel;
    private readonly List<string> done = [];

    public MessageTests()
    {
        // Exceptions are what this is about: no host that throws them.
        world = new World(new WorldServices { Platform = platform, Content = RealContent.Pack });
        scope = world.Enter();
        var canvas = world.MakeCanvas();
        panel = SystemPanel.Template.Create(canvas);
    }

    public void Dispose()
    {
        // Leaves the scope before disposing of the world that handed it out.
        scope.Dispose();
        world.Dispose();
    }

    private MessagesPopup Popup => panel.GetCachedPanel(MessagesPopup.Template)!;
    private string Title => Popup.window!.Title.Text;

    private void Wait(float seconds = 1.2f)
    {
        // The default of 1.2 seconds makes 72 frames, enough for one popup to close and the next
        // to show.
        for (var i = 0; i < seconds * 60; i++) world.Frame(1 / 60f);
    }

    private void Click(string caption)
    {
        // Single makes the test fail if no visible button, or more than one, has this caption.
        var button = Popup.Object.FindComponentsInChildren<ExtButton>().Single(b => b.Object.IsActiveInScene && b.label?.Text == caption);
        world.Input.ReportPress(PixelOf(button));
        // Press and release get a frame each, so that the input sees them one after the other.
        world.Frame(1 / 60f);
        world.Input.ReportRelease(PixelOf(button));
        world.Frame(1 / 60f);
    }

    private static Vector2 PixelOf(ExtButton button)
    {
        var at = button.Rect.WorldCenter;
        // Turns world units into pixels, with 100 to the unit and the origin in the middle of 1920
        // by 1080: a centre at (2, -1) gives (1160, 440).
        return new Vector2(960, 540) + at * 100;
    }

    private MessagesPopup.Message Ask(string title) => new()
    {
        title = title, yesAction = () => done.Add(title + " yes"), noAction = () => done.Add(title + " no"), additionalAction = () => done.Add(title + " more"),
        additionalActionLabel = "MORE", lockPopup = true,
    };

    [Fact]
    public void Messages_wait_for_each_other_and_answers_act_when_the_popup_has_gone()
    {
        var first = Ask("one");
        first.yesAction = () =>
        {
            // Notes whether the popup is still there while the answer acts, and asks a new
            // question from within it, which must line up behind "two".
            done.Add($"seen: {Popup.Object.IsActive}");
            panel.ShowMessagePopup(Ask("three"));
        };
        panel.ShowMessagePopup(first);
        // The same message again while it is showing must not be queued twice: "two" follows
        // directly on "one".
        panel.ShowMessagePopup(first);
        panel.ShowMessagePopup(Ask("two"));
        Wait();
        Click("MORE");
        // The extra button does not close the message, and because it is locked, neither closing
        // all panels nor going back does.
        panel.PopAllPanel();
        Popup.Back();
        Wait();
        Assert.Equal((true, "one"), (Popup.IsShowing, Title));
        Click("YES");
        // YES has been clicked, but its action waits until the popup has gone, so it is not in the
        // list yet.
        Assert.Equal(["one more"], done);
        Wait();
        Assert.Equal(["one more", "seen: False"], done);
        Assert.Equal("two", Title);
        Click("NO");
        Wait();
        Assert.Equal("three", Title);
        Click("YES");
        Wait();
        Assert.Equal(["one more", "seen: False", "two no", "three yes"], done);
        Assert.False(panel.IsOpen);
    }

    [Fact]
    public void The_first_exception_is_reported_and_the_game_goes_on()
    {
        for (var i = 0; i < 2; i++)
        {
            // Really thrown, so that the exception carries a stack trace. The second one must not
            // replace the report of the first.
            try { throw new InvalidOperationException($"broken {i}"); }
            catch (InvalidOperationException e) { world.Log.Exception(e, this); }
        }
        Wait();
        Assert.Equal("FATAL ERROR", Title);
        Assert.Contains(Popup.Object.FindComponentsInChildren<Label>(), label => label.Text.StartsWith("LOG ENTRY: broken 0\n", StringComparison.Ordinal));
        Click("EMAIL US");
        Assert.StartsWith($"mailto:{DevSetting.crashEmail}?subject=VARROW_CRASH_", platform.LastLink, StringComparison.Ordinal);
        // The space in "broken 0" is escaped in the link.
        Assert.Contains("broken%200", platform.LastLink!, StringComparison.Ordinal);
        Assert.True(Popup.IsShowing);
        // Going back closes this report, and must not quit the game as well.
        world.Input.ReportBack();
        Wait();
        Assert.False(panel.IsOpen || platform.HasQuit);
    }
}
