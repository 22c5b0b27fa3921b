/*
 * Checks which object a pointer event reaches and when a press and release count as a click.
 * Presses, moves and wheel turns are reported to the stage's input and worked off by the frames of
 * its host, after which the tests look at click counters or at the calls that a Witness wrote
 * down. The first tests cover the order and the target of raw events, the middle ones the clicks
 * that are withheld because a button is new, resting or has a price, and the last ones hit testing
 * and switched-off controls. Time matters throughout: how long the host runs between two clicks
 * often decides the result.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

public class PointerTests
{
    /// <summary>
    /// Writes down the pointer calls it gets as "name.call". Witnesses that are given the same list
    /// show the order of calls across objects, not just within one.
    /// </summary>
    private sealed class Witness : Component, IPointerDown, IPointerUp, IPointerClick, IPointerHover, IDragHandler, IWheelHandler
    {
        /// <summary>
        /// Empties the list as it reads it, so the next check sees only what came after this one.
        /// </summary>
        public static string Join(List<string> calls)
        {
            var all = string.Join(" ", calls);
            calls.Clear();
            return all;
        }

        public List<string> Calls { get; set; } = [];
        private void Note(string call) => Calls.Add(Object.Name + "." + call);
        public void OnPointerDown(PointerEvent pointer) => Note("down");
        public void OnPointerUp(PointerEvent pointer) => Note("up");
        public void OnPointerClick(PointerEvent pointer) => Note("click");
        public void OnPointerEnter(PointerEvent pointer) => Note("enter");
        public void OnPointerExit(PointerEvent pointer) => Note("exit");
        public void OnBeginDrag(PointerEvent pointer) => Note("begin");
        public void OnDrag(PointerEvent pointer) => Note("drag");
        public void OnEndDrag(PointerEvent pointer) => Note("end");
        public void OnWheel(PointerEvent pointer) => Note("wheel" + pointer.Wheel);
    }

    /// <summary>
    /// The middle of a 1920 x 1080 screen, which is 0, 0 for the places given to the stage.
    /// </summary>
    private static string? Hit(UiStage stage) => PointerEvents.Of(stage.World).HitAt(new Vector2(960, 540))?.Name;

    [Fact]
    public void A_press_belongs_to_its_widget_until_the_release()
    {
        using var stage = new UiStage();
        var calls = new List<string>();
        stage.Add<Witness>("a", x: -100).Calls = calls;
        stage.Add<Witness>("b", x: 100).Calls = calls;

        stage.Press(-100, 0);
        stage.Release(-100, 0);
        Assert.Equal("a.enter a.down a.up a.click", Witness.Join(calls));
        // The pointer already rests on "a", so no second enter comes with this press.
        stage.Press(-100, 0);
        stage.MoveTo(100, 0);
        Assert.Equal("a.down a.exit a.begin a.drag", Witness.Join(calls));
        // While "a" holds the press, "b" is not even told that the pointer is over it. Its enter
        // comes only after the release, and "a" gets no click because the press became a drag.
        stage.Release(100, 0);
        Assert.Equal("a.up a.end b.enter", Witness.Join(calls));

        // Something opens over the widget while the button is down: the click still counts.
        stage.Press(100, 0);
        var cover = stage.Box("cover", width: 1000, height: 1000).Object.Add<TouchArea>();
        stage.Release(100, 0);
        Assert.Equal("b.down b.up b.click b.exit", Witness.Join(calls));
        // The cover has no use for the click and is no child of "b", so the click ends there and
        // reaches no witness.
        stage.Click(100, 0);
        Assert.Empty(calls);
        cover.Object.Destroy();

        // The pressed widget goes away: nobody is clicked.
        stage.Press(-100, 0);
        // Child 0 is "a", the first one made on the canvas.
        stage.Canvas.Object.Children[0].SetActive(false);
        stage.Release(-100, 0);
        Assert.DoesNotContain("click", Witness.Join(calls));
    }

    [Fact]
    public void Events_go_to_the_nearest_that_has_use_for_them()
    {
        using var stage = new UiStage();
        var calls = new List<string>();
        var list = stage.Add<Witness>("list", width: 400, height: 400);
        list.Calls = calls;
        var clicks = 0;
        stage.Add<Button>("button", list.Object).Clicked += () => clicks++;
        // The icon lies on top and is what the pointer hits. It handles nothing, so events climb
        // to its parents: the click stops at the button, while enter, drag and wheel go on to the
        // list.
        stage.Box("icon", list.Object.Children[0], width: 20, height: 20).Object.Add<Image>();

        stage.Click(0, 0);
        Assert.Equal(1, clicks);
        Assert.Equal("list.enter", Witness.Join(calls));
        stage.Press(0, 0);
        // Five units are too short for a drag, so nobody hears of the move.
        stage.MoveTo(5, 0);
        Assert.Equal("", Witness.Join(calls));
        stage.MoveTo(0, 30);
        stage.Release(0, 30);
        Assert.Equal("list.begin list.drag list.end", Witness.Join(calls));
        Assert.Equal(1, clicks);                // a list dragged by its button
        stage.Input.ReportWheel(-2);
        stage.Host.Frame();
        Assert.Equal("list.wheel-2", Witness.Join(calls));

        // What is switched off lets everything pass.
        stage.Add<Witness>("off", list.Object, width: 400, height: 400).Enabled = false;
        stage.Input.ReportWheel(1);
        stage.Press(0, 0);
        Assert.Equal("list.down list.wheel1", Witness.Join(calls));
    }

    [Fact]
    public void A_press_and_release_within_one_frame_is_a_click()
    {
        using var stage = new UiStage();
        var clicks = 0;
        stage.Add<Button>("button").Clicked += () => clicks++;
        // All three pairs are reported before the first frame. They must be queued and played one
        // after another; if a frame looked only at the latest state of the button, the clicks
        // would be lost.
        for (var i = 0; i < 3; i++)
        {
            stage.Input.ReportPress(new Vector2(960, 540));
            stage.Input.ReportRelease(new Vector2(960, 540));
        }
        for (var i = 0; i < 6; i++) stage.Host.Frame();
        Assert.Equal(3, clicks);

        // The window loses the focus while the button is held.
        stage.Press(0, 0);
        stage.Host.Frame();
        // Losing the focus ends the hold without a click, so the counter stays at 3.
        stage.World.Life.ReportFocus(false);
        stage.Host.Frame();
        Assert.Equal((3, false), (clicks, stage.Input.IsHeld));

        // It loses it in the very moment of the press: no release will ever come.
        stage.Input.ReportPress(new Vector2(960, 540));
        stage.World.Life.ReportFocus(true);
        stage.World.Life.ReportFocus(false);
        stage.Host.Frame();
        stage.Host.Frame();
        Assert.Equal((3, false), (clicks, stage.Input.IsHeld));
    }

    /// <summary>
    /// The later button is refused only while the click is both soon and near. After 0.6 seconds,
    /// or just beyond DragDistance, it answers; at 0.4 seconds and one unit less it does not.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0, 0)]
    [InlineData(0.4f, PointerEvents.DragDistance - 1, 0)]
    [InlineData(0.6f, 0, 1)]
    [InlineData(0.1f, PointerEvents.DragDistance + 1, 1)]
    public void A_double_click_is_not_meant_for_a_button_that_came_after_its_first_half(float seconds, float distance, int expected)
    {
        using var stage = new UiStage();
        var list = stage.Add<Witness>("list", width: 400, height: 400);
        var (first, later) = (0, 0);
        var button = stage.Add<Button>("first", list.Object);
        button.Clicked += () => first++;
        stage.Click(0, 0);
        // This second click follows at once and still counts, as the button is the same one: hence
        // the 2 expected for "first".
        stage.Click(0, 0);
        button.Object.SetActive(false);
        stage.Add<Button>("later", list.Object).Clicked += () => later++;

        stage.Host.Run(seconds);
        stage.Click(distance, 0);
        Assert.Equal((2, expected), (first, later));

        // The list below it is dragged all the same.
        list.Calls.Clear();
        stage.Press(distance, 0);
        stage.MoveTo(distance, 50);
        Assert.Equal("list.begin list.drag", Witness.Join(list.Calls));
    }

    /// <summary>However late the press ends, the player had not seen yet that it would count.</summary>
    [Fact]
    public void A_press_clicks_nothing_that_did_not_answer_when_it_began()
    {
        // A press is judged by the state of the control when it begins. Hold makes everything
        // answer during the press and waits until any rest is over, so a check made at the release
        // would wrongly let these clicks through.
        using var stage = new UiStage();
        var clicks = 0;
        var group = stage.Canvas.Object.Add<CanvasGroup>();
        var button = stage.Add<Button>("button");
        button.RestSeconds = PointerEvents.DoubleClickSeconds;
        button.Clicked += () => clicks++;
        var toggle = stage.Add<Toggle>("toggle", x: 200);
        void Hold(float x)
        {
            stage.Press(x, 0);
            group.Interactable = true;
            stage.Host.Run(PointerEvents.DoubleClickSeconds);
            stage.Release(x, 0);
        }

        stage.Click(0, 0);
        // Pressed while the button rests from the click just before, so it does not count although
        // the rest is over at the release.
        Hold(0);
        Assert.Equal(1, clicks);
        group.Interactable = false;
        Hold(0);
        group.Interactable = false;
        Hold(200);
        Assert.Equal((1, false), (clicks, toggle.IsOn));
        // The group has been interactable since the last Hold and the button has rested, so now
        // both presses count.
        Hold(0);
        Hold(200);
        Assert.Equal((2, true), (clicks, toggle.IsOn));
    }

    [Fact]
    public void However_long_a_press_was_held_a_quick_second_one_hits_nothing_that_it_has_brought()
    {
        using var stage = new UiStage();
        var (first, next, clicks) = (stage.Add<Button>("first"), stage.Add<Button>("next"), 0);
        next.Object.SetActive(false);
        first.Clicked += () => next.Object.SetActive(true);
        next.Clicked += () => clicks++;
        // The press lasts a second, longer than a double click may take. The second click is still
        // refused, so the time is counted from the release, which is when "next" appeared.
        stage.Press(0, 0);
        stage.Host.Run(1);
        stage.Release(0, 0);
        stage.Host.Run(0.1f);
        stage.Click(0, 0);
        Assert.Equal(0, clicks);
        stage.Host.Run(1);
        stage.Click(0, 0);
        Assert.Equal(1, clicks);
    }

    /// <param name="buttons">What lies under the pointer at each click: a (g)ift, a (p)rice, or a gap between them.</param>
    /// <param name="expected">Those that answered.</param>
    [Theory]
    [InlineData("gg", "gg")]
    [InlineData("g gg", "ggg")]
    [InlineData("gp", "g")]
    [InlineData("g p", "g")]
    [InlineData("pg", "p")]
    [InlineData(" g", "")]
    public void Quick_clicks_all_count_on_buttons_that_only_give(string buttons, string expected)
    {
        // Clicks follow each other by 0.1 seconds, and a new button lies under each one that is
        // not a gap. A gift answers in a quick series that began with a gift, even across a gap
        // ("g gg"), but not after a price or after a click on nothing. A price answers only as the
        // first of the series.
        using var stage = new UiStage();
        stage.Host.Run(1);
        var answered = "";
        foreach (var kind in buttons)
        {
            if (kind == ' ') stage.Click(0, 0);
            else
            {
                var button = stage.Add<Button>("button");
                button.OnlyGives = kind == 'g';
                // The loop variable is new in each round, so a button adds its own letter.
                button.Clicked += () => answered += kind;
                stage.Click(0, 0);
                button.Object.SetActive(false);
            }
            stage.Host.Run(0.1f);
        }
        Assert.Equal(expected, answered);
    }

    /// <param name="between">Seconds from one click to the next, all at the same place.</param>
    /// <param name="isSame">The price comes on the very button that was clicked for nothing before.</param>
    /// <param name="expected">The click that pays.</param>
    [Theory]
    [InlineData(1, false, 5)]
    [InlineData(0.4f, false, 12)]
    [InlineData(0.4f, true, 12)]
    [InlineData(1.3f, false, 1)]
    [InlineData(1.3f, true, 1)]
    public void Clicks_that_go_on_pay_no_price_that_came_in_their_place(float between, bool isSame, int expected)
    {
        // The wait is one of time, not of a number of clicks: at 1 second apart the fifth click
        // pays, after 5 seconds, and at 0.4 seconds the twelfth, after 4.8. A pause of 1.3 seconds
        // ends the series, so the very next click pays.
        using var stage = new UiStage();
        var (clicks, paidAt) = (0, 0);
        var price = stage.Add<Button>("price");
        // Keeps the number of the first click that paid; zero means that none has yet.
        price.Clicked += () => { if (paidAt == 0) paidAt = clicks; };
        // Made after the price, this button lies over it and takes the first click until it is
        // hidden.
        var before = isSame ? price : stage.Add<Button>("before");
        stage.Click(0, 0);
        if (!isSame) before.Object.SetActive(false);
        (price.Costs, paidAt) = (true, 0);
        // The bound of 20 lets the test fail instead of running forever when no click pays.
        while (paidAt == 0 && clicks < 20)
        {
            stage.Host.Run(between);
            clicks++;
            stage.Click(0, 0);
        }
        Assert.Equal(expected, paidAt);
    }

    [Fact]
    public void Hammering_on_a_price_pays_once_until_it_rests()
    {
        // The clicks go on for 2.7 seconds, far longer than the rest, yet only the first pays: a
        // click during the rest starts it anew. Only the longer pause of 0.6 seconds after the
        // loop lets the next one pay.
        using var stage = new UiStage();
        var paid = 0;
        var button = stage.Add<Button>("button");
        (button.Costs, button.RestSeconds) = (true, PointerEvents.DoubleClickSeconds);
        button.Clicked += () => paid++;
        for (var clicks = 0; clicks < 10; clicks++)
        {
            stage.Click(0, 0);
            stage.Host.Run(0.3f);
        }
        Assert.Equal(1, paid);
        stage.Host.Run(0.3f);
        stage.Click(0, 0);
        Assert.Equal(2, paid);
    }

    /// <summary>It shrinks under a press: at its edge the pointer leaves it for a moment.</summary>
    [Fact]
    public void A_price_that_slid_under_the_pointer_takes_no_first_click_at_its_edge_either()
    {
        using var stage = new UiStage();
        var paid = 0;
        var price = stage.Add<Button>("price", x: 200);
        price.Costs = true;
        price.Clicked += () => paid++;
        stage.Point(0, 0);
        // The price now slides under a pointer that stands still. The three seconds that follow
        // are not enough to make it answer; the first press on it is still swallowed.
        price.RestAfterSliding();
        price.Rect.AnchoredPosition = Vector2.Zero;
        stage.Host.Run(3);
        stage.Press(0, 0);
        // Leaves the button and comes back with the press held, which must not pass for a fresh
        // arrival of the pointer.
        stage.MoveTo(60, 0);
        stage.MoveTo(0, 0);
        stage.Release(0, 0);
        Assert.Equal(0, paid);
        stage.Host.Run(1);
        stage.Click(0, 0);
        Assert.Equal(1, paid);
    }

    [Fact]
    public void In_a_small_window_a_trembling_hand_clicks_and_what_a_drag_brings_is_not_clicked_at_once()
    {
        using var stage = new UiStage();
        // At this size a pixel is 1920 / 800 = 2.4 canvas units. A move of 11 pixels, or 26.4
        // units, still clicks, and 13 pixels make a drag.
        stage.Input.ScreenSize = new Vector2(800, 450);
        var (answered, at) = ("", stage.Input.ScreenSize / 2);
        var list = stage.Add<Witness>("list", width: 900, height: 900);
        var buttons = new[] { "first", "next" }.Select(name => stage.Add<Button>(name, list.Object)).ToArray();
        foreach (var button in buttons) button.Clicked += () => answered += button.Object.Name;
        buttons[1].Object.SetActive(false);

        Press(11);
        Assert.Equal("first", answered);
        stage.Host.Run(1);
        Press(13);
        // Stands for what a drag may bring: another button takes the place of the first, and the
        // press that follows at once must not count.
        buttons[0].Object.SetActive(false);
        buttons[1].Object.SetActive(true);
        Press(0);
        Assert.Equal("first", answered);

        // Works in pixels of the window and moves "at" along, so a press starts where the last one
        // ended.
        void Press(float way)
        {
            stage.Input.ReportPress(at);
            stage.Host.Frame();
            stage.Input.ReportMove(at += new Vector2(0, way));
            stage.Host.Frame();
            stage.Input.ReportRelease(at);
            stage.Host.Frame();
        }
    }

    [Fact]
    public void Clicks_faster_than_the_frames_leave_no_long_queue()
    {
        using var stage = new UiStage();
        var clicks = 0;
        stage.Add<Button>("button").Clicked += () => clicks++;
        for (var i = 0; i < 1000; i++)
        {
            stage.Input.ReportPress(new Vector2(960, 540));
            stage.Input.ReportRelease(new Vector2(960, 540));
        }
        for (var i = 0; i < 30; i++) stage.Host.Frame();
        // The 1000 pairs do not all wait their turn. At least 10 clicks are played, and once the
        // 30 frames are over nothing is left: one more frame adds no click and the button is not
        // held.
        Assert.InRange(clicks, 10, 30);
        var before = clicks;
        stage.Host.Frame();
        Assert.Equal((before, false), (clicks, stage.Input.IsHeld));
    }

    [Fact]
    public void What_is_drawn_last_is_hit_first()
    {
        using var stage = new UiStage();
        var below = stage.Box("below");
        below.Object.Add<Image>();
        var above = stage.Box("above");
        above.Object.Add<Image>();
        var group = above.Object.Add<CanvasGroup>();
        // Both boxes cover the middle; the one made later is drawn later and wins.
        Assert.Equal("above", Hit(stage));

        below.Object.MoveToFront();
        Assert.Equal("below", Hit(stage));
        var canvas = above.Object.Add<Canvas>();
        // An order has no effect until HasOwnOrder is set, so "below", now the last sibling, keeps
        // the hit.
        canvas.Order = 3;
        Assert.Equal("below", Hit(stage));      // a canvas without an order of its own belongs to the one around it
        canvas.HasOwnOrder = true;
        Assert.Equal("above", Hit(stage));

        group.Alpha = 0;
        Assert.Equal("above", Hit(stage));      // a transparent catcher
        group.Interactable = false;
        Assert.Equal("above", Hit(stage));
        // Of the three switches of the group only this one lets the pointer through; alpha and
        // Interactable leave the hit as it was.
        group.CatchesTouches = false;
        Assert.Equal("below", Hit(stage));

        // The box reaches 50 units to each side, so at 60 it misses the middle and at 40 it still
        // covers it.
        below.AnchoredPosition = new Vector2(60, 0);
        Assert.Null(Hit(stage));
        below.AnchoredPosition = new Vector2(40, 0);
        Assert.Equal("below", Hit(stage));
        // The clip spans 45 to 55, so nothing inside it can be hit at 0, however large it is.
        var clip = stage.Box("clip", width: 10, height: 10, x: 50);
        clip.Object.Add<ClipArea>();
        below.Object.SetParent(clip.Object);
        Assert.Null(Hit(stage));
    }

    /// <summary>Each of them puts something else under a pointer that stands still.</summary>
    [Fact]
    public void A_resting_pointer_notices_every_change()
    {
        using var stage = new UiStage();
        var calls = new List<string>();
        var (a, b) = (stage.Add<Witness>("a"), stage.Add<Witness>("b"));
        a.Calls = b.Calls = calls;
        var (below, above) = (a.Object, b.Object);
        var image = above.Get<Image>()!;
        var (group, canvas, clip) = (above.Add<CanvasGroup>(), above.Add<Canvas>(), stage.Box("clip", width: 10, height: 10, x: 200).Object);
        clip.Add<ClipArea>();
        canvas.HasOwnOrder = true;
        // Off the middle on purpose: scaled to 0.1, the upper box reaches only 5 units to each
        // side and so leaves the pointer at 20.
        stage.Point(20, 0);
        Assert.Equal("b.enter", Witness.Join(calls));

        // Called with false, a change brings "a" under the pointer, and with true it gives the
        // place back to "b". It has to undo itself fully, as the next one starts from the state it
        // leaves.
        Action<bool>[] changes =
        [
            isOver => above.SetActive(isOver),
            isOver => image.Enabled = isOver,
            isOver => image.CatchesTouches = isOver,
            isOver => group.CatchesTouches = isOver,
            isOver => canvas.CatchesTouches = isOver,
            isOver => canvas.Order = isOver ? 0 : -1,
            isOver => (isOver ? above : below).MoveToFront(),
            isOver => above.Rect!.AnchoredPosition = new Vector2(isOver ? 0 : 300, 0),
            isOver => above.LocalScale = new Vector2(isOver ? 1 : 0.1f),
            isOver => above.Rect!.Pivot = new Vector2(isOver ? 0.5f : 3),
            isOver => above.SetParent(isOver ? stage.Canvas.Object : clip),
        ];
        foreach (var change in changes)
            foreach (var isOver in (bool[])[false, true])
            {
                change(isOver);
                // Only a frame passes and no move is reported, so the enter must come from the
                // change itself.
                stage.Host.Frame();
                Assert.EndsWith(isOver ? "b.enter" : "a.enter", Witness.Join(calls));
            }
    }

    [Fact]
    public void A_cover_of_four_parts_lets_touches_through_its_hole()
    {
        using var stage = new UiStage();
        var clicks = 0;
        stage.Add<Button>("button", width: 300).Clicked += () => clicks++;
        // The two parts cover -1050 to -50 and 50 to 1050. The button reaches from -150 to 150, so
        // the click at 0 goes through the hole and the one at 100 lands on a dark part.
        foreach (var x in new[] { -550, 550 }) stage.Box("dark", x: x, width: 1000, height: 1080).Object.Add<Image>();
        stage.Box("hole").Object.Add<Image>().CatchesTouches = false;
        stage.Click(0, 0);
        stage.Click(100, 0);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Groups_and_switches_stop_controls_but_not_raw_events()
    {
        using var stage = new UiStage();
        var calls = new List<string>();
        var clicks = 0;
        var button = stage.Add<Button>("button");
        button.Clicked += () => clicks++;
        // On the same object as the button, the witness gets the raw click even when the button
        // ignores it.
        button.Object.Add<Witness>().Calls = calls;
        var group = stage.Canvas.Object.Add<CanvasGroup>();

        group.Interactable = false;
        stage.Click(0, 0);
        Assert.Equal(0, clicks);
        Assert.Contains("button.click", calls);
        Assert.False(stage.Input.ShowsHand);
        group.Interactable = true;
        // Changes the look only: the button turns grey but still clicks and still shows the hand.
        button.LooksEnabled = false;
        stage.Click(0, 0);
        Assert.Equal(1, clicks);
        Assert.Equal(1, button.Target!.Grey);
        Assert.True(stage.Input.ShowsHand);
        button.Interactable = false;
        stage.Click(0, 0);
        Assert.Equal(1, clicks);
        // Called from code, a click counts even though the button does not answer the pointer.
        button.Click();
        Assert.Equal(2, clicks);
    }
}
