namespace Varrow.Battle;

/// <summary>Writes the numbers that fly up. A fight shows the same few again and again, so each is written once.</summary>
public sealed class ShownNumbers
{
    private const int Most = 256;

    private readonly Dictionary<BigNumberAlpha, string> mTexts = [];

    public string write(BigNumberAlpha pNumber)
    {
        if (mTexts.TryGetValue(pNumber, out var text)) return text;
        if (mTexts.Count == Most) mTexts.Clear();
        return mTexts[pNumber] = pNumber.GetKKKString();
    }
}
