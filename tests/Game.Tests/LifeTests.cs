using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public sealed class LifeTests
{
    /// <summary>The life itself fails on an empty visit, and on a purse that loses or doubles anything.</summary>
    [Fact]
    public void Who_comes_for_ten_minutes_a_day_gets_home_within_four_days()
    {
        using var life = new Life(RealContent.Pack, Habit.Find("light")!, 1);
        while (life.Days < 4)
        {
            life.Sleep();
            life.LiveDay();
        }
        Assert.InRange(GameData.getInstance().playTrackingGroup.PrestigateCount, 1, 2);
    }
}
