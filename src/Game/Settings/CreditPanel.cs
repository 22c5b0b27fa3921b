/*
 * Scrolls the credits through a clipped view in an endless round. Build sets up the view, the
 * content under a crown picture and a fade at each edge. ShowData measures the text, sizes the
 * content to fit and starts MoveToTop, which calls itself again each time its tween completes.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>Who made the game. The text climbs out of sight and comes back from below, as long as anybody looks.</summary>
public sealed class CreditPanel : MyVarrowBasePanel
{
    private const float UnitsPerSecond = 100, CrownHeight = 130, FadeHeight = 60;

    public static readonly PanelTemplate<CreditPanel> Template = new("CreditPanel");

    private RectArea mViewPort = null!, mContent = null!;
    private Label mTxtDescripton = null!;
    private Tween? climb;

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -16, 920, 784)).Says(Localization.ID.P_TITLE_CREDIT);
        var field = Kit.Field(window.Object, new Spot(0, -26, 816, 612));
        mViewPort = Kit.Area(field.Object, Spot.Fill(4), "View");
        mViewPort.Object.Add<ClipArea>();
        mContent = Kit.Area(mViewPort.Object, new Spot(0, 0, 740, 0), "Content");
        // Anchored at its top, so the content's Y tells how far its beginning stands above the
        // view's upper edge.
        mContent.Place(new Vector2(0.5f, 1), Vector2.Zero, mContent.Size);
        Kit.Icon(mContent.Object, new Spot(0, 0, 150, CrownHeight), "crown").Rect.Place(new Vector2(0.5f, 1), Vector2.Zero, new Vector2(150, CrownHeight));
        mTxtDescripton = Kit.Paragraph(mContent.Object, Spot.Fill(), "", 34, Align.Top);
        mTxtDescripton.Shrinks = false;
        Fade(field.Object, 1);
        Fade(field.Object, -1);
    }

    protected override void ShowData()
    {
        mTxtDescripton.Text = Localization.Get(Localization.CREDIT_DESCRIPTION);
        // The text has to be set before it is measured, and the content sized before MoveToTop
        // reads its height.
        var height = mTxtDescripton.Rect.PreferredHeight(mContent.Width);
        mContent.Size = mContent.Size with { Y = CrownHeight + height };
        mTxtDescripton.Rect.Stretch(0, 0, 0, CrownHeight);
        // The first round starts with the crown's height below the upper edge, so the beginning is
        // in sight at once; later rounds start a whole view lower.
        MoveToTop(-CrownHeight);
    }

    /// <summary>The text comes and goes softly.</summary>
    /// <param name="side">1 at the upper edge, -1 at the lower one.</param>
    private static void Fade(SceneObject field, int side)
    {
        // 306 is half the field's height and 4 the view's inset. The strip's centre lies at 306 -
        // 30 - 4 = 272, above or below the middle.
        var fade = Kit.Area(field, new Spot(0, side * (306 - FadeHeight / 2 - 4), 790, FadeHeight), "Fade");
        // A side of -1 turns the picture upside down for the lower edge.
        fade.Object.LocalScale = new Vector2(1, side);
        fade.Object.Add<Image>(i => (i.Sprite, i.CatchesTouches) = (Kit.FindSprite("field_fade"), false));
    }

    /// <param name="from">How far the beginning stands above the upper edge.</param>
    private void MoveToTop(float from)
    {
        climb?.Cancel();
        var to = mContent.Height;
        // Time follows distance: from -130 to 1000 is 1130 units, so 11.3 seconds. It never falls
        // below one second.
        climb = World.Tweens.Value(from, to, Math.Max(1, (to - from) / UnitsPerSecond), y => mContent.SetY(y), mContent.Object).With(Easing.Linear).Unscaled()
            .OnComplete(() => MoveToTop(-mViewPort.Height));
    }
}
