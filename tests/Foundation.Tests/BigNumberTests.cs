/*
 * Tests BigNumberAlpha, a number with about seven digits and a very wide range of powers of ten.
 * BigInteger serves as the exact reference: Draw makes a random one, Of carries it over as text,
 * and Near compares the result within a tolerance. The random tests use fixed seeds, so a failing
 * case can be run again. Tests that read log lines open a TestRun first.
 */
using System.Numerics;

namespace Varrow.Foundation.Tests;

public class BigNumberTests
{
    /// <summary>
    /// From 1000 on the shown text has a unit and about three digits. The unit is settled before
    /// rounding, so 999600 is shown as 1000K and not as 1M.
    /// </summary>
    [Theory]
    [InlineData(0, "0", "0")]
    [InlineData(0.2, "0", "0")]
    [InlineData(12.5, "12", "12")]
    [InlineData(12.6, "13", "13")]
    [InlineData(999, "999", "999")]
    [InlineData(1000, "1000", "1K")]
    [InlineData(1500, "1500", "1.5K")]
    [InlineData(12345, "12345", "12.3K")]
    [InlineData(123456, "123456", "123K")]
    [InlineData(1234567, "1234567", "1.23M")]
    [InlineData(999600, "999600", "1000K")]
    [InlineData(-12345, "-12345", "-12.3K")]
    [InlineData(1e12, "1000000000000", "1T")]
    [InlineData(1.5e13, "15000000000000", "15T")]
    [InlineData(1e15, "1000000000000000", "1AA")]
    [InlineData(1e18, "1000000000000000000", "1BB")]
    public void Texts(double value, string digits, string shown)
    {
        var number = new BigNumberAlpha(value);
        Assert.Equal(digits, number.ToString());
        Assert.Equal(shown, number.GetKKKString());
        Assert.Equal(digits, new BigNumberAlpha(digits).ToString());
    }

    /// <summary>
    /// Double letters begin with AA at 15 and go up by three: ZZ is 15 + 25 * 3 = 90, and AAA
    /// follows at 93. Case does not matter. An unknown unit such as X counts as power 0, so its
    /// shown text is not compared.
    /// </summary>
    [Theory]
    [InlineData(1, "aa", 15)]
    [InlineData(2.5, "K", 3)]
    [InlineData(3, "X", 0)]
    [InlineData(1, "ZZ", 90)]
    [InlineData(1, "AAA", 93)]
    public void Units_are_read_as_they_are_shown(float value, string unit, int power)
    {
        var number = new BigNumberAlpha(value, unit);
        Assert.Equal(new BigNumberAlpha(value, power), number);
        if (power > 0) Assert.Equal(FormattableString.Invariant($"{value}{unit.ToUpperInvariant()}"), number.GetKKKString());
    }

    [Fact]
    public void Calculates_like_exact_numbers_up_to_seven_digits()
    {
        var random = new Random(1);
        for (var i = 0; i < 20_000; i++)
        {
            BigInteger a = Draw(random), b = Draw(random);
            BigNumberAlpha x = Of(a), y = Of(b);
            // The error is measured against the larger operand and not the result, since two
            // nearly equal numbers cancel and leave only their inexact last digits.
            Near(a + b, x + y, BigInteger.Max(BigInteger.Abs(a), BigInteger.Abs(b)));
            Near(a - b, x - y, BigInteger.Max(BigInteger.Abs(a), BigInteger.Abs(b)));
            Near(a * b, x * y, a * b);
            // BigInteger division drops the fraction, so only quotients above a million are
            // compared, where that loss is less than a millionth.
            if (!b.IsZero && BigInteger.Abs(a) > BigInteger.Abs(b) * 1_000_000) Near(a / b, x / y, a / b);
            // Numbers closer than a hundred-thousandth of a are left out, as rounding may make
            // them equal.
            if (BigInteger.Abs(a - b) * 100_000 > BigInteger.Abs(a)) Assert.Equal(a.CompareTo(b), x.CompareTo(y));
            Assert.Equal(x.ToString(), new BigNumberAlpha(x.ToString()).ToString());
        }
    }

