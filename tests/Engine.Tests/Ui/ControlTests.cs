/*
 * Operates toggles, buttons, sliders, dropdowns and text fields as a player would, through the
 * pointer and key reports of a UiStage. Positions are measured from the middle of the stage, so a
 * widget added without a position is hit at 0, 0. The tests compare the events that were raised as
 * well as the final state, since an event too many is a failure too.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

public class ControlTests
{
    [Theory]
    [InlineData(false, "a", "a on")]
    [InlineData(false, "a a", "a on")]
    [InlineData(true, "a a", "a on, a off")]
    [InlineData(false, "a b", "a on, a off, b on")]
    [InlineData(false, "a b a", "a on, a off, b on, b off, a on")]
    public void Toggles_of_a_group_raise_only_real_changes(bool allowsNone, string clicks, string raised)
    {
        using var stage = new UiStage();
        var group = stage.Canvas.Object.Add<ToggleGroup>(g => g.AllowsNone = allowsNone);
        var calls = new List<string>();
        var toggles = new[] { "a", "b" }.ToDictionary(name => name, name =>
        {
            var toggle = stage.Add<Toggle>(name, x: name == "a" ? -100 : 100);
            toggle.Group = group;
            toggle.Changed += on => calls.Add($"{name} {(on ? "on" : "off")}");
            return toggle;
        });
        foreach (var name in clicks.Split(' ')) stage.Click(name == "a" ? -100 : 100, 0);
        Assert.Equal(raised, string.Join(", ", calls));

        calls.Clear();
        // Whatever the clicks left behind, "b" goes on and "a" goes off without an event. Setting
        // IsOn to the value it already has is silent as well.
        toggles["b"].SetQuietly(true);
        toggles["b"].IsOn = true;
        Assert.Empty(calls);
        Assert.Equal(toggles["b"], group.On);
        Assert.False(toggles["a"].IsOn);
    }

    [Fact]
    public void A_button_that_was_away_for_a_moment_knows_the_pointer_that_rests_on_it()
    {
        using var stage = new UiStage();
        var button = stage.Add<Button>("button");
        stage.Point(0, 0);
        button.Object.SetActive(false);
        // The pointer does not move again before the check, so the button has to find out by
        // itself that it is hovered.
        button.Object.SetActive(true);
        Assert.True(button.IsHovered);
        stage.Press(0, 0);
        Assert.True(button.IsHeldDown);
        foreach (var isThere in new[] { false, true }) button.Object.SetActive(isThere);
        Assert.True(button.IsHeldDown);
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_keeps_to_its_range()
    {
        using var stage = new UiStage();
        var slider = stage.Add<Slider>("slider", width: 200);
        slider.Handle = stage.Box("handle", slider.Object);
        (slider.IsWhole, slider.Max) = (true, 10);
        var values = new List<float>();
        slider.Changed += values.Add;
        // The track reaches from -100 to 100. At 0 the value is 5, at 41 it is 7.05 and at 42 it
        // is 7.1; both round to 7, so only one change is raised. 500 is held at 10.
        stage.Press(0, 0);
        stage.MoveTo(41, 0);
        stage.MoveTo(42, 0);
        stage.MoveTo(500, 0);
        stage.Release(500, 0);
        // Lowering Max pulls the value from 10 to 4 and raises a change. The handle stays at the
        // right end, as 4 of 4 is still full.
        slider.Max = 4;
        Assert.Equal([5, 7, 10, 4], values);
        Assert.Equal(100, slider.Handle.Object.LocalPosition.X);
    }

    [Fact]
    public void A_list_unfolds_and_closes_by_a_choice_or_a_press_elsewhere()
    {
        using var stage = new UiStage();
        var dropdown = stage.Add<Dropdown>("dropdown");
        dropdown.List = new Template("list", item => item.Add<ColumnLayout>()) { Size = new Vector2(0, 300) };
        dropdown.Row = new Template("row", item =>
        {
            item.Add<Image>();
            item.Add<Button>();
            item.World.Create("text", item).Add<Label>();
        })
        { Size = new Vector2(100, 50) };
        dropdown.Options = ["one", "two", "three"];
        var chosen = new List<int>();
        dropdown.Changed += chosen.Add;
        var below = 0;
        stage.Add<Button>("below", x: 400).Clicked += () => below++;

        stage.Click(0, 0);
        Assert.True(dropdown.IsOpen);
        // The press that closes the list is used up by that and must not click the button lying
        // under the pointer.
        stage.Click(400, 0);
        Assert.False(dropdown.IsOpen);
        Assert.Equal(0, below);
        stage.Click(0, 0);
        // The list begins at -50 and its rows are 50 high, so 75 further down is the middle of the
        // second row, index 1.
        stage.Click(0, -50 - 75);
        Assert.False(dropdown.IsOpen);
        Assert.Equal([1], chosen);
    }

    [Fact]
    public void A_text_field_takes_letters_keys_and_the_clipboard()
    {
        using var stage = new UiStage();
        var field = stage.Add<TextField>("field", width: 200);
        field.Label = stage.Box("label", field.Object, width: 200).Object.Add<Label>(l => (l.IsPlain, l.Align, l.Size) = (true, Align.Left, 20));
        field.MaxLength = 12;
        Type("x");
        Assert.Equal("", field.Text);           // nobody has pressed it yet
        stage.Click(0, 0);
        Type("añoé<b>");
        Assert.Equal("añoé<b>", field.Text);
        Key(EditKey.Home);
        Key(EditKey.Right, true);
        Key(EditKey.Right, true);
        Key(EditKey.Cut);
        Assert.Equal(("oé<b>", "añ"), (field.Text, stage.Platform.Clipboard));
        Key(EditKey.End);
        Key(EditKey.Backspace);
        // The line break is dropped. Four letters are in the field and 12 are allowed, so only the
        // first eight digits fit.
        stage.Platform.Clipboard = "12\r\n34567890";
        Key(EditKey.Paste);
        Assert.Equal("oé<b12345678", field.Text);
        // The label begins at -100, so 21 further right lies just past the second letter. The
        // caret goes there, and Delete takes the "<".
        stage.Click(-100 + 21, 0);              // letters are 10 wide
        Key(EditKey.Delete);
        Assert.Equal("oéb12345678", field.Text);
        Key(EditKey.SelectAll);
        Type("ü");
        Assert.Equal("ü", field.Text);
        stage.Click(500, 500);
        Assert.False(field.HasFocus);

        void Type(string letters)
        {
            foreach (var letter in letters) stage.Input.ReportText(letter);
            stage.Host.Frame();
        }

        // Reports one key and runs a frame to handle it. With selects the caret stretches the
        // selection as it moves.
        void Key(EditKey key, bool selects = false)
        {
            stage.Input.ReportKey(key, selects);
            stage.Host.Frame();
        }
    }
}
