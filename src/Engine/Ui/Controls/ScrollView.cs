/*
 * Scrolls by shifting the AnchoredPosition of Content, while Hidden and Overshoot compare its area
 * with that of Viewport to find where its ends are. A drag places the content at once; the wheel
 * only adds to a distance still to go. LateUpdate then picks one way to go on in this frame, drag
 * before wheel before momentum, and ends with ShowChange, which reports a new position to the bars
 * and to Changed. Bars answer through MoveByBar, which is muted while they are being told.
 */
using System.Numerics;

namespace Varrow.Engine;

public enum ScrollMovement
{
    /// <summary>The content goes anywhere.</summary>
    Unrestricted = 0,

    /// <summary>It can be pulled a little past its ends, and springs back.</summary>
    Elastic = 1,

    /// <summary>It stops at its ends.</summary>
    Clamped = 2,
}

/// <summary>Moves a content that is larger than its view: by dragging, by the wheel, and on its own momentum.</summary>
public class ScrollView : UiComponent, IDragHandler, IWheelHandler, ILateUpdate
{
    /// <summary>How fast the content follows the wheel, and how little is left when it stops.</summary>
    private const float WheelHaste = 18, WheelRest = 0.5f;

    private RectArea? viewport;
    private Vector2 grabbedAt, contentAtGrab, lastPosition;
    private Vector2 wheelLeft;
    /// <summary>
    /// NaN equals nothing, itself included, so the first comparison in ShowChange fails and the
    /// bars and listeners get their starting values.
    /// </summary>
    private Vector2 shownFor, shownSize = new(float.NaN);       // nothing is shown yet
    private ScrollBar? horizontalBar, verticalBar;
    private bool isDragged, isTellingBars;

    /// <summary>The content has moved; 0 to 1 on both axes, 1 at the top.</summary>
    public event Action<Vector2>? Changed;

    public RectArea? Content { get; set; }

