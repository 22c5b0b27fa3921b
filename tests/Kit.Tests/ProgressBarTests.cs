/*
 * Checks fill and text of three kinds of progress bar, each of which Make builds with its pictures
 * and labels on a canvas of its own in one headless host.
 */
namespace Varrow.Ui.Tests;

public sealed class ProgressBarTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    private T Make<T>() where T : ProgressBar, new()
    {
        var canvas = host.World.Create("canvas");
        canvas.MakeRect().SizeDelta = new System.Numerics.Vector2(200, 100);
        Image Picture(string name) => host.World.Create(name, canvas).Add<Image>();
        return canvas.Add<T>(b =>
        {
            (b.imgBackground, b.imgProgressValue, b.minFill) = (Picture("back"), Picture("fill"), 0.1f);
            (b.txtProgessValue, b.txtRank) = (host.World.Create("text", canvas).Add<Label>(), host.World.Create("rank", canvas).Add<Label>());
        });
    }

    /// <summary>
    /// The fill is value / total, as in 3 / 10 = 0.3, but not below minFill, so 1 / 100 gives 0.1.
    /// At value 0 ProgressBar still shows 0.1, the other two nothing. The text stays off until the
    /// total is set.
    /// </summary>
    [Theory]
    [InlineData(3, 10, 0.3f, 0.3f, "3/10")]
    [InlineData(1, 100, 0.1f, 0.1f, "1/100")]
    [InlineData(0, 100, 0.1f, 0, "0/100")]
    [InlineData(2.5f, 10, 0.25f, 0.25f, "2.5/10")]
    public void Value_and_total_show_in_any_order(float value, float total, float fill, float fill2, string text)
    {
        foreach (var (bar, wanted) in new (ProgressBar, float)[] { (Make<ProgressBar>(), fill), (Make<ProgressBar2>(), fill2), (Make<NoFillProgressBar2>(), fill2) })
        {
            bar.value = value;
            Assert.False(bar.txtProgessValue.Enabled);
            bar.total = total;
            Assert.True(bar.txtProgessValue.Enabled);
            Assert.Equal((wanted, text), (MathF.Round(bar.fillAmount, 4), bar.txtProgessValue.Text));
        }
    }

    [Fact]
    public void Ranks_from_0_are_written_and_a_countdown_tells_what_remains()
    {
        var bar = Make<ProgressBar2>();
        bar.rank = -1;
        Assert.False(bar.txtRank!.Enabled);
        bar.rank = 0;
        Assert.Equal((true, "0"), (bar.txtRank.Enabled, bar.txtRank.Text));
        bar.isTimeCountdown = true;
        (bar.total, bar.value) = (100, 25);
        // Of 100 seconds 75 remain, written as 01:15. The fill is still value / total = 0.25,
        // which a float holds exactly, so no rounding is needed.
        Assert.Equal((0.75f, "01:15"), (1 - bar.fillAmount, bar.txtProgessValue.Text));
    }
}
