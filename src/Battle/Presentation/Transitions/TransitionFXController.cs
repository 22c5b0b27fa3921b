using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// A black cover over everything, with a hole. Between two worlds the hole closes and opens; in a lesson it lies on what the
/// player shall press, and a glove points there. The cover is four sheets around the picture of the hole.
/// </summary>
public sealed partial class TransitionFXController : Component, ILateUpdate
{
    public const string CLOSE_SCENE_ON_RESET = "closeSceneOnReset", END_WORLD = "endWorld", NEW_WORLD = "newWorld";

    /// <summary>How far the opaque cover reaches under the picture of the hole, so that no light comes through the seams.</summary>
    private const float Seam = 4;

    /// <summary>How far a window's ribbon and cross stick out of it.</summary>
    private const float Overhang = 46;

    /// <summary>What is shown while there is a hole.</summary>
    public RectArea mCanvasRt { get; set; } = null!;
    public Image mImgTop { get; set; } = null!;
    public Image mImgBot { get; set; } = null!;
    public Image mImgLeft { get; set; } = null!;
    public Image mImgRight { get; set; } = null!;
    public Image mImgHole { get; set; } = null!;
    public Animator mAnimator { get; set; } = null!;
    public StageFXListener mFxListener { get; set; } = null!;
    public Image mImgFadeBg { get; set; } = null!;
    public RectArea mPointerRect { get; set; } = null!;
    public SceneObject mLoadingLayer { get; set; } = null!;
    public Sprite? mSptCircleHole { get; set; }
    public Sprite? mSptSquareHole { get; set; }

    private RectArea? mFocusedTarget, mFocusedWindow;
    private Alignment mPointerAlign;

    /// <summary>How far the hole has come from the size of the screen to that of its target.</summary>
    private float mShrinking = 1;

    public static TransitionFXController? Instance => World.Current.FindSingleton<TransitionFXController>();

    /// <summary>What the glove of a lesson points at.</summary>
    public RectArea? FocusedTarget => mFocusedTarget;

    /// <summary>A lesson's hole is open, or opens.</summary>
    public bool IsFocusing => mFocusedTarget != null;

    public bool Transiting => mCanvasRt.Object.IsActive || mLoadingLayer.IsActive || mImgFadeBg.Object.IsActive;

    /// <summary>The player is between two scenes: all is covered, or will be. A lesson's hole is no such thing.</summary>
    public bool IsChangingScene => Transiting && !IsFocusing;

    /// <summary>Closes when the king goes home.</summary>
    /// <param name="onFinish">The screen is black; what it calls may open it again.</param>
    public void startResetFX(Action? onFinish) => Close(CLOSE_SCENE_ON_RESET, onFinish);

    /// <summary>Closes on the way to another world.</summary>
    /// <inheritdoc cref="startResetFX"/>
    public void startNewWorldFX(Action? onFinish) => Close(END_WORLD, onFinish);

    /// <summary>For what takes longer than the call at the end of a closing: nothing is seen, and nothing can be pressed, until the screen opens.</summary>
    public void StayClosed()
    {
        Prepare();
        mImgHole.Rect.Size = Vector2.Zero;
    }

    public void startOpenGameFX(Action? onFinish)
    {
        Prepare();
        mFxListener.setOnNewWorldEndListener(() => Finish(onFinish));
        mAnimator.Play(NewWorldState);
    }

    /// <summary>Only the target can be seen clearly and be pressed.</summary>
    /// <param name="window">Given when all else in it can be pressed, too.</param>
    public void FocusToTarget(RectArea target, Alignment pointerAlign, bool circleOrSquare, RectArea? window = null)
    {
        Focus(target, pointerAlign, circleOrSquare, window);
        mShrinking = 1;
        LateUpdate(0);
    }

    /// <summary>Places the glove beside the target, its finger towards it. Where there is no room, it comes from the other side.</summary>
    public void PointToObject(RectArea target, Alignment align)
    {
        mPointerRect.Object.SetActive(true);
        var (center, size) = Measure(target);
        var distance = (size + mPointerRect.Size) / 2;
        align = align.KeepInside(center, distance + mPointerRect.Size / 2, mCanvasRt.Size);
        mPointerRect.Object.Rotation = align switch
        {
            Alignment.TopLeft => 45,
            Alignment.Top => 0,
            Alignment.TopRight => -45,
            Alignment.Left => 90,
            Alignment.Right => -90,
            Alignment.BotLeft => -235,
            Alignment.Bot => 180,
            Alignment.BotRight => 235,
            _ => mPointerRect.Object.Rotation,
        };
        mPointerRect.AnchoredPosition = center + align.Direction() * distance;
    }

    public void StopFX()
    {
        World.Tweens.CancelAll(mImgHole.Object);
        Active(false);
    }