    /// <summary>Where the content is seen; the object's own rectangle by default.</summary>
    public RectArea Viewport { get => viewport ?? Rect; set => viewport = value; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;
    public bool HasInertia { get; set; } = true;

    /// <summary>Canvas units for each notch.</summary>
    public float WheelStep { get; set; } = 120;

    /// <summary>Canvas units each second.</summary>
    public Vector2 Velocity { get; set; }

    public ScrollBar? HorizontalBar { get => horizontalBar; set => SetBar(ref horizontalBar, value, OnHorizontalBar); }
    public ScrollBar? VerticalBar { get => verticalBar; set => SetBar(ref verticalBar, value, OnVerticalBar); }

    public void StopMovement() => (Velocity, wheelLeft) = (Vector2.Zero, Vector2.Zero);

    /// <summary>0 to 1 from the lower left end: at 1 the right, and the top, is seen.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (low, high) = Hidden;
            return new Vector2(ScrollMotion.Share(low.X, high.X, 0), ScrollMotion.Share(low.Y, high.Y, 1));
        }
        set
        {
            if (Content == null) return;
            var (low, high) = Hidden;
            // An axis that is switched off is given its present share, whatever was asked.
            var at = new Vector2(Horizontal ? value.X : NormalizedPosition.X, Vertical ? value.Y : NormalizedPosition.Y);
            // Moving the content by shift lowers what is hidden on the low side by as much. With
            // 100 hidden below and 200 above, 300 in all, a value of 1 gives 100 - 300 = -200: the
            // content goes down by 200, leaving 300 below and 0 above.
            var shift = low - Vector2.Max(Vector2.Zero, low + high) * at;
            // Content that fits its view has nowhere to scroll, so it stays where it is on that
            // axis.
            if (low.X + high.X <= 0) shift.X = 0;
            if (low.Y + high.Y <= 0) shift.Y = 0;
            Content.AnchoredPosition += shift;
        }
    }

    public void OnGrab(PointerEvent pointer) => StopMovement();

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (Content == null || !IsRunning) return;
        isDragged = true;
        grabbedAt = ViewPoint(pointer);
        contentAtGrab = Content.AnchoredPosition;
        // Keeps the first FollowDrag from measuring a jump since an earlier drag.
        lastPosition = contentAtGrab;
        StopMovement();
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (!isDragged || Content == null) return;
        // The target is counted from where the drag began, not from the last event, so that the
        // rubber pull of earlier events does not add up.
        var target = contentAtGrab + OnAxes(ViewPoint(pointer) - grabbedAt);
        var overshoot = Overshoot(target - Content.AnchoredPosition);
        if (Movement == ScrollMovement.Clamped) target -= overshoot;
        // Takes away only what Rubber does not leave: the content comes to stand at its end plus
        // Rubber of the overshoot.
        if (Movement == ScrollMovement.Elastic) target -= overshoot - new Vector2(ScrollMotion.Rubber(overshoot.X, Viewport.Size.X), ScrollMotion.Rubber(overshoot.Y, Viewport.Size.Y));
        Content.AnchoredPosition = target;
    }

    public void OnEndDrag(PointerEvent pointer) => isDragged = false;

    public void OnWheel(PointerEvent pointer)
    {
        if (Content == null) return;
        // A list that only goes sideways takes the same wheel: down is to the right.
        var step = Vertical ? new Vector2(0, -pointer.Wheel) : Horizontal ? new Vector2(pointer.Wheel, 0) : Vector2.Zero;
        // Momentum would otherwise take up again once the wheel's distance is used up.
        Velocity = Vector2.Zero;
        wheelLeft += step * WheelStep;
        // Cuts the distance down to what the ends allow. With 50 hidden above, a notch up asks for
        // -120, which is 70 too far, and leaves -50.
        if (Movement != ScrollMovement.Unrestricted) wheelLeft -= Overshoot(wheelLeft);
    }

    public void LateUpdate(float delta)
    {
        if (Content == null) return;
        // Real time replaces the given step, so that scrolling does not depend on the game's time
        // scale.
        delta = World.Clock.UnscaledDelta;
        // FollowDrag divides by delta; a frame in which no time passed only reports.
        if (delta > 0)
        {
            if (isDragged) FollowDrag(delta);
            else if (wheelLeft != Vector2.Zero) Roll(delta);
            else Glide(delta);
        }
        ShowChange();
    }

    protected internal override void OnDisable()
    {
        // OnDrag does nothing from here on until the next OnBeginDrag.
        isDragged = false;
        StopMovement();
    }

    protected internal override void OnDestroy()
    {
        // The setters take this view's listeners off the bars, which may outlive it.
        HorizontalBar = null;
        VerticalBar = null;
    }

    /// <summary>How much of the content lies hidden before and behind the view; less than 0 where there is a gap.</summary>
    private (Vector2 Low, Vector2 High) Hidden
    {
        get
        {
            // Without content both sides are 0. A content from -100 to 400 in a view from 0 to 200
            // gives 100 low and 200 high.
            if (Content == null) return default;
            var area = ContentArea;
            return (Viewport.Min - area.Min, area.Max - Viewport.Max);
        }
    }

    /// <summary>The content as the view sees it.</summary>
    private Bounds ContentArea
    {
        get
        {
            var content = Content!;
            // A direct child needs only its own position and scale; anything else goes through
            // world space and back into the view's. If the view's matrix has no inverse, at a
            // scale of 0 for instance, the content's own area is used unconverted.
            if (content.Object.Parent == Viewport.Object)
            {
                var at = content.LocalPosition;
                var scale = content.Object.LocalScale;
                return new Bounds(at + content.Min * scale, at + content.Max * scale);
            }
            return Matrix3x2.Invert(Viewport.Object.ToWorld, out var toView) ? content.Area.Through(content.Object.ToWorld * toView) : content.Area;
        }
    }

    private Vector2 ViewPoint(PointerEvent pointer) => Viewport.Object.ToLocal(pointer.WorldPoint);
    private Vector2 OnAxes(Vector2 value) => new(Horizontal ? value.X : 0, Vertical ? value.Y : 0);

    /// <summary>By how much the content would be past its ends after a move: taking this away brings it to the end.</summary>
    private Vector2 Overshoot(Vector2 move)
    {
        // A move takes from the low side what it adds to the high side. An axis that is off counts
        // as not past its ends.
        var (low, high) = Hidden;
        return OnAxes(new Vector2(
            ScrollMotion.Past(low.X - move.X, high.X + move.X, false),
            ScrollMotion.Past(low.Y - move.Y, high.Y + move.Y, true)));
    }

    private void FollowDrag(float delta)
    {
        var position = Content!.AnchoredPosition;
        // Measured once a frame rather than at each pointer event, so a pointer held still lets
        // Velocity sink and the content is not flung on release.
        var speed = (position - lastPosition) / delta;
        lastPosition = position;
        // At 60 frames a second the weight is 1/6. Without the cap at 1, a long frame would carry
        // Lerp beyond the measured speed.
        if (HasInertia) Velocity = Vector2.Lerp(Velocity, speed, Math.Min(1, delta * 10));
    }

    private void Roll(float delta)
    {
        // The share covered depends on the time passed, not on the number of frames: in 1/60
        // second it is 1 - e^-0.3, about 26 %, so 120 units begin with a step of about 31.
        var step = wheelLeft * (1 - MathF.Exp(-WheelHaste * delta));
        // The exponential alone never arrives, so the last bit is taken whole. wheelLeft is then
        // exactly zero, which lets LateUpdate go on to Glide.
        if (wheelLeft.Length() < WheelRest) step = wheelLeft;
        wheelLeft -= step;
        Content!.AnchoredPosition += step;
    }

    private void Glide(float delta)
    {
        var overshoot = Movement == ScrollMovement.Unrestricted ? Vector2.Zero : Overshoot(Vector2.Zero);
        if (Velocity == Vector2.Zero && overshoot == Vector2.Zero) return;
        var position = Content!.AnchoredPosition;
        var (x, speedX) = Glide(position.X, overshoot.X, Velocity.X, delta);
        var (y, speedY) = Glide(position.Y, overshoot.Y, Velocity.Y, delta);
        var target = new Vector2(x, y);
        if (Movement == ScrollMovement.Clamped)
        {
            // What the step carried past an end is taken back, and just the axis that hit its end
            // loses its speed.
            var past = Overshoot(target - position);
            target -= past;
            if (past.X != 0) speedX = 0;
            if (past.Y != 0) speedY = 0;
        }
        Velocity = new Vector2(speedX, speedY);
        Content.AnchoredPosition = target;
    }

    private (float Position, float Speed) Glide(float position, float overshoot, float speed, float delta)
    {
        // Position less overshoot is the end itself. The spring pulls there even without inertia.
        if (overshoot != 0 && Movement == ScrollMovement.Elastic) return ScrollMotion.Spring(position, position - overshoot, speed, delta);
        return ScrollMotion.Glide(position, HasInertia ? speed : 0, delta);
    }

    private void ShowChange()
    {
        var position = Content!.AnchoredPosition;
        var sizes = Content.Size - Viewport.Size;
        // Comparing once a frame also catches moves made from outside. The new state is stored
        // before anyone is told, so a listener that moves the content is answered in the next
        // frame.
        if (position == shownFor && sizes == shownSize) return;
        (shownFor, shownSize) = (position, sizes);
        var at = NormalizedPosition;
        // Setting a bar's value may raise its Changed, which leads back to MoveByBar; without this
        // flag that would stop the momentum in the middle of a glide.
        isTellingBars = true;
        Tell(horizontalBar, at.X, Viewport.Size.X, Content.Size.X);
        Tell(verticalBar, at.Y, Viewport.Size.Y, Content.Size.Y);
        isTellingBars = false;
        Changed?.Invoke(at);
    }

    private static void Tell(ScrollBar? bar, float value, float seen, float all)
    {
        if (bar == null) return;
        // Half a unit of slack keeps a rounding error from showing a bar for content that fits.
        bar.Object.SetActive(all > seen + 0.5f);
        // 200 seen of 500 gives 0.4; empty content counts as wholly seen.
        bar.Size = all > 0 ? seen / all : 1;
        bar.Value = value;
    }

    private static void SetBar(ref ScrollBar? field, ScrollBar? bar, Action<float> listener)
    {
        // The old bar is let go first, so setting the same bar twice does not leave two listeners
        // on it.
        if (field != null) field.Changed -= listener;
        field = bar;
        if (bar != null) bar.Changed += listener;
    }

    private void OnHorizontalBar(float value) => MoveByBar(new Vector2(value, NormalizedPosition.Y));
    private void OnVerticalBar(float value) => MoveByBar(new Vector2(NormalizedPosition.X, value));

    private void MoveByBar(Vector2 to)
    {
        if (isTellingBars) return;
        StopMovement();
        NormalizedPosition = to;
    }
}
