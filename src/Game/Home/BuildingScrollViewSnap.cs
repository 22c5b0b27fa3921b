namespace Varrow.Game;

/// <summary>
/// On the object of a scroll view: brings the tower to rest at one of its floors after a drag, a flick or a turn of the
/// wheel. Speeds are canvas units in a sixtieth of a second, whatever the length of a frame.
/// </summary>
public sealed partial class BuildingScrollViewSnap : Component, IUpdate, IDragHandler, IWheelHandler
{
    public const float MIN_SPRING_SPEED = 7.5f, MAX_SPRING_SPEED = 20;

    private const float Step = 1 / 60f, ShortestSnap = 0.5f;

    /// <summary>By how much the tower gives at its ends.</summary>
    private const float EndReach = 60, EndSeconds = 0.4f;

    private Tween? motion;
    private Action? onArrival;
    private int waitingTurn;

    /// <summary>Told the floor that is nearest now.</summary>
    public Action<int>? onSnap;

    public ScrollView mScrollView { get; set; } = null!;

    /// <summary>From the top to the bottom.</summary>
    public List<RectArea> mItems { get; set; } = [];

    /// <summary>Can be pulled into view, but the tower does not stay there.</summary>
    public RectArea? mRestrictedItem { get; set; }

    public float mSpringSpeed { get; set; } = 16;
    public float mThresholdOffsetTop { get; set; }
    public float mThresholdOffsetBot { get; set; }

    public int mNearestItemIndex { get; private set; } = -1;

    public bool IsResting => !mIsDragging && motion is not { IsOver: false };

    /// <summary>How far the content has been moved up.</summary>
    public float Position
    {
        get => mScrollView.Content!.AnchoredPosition.Y;
        private set => mScrollView.Content!.SetY(value);
    }

    /// <summary>The position with an item in the middle of the view.</summary>
    public float TargetOf(int index) => -mItems[index].AnchoredPosition.Y - mScrollView.Viewport.Size.Y / 2;

    /// <summary>The player cannot stop it.</summary>
    public void MoveToBuilding(int pIndex, Action? pReachedTarget, bool pImediately)
    {
        onArrival += pReachedTarget;
        mScrollView.Enabled = mIsDragging = false;
        SetCurrentIndex(pIndex);
        MoveToNearest(pImediately, mSpringSpeed, () =>
        {
            mScrollView.Enabled = true;
            var told = onArrival;
            onArrival = null;
            told?.Invoke();
        });
    }

    /// <summary>Some floors down, or up: now, or after the way to the last one.</summary>
    public void Turn(int floors)
    {
        if (mTakenControl || mIsDragging || floors == 0) return;
        waitingTurn = 0;
        var before = mNearestItemIndex;
        if (!IsResting) waitingTurn = floors;
        else if (SetCurrentIndex(before + floors)) MoveToNearest(false, mSpringSpeed, null);
        else Move(EndSeconds, t => Position = TargetOf(before) + Math.Sign(floors) * EndReach * MathF.Sin(t * MathF.PI), Easing.Linear, null);
    }

    public void OnWheel(PointerEvent pointer) => Turn(-Math.Sign(pointer.Wheel));

    public void Update(float delta)
    {
        if (!IsResting && !mIsDragging) return;
        if (waitingTurn != 0) Turn(waitingTurn);
        else if (mIsDragging) Position = Math.Clamp(Position, LowestPosition, HighestPosition);
        else Position = TargetOf(mNearestItemIndex);        // also when the window has changed
    }

    public void MoveToNearest(bool pImediate, float pSpeed, Action? pOnReachedTarget)
    {
        motion?.Cancel();
        mScrollView.StopMovement();
        var (from, to) = (Position, TargetOf(mNearestItemIndex));
        if (pImediate || from == to)
        {
            Position = to;
            pOnReachedTarget?.Invoke();
            return;
        }
        var seconds = MathF.Abs(to - from) * Step / Math.Clamp(pSpeed, MIN_SPRING_SPEED, MAX_SPRING_SPEED);
        Move(Math.Max(seconds, ShortestSnap), t => Position = from + (to - from) * t, Easing.OutQuad, pOnReachedTarget);
    }

    protected override void OnCreate()
    {
        FindNearestItem();
        MoveToNearest(true, 0, null);
    }

    /// <summary>Whoever aims at the floor where nobody stops gets to the one before it.</summary>
    private bool SetCurrentIndex(int pIndex)
    {
        pIndex = Math.Clamp(pIndex, 0, mItems.Count - 1);
        if (mItems[pIndex] == mRestrictedItem) pIndex += pIndex < mNearestItemIndex ? 1 : -1;
        if (pIndex == mNearestItemIndex) return false;
        mNearestItemIndex = pIndex;
        onSnap?.Invoke(pIndex);
        return true;
    }

    private bool mTakenControl => !mScrollView.Enabled;

    private void Move(float seconds, Action<float> apply, Easing easing, Action? onEnd)
    {
        motion = World.Tweens.Value(0, 1, seconds, apply, Object).With(easing).Unscaled();
        if (onEnd != null) motion.OnComplete(onEnd);
    }
}