    [Fact]
    public void Texts_beyond_the_range_of_a_double_come_back_exactly()
    {
        var random = new Random(2);
        for (var i = 0; i < 10_000; i++)
        {
            // The largest double is about 1.8e308, so a text with more than some 300 zeros could
            // not have gone through one.
            var text = random.Next(1_000_000, 10_000_000) + new string('0', random.Next(10, 2000));
            Assert.Equal(text, new BigNumberAlpha(text).ToString());
        }
        Assert.Equal(new BigNumberAlpha(1.5f, 20), new BigNumberAlpha("1.5E+20"));
    }

    [Fact]
    public void Signs_come_before_sizes()
    {
        // The order of the indexes is the expected order of each pair. Comparing powers alone
        // would put -1e30 after -5. The result has to be exactly -1, 0 or 1, as int.CompareTo
        // gives it.
        BigNumberAlpha[] ascending = [new(-1e30), new(-1e13), new(-9e11), -5, new(-0.5), 0, new(0.25), 5, new(9e11), new(2e12), new(1e30), new(1f, 5000)];
        for (var i = 0; i < ascending.Length; i++)
            for (var j = 0; j < ascending.Length; j++)
                Assert.Equal(i.CompareTo(j), ascending[i].CompareTo(ascending[j]));
    }

    [Fact]
    public void Powers()
    {
        Assert.Equal(1024, new BigNumberAlpha(2).Pow(10));
        Assert.Equal(1, new BigNumberAlpha(3).Pow(0));
        Assert.Equal(0.1f, new BigNumberAlpha(10).Pow(-1).readableValue);
        Assert.Equal(-8, new BigNumberAlpha(-2).Pow(3));
        Assert.True(new BigNumberAlpha(1.4f).Pow(2e9f) > new BigNumberAlpha(1.4f).Pow(1e6f));
        // The result has 5207 digits, so rounding errors must not build up on the way to the
        // power.
        Near(BigInteger.Pow(11, 5000), new BigNumberAlpha(11).Pow(5000), BigInteger.Pow(11, 5000));
    }

    [Fact]
    public void What_is_no_number_counts_as_zero_and_is_told_once()
    {
        using var run = new TestRun();
        Assert.Equal(0, new BigNumberAlpha(float.NaN));
        Assert.Equal(0, new BigNumberAlpha(double.PositiveInfinity) + new BigNumberAlpha(float.NegativeInfinity));
        // Three bad values went in, but only the first is logged.
        Assert.Single(run.Lines);
        // Division by zero gives back the dividend and logs a line of its own.
        Assert.Equal(7, new BigNumberAlpha(7) / BigNumberAlpha.Zero);
        Assert.Equal("Could not divide to Zero!", run.Lines[^1]);
    }

    [Fact]
    public void Whole_numbers_that_do_not_fit()
    {
        using var run = new TestRun();
        // 2e9 is still below int.MaxValue. Beyond it two outcomes are pinned: 3e9 gives 0, and
        // 2e12 gives the maximum.
        Assert.Equal(2_000_000_000, new BigNumberAlpha(2e9).ToInt());
        Assert.Equal(0, new BigNumberAlpha(3e9).ToInt());
        Assert.Equal(int.MaxValue, new BigNumberAlpha(2e12).ToInt());
        Assert.Equal(2_000_000_000_000, new BigNumberAlpha(2e12).ToLong());
        Assert.Equal(long.MaxValue, new BigNumberAlpha(2e30).ToLong());
    }

    /// <summary>
    /// At most six digits and a power of up to 59, so the drawn number itself fits the type's
    /// precision. Zero can come up, which is why the division is guarded.
    /// </summary>
    private static BigInteger Draw(Random random) => random.Next(-999_999, 1_000_000) * BigInteger.Pow(10, random.Next(0, 60));

    private static BigNumberAlpha Of(BigInteger value) => new(value.ToString());

    /// <summary>Off by no more than a millionth of the scale, or by one where digits end.</summary>
    private static void Near(BigInteger expected, BigNumberAlpha value, BigInteger scale)
    {
        var difference = BigInteger.Abs(BigInteger.Parse(value.ToString()) - expected);
        Assert.True(difference <= BigInteger.Abs(scale) / 1_000_000 + 1, $"{expected} but {value}");
    }
}
