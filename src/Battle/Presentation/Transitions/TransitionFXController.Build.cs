/*
 * Builds the transition's object tree and holds its animation data. Build fills the properties
 * that the rest of the class works with, so it has to come before OnCreate, which already uses the
 * animator and the listener. The clips scale the hole, and at the end of each closing or opening a
 * signal goes through OnSignal to the listener, which runs the callback.
 */
using System.Numerics;

namespace Varrow.Battle;

public sealed partial class TransitionFXController
{
    /// <summary>Goes on a canvas over everything else.</summary>
    public static readonly Template<TransitionFXController> Template = new("Transition", (item, cover) => cover.Build());

    private const string NewWorldState = "newWorldTransition", Hole = "Hole";

    /// <summary>How far from the target the fingertip stays, how far it pecks, and how often.</summary>
    private const float TipDistance = 14, Peck = 12, PeckSeconds = 0.6f;

    private static readonly Vector2 GloveSize = new(95, 142);

    private static readonly AnimatorData Clips = new(
        new AnimatorState("rest", 0),
        // The king is seen once more before it gets dark.
        Iris(CLOSE_SCENE_ON_RESET, nameof(StageFXListener.onNewWorldStart), new(0, 1), new(0.4f, 0.2f, Easing.OutQuad), new(0.65f, 0.22f, Easing.InOutSine), new(0.9f, 0, Easing.InQuad)),
        Iris(END_WORLD, nameof(StageFXListener.onNewWorldStart), new(0, 1), new(0.5f, 0, Easing.InOutQuad)),
        Iris(NewWorldState, nameof(StageFXListener.onNewWorldAnimEnd), new(0, 0), new(0.1f, 0), new(0.7f, 1, Easing.InQuad)))
    {
        // Close raises one of these flags and resetVariables lowers both. Opening has no rule, as
        // startOpenGameFX plays its state directly.
        Rules = [new AnimatorRule(CLOSE_SCENE_ON_RESET, 1, CLOSE_SCENE_ON_RESET), new AnimatorRule(END_WORLD, 1, END_WORLD)],
    };

    /// <summary>
    /// The gap to the target shrinks from 14 to 14 - 12 = 2, so the finger stops short of it: there
    /// in 0.18 seconds, back in the remaining 0.42.
    /// </summary>
    private static readonly AnimatorData Pecking = new(new AnimatorState("peck", PeckSeconds)
    {
        Loops = true,
        Tracks = [new ClipTrack("", ClipChannel.Y, new(0, 0), new(0.18f, -Peck, Easing.InQuad), new(PeckSeconds, 0, Easing.OutQuad))],
    });

    /// <summary>
    /// The last key gives both the length and the moment of the signal, so keys must stand in order
    /// of time: END_WORLD signals at 0.5 seconds.
    /// </summary>
    private static AnimatorState Iris(string name, string signal, params CurveKey[] scale) => new(name, scale[^1].Time)
    {
        Tracks = [new ClipTrack(Hole, ClipChannel.Scale, scale)],
        Events = [new MotionEvent(scale[^1].Time, signal)],
    };

    private void Build()
    {
        Object.MakeRect().Stretch();
        mCanvasRt = Kit.Area(Object, Spot.Fill(), "Cover");
        var cover = mCanvasRt.Object;
        // Each sheet is placed at its own edge of the cover, so updateLayout sets only sizes, and
        // Y for the two at the sides.
        mImgTop = Sheet(new Vector2(0.5f, 1));
        mImgBot = Sheet(new Vector2(0.5f, 0));
        mImgLeft = Sheet(new Vector2(0, 0.5f));
        mImgRight = Sheet(new Vector2(1, 0.5f));
        mImgHole = Kit.Area(cover, new Spot(0, 0, 100, 100), Hole).Object.Add<Image>();
        (mSptCircleHole, mSptSquareHole) = (Kit.FindSprite(nameof(mSptCircleHole)), Kit.FindSprite(nameof(mSptSquareHole)));
        mAnimator = cover.Add<Animator>(a => a.Data = Clips);
        mFxListener = cover.Add<StageFXListener>();

        // Square, so that the fingertip has the same distance on every side.
        var side = GloveSize.Y + 2 * TipDistance;
        // The side is 142 + 2 * 14 = 170. Above a target 100 high, PointToObject puts the centre
        // (100 + 170) / 2 = 135 away; the tip is then at 135 - 71 = 64, 14 beyond the edge.
        mPointerRect = Kit.Area(cover, new Spot(0, 0, side, side), "Pointer");
        var glove = Kit.Icon(mPointerRect.Object, new Spot(0, 0, GloveSize.X, GloveSize.Y), "pointing_hand");
        glove.Object.Add<Animator>(a => (a.Data, a.IsUnscaled) = (Pecking, true));

        // The fade and loading layers stand beside the cover, not in it, so Active(false) leaves
        // them alone. They start inactive because Transiting counts each of them.
        mImgFadeBg = Kit.Area(Object, Spot.Fill(), "Fade").Object.Add<Image>(i => i.Tint = KitColors.Night);
        mLoadingLayer = Kit.Area(Object, Spot.Fill(), "Loading").Object;
        mLoadingLayer.Add<Image>(i => i.Tint = KitColors.Night);
        var ground = Kit.Icon(mLoadingLayer, new Spot(0, -90, 420, 64), "disc_plain");
        (ground.KeepsAspect, ground.Tint) = (false, KitColors.Plum);
        Kit.Figure(mLoadingLayer, 0, -90, "dog", 2, animation: "run");
        mImgFadeBg.Object.SetActive(false);
        mLoadingLayer.SetActive(false);

        Image Sheet(Vector2 edge)
        {
            var sheet = Kit.Area(cover, new Spot(0, 0, 0, 0), "Sheet").Object.Add<Image>();
            sheet.Rect.Place(edge, Vector2.Zero, Vector2.Zero);
            return sheet;
        }
    }
}
