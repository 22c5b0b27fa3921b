/*
 * Runs a linear tween from 0 to 1 for some seconds and compares the value it last set.
 */
namespace Varrow.Engine.Tests;

public class TweenTests
{
    /// <summary>A value on its way from 0 to 1 in a second, after some seconds.</summary>
    [Theory]
    [InlineData(false, false, 0.25f, 0.25f)]
    [InlineData(false, false, 3, 1)]
    [InlineData(true, false, 1.25f, 0.25f)]
    [InlineData(true, true, 1.25f, 0.75f)]
    [InlineData(true, true, 2.25f, 0.25f)]
    [InlineData(true, false, 101.25f, 0.25f)]
    public void A_value_goes_once_or_again_and_again(bool forever, bool swings, float seconds, float expected)
    {
        using var host = new HeadlessHost();
        var value = -1f;
        var tween = host.World.Tweens.Value(0, 1, 1, v => value = v).With(Easing.Linear);
        if (forever) tween.Forever(swings);
        host.Run(seconds, 0.05f);
        // Swinging turns back at each end: 1.25 s gives 0.75 and 2.25 s gives 0.25. Without it the
        // value starts again at 0, also after a hundred rounds.
        Assert.Equal(expected, value, 0.001f);
        Assert.Equal(!forever && seconds > 1, tween.IsOver);
    }
}