    public void SetOverlayAlpha(float alpha)
    {
        foreach (var sheet in (ReadOnlySpan<Image>)[mImgTop, mImgBot, mImgLeft, mImgRight, mImgHole]) sheet.Tint = KitColors.Night.WithAlpha(alpha);
    }

    public void ShowLoadingBg() => mLoadingLayer.SetActive(true);
    public void HideLoadingBg() => mLoadingLayer.SetActive(false);

    public void Active(bool value)
    {
        mCanvasRt.Object.SetActive(value);
        if (!value) resetVariables();
    }

    public void resetVariables()
    {
        mAnimator.Enabled = true;
        mAnimator.SetBool(CLOSE_SCENE_ON_RESET, false);
        mAnimator.SetBool(END_WORLD, false);
        mFocusedTarget = null;
    }

    public void LateUpdate(float delta)
    {
        if (!mCanvasRt.Object.IsActive) return;
        if (mFocusedTarget is { } target && target.Object.Exists())
        {
            // It may still be on its way to its place.
            var (center, size) = Measure(mFocusedWindow ?? target);
            if (mFocusedWindow != null) size += new Vector2(2 * Overhang);
            mImgHole.Rect.AnchoredPosition = center;
            mImgHole.Rect.Size = Vector2.Lerp(new Vector2(mCanvasRt.Width), size, mShrinking);
            if (mShrinking < 1) mPointerRect.Object.SetActive(false);
            else PointToObject(target, mPointerAlign);
        }
        updateLayout();
    }

    /// <summary>Lays the four sheets around the hole.</summary>
    public void updateLayout()
    {
        var canvas = mCanvasRt.Size;
        var hole = mImgHole.Rect.AnchoredPosition;
        var half = mImgHole.Rect.Size * mImgHole.Object.LocalScale / 2;
        if (mImgHole.Alpha >= 1) half = Vector2.Max(half - new Vector2(Seam), Vector2.Zero);
        mImgLeft.Rect.Size = new Vector2(hole.X - half.X + canvas.X / 2, 2 * half.Y);
        mImgRight.Rect.Size = new Vector2(canvas.X / 2 - hole.X - half.X, 2 * half.Y);
        mImgTop.Rect.Size = new Vector2(canvas.X, canvas.Y / 2 - hole.Y - half.Y);
        mImgBot.Rect.Size = new Vector2(canvas.X, hole.Y - half.Y + canvas.Y / 2);
        mImgLeft.Rect.SetY(hole.Y);
        mImgRight.Rect.SetY(hole.Y);
    }

    protected override void OnCreate()
    {
        if (!World.ClaimSingleton(this)) return;
        mFxListener.stageFxCtr = this;
        mAnimator.IsUnscaled = true;
        mAnimator.Signalled += OnSignal;
        Active(false);
    }

    protected override void OnDestroy() => World.LeaveSingleton(this);

    private void OnSignal(string name)
    {
        if (name == nameof(StageFXListener.onNewWorldStart)) mFxListener.onNewWorldStart();
        else if (name == nameof(StageFXListener.onNewWorldAnimEnd)) mFxListener.onNewWorldAnimEnd();
    }

    private void Close(string flag, Action? onFinish)
    {
        Prepare();
        mFxListener.setOnNewWorldStartListener(() => Finish(onFinish));
        mAnimator.SetBool(flag, true);
    }

    /// <summary>A black cover whose hole is so large that nothing is covered.</summary>
    private void Prepare()
    {
        StopFX();
        mFxListener.clearEvents();
        mImgHole.Sprite = mSptCircleHole;
        mImgHole.CatchesTouches = true;
        (mImgHole.Rect.AnchoredPosition, mImgHole.Rect.Size) = (Vector2.Zero, new Vector2(mCanvasRt.Size.Length() * 1.1f));
        SetOverlayAlpha(1);
        mPointerRect.Object.SetActive(false);
        Active(true);
    }

    private void Finish(Action? onFinish)
    {
        Active(false);
        onFinish?.Invoke();
    }

    private void Focus(RectArea target, Alignment pointerAlign, bool isCircle, RectArea? window = null)
    {
        World.Tweens.CancelAll(mImgHole.Object);
        mFxListener.clearEvents();
        mAnimator.Rebind();
        mAnimator.Enabled = false;
        mImgHole.Sprite = isCircle ? mSptCircleHole : mSptSquareHole;
        mImgHole.CatchesTouches = false;
        (mFocusedTarget, mFocusedWindow, mPointerAlign) = (target, window, pointerAlign);
        mCanvasRt.Object.SetActive(true);
    }

    /// <summary>The middle and the size of an element, on this canvas.</summary>
    private (Vector2 Center, Vector2 Size) Measure(RectArea target) =>
        (mCanvasRt.Object.ToLocal(target.WorldCenter), target.Size * target.Object.Scale / mCanvasRt.Object.Scale);
}
