using System.Numerics;

namespace Varrow.Battle;

/// <summary>The texts that fly up now. A new one pushes those at its place higher, so that each can be read.</summary>
public sealed class FxTextPile
{
    /// <summary>Canvas units by which a text leaps up at its start, faster than those before it.</summary>
    private const float Leap = 25;

    private readonly List<FxIngameText> mTexts = [];

    public void add(FxIngameText pText)
    {
        mTexts.Remove(pText);
        mTexts.RemoveAll(static text => !text.Object.IsActive);
        var lower = pText.Letters;
        lower = lower with { Max = lower.Max + new Vector2(0, Leap) };
        for (var i = mTexts.Count - 1; i >= 0; i--)
        {
            var letters = mTexts[i].Letters;
            if (!letters.Overlaps(lower)) continue;
            var rise = new Vector2(0, lower.Max.Y - letters.Min.Y);
            mTexts[i].Object.LocalPosition += new Vector3(rise, 0);
            lower = letters.Moved(rise);
        }
        mTexts.Add(pText);
    }
}
