namespace Varrow.Game;

public sealed partial class BuildingScrollViewSnap
{
    /// <summary>Each of these more in a flick carries one floor further, from the second on.</summary>
    private const float FlickSpeed = 40;

    /// <summary>A pointer that rests before it lets go does not flick.</summary>
    private const float RestSeconds = 0.1f;

    private bool mIsDragging;
    private float mBeginDragPosition, mPrevDragPosition, mDragVelocity, sinceMove;

    /// <summary>Past a floor, and in all, a drag must go so far to move on to the next.</summary>
    public float mMinScrollReaction { get; set; } = 120;

    private float LowestPosition => Targets.Min() - mScrollView.Viewport.Size.Y / 4 - mThresholdOffsetBot;
    private float HighestPosition => Targets.Max() + mScrollView.Viewport.Size.Y / 4 + mThresholdOffsetTop;
    private IEnumerable<float> Targets => Enumerable.Range(0, mItems.Count).Where(i => mItems[i] != mRestrictedItem).Select(TargetOf);

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (mTakenControl) return;
        motion?.Cancel();
        (mIsDragging, waitingTurn) = (true, 0);
        mBeginDragPosition = mPrevDragPosition = Position;
        mDragVelocity = sinceMove = 0;
    }

    /// <summary>Comes in each frame, but the pointer does not move in all of them.</summary>
    public void OnDrag(PointerEvent pointer)
    {
        if (!mIsDragging) return;
        var moved = Position - mPrevDragPosition;
        mPrevDragPosition = Position;
        sinceMove += World.Clock.UnscaledDelta;
        if (moved != 0 && sinceMove > 0) (mDragVelocity, sinceMove) = (moved * Step / sinceMove, 0);
        else if (sinceMove > RestSeconds) mDragVelocity = 0;
        FindNearestItem();
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (!mIsDragging) return;
        mIsDragging = false;
        var way = Position - mBeginDragPosition;
        CheckDragVelocityReaction(way);
        CheckDragDistanceReaction(way);
        MoveToNearest(false, MathF.Abs(mDragVelocity), null);
    }

    public void FindNearestItem()
    {
        var nearest = Enumerable.Range(0, mItems.Count).Where(i => mItems[i] != mRestrictedItem).MinBy(i => MathF.Abs(TargetOf(i) - Position));
        SetCurrentIndex(nearest);
    }

    private void CheckDragVelocityReaction(float way)
    {
        var floors = Math.Max(0, (int)MathF.Abs(mDragVelocity / FlickSpeed) - 1);
        SetCurrentIndex(mNearestItemIndex + Math.Sign(way) * floors);
    }

    private void CheckDragDistanceReaction(float way)
    {
        var past = Position - TargetOf(mNearestItemIndex);
        if (MathF.Abs(way) > mMinScrollReaction && MathF.Abs(past) > mMinScrollReaction && Math.Sign(past) == Math.Sign(way))
            SetCurrentIndex(mNearestItemIndex + Math.Sign(way));
    }
}
