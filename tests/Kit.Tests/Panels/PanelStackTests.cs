/*
 * Runs short command scripts against a stack of panels and checks what is stacked, what is seen
 * and which callbacks came in which order. Each test makes its own PanelStage, whose frames are
 * run by Frame and Settle, so a command can be placed right in the middle of another panel's
 * effect. Stack names the root's panels from the bottom to the front, while Seen names the active
 * ones in the order a to e, popups included. The last test throws random scripts at the same
 * rules.
 */
namespace Varrow.Ui.Tests;

public class PanelStackTests
{
    /// <summary>
    /// A script runs, everything comes to rest, and then stack and screen are compared. The two
    /// differ when a panel is covered or has popups: in "over a, over b on a, lock b, wait, replace
    /// c" b lies in the stack of a, so the root names only "a c", and the locked b keeps a from
    /// being replaced, so a, b and c are all seen. In "over a, wait, cover b" a stays stacked but
    /// is hidden, and popping b brings it back.
    /// </summary>
    [Theory]
    // Each way to open, over each state of the panel in front.
    [InlineData("over a", "a", "a")]
    [InlineData("replace a", "a", "a")]
    [InlineData("cover-later a", "a", "a")]
    [InlineData("instead a", "a", "a")]
    [InlineData("over a, wait, over b", "a b", "a b")]
    [InlineData("over a, wait, replace b", "b", "b")]
    [InlineData("over a, wait, cover b", "a b", "b")]
    [InlineData("over a, wait, replace-later b", "b", "b")]
    [InlineData("over a, wait, cover-later b", "a b", "b")]
    [InlineData("over a, over b, wait, instead c", "c", "c")]
    [InlineData("over a, replace b", "b", "b")]
    [InlineData("over a, frame, cover-later b", "a b", "b")]
    [InlineData("over a, lock a, wait, over b", "a b", "a b")]
    [InlineData("over a, lock a, wait, replace b", "a b", "a b")]
    [InlineData("over a, lock a, wait, cover-later b", "a b", "a b")]
    [InlineData("over a, lock a, wait, instead b", "a b", "a b")]
    [InlineData("over a, over b on a, lock b, wait, replace c", "a c", "a b c")]
    [InlineData("over a, wait, cover b, wait, replace c", "a c", "c")]
    [InlineData("over a, over b, wait, replace c", "a c", "a c")]
    // One that is open already.
    [InlineData("over a, wait, over a, replace a, cover a", "a", "a")]
    [InlineData("over a, over b, wait, replace a", "a b", "a b")]
    [InlineData("over a, over b, wait, over a", "b a", "a b")]
    [InlineData("over a, wait, cover b, wait, replace a", "a", "a")]
    [InlineData("over a, wait, cover b, wait, cover a", "b a", "a")]
    // Closing.
    [InlineData("pop, pop-later, pop-all, pop-to-one, pop-to a, back", "", "")]
    [InlineData("over a, wait, pop", "", "")]
    [InlineData("over a, over b, wait, pop", "a", "a")]
    [InlineData("over a, wait, cover b, wait, pop", "a", "a")]
    [InlineData("over a, wait, cover b, wait, pop-later", "a", "a")]
    [InlineData("over a, lock a, wait, pop, back", "a", "a")]
    [InlineData("over a, over b, lock a, wait, pop, pop", "a", "a")]
    [InlineData("over a, lock a, over b, wait, pop, unlock a, pop", "", "")]
    [InlineData("over a, over b on a, lock b, wait, pop, back", "a", "a b")]
    [InlineData("over a, over b on a, over c on b, wait, back", "a", "a b")]
    [InlineData("over a, over b on a, over c on b, wait, back, wait, back", "a", "a")]
    [InlineData("over a, over b, wait, close a", "b", "b")]
    [InlineData("over a, wait, cover b, wait, close a, pop", "", "")]
    [InlineData("over a, wait, cover b, wait, close b", "a", "a")]
    [InlineData("over a, over b, lock a, wait, close a", "a b", "a b")]
    [InlineData("over a, over b on a, over c, wait, close a", "c", "c")]
    // Several at once; locked ones stay in their order, as they are.
    [InlineData("over a, over b, over c, wait, pop-all", "", "")]
    [InlineData("over a, over b, over c, over d, lock b, lock c, wait, pop-all", "b c", "b c")]
    [InlineData("over a, lock a, wait, over b, cover c, lock a, wait, pop-all", "a", "a")]
    [InlineData("over a, over b, over c, lock b, wait, pop-to-one", "a b", "a b")]
    [InlineData("over a, wait, cover b, over c, wait, pop-to-one", "a", "a")]
    [InlineData("over a, over b, over c, over d, lock c, wait, pop-to b", "a c", "a c")]
    [InlineData("over a, over b, over c, lock b, wait, pop-to b", "a b", "a b")]
    [InlineData("over a, wait, cover b, over c, wait, pop-to b", "a", "a")]
    [InlineData("over a, wait, pop-to b", "a", "a")]
    // Overtaken while they move.
    [InlineData("over a, wait, pop, over a", "a", "a")]
    [InlineData("over a, wait, pop, frame, frame, frame, replace a", "a", "a")]
    [InlineData("over a, wait, pop, over a, pop", "", "")]
    [InlineData("over a, wait, pop, over a, frame, pop, over a", "a", "a")]
    [InlineData("over a, pop", "", "")]
    [InlineData("over a, frame, pop, frame, over a", "a", "a")]
    [InlineData("over a, wait, cover b, pop", "a", "a")]
    [InlineData("over a, wait, cover b, frame, pop, frame, cover b", "a b", "b")]
    [InlineData("over a, wait, replace-later b, frame, pop", "b", "b")]
    [InlineData("over a, wait, replace-later b, frame, over c", "c b", "b c")]
    [InlineData("over a, over b, wait, pop-all, over b, over a", "b a", "a b")]
    [InlineData("over a, over b, wait, instead b", "b", "b")]
    public void Stack_and_screen_agree(string script, string stack, string seen)
    {
        using var stage = new PanelStage();
        stage.Do(script);
        // Without this, effects begun by the last command could still run, and panels on their way
        // out would count as seen.
        stage.Settle();
        Assert.Equal((stack, seen), (stage.Stack, stage.Seen));
    }

