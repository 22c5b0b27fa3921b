using System.Numerics;

namespace Varrow.Ui.Tests;

public sealed class ControlTests : IDisposable
{
    private static readonly Vector2 Middle = new(960, 540);

    private readonly HeadlessHost host = new();
    private readonly SceneObject canvas;

    public ControlTests()
    {
        canvas = host.World.MakeCanvas();
    }

    public void Dispose() => host.Dispose();

    private T Make<T>(float width = 200, float height = 100) where T : Component, new()
    {
        var rect = host.World.Create("made", canvas).MakeRect();
        rect.SizeDelta = new Vector2(width, height);
        rect.Object.Add<Image>();
        return rect.Object.Add<T>();
    }

    private Label Word(SceneObject parent, string text)
    {
        var label = host.World.Create(text, parent).Add<Label>();
        label.Text = text;
        return label;
    }

    private void Press()
    {
        host.World.Input.ReportPress(Middle);
        host.Frame();
    }

    private void Release()
    {
        host.World.Input.ReportRelease(Middle);
        host.Frame();
    }

    [Theory]
    [InlineData(true, true, 0.95f, 1)]
    [InlineData(false, true, 1, 1)]
    [InlineData(true, false, 0.95f, 0)]
    public void A_press_shrinks_the_button_until_the_release(bool enabledFX, bool interactable, float pressedScale, int clicks)
    {
        var button = Make<ExtButton>();
        (button.enabledFX, button.Interactable, button.hoveredScale) = (enabledFX, interactable, 1);
        button.follower = host.World.Create("follower", canvas).MakeRect();
        var heard = 0;
        button.Clicked += () => heard++;
        Press();
        Assert.Equal(new Vector2(pressedScale), button.Object.LocalScale);
        Assert.Equal(button.Object.LocalScale, button.follower.Object.LocalScale);
        Release();
        Assert.Equal(Vector2.One, button.Object.LocalScale);
        Assert.Equal(clicks, heard);
    }

    [Theory]
    [InlineData(300, 1)]
    [InlineData(50, ExtButton.PRESSED_SCALE)]
    public void A_pressed_button_comes_up_when_the_pointer_leaves_it(float way, float scale)
    {
        var button = Make<ExtButton>();
        Press();
        host.World.Input.ReportMove(Middle + new Vector2(way, 0));
        host.Run(0.2f);
        Assert.Equal(new Vector2(scale), button.Object.LocalScale);
    }

    [Fact]
    public void A_button_disabled_under_the_finger_is_grey_at_full_size_and_recovers()
    {
        var button = Make<ExtButton>();
        Press();
        button.enabledExt = false;
        host.Run(0.2f);
        Assert.Equal((Vector2.One, 1f, false), (button.Object.LocalScale, button.img!.Grey, button.enabledExt));
        Release();
        button.enabledExt = true;
        Assert.Equal(0, button.img.Grey);
    }

    [Fact]
    public void A_new_pivot_counts_from_the_next_press_and_moves_nothing()
    {
        var button = Make<ExtButton>();
        host.Frame();
        var corner = button.Object.ToWorldPoint(button.Rect.Min);
        button.pivotForScale = ExtButton.PivotForScale.TopLeft;
        host.Frame();
        Assert.Equal(new Vector2(0.5f), button.Rect.Pivot);
        Press();
        Assert.Equal(new Vector2(0, 1), button.Rect.Pivot);
        button.enabledExt = false;
        Assert.True(Vector2.Distance(corner, button.Object.ToWorldPoint(button.Rect.Min)) < 0.001f);
    }

    [Fact]
    public void A_price_moves_closer_without_its_icon_also_when_its_screen_was_closed()
    {
        var button = Make<BuyButtonTMP>();
        var row = host.World.Create("row", button.Object).Add<RowLayout>();
        row.Padding = new Margins(10, 2, 12, 3);
        button.imgCurrencyIcon = host.World.Create("icon", row.Object).Add<Image>();
        button.txtPrice = Word(row.Object, "60");
        var caption = Word(button.Object, "BUY");
        Assert.Equal(caption, button.label);

        button.ActiveIcon(false);
        Assert.Equal(new Margins(0, 2, 0, 3), row.Padding);
        button.Object.SetActive(false);
        button.ActiveIcon(true);
        Assert.Equal(new Margins(0, 2, 0, 3), row.Padding);
        button.Object.SetActive(true);
        Assert.Equal(new Margins(10, 2, 12, 3), row.Padding);
    }

    [Fact]
    public void What_is_refused_again_and_again_stays_in_its_place()
    {
        var rect = host.World.Create("refused", canvas).MakeRect();
        for (var clicks = 0; clicks < 5; clicks++)
        {
            KitMotion.Shake(rect);
            host.Run(0.1f);
        }
        host.Run(1);
        Assert.Equal(0, rect.AnchoredPosition.X, 3);
    }

    [Fact]
    public void A_tab_shows_its_contents_and_a_locked_one_only_tells()
    {
        canvas.Add<ToggleGroup>();
        var (first, second) = (Make<Tab>(), Make<Tab>());
        var content = host.World.Create("content", canvas);
        var instead = host.World.Create("instead", canvas);
        (second.Contents, second.DisabledContents) = ([content, null], [instead]);
        first.IsOn = true;
        second.Object.SetActive(false);
        second.Object.SetActive(true);
        Assert.Equal((false, true), (content.IsActive, instead.IsActive));

        var told = 0;
        (second.Lock, second.OnClickOnLock) = (true, () => told++);
        Press();
        Release();
        Assert.Equal((1, false, true), (told, second.IsOn, first.IsOn));
        second.Lock = false;
        Press();
        Release();
        Assert.Equal((1, true, false), (told, second.IsOn, first.IsOn));
        Assert.Equal((true, false), (content.IsActive, instead.IsActive));
    }

    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void Only_a_tab_that_can_be_opened_answers_the_pointer(bool isOn, bool isLocked, bool answers)
    {
        var tab = Make<Tab>();
        (tab.Image, tab.IsOn, tab.Lock) = (tab.Get<Image>(), isOn, isLocked);
        host.World.Input.ReportPointer(Middle);
        host.Frame();
        Assert.Equal((answers, answers), (tab.Image!.Shine > 0, host.World.Input.ShowsHand));
        Press();
        Assert.Equal((answers, 0), (tab.Object.LocalScale.X < 1, tab.Image.Shine));
        Release();
        Assert.Equal(1, tab.Object.LocalScale.X);
    }

    [Fact]
    public void A_switch_reports_only_changes_except_the_first_time()
    {
        var toggle = Make<CustomToggle>();
        toggle.mButton = Make<Button>();
        (toggle.mOnBtnPosition, toggle.mOffBtnPosition) = (host.World.Create("on", canvas), host.World.Create("off", canvas));
        toggle.mOnBtnPosition.LocalPosition = new Vector3(40, 0, 0);
        (toggle.mTxtObjects, toggle.mStringsEnable, toggle.mStringsDisable) = ([Word(canvas, "")], ["ON"], ["OFF"]);
        var heard = new List<bool>();
        toggle.onValueChanged += heard.Add;
        host.Frame();
        toggle.SetValue(false, false);
        toggle.SetValue(false, true);
        Press();
        Release();
        toggle.SetValue(true, false);
        Assert.Equal([false, true], heard);
        Assert.Equal("ON", toggle.mTxtObjects[0].Text);
        Assert.Equal(40, toggle.mButton.Rect.AnchoredPosition.X, 3);
    }
}
