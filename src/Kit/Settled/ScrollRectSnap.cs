using System.Numerics;

namespace Varrow.Ui;

/// <summary>
/// On the object of a scroll view: pages of equal length, of which one is always in its place. Drags, swipes, the wheel and
/// two buttons turn them. Positions are counted along the list, so that the first page has the lowest.
/// </summary>
public class ScrollRectSnap : Component, IUpdate, IPointerDown, IPointerUp, IDragHandler, IWheelHandler
{
    public enum TYPE_ { HORIZONTAL = 0, VERTICAL = 1 }

    private const float MoveSeconds = 0.3f;

    /// <summary>How much of the track the thumb takes at most.</summary>
    private const float LongestThumb = 0.75f;

    /// <summary>How many seconds of its speed a list that is let go still goes.</summary>
    public float FACTOR = 0.4f;

    /// <summary>The thumb, which moves inside its parent; none by default.</summary>
    public RectArea? ScrollBar;

    /// <summary>What moves.</summary>
    public RectArea panel = null!;

    /// <summary>Where the panel stands at the first page, and from where the last one is counted.</summary>
    public RectArea centerMin = null!, centerMax = null!;

    public List<RectArea> Items = [];
    public TYPE_ Type = TYPE_.VERTICAL;

    /// <summary>Pages at the end that are not turned to, since they are seen with the one before.</summary>
    public int DeltaMax = 1;

    /// <summary>The shortest swipe that turns a page, in canvas units.</summary>
    public float DELTA_SWIP = 0.1f;
    public bool EnableSwip;
    public Button? NextBtn, PrevBtn;
    public bool InitWhenStart;
    public bool AllowControl = true;

    /// <summary>How many items are seen at once; -1 when nobody said it.</summary>
    public float MinItemAvailble = -1;
    public float MinSizeScrollBar = 50, MaxSizeScrollBar = -1;

    /// <summary>Tells the page that was turned to.</summary>
    public Action<int>? onSnap;

    private float bttnDistance, LastPos, _minPos, _maxPos, _lengBar;
    private int mMinButtonNum, MinItemIdx, MaxItemIdx, mMaxItemIndex = -1;
    private bool isDragging, mHasDrag, mOnMove, mClaimpMove;
    private float mLastEndPosition;

    public bool IsInited { get; private set; }
    public int MinButtonNum => mMinButtonNum;
    public ScrollView ScrollRect => field ??= Get<ScrollView>()!;

    private bool IsVertical => Type == TYPE_.VERTICAL;

    private float Position
    {
        get => Along(panel.AnchoredPosition);
        set => panel.AnchoredPosition = IsVertical ? panel.AnchoredPosition with { Y = value } : panel.AnchoredPosition with { X = -value };
    }

    public void Init() => Init(Items, mClaimpMove, -1);
    public void Init(List<RectArea> list, float dis) => Init(list, false, dis);

    /// <param name="pClaimpMove">The list cannot be pulled past its ends.</param>
    /// <param name="dis">From one item to the next; -1 measures it.</param>
    public void Init(List<RectArea> list, bool pClaimpMove, float dis)
    {
        mClaimpMove = pClaimpMove;
        MinItemIdx = MaxItemIdx = 0;
        if (list.Count == 0) return;
        bttnDistance = dis == -1 ? MeasurePitch(list) : dis;
        Items = list;
        MaxItemIdx = list.Count - DeltaMax;
        IsInited = true;
        Bind(NextBtn, clickNext);
        Bind(PrevBtn, clickPre);
        Refresh();
    }

    public void RefreshMinMax(float _centerMin, float _centerMax, int _deltaMax, int _MinItemAvailble)
    {
        centerMin.AnchoredPosition = IsVertical ? new Vector2(0, _centerMin) : new Vector2(_centerMin, 0);
        centerMax.AnchoredPosition = IsVertical ? new Vector2(0, _centerMax) : new Vector2(_centerMax, 0);
        DeltaMax = _deltaMax;
        MinItemAvailble = _MinItemAvailble;
    }

    /// <summary>Goes to the first page and fits the thumb.</summary>
    public void Refresh()
    {
        var seen = MinItemAvailble == -1 ? 2 : MinItemAvailble;
        AllowControl = seen < Items.Count;
        World.Tweens.CancelAll(panel.Object);
        // The ends are looked after here.
        ScrollRect.Movement = ScrollMovement.Unrestricted;
        ScrollRect.WheelStep = 0;
        ScrollRect.Enabled = AllowControl;
        Position = _minPos = Along(centerMin.AnchoredPosition);
        _maxPos = Along(centerMax.AnchoredPosition) + bttnDistance * MaxItemIdx;
        if (ScrollBar != null && AllowControl)
        {
            var track = ScrollBar.Object.Parent!.Rect!.Size;
            var length = IsVertical ? track.Y : track.X;
            if (MaxSizeScrollBar < 0 || MaxSizeScrollBar > LongestThumb * length) MaxSizeScrollBar = LongestThumb * length;
            var thumb = Math.Max(MinSizeScrollBar, seen * (MaxSizeScrollBar - MinSizeScrollBar) / (Items.Count - seen + 1));
            if (IsVertical) ScrollBar.Height = thumb;
            else ScrollBar.Width = thumb;
            _lengBar = length - thumb;
        }
        ScrollBar?.Object.SetActive(AllowControl);
        mOnMove = mHasDrag = isDragging = false;
        mMinButtonNum = MinItemIdx;
        UpdateStateButton();
        UpdateScrollBar();
    }