    /// <summary>
    /// Show and Hide are called on the panel itself and not through the root, so the list holds
    /// just the panel's own steps and the callback that was passed in.
    /// </summary>
    [Fact]
    public void Showing_and_hiding_report_in_order()
    {
        using var stage = new PanelStage();
        stage["a"].Show(() => stage.Notes.Add("shown"));
        // No frame has run yet, but the show effect has already begun: Show goes that far within
        // the call.
        Assert.Equal(["a will show", "a before showing", "a show effect"], stage.Notes);
        // IsShowing is true from the start of the effect, but the panel takes no input until it
        // has come to rest.
        Assert.True(stage["a"] is { IsShowing: true, IsTransiting: true, CanvasGroup.Interactable: false });
        stage.Settle();
        // The first three notes are those checked above. The passed callback comes between after
        // showing and did show.
        Assert.Equal(["a after showing", "shown", "a did show"], stage.Notes[3..]);
        Assert.True(stage["a"] is { IsShowing: true, IsTransiting: false, CanvasGroup.Interactable: true });

        stage.Notes.Clear();
        stage["a"].Hide(() => stage.Notes.Add("hidden"));
        Assert.True(stage["a"] is { IsShowing: true, IsTransiting: true });
        // Ten frames outlast the two of the effect. IsShowing must turn false in the same frame
        // that notes after hiding, neither earlier nor later.
        for (var frame = 0; frame < 10; frame++)
        {
            stage.Frame();
            Assert.Equal(!stage.Notes.Contains("a after hiding"), stage["a"].IsShowing);
        }
        Assert.Equal(["a will hide", "a before hiding", "a hide effect", "a after hiding", "hidden", "a did hide"], stage.Notes);
    }

