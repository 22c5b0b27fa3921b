/*
 * Ties a toggle's on/off state to a tab's look and to the objects it shows or hides. OnCreate
 * subscribes OnTabActive to Changed, and OnEnable calls it directly, so changes and enabling take
 * the same path. Pointer events pass through the overrides, where a lock diverts the click, and
 * ShowPointer derives hand, scale and shine from the current state.
 */
using System.Numerics;

namespace Varrow.Ui;

/// <summary>One of a group of tabs: it shows its contents while it is on, and can be locked.</summary>
public class Tab : Toggle
{
    public enum TransitionKind { None = 0, ColorTint = 1, SpriteSwap = 2, Animation = 3 }

    public Image? Image { get; set; }

    /// <summary>Shown while the tab is on.</summary>
    public List<SceneObject?> Contents { get => field ??= []; set; }

    /// <summary>Shown while it is off.</summary>
    public List<SceneObject?> DisabledContents { get => field ??= []; set; }

    /// <summary>
    /// Only SpriteSwap has an effect in OnTabActive; with any other kind the image keeps its
    /// sprite.
    /// </summary>
    public TransitionKind Transition { get; set; } = TransitionKind.SpriteSwap;
    public Sprite? ActiveSprite { get; set; }
    public Sprite? InactiveSprite { get; set; }
    public float inactiveSizeX { get; set; }
    public float activeSizeY { get; set; }
    public float inactiveSizeY { get; set; }
    public float activeSizeX { get; set; }
    public bool changeSizeX { get; set; }
    public bool changeSizeY { get; set; }

    /// <summary>The open tab becomes the first among its siblings.</summary>
    public bool BringToBottom { get; set; }
    /// <summary>
    /// Diverts clicks only; OnTabActive does not look at it, and setting it redraws nothing until
    /// ShowPointer next runs.
    /// </summary>
    public bool Lock { get; set; }

    public Action<bool>? OnTab;
    public Action? OnClickOnLock;

    public void OnTabActive(bool isOn)
    {
        ShowPointer();
        if (Image != null)
        {
            if (Transition == TransitionKind.SpriteSwap) Image.Sprite = isOn ? ActiveSprite : InactiveSprite;
            if (changeSizeX) Image.Rect.Width = isOn ? activeSizeX : inactiveSizeX;
            if (changeSizeY) Image.Rect.Height = isOn ? activeSizeY : inactiveSizeY;
        }
        // Contents are switched before anybody is told, so OnTab listeners and then each
        // ITabContent find both lists already in their new state.
        foreach (var content in Contents)
            if (content.Exists()) content.SetActive(isOn);
        foreach (var content in DisabledContents)
            if (content.Exists()) content.SetActive(!isOn);
        OnTab?.Invoke(isOn);
        foreach (var content in Contents)
            if (content.Exists()) content.Get<ITabContent>()?.OnTab(isOn);
        if (BringToBottom && isOn) Object.MoveToBack();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        World.FindSingleton<IUiSounds>()?.Click();
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        // Without the base call a locked tab's click goes only to the callback, if there is one.
        if (Lock) OnClickOnLock?.Invoke();
        else base.OnPointerClick(pointer);
    }

    protected override void OnStateChanged()
    {
        base.OnStateChanged();
        ShowPointer();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Changed += OnTabActive;
        // A group assigned earlier is kept; otherwise the search starts at the parent, and without
        // a parent it stays null.
        Group ??= Object.Parent?.GetAbove<ToggleGroup>();
    }

    protected override void OnEnable()
    {
        // Listeners hear the state at each enabling, even when it has not changed.
        OnTabActive(IsOn);
        base.OnEnable();
    }

    protected override void OnDestroy()
    {
        Changed -= OnTabActive;
        base.OnDestroy();
    }

    /// <summary>A tab gets brighter under the pointer and smaller under a press, unless a click would do nothing.</summary>
    private void ShowPointer()
    {
        // A locked tab with no OnClickOnLock gets no hand, so it stays at scale 1 with shine 0;
        // with a callback, holding it down gives 0.95.
        ShowsHand = !IsOn && (!Lock || OnClickOnLock != null);
        var answers = ShowsHand && IsUsable;
        Object.LocalScale = new Vector2(answers && IsHeldDown ? ExtButton.PRESSED_SCALE : 1);
        if (Image != null) Image.Shine = answers && IsHovered && !IsPressed ? ExtButton.HOVERED_SHINE : 0;
    }
}
