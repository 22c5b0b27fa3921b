/*
 * Checks the arithmetic of upgrades: how an attribute grows with the level and when it is
 * unlocked, how BuffData adds up, and how BonusData turns points into units. The numbers are made
 * up in the tests, so no sheet is needed.
 */
namespace Varrow.Rules.Tests;

public class UpgradeTests
{
    private sealed class Thing : UpgradableData
    {
        public Thing(params Attribute[] pAttributes) : base(1) => getAttributes().AddRange(pAttributes);
    }

    [Theory]
    [InlineData(0, 0, 8, 0)]
    [InlineData(1, 0, 10, 10)]
    [InlineData(10, 0, 28, 28)]
    [InlineData(10, 5, 15, 15)]
    public void Attributes_follow_the_level(int level, float cap, float value, float valueIfUnlocked)
    {
        using var run = new TestRun();
        // The value is 10 at level 1 and moves by 2 a level: 8 at level 0 and 28 at level 10. A
        // cap of 5 limits the growth, giving 15, and 0 means no cap. Level 0 is below the unlock
        // level 1, hence 0 if only unlocked ones count.
        var thing = new Thing(new Attribute(7, 10, 1, 2, cap));
        thing.setLevel(level);
        Assert.Equal((value, valueIfUnlocked), (thing.GetAttributeValue(7, false), thing.GetAttributeValue(7, true)));
    }

    [Fact]
    public void What_is_not_unlocked_is_passed_over()
    {
        using var run = new TestRun();
        // The first has value 1 from level 5, the second value 2 from level 3. At level 4 only the
        // second is unlocked; at 5 the first in the list wins again.
        var thing = new Thing(new Attribute(7, 1, 5), new Attribute(7, 2, 3));
        thing.setLevel(4);
        Assert.Equal((1, 2), (thing.GetAttribute(7, false)!.value, thing.GetAttribute(7, true)!.value));
        thing.levelUp();
        Assert.Equal(1, thing.GetAttribute(7, true)!.value);
        Assert.Null(thing.GetAttribute(8, false));
    }

    [Fact]
    public void Bonus_sets_sum_and_the_shared_empty_one_stays_empty()
    {
        var set = new BuffData().setAttribute(98, 10).addAttribute(102, 5).addAttribute(102, 1);
        // 10 for 98 and 5 + 1 for 102; 101 was not set and adds nothing.
        Assert.Equal(16, set.getAttribute(98, 102, 101));
        var other = new BuffData().setAttribute(98, 1);
        // The factor comes on top of the whole: 6 * 1.5 = 9, and adding the set's 6 makes the 15
        // below.
        other.copyAttribulte(102, set, 0.5f);
        other.addAllAttributes(set);
        Assert.Equal((11, 15), (other.getAttribute(98), other.getAttribute(102)));

        Assert.Throws<InvalidOperationException>(() => BuffData.ZERO.addAttribute(98, 1));
        Assert.Throws<InvalidOperationException>(() => BuffData.ZERO.resetAllAtt());
        Assert.False(BuffData.ZERO.hasBuffEffect());
    }

    /// <summary>2 units for every 10 points.</summary>
    [Theory]
    [InlineData(2, 10, -1, 4, 4, 0)]
    [InlineData(2, 10, -1, 25, 0, 5)]
    [InlineData(2, 10, 3, 25, 10, 3)]
    [InlineData(2, 10, 0, 25, 25, 0)]
    [InlineData(0, 10, -1, 25, 25, 0)]
    [InlineData(2, 0, -1, 25, 25, 0)]
    public void Points_fill_a_bonus_up_to_its_cap(float step, int pointsPerStep, int cap, float points, float left, float units)
    {
        var bonus = new BonusData();
        // One unit costs 10 / 2 = 5 points and only whole units are bought, so 4 points stay as
        // they are. With a cap of 3, 15 of 25 points are spent and 10 are left. A cap of -1 is no
        // limit; a cap, step or price of 0 takes nothing.
        bonus.init(1, 0, step, pointsPerStep, cap, 0);
        Assert.Equal((left, units), (bonus.fillPowerPoint(points), bonus.getCurrentAlloc()));
    }
}
