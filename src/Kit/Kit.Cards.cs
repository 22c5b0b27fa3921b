using System.Numerics;

namespace Varrow.Ui;

public static partial class Kit
{
    private const float CardGap = 26;

    /// <summary>From the list's lower edge to its bar.</summary>
    private const float BarDistance = 32;

    /// <summary>
    /// Cards side by side, in the middle while all of them fit. Others come to rest with one at the left edge; a notch of the
    /// wheel is one card, and a bar is shown below.
    /// </summary>
    /// <param name="rim">How far beyond the list its cards can still be seen: rings, and what sticks out.</param>
    public static Rows<T> Cards<T>(SceneObject parent, Spot spot, ViewTemplate<T> card, float rim = 22) where T : DataView, new()
    {
        var list = Area(parent, spot, "Cards").Object;
        list.Add<TouchArea>();
        var clip = Area(list, Spot.Fill(-rim), "Clip").Object;
        clip.Add<ClipArea>();
        var view = Area(clip, Spot.Fill(rim), "View");
        var content = Area(view.Object, Spot.Fill(), "Content");
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (Vector2.Zero, new Vector2(0, 1), new Vector2(0, 0.5f));
        content.AnchoredPosition = Vector2.Zero;
        content.FitsWidth = true;
        content.Object.Add<LayoutElement>(e => e.LeastWidth = spot.Width);
        content.Object.Add<RowLayout>(r => (r.Spacing, r.Align) = (CardGap, Align.Center));

        var track = Draw(list, At(0, -spot.Height / 2 - BarDistance, spot.Width - 20, 14), new Art("scroll_track"), "Bar").Object;
        var bar = ScrollBar(track, false);
        var scroll = list.Add<ScrollView>(s =>
        {
            (s.Content, s.Viewport, s.HorizontalBar) = (content, view, bar);
            (s.Horizontal, s.Vertical) = (true, false);
        });
        list.Add<LeftHorizontalScrollViewSnap>(s => s.mScrollView = scroll);
        return new Rows<T>(card, scroll);
    }
}
