namespace Varrow.Foundation;

/// <summary>Small numbers that are laid over whole numbers in memory, so that a search for a value does not find it.</summary>
internal static class Mask
{
    public static int Draw() => World.Current.Random.Int(10, 1000);

    /// <summary>Reads "mask,masked value".</summary>
    public static bool TryRead(ReadOnlySpan<char> text, out int mask, out long masked)
    {
        masked = mask = 0;
        var comma = text.IndexOf(',');
        return comma > 0 && NumberText.TryInt(text[..comma], out mask) && NumberText.TryLong(text[(comma + 1)..], out masked);
    }
}
