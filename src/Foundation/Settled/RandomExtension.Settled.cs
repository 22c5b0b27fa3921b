namespace Varrow.Foundation;

public static partial class RandomExtension
{
    public static bool RandomPercentage(this RandomSource random, float percent) =>
        percent >= 100 || percent > 0 && random.Unit() * 100 <= percent;

    /// <summary>Picks by weight and answers the number of the pick from 1 on; a single weight is a percentage, and 0 its success.</summary>
    public static int RandomPercentage(this RandomSource random, float[] weights)
    {
        if (weights.Length == 1) return random.Float(0, 100) <= weights[0] ? 0 : 1;
        var drawn = random.Float(0, MathUtils.Sum(weights));
        var sum = 0f;
        for (var i = 0; i < weights.Length; i++)
        {
            if (sum <= drawn && drawn <= sum + weights[i]) return i + 1;
            sum += weights[i];
        }
        return 0;
    }
}