    /// <summary>
    /// The verbs differ in the last argument of PushPanel. With replace, b shows before a has
    /// finished hiding; with replace-later, b waits until a is past after hiding. In both cases the
    /// root hears of the hiding last.
    /// </summary>
    [Theory]
    [InlineData("replace", "a will hide, b will show, root hears show b, a after hiding, root hears hide a")]
    [InlineData("replace-later", "a will hide, a after hiding, b will show, root hears show b, root hears hide a")]
    public void The_new_panel_comes_while_the_old_one_leaves_or_after_it(string verb, string order)
    {
        using var stage = new PanelStage();
        stage.Do("over a, wait");
        stage.Notes.Clear();
        stage.Do($"{verb} b, wait");
        var wanted = order.Split(", ");
        // Notes outside the wanted list, such as the effects, are left out, but a wanted note that
        // came twice would stay and fail the comparison.
        Assert.Equal(wanted, stage.Notes.Where(wanted.Contains));
    }

    /// <summary>
    /// The object of a is switched off without the stack being told, so there is nothing left to
    /// hide. The pop runs none of the panel's own hiding steps, yet the root is told, and within
    /// the call, since no frame runs.
    /// </summary>
    [Fact]
    public void Hidden_panels_that_are_popped_are_reported_too()
    {
        using var stage = new PanelStage();
        stage.Do("over a, wait");
        stage["a"].Object.SetActive(false);
        stage.Notes.Clear();
        stage.Do("pop");
        Assert.Equal(["root hears hide a"], stage.Notes);
    }

    /// <summary>
    /// The popups b, c and d lie in the stack of a. A locked popup keeps pop-all from taking a off
    /// the root, but Hide called on a itself takes the popups along from the front down, the locked
    /// c as well.
    /// </summary>
    [Fact]
    public void Popups_leave_one_per_frame_before_their_screen_does()
    {
        using var stage = new PanelStage();
        stage.Do("over a, over b on a, over c on a, over d on a, lock c, wait");
        stage.Notes.Clear();
        stage.Do("pop-all");
        Assert.Equal("a", stage.Stack);             // one of its popups is locked
        stage["a"].Hide(null);
        var begun = new List<string>();
        for (var frame = 0; frame < 20; frame++)
        {
            // Each entry joins the first letter of a note, which is the panel's name, with the
            // number of frames run so far. Index 0 holds what began within the calls above, so d0,
            // c1, b2 means one popup per frame.
            begun.AddRange(stage.Notes.Where(note => note.EndsWith("hide effect", StringComparison.Ordinal)).Select(note => $"{note[0]}{frame}"));
            stage.Notes.Clear();
            stage.Frame();
        }
        Assert.Equal(["d0", "c1", "b2"], begun[..3]);
        Assert.StartsWith("a", begun[3]);
        Assert.Equal("", stage.Seen);
        Assert.Equal(0, stage["a"].StackCount);
    }

    /// <summary>
    /// Each case throws from one moment of the panel's life. The calls to Do stand outside the try,
    /// so the exception has to come out of a frame and not out of the push or pop itself. The panel
    /// must still end up shown, and later gone.
    /// </summary>
    [Theory]
    [InlineData("will show")]
    [InlineData("before showing")]
    [InlineData("did show")]
    [InlineData("before hiding")]
    [InlineData("after hiding")]
    public void A_failing_callback_leaves_no_panel_halfway(string failing)
    {
        using var stage = new PanelStage();
        stage["a"].FailsAt = failing;
        var thrown = 0;
        stage.Do("over a");
        Settle();
        Assert.Equal("a", stage.Seen);
        stage.Do("pop");
        Settle();
        Assert.Equal(("", ""), (stage.Stack, stage.Seen));
        // FailsAt stays set, so 1 also shows that the failing step is not run a second time.
        Assert.Equal(1, thrown);

        // Used in place of the stage's Settle, because it catches frame by frame and so lets the
        // remaining frames run after a failure.
        void Settle()
        {
            for (var i = 0; i < 10; i++)
            {
                try { stage.Frame(); }
                catch (InvalidOperationException) { thrown++; }
            }
        }
    }

