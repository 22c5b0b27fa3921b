using System.Numerics;

namespace Varrow.Ui;

/// <summary>
/// On the object of a scroll view: brings a row of items to rest with one of them at the left edge. One notch of the wheel
/// is one item.
/// </summary>
public sealed class LeftHorizontalScrollViewSnap : Component, IUpdate, IDragHandler
{
    /// <summary>Speeds are in canvas units for each sixtieth of a second, whatever the frame rate is.</summary>
    private const float MIN_SPRING_SPEED = 5, SpeedUnit = 60;

    /// <summary>Closer than this to either end, the list is left to itself.</summary>
    private const float EndMargin = 20;

    /// <summary>An item that is closer than this stands in its place.</summary>
    private const float Aligned = 0.5f;

    public ScrollView mScrollView = null!;

    /// <summary>A list that glides slower than this snaps.</summary>
    public float mSpringSpeed = 7.5f;

    /// <summary>A drag that is longer than this always gets one item further.</summary>
    public float mMinScrollReaction;

    private RectArea[] mItems = [];
    private int mNearestIndex;
    private bool mIsSnapping, mIsDraging;

    /// <summary>The places of the content at the last and at the first item.</summary>
    private float mContentMinAnchorX, mContentMaxAnchorX;
    private float mDistance, mVelocity, mPreviousPosition, mBeginDragPosition;

    public ScrollView ScrollRect => mScrollView;
    public RectArea ViewPort => mScrollView.Viewport;

    /// <summary>At one of the ends, or past it.</summary>
    public bool IsOutSizeBorder => ContentX >= mContentMaxAnchorX - EndMargin || ContentX <= mContentMinAnchorX + EndMargin;

    /// <summary>Of the content's left edge, seen from the view's.</summary>
    private float ContentX
    {
        get => Content.Object.LocalPosition.X + Content.Min.X - ViewPort.Min.X;
        set => Content.AnchoredPosition += new Vector2(value - ContentX, 0);
    }

    private RectArea Content => mScrollView.Content!;

    /// <summary>The list hides when there are no items.</summary>
    public void Init(RectArea[]? pItems)
    {
        mItems = pItems ?? [];
        Object.SetActive(mItems.Length > 0);
        if (mItems.Length == 0) return;
        World.Tweens.CancelAll(Object);
        mIsSnapping = mIsDraging = false;
        mScrollView.Movement = ScrollMovement.Elastic;
        mScrollView.StopMovement();
        // What fits stays where its layout puts it.
        mContentMaxAnchorX = Content.Size.X <= ViewPort.Size.X ? 0 : -mItems.Min(LeftOf);
        mContentMinAnchorX = Math.Min(mContentMaxAnchorX, ViewPort.Size.X - mItems.Max(item => LeftOf(item) + item.Size.X));
        if (mItems.Length > 1) mScrollView.WheelStep = LeftOf(mItems[1]) - LeftOf(mItems[0]);
        ContentX = mPreviousPosition = mContentMaxAnchorX;
    }

    public void FindNearestItem()
    {
        mNearestIndex = 0;
        mDistance = float.MaxValue;
        for (var i = 0; i < mItems.Length; i++)
        {
            var distance = MathF.Abs(LeftOf(mItems[i]) + ContentX);
            if (distance < mDistance) (mNearestIndex, mDistance) = (i, distance);
        }
    }

    /// <summary>A long drag gets further than to the nearest item, when that one lies behind it.</summary>
    public void CheckMinScrollReaction()
    {
        var drag = ContentX - mBeginDragPosition;
        if (MathF.Abs(drag) <= mMinScrollReaction) return;
        var past = ContentX + LeftOf(mItems[mNearestIndex]);
        if (drag > 0 && past > 0 && mNearestIndex > 0) mNearestIndex--;
        else if (drag < 0 && past < 0 && mNearestIndex < mItems.Length - 1) mNearestIndex++;
    }

    public void MoveToNearest(bool pImediate, float pSpeed)
    {
        mScrollView.StopMovement();
        var target = -LeftOf(mItems[mNearestIndex]);
        // What does not reach the left edge any more rests where the view's own ends let it.
        var isOutside = target < mContentMinAnchorX || target > mContentMaxAnchorX;
        if (isOutside && mScrollView.Movement != ScrollMovement.Unrestricted) return;
        target = Math.Clamp(target, mContentMinAnchorX, mContentMaxAnchorX);
        if (pImediate)
        {
            ContentX = target;
            return;
        }
        var seconds = mDistance / (Math.Max(pSpeed, MIN_SPRING_SPEED) * SpeedUnit);
        if (seconds == 0) return;
        World.Tweens.CancelAll(Object);
        mIsSnapping = true;
        World.Tweens.Value(ContentX, target, seconds, x => ContentX = x, Object).Unscaled().OnComplete(() => mIsSnapping = false);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        World.Tweens.CancelAll(Object);
        mIsSnapping = false;
        mIsDraging = true;
        mBeginDragPosition = ContentX;
    }

    public void OnDrag(PointerEvent pointer) { }

    public void OnEndDrag(PointerEvent pointer)
    {
        mIsDraging = false;
        // A faster list glides on and is caught when it has become slow.
        if (IsOutSizeBorder || MathF.Abs(mVelocity) > mSpringSpeed) return;
        FindNearestItem();
        CheckMinScrollReaction();
        MoveToNearest(false, MathF.Abs(mVelocity));
    }

    public void Update(float delta)
    {
        if (mItems.Length == 0 || World.Clock.UnscaledDelta <= 0) return;
        mVelocity = (ContentX - mPreviousPosition) / (World.Clock.UnscaledDelta * SpeedUnit);
        mPreviousPosition = ContentX;
        if (mIsSnapping || mIsDraging || World.Input.IsHeld || MathF.Abs(mVelocity) >= mSpringSpeed || IsOutSizeBorder) return;
        FindNearestItem();
        if (mDistance > Aligned) MoveToNearest(false, MathF.Abs(mVelocity));
    }

    protected override void OnDisable() => mIsSnapping = mIsDraging = false;

    /// <summary>In the content, from its left edge.</summary>
    private float LeftOf(RectArea item) => item.Object.LocalPosition.X + item.Min.X - Content.Min.X;
}
