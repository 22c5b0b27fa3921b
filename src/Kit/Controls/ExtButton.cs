using System.Numerics;

namespace Varrow.Ui;

/// <summary>The game's button: it shrinks a little while it is pressed, sounds, and turns grey when it is disabled.</summary>
public partial class ExtButton : Button
{
    /// <summary>The point towards which a press shrinks the button.</summary>
    public enum PivotForScale { Bot = 0, Top = 1, TopLeft = 2, BotLeft = 3, TopRight = 4, BotRight = 5, Center = 6 }

    public const float PRESSED_SCALE = 0.95f;
    public const float HOVER_SECONDS = 0.08f;
    public const float HOVERED_SHINE = 0.12f;

    /// <summary>Scaled together with the button, for parts that are not below it.</summary>
    public RectArea? follower;
    public PivotForScale pivotForScale = PivotForScale.Center;
    public bool enabledFX = true;

    /// <summary>How large it is under the pointer.</summary>
    public float hoveredScale = 1.03f;

    private PivotForScale mPrePivot;
    private Image? mImg;
    private Label? mLabel;
    private bool mFindLabel;
    private Tween? mHoverTween;

    public virtual Image? img => mImg ??= Target as Image;

    /// <summary>The caption: the first label below the button.</summary>
    public virtual Label? label => FindLabel(null);

    /// <summary>Of a button of the kit.</summary>
    public ButtonColor color { set => Get<ButtonSkin>()!.Color = value; }

    /// <summary>The pointer is over it, and it can be clicked.</summary>
    public bool Shines => IsHovered && !IsPressed && LooksEnabled && IsUsable;

    /// <summary>Off: grey, at full size, and deaf.</summary>
    public virtual bool enabledExt
    {
        get => Enabled;
        set => SetEnabled(value, true);
    }

    public void RefreshPivot(RectArea? pRect) => SetPivot(pRect, pivotForScale switch
    {
        PivotForScale.Bot => new Vector2(0.5f, 0),
        PivotForScale.Top => new Vector2(0.5f, 1),
        PivotForScale.TopLeft => new Vector2(0, 1),
        PivotForScale.BotLeft => new Vector2(0, 0),
        PivotForScale.TopRight => new Vector2(1, 1),
        PivotForScale.BotRight => new Vector2(1, 0),
        _ => new Vector2(0.5f),
    });

    /// <summary>Moves the pivot; the rectangle stays in its place.</summary>
    public void SetPivot(RectArea? pRect, Vector2 pivot) => pRect?.SetPivotInPlace(pivot);

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (enabledFX)
        {
            if (pivotForScale != mPrePivot) RefreshPivots();
            SetScale(PRESSED_SCALE);
        }
        World.FindSingleton<IUiSounds>()?.Click();
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        if (enabledFX) SetScale(1);
        base.OnPointerUp(pointer);
    }

    protected override void HoldBack()
    {
        if (IsUsable && Get<ButtonSkin>() is { } skin) KitMotion.Shake(skin.Face);
    }

    protected override void OnStart()
    {
        base.OnStart();
        mPrePivot = pivotForScale;
        if (enabledFX) RefreshPivots();
    }

    protected override void OnEnable()
    {
        if (enabledFX) SetScale(1);
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (enabledFX) SetScale(1);
    }

    protected override void OnStateChanged()
    {
        base.OnStateChanged();
        var shines = Shines;
        if (img != null) img.Shine = shines ? HOVERED_SHINE : 0;
        if (!enabledFX || !IsRunning) return;
        mHoverTween?.Cancel();
        mHoverTween = World.Tweens.Value(Object.LocalScale.X, IsHeldDown ? PRESSED_SCALE : shines ? hoveredScale : 1, HOVER_SECONDS, ApplyScale, Object).Unscaled();
    }

    /// <summary>The first label below the button that is not the given one.</summary>
    protected Label? FindLabel(Label? other)
    {
        if (mFindLabel) return mLabel;
        mFindLabel = true;
        return mLabel = Object.FindComponentsInChildren<Label>().Find(found => found != other);
    }

    protected void SetEnabled(bool value, bool resetsScale)
    {
        Enabled = value;
        LooksEnabled = value;
        if (!value && resetsScale) SetScale(1);
    }

    private void RefreshPivots()
    {
        mPrePivot = pivotForScale;
        RefreshPivot(img?.Rect);
        RefreshPivot(follower);
    }

    private void SetScale(float scale)
    {
        mHoverTween?.Cancel();
        ApplyScale(scale);
    }

    private void ApplyScale(float scale)
    {
        Object.LocalScale = new Vector2(scale);
        if (follower != null) follower.Object.LocalScale = new Vector2(scale);
    }
}
