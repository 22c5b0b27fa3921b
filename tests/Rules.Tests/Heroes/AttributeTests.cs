/*
 * Checks how attributes are worded and how they grow with the level. Attribute is tested alone,
 * BonusList joins several into one text, and BaseAttribute works out a value for a level. The
 * GameRun is opened before each case and disposed after it.
 */
namespace Varrow.Rules.Tests;

public sealed class AttributeTests : IDisposable
{
    private const int Known = IDs.ATT_ARTIFACT_ATTACK_PERCENTAGE, Unknown = 9999;

    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// With formatted units the fraction is cut, yet the sign follows the uncut value: 0.5 becomes
    /// +0, while -0.5 becomes a bare 0.
    /// </summary>
    [Theory]
    [InlineData(0, false, "+0")]
    [InlineData(-3, false, "-3")]
    [InlineData(12.5f, false, "+12.5")]
    [InlineData(0.5f, true, "+0")]
    [InlineData(-0.5f, true, "0")]
    [InlineData(1500, true, "+1.50K")]
    public void A_bonus_shows_its_sign(float value, bool formatUnit, string shown)
    {
        Assert.Equal($"Att {Unknown} has value {shown}", new Attribute(Unknown, value).GetLocalizedBonusDesc(1, formatUnit));
        Assert.Equal(Utils.formatString(Localization.Get("ATTRIBUTE_BONUS_" + Known), shown), new Attribute(Known, value).GetLocalizedBonusDesc(1, formatUnit));
    }

    [Fact]
    public void A_list_of_bonuses_leaves_out_what_the_level_has_not_unlocked()
    {
        // The third number is the level that unlocks a bonus, so level 2 hides the second entry
        // and level 0 hides them all. The fourth is added to the value: 1 + 0.5 and 3 - 2.
        List<Attribute> bonuses = [new(Unknown, 1, 1, 0.5f), new(Unknown, 2, 5), new(Unknown, 3, 1, -2)];

        Assert.Equal("Att 9999 has value +1.5<color=#009438FF>(+0.5)</color>\nAtt 9999 has value +1(<color=#009438FF>-2)</color>", BonusList.Of(bonuses, 2, false, true, false));
        Assert.Equal("", BonusList.Of(bonuses, 0, false, true, false));
    }

    /// <summary>
    /// Growth is 2 for each level after the first and ends at 5: level 3 gives 10 + 4, and level 10
    /// gives 10 + 5 instead of 10 + 18.
    /// </summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(3, 14)]
    [InlineData(10, 15)]
    public void Attributes_grow_up_to_their_cap(int level, float expected) => Assert.Equal(expected, new BaseAttribute(1, 10, 0, 2, 5).GetValue(level));
}
