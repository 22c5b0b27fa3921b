/*
 * Performs a sketch: it opens a curtain, lets the figures act, and closes it again. Create builds
 * the stage once, and Play can then be run for one sketch after another. Play starts a routine of
 * its own for every role, so the figures keep time by their own list of moves. The moves count
 * from the moment the curtain is fully open, and waits, walks and curtain run in real time.
 */
using System.Collections;
using System.Numerics;

namespace Varrow.Game;

/// <summary>A small theatre: planks, a curtain, and whoever the sketch asks for.</summary>
public sealed class ShowStage : Component
{
    /// <summary>
    /// Half a curtain is 750 wide and placed by its middle. Closed at 352, it reaches 23 past the
    /// centre, so the halves overlap by 46; open at 1060, its inner edge stands at 685, just inside
    /// the stage's edge at 704.
    /// </summary>
    private const float CurtainSeconds = 0.7f, CurtainOpen = 1060, CurtainClosed = 352, PlanksY = -212;

    /// <summary>
    /// In order of preference; a figure with neither gets an empty stance and none is queued for
    /// it.
    /// </summary>
    private static readonly string[] Stances = ["idle1", "idle"];

    private SceneObject actors = null!;
    private RectArea left = null!, right = null!;

    /// <param name="place">1408 x 640.</param>
    public static ShowStage Create(SceneObject parent, Spot place) => Kit.Scenery(parent, place, "show_stage").Add<ShowStage>(static stage => stage.Build());

    /// <summary>From the first move of the curtain to the last.</summary>
    internal static float LengthOf(Sketch sketch) => sketch.Seconds + 2 * CurtainSeconds;

    internal IEnumerator Play(Sketch sketch)
    {
        foreach (var old in actors.Children) old.Destroy();
        // The roles start before the curtain moves, so that the figures are already in place when
        // it opens.
        foreach (var role in sketch.Roles) StartRoutine(Perform(role));
        yield return MoveCurtain(CurtainClosed, CurtainOpen);
        yield return Wait.RealSeconds(sketch.Seconds);
        yield return MoveCurtain(CurtainOpen, CurtainClosed);
    }

    private IEnumerator Perform(Role role)
    {
        var figure = World.Services.Content.FindFigure(role.Figure);
        var stance = Array.Find(Stances, figure.ContainAnim) ?? "";
        var place = Kit.Area(actors, new Spot(role.X, PlanksY + role.Height, 0, 0), role.Figure).Object;
        // Figures on the right half are mirrored to face the middle.
        place.LocalScale = new Vector2(role.X > 0 ? -role.Scale : role.Scale, role.Scale);
        // The shadow is a child of the scaled place, so the height is divided by the scale to
        // bring it back down to the planks: height 60 at scale 1.5 gives -40, which is drawn as
        // -60.
        Kit.Shadow(place, new Spot(0, -role.Height / role.Scale, 120, 22));
        var actor = Kit.Area(place, new Spot(0, 0, 0, 0), "Actor").Object.Add<SkeletonGraphic>(s => (s.Data, s.StartingAnimation) = (figure, stance));
        var since = -CurtainSeconds;
        foreach (var move in role.Moves)
        {
            // Waits for the difference to the move before, so moves must be sorted by At. A first
            // move at 2 waits 2.7 seconds, as the curtain needs 0.7; one at 5 after it waits 3.
            yield return Wait.RealSeconds(move.At - since);
            since = move.At;
            if (move.To is { } to) Walk(place, to, move.Seconds, role.Scale);
            actor.Tracks.Set(0, move.Animation, move.Seconds > 0);
            // A move without a length plays once and falls back to the stance, except for "die",
            // after which the figure stays down. A move with a length loops until the next one
            // replaces it.
            if (move.Seconds == 0 && move.Animation != "die" && stance.Length > 0) actor.Tracks.Queue(0, stance, true);
        }
    }

    private void Walk(SceneObject actor, float to, float seconds, float scale)
    {
        var place = actor.Rect!;
        var (from, y) = (place.AnchoredPosition.X, place.AnchoredPosition.Y);
        // Without a length the figure is moved at once and keeps the direction it faces.
        if (seconds == 0)
        {
            place.AnchoredPosition = new Vector2(to, y);
            return;
        }
        actor.LocalScale = new Vector2(to < from ? -scale : scale, scale);
        World.Tweens.Value(from, to, seconds, x => place.AnchoredPosition = new Vector2(x, y), actor).With(Easing.Linear).Unscaled();
    }

    private Wait MoveCurtain(float from, float to)
    {
        World.Tweens.Value(from, to, CurtainSeconds, Open, left.Object).With(Easing.InOutSine).Unscaled();
        // The tween has already started when this is returned; the wait has the same length, so
        // the caller goes on when the curtain has arrived.
        return Wait.RealSeconds(CurtainSeconds);

        void Open(float x) => (left.AnchoredPosition, right.AnchoredPosition) = (new Vector2(-x, 10), new Vector2(x, 10));
    }

    private void Build()
    {
        // Made first so that the actors lie behind the curtain, and the curtain behind the
        // valance.
        actors = Kit.Area(Object, Spot.Fill(), "Actors").Object;
        left = Kit.Icon(Object, new Spot(-CurtainClosed, 10, 750, 660), "show_curtain").Rect;
        right = Kit.Icon(Object, new Spot(CurtainClosed, 10, 750, 660), "show_curtain").Rect;
        right.Object.LocalScale = new Vector2(-1, 1);
        Kit.Icon(Object, new Spot(0, 260, 1400, 130), "show_valance");
    }
}
