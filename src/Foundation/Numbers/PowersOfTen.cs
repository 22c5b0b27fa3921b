namespace Varrow.Foundation;

/// <summary>Powers of ten and digit counts without logarithms.</summary>
internal static class PowersOfTen
{
    private const int Lowest = -340, Highest = 340;

    private static readonly double[] Table = MakeTable();

    /// <summary>0 below the range of a double, infinity above it.</summary>
    public static double At(int power) => Table[Math.Clamp(power, Lowest, Highest) - Lowest];

    /// <summary>Digits before the point of a positive number; 0 or less below 1.</summary>
    public static int WholeDigitsOf(double value)
    {
        var binary = (int)(BitConverter.DoubleToInt64Bits(value) >> 52) - 1023;
        var atLeast = (int)((binary * 1292913986L) >> 32);      // binary exponent times log10(2), rounded down
        return value >= At(atLeast + 1) ? atLeast + 2 : atLeast + 1;
    }

    /// <summary>The same for a float, for which the float next to a power of ten counts as that power; 1 for zero.</summary>
    public static int DigitsOf(float value)
    {
        if (value == 0) return 1;
        var size = MathF.Abs(value);
        var digits = WholeDigitsOf(size);
        return size >= (float)At(digits) ? digits + 1 : digits;
    }

    private static double[] MakeTable()
    {
        var table = new double[Highest - Lowest + 1];
        for (var power = Lowest; power <= Highest; power++) table[power - Lowest] = Math.Pow(10, power);
        return table;
    }
}