    public void OnDown()
    {
        mHasDrag = isDragging = false;
        World.Tweens.CancelAll(panel.Object);
        LastPos = Position;
    }

    public void StartDrag()
    {
        if (!IsInited || !AllowControl) return;
        World.Tweens.CancelAll(panel.Object);
        mHasDrag = isDragging = true;
        LastPos = Position;
    }

    public void EndDrag() => EndDrag(false);

    /// <param name="pUseEndPoint">Settles where the last move was going.</param>
    public void EndDrag(bool pUseEndPoint)
    {
        if (!IsInited || !AllowControl) return;
        isDragging = false;
        var release = pUseEndPoint ? mLastEndPosition : Position + Along(ScrollRect.Velocity) * FACTOR;
        var nearest = 0;
        for (var i = 1; i < Items.Count; i++)
            if (MathF.Abs(_minPos + bttnDistance * i - release) <= MathF.Abs(_minPos + bttnDistance * nearest - release)) nearest = i;
        var swipe = Position - LastPos;
        if (EnableSwip && nearest == mMinButtonNum && MathF.Abs(swipe) >= DELTA_SWIP) nearest += MathF.Sign(swipe);
        TurnTo(nearest);
    }

    /// <summary>A tap while the pages move brings them to where they were going.</summary>
    public void onPointerUp()
    {
        if (!mHasDrag && mOnMove) EndDrag(true);
    }

    public void clickNext() => Suggest(mMinButtonNum + 1, false);
    public void clickPre() => Suggest(mMinButtonNum - 1, false);

    /// <param name="Force">At once.</param>
    public void Suggest(int idx, bool Force)
    {
        if (!IsInited) return;
        if (!Force)
        {
            TurnTo(idx);
            return;
        }
        World.Tweens.CancelAll(panel.Object);
        mOnMove = false;
        ScrollRect.StopMovement();
        SetPage(idx);
        Position = PositionOf(mMinButtonNum);
        UpdateScrollBar();
        UpdateStateButton();
    }

    /// <summary>How many items wide the list is when it is pulled to the left; -1 for all of them.</summary>
    public void setMaxItemIndex(int pMaxIndex) => mMaxItemIndex = pMaxIndex;

    public void UpdateScrollBar()
    {
        var way = _maxPos - _minPos;
        if (ScrollBar == null || !AllowControl || way == 0) return;
        var at = Math.Clamp((Position - _minPos) * _lengBar / way, 0, _lengBar);
        ScrollBar.AnchoredPosition = IsVertical ? new Vector2(0, -at) : new Vector2(at, 0);
    }

    public void UpdateStateButton()
    {
        if (PrevBtn != null) PrevBtn.Interactable = MinItemIdx < mMinButtonNum;
        if (NextBtn != null) NextBtn.Interactable = mMinButtonNum < MaxItemIdx;
        onSnap?.Invoke(mMinButtonNum);
    }

    public void OnPointerDown(PointerEvent pointer) => OnDown();
    public void OnPointerUp(PointerEvent pointer) => onPointerUp();
    public void OnBeginDrag(PointerEvent pointer) => StartDrag();
    public void OnDrag(PointerEvent pointer) { }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (isDragging) EndDrag();
    }

    public void OnWheel(PointerEvent pointer)
    {
        if (pointer.Wheel < 0) clickNext();
        else clickPre();
    }

    public void Update(float delta)
    {
        if (!isDragging) return;
        UpdateScrollBar();
        var slack = !IsVertical && mClaimpMove ? 0 : bttnDistance;
        var end = IsVertical || mMaxItemIndex < 0 ? _maxPos + slack : Items[0].PreferredWidth * mMaxItemIndex;
        Position = Math.Max(_minPos - slack, Math.Min(Position, end));
    }

    protected override void OnCreate()
    {
        if (InitWhenStart) Init();
    }

    protected override void OnDisable()
    {
        if (!isDragging && !mOnMove) return;
        World.Tweens.CancelAll(panel.Object);
        isDragging = mOnMove = false;
        Position = PositionOf(mMinButtonNum);
    }

    private void TurnTo(int page)
    {
        SetPage(page);
        ScrollRect.StopMovement();
        World.Tweens.CancelAll(panel.Object);
        mLastEndPosition = PositionOf(mMinButtonNum);
        mOnMove = true;
        World.Tweens.Value(Position, mLastEndPosition, MoveSeconds, at =>
        {
            Position = at;
            UpdateScrollBar();
        }, panel.Object).With(Easing.OutSine).Unscaled().OnComplete(() => mOnMove = false);
        UpdateStateButton();
    }

    private void SetPage(int page) => mMinButtonNum = Math.Max(MinItemIdx, Math.Min(page, MaxItemIdx));
    private float PositionOf(int page) => !AllowControl ? _minPos : page < MaxItemIdx ? _minPos + bttnDistance * page : _maxPos;
    private float Along(Vector2 value) => IsVertical ? value.Y : -value.X;

    private float MeasurePitch(List<RectArea> items)
    {
        if (items.Count == 1) return IsVertical ? items[0].Height : items[0].Width;
        var step = items[1].AnchoredPosition - items[0].AnchoredPosition;
        return MathF.Truncate(IsVertical ? -step.Y : step.X);
    }

    private static void Bind(Button? button, Action action)
    {
        if (button == null) return;
        button.Clicked -= action;
        button.Clicked += action;
    }
}