    /// <summary>
    /// Two pushes of a UseOnce template give two panels, and GetCachedPanel knows the later one.
    /// When that one is popped it is switched off first and destroyed some frames later, after
    /// which the cache is empty although the first panel still exists.
    /// </summary>
    [Fact]
    public void Panels_that_are_used_once_are_made_anew_and_go()
    {
        using var stage = new PanelStage();
        var made = 0;
        var template = new PanelTemplate<PanelController>("once", _ => made++) { UseOnce = true };
        var first = stage.Root.PushPanelToTop(template);
        var second = stage.Root.PushPanelToTop(template);
        Assert.NotSame(first, second);
        Assert.Same(second, stage.Root.GetCachedPanel(template));
        stage.Do("pop");
        stage.Frame();
        stage.Frame();
        Assert.False(second.Object.IsActive);
        Assert.True(second.Exists());
        stage.Settle();
        Assert.False(second.Exists());
        Assert.Null(stage.Root.GetCachedPanel(template));
        Assert.True(first.Exists());

        // Opened again while it hides, it stays.
        first.Hide(null);
        // Show comes before any frame has run, so it must call off both the hiding and the
        // destruction that would follow.
        first.Show(null);
        stage.Settle();
        Assert.True(first.Exists() && first.IsShowing);
        Assert.Equal(2, made);
    }

    /// <summary>
    /// Without UseOnce the second push gives the same panel back. PanelOrder counts up from 1 at
    /// the bottom, and Index counts down to 0 at the front: with screen, a and c stacked, the
    /// screen has order 1 and index 2, and c has order 3 and index 0.
    /// </summary>
    [Fact]
    public void Other_panels_are_built_once_and_their_order_counts_from_the_bottom()
    {
        using var stage = new PanelStage();
        var template = new PanelTemplate<PanelController>("screen", _ => { });
        var screen = stage.Root.PushPanelToTop(template);
        stage.Do("over a, over b on a, wait, pop");
        Assert.Same(screen, stage.Root.PushPanel(template, true, true, true));
        stage.Do("over a, over c");
        Assert.Equal((1, 2, 3), (screen.PanelOrder, stage["a"].PanelOrder, stage["c"].PanelOrder));
        Assert.Equal((2, 0), (screen.Index, stage["c"].Index));
    }

    /// <summary>Whatever is done at whatever moment: in the end the front panel is seen, and nothing that is not stacked.</summary>
    [Fact]
    public void No_order_of_commands_leaves_a_dead_end()
    {
        // Repeated entries weigh the choice: frame is 3 of 17, so time moves on a little between
        // commands and they often fall into a running effect. Verbs that need no panel ignore the
        // name put behind them.
        string[] verbs = ["over", "over", "replace", "cover", "replace-later", "cover-later", "instead", "pop", "pop-later", "pop-to-one", "pop-all", "pop-to", "close", "back", "frame", "frame", "frame"];
        // The fixed seed gives the same scripts in each run, so a failure can be repeated.
        var random = new Random(7);
        for (var round = 0; round < 1000; round++)
        {
            // The effects take 0 to 3 frames, and 0 switches them off altogether.
            using var stage = new PanelStage(random.Next(4));
            var script = string.Join(", ", Enumerable.Range(0, 25).Select(_ => $"{verbs[random.Next(verbs.Length)]} {(char)('a' + random.Next(5))}"));
            stage.Do(script);
            stage.Settle();
            // An empty stack is an empty string, which must become no names and not one empty
            // name.
            var stacked = stage.Stack.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            var seen = stage.Seen.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            Assert.True(seen.All(stacked.Contains) && stacked.Length == stacked.Distinct().Count(), $"{script}: {stage.Seen} of {stage.Stack}");
            // The last name is the front one. Those behind it may be seen or covered, depending on
            // the verbs, so nothing is asked of them here.
            Assert.True(stacked.Length == 0 || seen.Contains(stacked[^1]), $"{script}: the front one of {stage.Stack} is not seen");
            Assert.All(seen, name => Assert.False(stage[name].IsTransiting));
        }
    }
}
