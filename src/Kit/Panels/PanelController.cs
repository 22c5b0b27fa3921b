using System.Collections;

namespace Varrow.Ui;

/// <summary>
/// A screen or popup. It shows and hides over some frames and tells when that begins and ends. One that is opened again
/// while it hides shows when the hiding has ended.
/// </summary>
public partial class PanelController : PanelStack
{
    /// <summary>How long a panel that is used once stays after it has hidden.</summary>
    private const float DestroyDelay = 0.1f;

    public Action? onWillShow, onWillHide, onDidShow, onDidHide;

    /// <summary>Destroyed after it has hidden.</summary>
    public bool useOnce;

    /// <summary>Plays its effects, and reacts to nothing meanwhile.</summary>
    public bool enableFXTransition;

    public Button? btnBack;

    private bool mIsShowing, mIsTransiting, mIsLock;
    private CanvasGroup? mCanvasGroup;
    private Canvas? mCanvas;

    /// <summary>Counts the beginnings of showing and hiding: whoever finds another number has been overtaken.</summary>
    private int mTransition;
    private bool mIsHiding, mShowsAgain;
    private Action? mOnShownAgain, mOnHidden;

    /// <summary>From the beginning of showing to the end of hiding.</summary>
    public bool IsShowing => mIsShowing || mShowsAgain;
    public bool IsTransiting => mIsTransiting;
    public bool IsLock => mIsLock;

    public CanvasGroup CanvasGroup => mCanvasGroup ??= Get<CanvasGroup>() ?? Object.Add<CanvasGroup>();
    public Canvas Canvas => mCanvas ??= Get<Canvas>() ?? Object.Add<Canvas>();

    /// <summary>Setting it takes the panel out of the order of what is around it.</summary>
    public int CanvasOrder
    {
        get => Canvas.EffectiveOrder.Order;
        set => (Canvas.HasOwnOrder, Canvas.Order) = (true, value);
    }

    public byte CanvasLayer { get => Canvas.EffectiveOrder.Layer; set => Canvas.Layer = value; }

    /// <summary>Whether it will be seen once nothing moves any more.</summary>
    public bool StaysShown => mIsHiding ? mShowsAgain : mIsShowing;

    /// <summary>Called once, when the panel is made, before it is first shown.</summary>
    public virtual void Init() { }

    /// <summary>Does nothing while the panel is shown.</summary>
    public virtual void Show(Action? onDidShow)
    {
        if (mIsHiding)
        {
            mShowsAgain = true;
            mOnShownAgain += onDidShow;
        }
        else if (!Object.IsActive) CoroutineUtil.StartCoroutine(IE_Show(onDidShow));
    }

    /// <summary>Does nothing while the panel is hidden. All panels on it are hidden first.</summary>
    public virtual void Hide(Action? onDidHide)
    {
        if (mIsHiding)
        {
            (mShowsAgain, mOnShownAgain) = (false, null);
            mOnHidden += onDidHide;
        }
        else if (Object.IsActive)
        {
            mOnHidden = onDidHide;
            CoroutineUtil.StartCoroutine(IE_Hide());
        }
    }

    public void Lock(bool value) => mIsLock = value;

    /// <summary>It or a panel on it is locked.</summary>
    public bool MustStay => mIsLock || panelStack.Exists(child => child.mIsLock);

    /// <summary>One step back, as the back key does: closes whatever lies in front.</summary>
    public virtual void Back() => mParentPanel?.PopChildrenThenParent();

    /// <summary>Closes this panel and what lies on it, wherever it is. A locked one stays.</summary>
    public void Close() => mParentPanel?.ClosePanel(this);

    /// <summary>The deepest panel in front; this one when it has none.</summary>
    public PanelController GetHighestPanel() => TopPanel?.GetHighestPanel() ?? this;

    protected virtual IEnumerator IE_ShowFX() { yield break; }
    protected virtual IEnumerator IE_HideFX() { yield break; }

    protected virtual void BeforeShowing()
    {
        LockWhileTransiting(true);
        mIsShowing = true;
    }

    protected virtual void AfterShowing() => LockWhileTransiting(false);
    protected virtual void BeforeHiding() => LockWhileTransiting(true);

    protected virtual void AfterHiding()
    {
        LockWhileTransiting(false);
        mIsShowing = false;
        if (useOnce) World.Delayed.After(DestroyDelay, DestroyIfHidden, owner: Object);
    }

    protected void LockWhileTransiting(bool value)
    {
        mIsTransiting = value;
        if (enableFXTransition && (value || mCanvasGroup != null)) CanvasGroup.Interactable = !value;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (btnBack != null) btnBack.Clicked += BtnBack_Pressed;
    }

    protected override void OnEnable()
    {
        // Also when something around it was switched off and on.
        mIsShowing = true;
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        LockWhileTransiting(false);
        if (mIsHiding) return;      // which ends a frame later
        mTransition++;
        mIsShowing = false;
    }

    protected override void OnDestroy()
    {
        mParentPanel?.Forget(this);
        base.OnDestroy();
    }

    protected void BtnBack_Pressed() => Back();

    private IEnumerator IE_Show(Action? onShown)
    {
        var transition = ++mTransition;
        Call(onWillShow);
        Call(BeforeShowing);
        Object.MoveToFront();
        Object.SetActive(true);
        if (enableFXTransition)
        {
            var effect = CoroutineUtil.StartCoroutine(IE_ShowFX());
            while (!effect.IsDone) yield return null;
        }
        yield return null;
        if (transition != mTransition || !this.Exists()) yield break;
        Call(AfterShowing);
        Call(onShown);
        Call(onDidShow);
    }

    private IEnumerator IE_Hide()
    {
        mTransition++;
        mIsHiding = true;
        Call(onWillHide);
        Call(BeforeHiding);
        while (StackCount > 0)
        {
            var child = TakeTop();
            child.Hide(null);
            if (StackCount > 0) yield return null;
            else while (child.Exists() && child.Object.IsActive) yield return null;
        }
        if (enableFXTransition)
        {
            var effect = CoroutineUtil.StartCoroutine(IE_HideFX());
            while (!effect.IsDone) yield return null;
        }
        if (!this.Exists()) yield break;
        Object.SetActive(false);
        yield return null;
        if (!this.Exists()) yield break;

        var (showsAgain, onShownAgain, onHidden) = (mShowsAgain, mOnShownAgain, mOnHidden);
        mIsHiding = false;
        mShowsAgain = false;
        mOnShownAgain = null;
        mOnHidden = null;
        Call(AfterHiding);
        Call(onHidden);
        Call(onDidHide);
        if (showsAgain && mParentPanel?.Holds(this) != false) Show(onShownAgain);
    }

    private void DestroyIfHidden()
    {
        if (!IsShowing) Object.Destroy();
    }

    /// <summary>What one of them throws is reported, and the panel gets to its end all the same.</summary>
    private void Call(Action? callbacks)
    {
        foreach (var callback in Delegate.EnumerateInvocationList(callbacks))
        {
            try { callback(); }
            catch (Exception e) { World.Log.Exception(e, this); }
        }
    }
}
