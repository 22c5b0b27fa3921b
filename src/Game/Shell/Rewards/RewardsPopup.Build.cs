/*
 * Lays out the rewards popup and makes it open and close. Build makes a band across the window
 * with striped edges and turning rays, and on it the row, the caption and the button that the
 * reveal routine fills and locks. Showing and hiding both scale the band's height through Unfold.
 * MakeRoom fits the row to the number of rewards and must run before the tiles are aligned, since
 * it sets their distance.
 */
using System.Collections;
using System.Numerics;

namespace Varrow.Game;

public sealed partial class RewardsPopup
{
    public static readonly PanelTemplate<RewardsPopup> Template = new("RewardsPopup");

    private const float CellSide = 200, CellStep = 240, ClosestStep = 212, RowWidth = 1640;
    private const float BandY = 19, BandHeight = 380, OpenSeconds = 0.2f, CloseSeconds = 0.12f;

    private static readonly Template<RewardDisplay> CellTemplate = RewardDisplay.Template(CellSide);

    /// <summary>
    /// One full turn in 40 seconds at an even speed: 0 and 360 degrees look the same, so the loop
    /// shows no jump.
    /// </summary>
    private static readonly AnimatorData Turning = new(new AnimatorState("turn", 40)
    {
        Loops = true,
        Tracks = [new ClipTrack("", ClipChannel.Rotation, new(0, 0), new(40, 360, Easing.Linear))],
    });

    private RectArea mContainer = null!;
    private HorizontalAlignmentUI mAlignment = null!;
    private SceneObject band = null!;
    private Label newcomer = null!;

    protected override IEnumerator IE_ShowFX() => Unfold(0, 1, OpenSeconds, Easing.OutBack);
    protected override IEnumerator IE_HideFX() => Unfold(1, 0, CloseSeconds, Easing.InQuad);

    /// <summary>The band opens from its middle line.</summary>
    private IEnumerator Unfold(float from, float to, float seconds, Easing easing)
    {
        band.LocalScale = new Vector2(1, from);
        var motion = World.Tweens.Value(from, to, seconds, y => band.LocalScale = new Vector2(1, y), band).With(easing).Unscaled();
        while (!motion.IsOver) yield return null;
    }

    /// <summary>Many tiles stand closer to each other; when they would touch, all get smaller.</summary>
    private void MakeRoom(int count)
    {
        // One gap at least, so that a single reward does not divide by zero below.
        var gaps = Math.Max(1, count - 1);
        // Seven tiles need 6 * 212 + 200 = 1472 and keep their full size, at a step of (1640 -
        // 200) / 6 = 240. Eight need 1684, so the row shrinks to about 0.97 and the step falls to
        // 212.
        var scale = Math.Min(1, RowWidth / (gaps * ClosestStep + CellSide));
        mContainer.Object.LocalScale = new Vector2(scale);
        // The row is scaled as a whole, so its width is divided by the scale to get the room in
        // the row's own units.
        mAlignment.cellDistance = Math.Min(CellStep, (RowWidth / scale - CellSide) / gaps);
    }

    protected override void Build()
    {
        band = Kit.Area(Object, new Spot(0, BandY, 0, BandHeight), "Band").Object;
        Widen(band.Rect!);
        // Each stripe covers the middle of the one before, so their order matters: above and below
        // the plum, 6 of ink, 12 of yellow and 8 of ink stay visible.
        Stripe(8, KitColors.Ink);
        Stripe(0, KitColors.Yellow);
        Stripe(-12, KitColors.Ink);
        var inside = Stripe(-18, KitColors.Plum);
        inside.Add<ClipArea>();
        var violet = Kit.Area(inside, Spot.Fill(), "Rays").Object;
        violet.Add<Rays>(r => (r.Tint, r.Light, r.CatchesTouches) = (Color.Rgb(0x4A3A85), Color.Rgb(0x5D479E), false));
        var shine = Kit.Icon(inside, new Spot(0, 0, 620, 620), "rays");
        shine.Tint = KitColors.Yellow.WithAlpha(0.55f);
        shine.Object.Add<Animator>(a => (a.Data, a.IsUnscaled) = (Turning, true));

        Kit.Icon(band, new Spot(0, BandHeight / 2 + 77, 300, 230), "chest_3_king").Object.Add<Hop>();
        mContainer = Kit.Area(band, new Spot(0, 28, RowWidth, CellSide), "Rewards");
        mAlignment = mContainer.Object.Add<HorizontalAlignmentUI>(a => (a.horizontalType, a.cellDistance) = (HorizontalType.CENTER, CellStep));
        newcomer = Kit.Text(band, new Spot(0, -97, 700, 40), "", 32);
        btnBack = Kit.Button(band, new Spot(0, -BandHeight / 2 + 12, 400, 104), color: ButtonColor.Green).Says(Localization.ID.COLLECT);

        SceneObject Stripe(float larger, Color color)
        {
            var stripe = Kit.Area(band, Spot.Fill(), "Stripe");
            stripe.Stretch(0, -larger, 0, -larger);
            stripe.Object.Add<Image>(i => (i.Tint, i.CatchesTouches) = (color, false));
            return stripe.Object;
        }
    }

    /// <summary>Across the window, whatever its shape.</summary>
    private static void Widen(RectArea rect) => (rect.AnchorMin, rect.AnchorMax) = (new Vector2(0, 0.5f), new Vector2(1, 0.5f));
}
