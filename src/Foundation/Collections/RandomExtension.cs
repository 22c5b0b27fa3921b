/*
 * Shuffles a list in place, swapping each element from the last down with one at or before it.
 */
namespace Varrow.Foundation;

public static partial class RandomExtension
{
    /// <summary>Every order is equally likely.</summary>
    public static void Shuffle<T>(this RandomSource random, IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var k = random.Int(0, i + 1);
            (list[k], list[i]) = (list[i], list[k]);
        }
    }
}
