using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// The texts that fly up now. A new one pushes those at its place higher, so that each can be read. None reaches the bars and
/// buttons along the upper edge, or out of the picture.
/// </summary>
public sealed class FxTextPile
{
    /// <summary>Canvas units by which a text leaps up at its start, faster than those before it.</summary>
    private const float Leap = 25;

    /// <summary>Canvas units that a text needs above its place to fly up, below the upper edge's buttons, and to push another one up.</summary>
    private const float Headroom = 255, RoomForAnother = 100;

    /// <summary>How many times as wide a text is while it leaps up.</summary>
    private const float Swell = 1.3f;

    private readonly List<FxIngameText> mTexts = [];

    /// <param name="pCorner">The canvas's upper right one, from its middle.</param>
    public void add(FxIngameText pText, Vector2 pCorner)
    {
        var highest = pCorner.Y - Headroom;
        var furthest = pCorner.X - pText.textView.TextSize.X / 2 * Swell;
        var place = pText.Object.LocalPosition;
        pText.Object.LocalPosition = new Vector3(Math.Clamp(place.X, -furthest, furthest), Math.Min(place.Y, highest - RoomForAnother), 0);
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
            if (mTexts[i].Object.LocalPosition.Y > highest) mTexts[i].freeNow();
        }
        mTexts.Add(pText);
    }
}
