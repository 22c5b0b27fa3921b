namespace Varrow.Foundation;

public static partial class MathUtils
{
    private static RandomSource Source => World.Current.Random;

    /// <summary>Both ends can come.</summary>
    public static int random(int pStart, int pEnd) => Source.Int(pStart, pEnd + 1);

    /// <summary>Both ends can come.</summary>
    public static float random(float pStart, float pEnd) => Source.Float(pStart, pEnd);

    /// <summary>The list must not be empty.</summary>
    public static T random<T>(IReadOnlyList<T> pList) => pList.Count == 1 ? pList[0] : pList[random(0, pList.Count - 1)];

    public static bool randomBoolean() => random(0, 1) == 1;

    /// <summary>
    /// Draws from 0 to the total less one, so of 100 a ratio of 99 already always succeeds. The game's chances are tuned to it.
    /// </summary>
    public static bool randomChance(float pRatio, float pTotalRatio) => random(0, pTotalRatio - 1) < pRatio;
}
