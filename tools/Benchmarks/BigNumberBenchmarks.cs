/*
 * Times adding, multiplying and comparing for BigNumberAlpha and for LogNumber, each pair of
 * benchmarks running the same loop over the same amounts. Setup fills both arrays once for each
 * value of Range, and every benchmark then walks them in neighbouring pairs. Each hands back its
 * last or summed result, so that the loop cannot be dropped as useless work.
 */
using BenchmarkDotNet.Attributes;

namespace Varrow.Benchmarks;

/// <summary>A thousand operations on amounts as the game has them, from single coins to 10^60.</summary>
public class BigNumberBenchmarks
{
    private const int Count = 1000;

    /// <summary>
    /// One more than Count, because operation i reads places i and i + 1: the last, at 999, reads
    /// number 1000.
    /// </summary>
    private readonly BigNumberAlpha[] numbers = new BigNumberAlpha[Count + 1];
    private readonly LogNumber[] logNumbers = new LogNumber[Count + 1];

    /// <summary>Powers of ten between the smallest and the largest amount.</summary>
    [Params(6, 60)]
    public int Range { get; set; }

    [GlobalSetup]
    public void Setup()
    {
        // The fixed seed gives the same amounts in each run, so that results can be compared.
        var random = new Random(1);
        for (var i = 0; i < numbers.Length; i++)
        {
            var mantissa = 1 + 9 * random.NextDouble();
            // Next leaves out its upper bound: a Range of 6 gives powers 0 to 5, so amounts stay
            // about below 10^6.
            var power = random.Next(Range);
            numbers[i] = new BigNumberAlpha((float)mantissa, power);
            logNumbers[i] = LogNumber.Of(mantissa, power);
        }
    }

    /// <summary>
    /// OperationsPerInvoke divides the measured time by the thousand turns of the loop, so it must
    /// match the loop's bound.
    /// </summary>
    [Benchmark(OperationsPerInvoke = Count)]
    public BigNumberAlpha Add()
    {
        var last = BigNumberAlpha.Zero;
        for (var i = 0; i < Count; i++) last = numbers[i] + numbers[i + 1];
        return last;
    }

    [Benchmark(OperationsPerInvoke = Count)]
    public LogNumber AddLog()
    {
        LogNumber last = default;
        for (var i = 0; i < Count; i++) last = logNumbers[i] + logNumbers[i + 1];
        return last;
    }

    [Benchmark(OperationsPerInvoke = Count)]
    public BigNumberAlpha Multiply()
    {
        var last = BigNumberAlpha.Zero;
        for (var i = 0; i < Count; i++) last = numbers[i] * numbers[i + 1];
        return last;
    }

    [Benchmark(OperationsPerInvoke = Count)]
    public LogNumber MultiplyLog()
    {
        LogNumber last = default;
        for (var i = 0; i < Count; i++) last = logNumbers[i] * logNumbers[i + 1];
        return last;
    }

    [Benchmark(OperationsPerInvoke = Count)]
    public int Compare()
    {
        var greater = 0;
        for (var i = 0; i < Count; i++) greater += numbers[i].CompareTo(numbers[i + 1]);
        return greater;
    }

    [Benchmark(OperationsPerInvoke = Count)]
    public int CompareLog()
    {
        var greater = 0;
        for (var i = 0; i < Count; i++) greater += logNumbers[i].CompareTo(logNumbers[i + 1]);
        return greater;
    }
}
