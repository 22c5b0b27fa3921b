namespace Varrow.Ui;

/// <summary>
/// Holds panels that lie over each other; every panel is itself such a stack. Panels on it can be hidden: those come back
/// when what covers them is popped. Locked ones are popped by nobody.
/// </summary>
public partial class PanelStack : DataView
{
    /// <summary>The one in front is the last.</summary>
    protected readonly List<PanelController> panelStack = [];

    private readonly Dictionary<Template, PanelController> mCachedPanels = [];

    /// <summary>Where this panel is stacked; null for a root.</summary>
    protected PanelStack? mParentPanel;

    public PanelController? TopPanel => panelStack.Count > 0 ? panelStack[^1] : null;
    public int StackCount => panelStack.Count;

    /// <summary>The place in the parent's stack from the front, which is 0.</summary>
    public int Index
    {
        get
        {
            if (mParentPanel == null) return 0;
            var at = mParentPanel.panelStack.FindIndex(panel => panel == this);
            return at < 0 ? mParentPanel.StackCount : mParentPanel.StackCount - 1 - at;
        }
    }

    /// <summary>1 for the panel at the bottom, more towards the front.</summary>
    public int PanelOrder => mParentPanel == null ? 1 : mParentPanel.StackCount - Index;

    /// <summary>Opens a panel in place of the front one, or over it while that one is locked.</summary>
    /// <param name="keepCurrentInStack">The old front panel stays on the stack, hidden, and comes back later.</param>
    /// <param name="onlyInactivePanel">Nothing happens when the panel is on the stack and to be seen.</param>
    /// <param name="sameTimePopAndPush">The new one shows while the old one hides; else it waits for the end of that.</param>
    public virtual void PushPanel(PanelController? panel, bool keepCurrentInStack, bool onlyInactivePanel, bool sameTimePopAndPush)
    {
        if (panel == null || panel == TopPanel) return;
        if (onlyInactivePanel && panel.Object.IsActive && panelStack.Contains(panel)) return;
        if (TopPanel is not { } old)
        {
            Enter(panel);
            return;
        }
        if (old.MustStay)
        {
            PushPanelToTop(panel);
            return;
        }
        if (!old.IsShowing)
        {
            Replace();
            return;
        }
        old.Hide(() =>
        {
            if (!sameTimePopAndPush)
            {
                // Whoever was told before may have shown it again.
                if (old.StaysShown) old.Hide(null);
                Replace();
            }
            OnAnyChildHide(old);
        });
        if (sameTimePopAndPush) Replace();

        void Replace()
        {
            if (!keepCurrentInStack) panelStack.Remove(old);
            Enter(panel);
        }
    }

    public T PushPanel<T>(PanelTemplate<T> template, bool keepCurrentInStack, bool onlyInactivePanel, bool sameTimePopAndPush) where T : PanelController, new()
    {
        var panel = CreatePanel(template);
        PushPanel(panel, keepCurrentInStack, onlyInactivePanel, sameTimePopAndPush);
        return panel;
    }

    /// <summary>Opens a panel while the front one leaves for good.</summary>
    public T ReplacePanel<T>(PanelTemplate<T> template) where T : PanelController, new() => PushPanel(template, false, true, true);

    /// <summary>Opens a panel over the front one, which stays as it is.</summary>
    public virtual void PushPanelToTop(PanelController? panel)
    {
        if (panel != null && panel != TopPanel) Enter(panel);
    }

    public T PushPanelToTop<T>(PanelTemplate<T> template) where T : PanelController, new()
    {
        var panel = CreatePanel(template);
        PushPanelToTop(panel);
        return panel;
    }

    /// <summary>Closes the front panel.</summary>
    /// <param name="actionSameTime">What comes back from below shows while the old one hides; else after that.</param>
    public virtual void PopPanel(bool actionSameTime)
    {
        if (TopPanel is not { } popped || popped.MustStay) return;
        panelStack.Remove(popped);
        if (!popped.IsShowing)
        {
            ShowTop();
            OnAnyChildHide(popped);
            return;
        }
        popped.Hide(() =>
        {
            if (!actionSameTime) ShowTop();
            OnAnyChildHide(popped);
        });
        if (actionSameTime) ShowTop();
    }

    /// <summary>Closes one panel; those over it stay.</summary>
    public void ClosePanel(PanelController panel)
    {
        if (panel == TopPanel)
        {
            PopPanel(true);
            return;
        }
        if (panel.MustStay || !panelStack.Remove(panel)) return;
        if (panel.IsShowing) panel.Hide(() => OnAnyChildHide(panel));
        else OnAnyChildHide(panel);
    }

    public virtual void PopAllThenPush(PanelController panel)
    {
        PopAllPanel();
        PushPanel(panel, false, true, true);
    }

    /// <summary>Closes all but the panel at the bottom, which is shown.</summary>
    public virtual void PopTillOneLeft()
    {
        var last = PopFrom(1);
        ShowTop();
        if (last != null) OnAnyChildHide(last);
    }

    /// <summary>Closes a panel and all that lie over it.</summary>
    public virtual void PopTillNoPanel(PanelController panel)
    {
        var at = panelStack.IndexOf(panel);
        if (at < 0) return;
        PopFrom(at);
        ShowTop();
        OnAnyChildHide(panel);
    }

    public virtual void PopAllPanel()
    {
        if (PopFrom(0) is { } last) OnAnyChildHide(last);
    }

    /// <summary>Goes one step back: closes the deepest open popup.</summary>
    public virtual void PopChildrenThenParent()
    {
        if (TopPanel is not { } top) return;
        if (top.StackCount > 0) top.PopChildrenThenParent();
        else PopPanel(true);
    }

    /// <summary>A panel of this stack, or of one above it, has left or is hidden.</summary>
    public virtual void OnAnyChildHide(PanelController panel) => mParentPanel?.OnAnyChildHide(panel);

    /// <summary>A panel of this stack, or of one above it, has come to the front.</summary>
    public virtual void OnAnyChildShow(PanelController panel) => mParentPanel?.OnAnyChildShow(panel);

    /// <summary>The panel of a template, which is built when it is first needed, or each time if it is used once.</summary>
    public T CreatePanel<T>(PanelTemplate<T> template) where T : PanelController, new()
    {
        if (!template.UseOnce && GetCachedPanel(template) is { } known) return known;
        var panel = template.Create(Object);
        panel.useOnce = template.UseOnce;
        mCachedPanels[template] = panel;
        panel.Init();
        return panel;
    }

    /// <summary>The panel that was last built of a template; null when there is none.</summary>
    public T? GetCachedPanel<T>(PanelTemplate<T> template) where T : PanelController, new() =>
        mCachedPanels.GetValueOrDefault(template) is T panel && panel.Exists() ? panel : null;

    internal void Forget(PanelController panel) => panelStack.Remove(panel);
    public bool Holds(PanelController panel) => panelStack.Contains(panel);

    protected override void OnCreate()
    {
        if (mParentPanel == null && Object.GetAbove<PanelController>() is { } above && above != this) mParentPanel = above;
    }

    /// <summary>Takes the panel in front off the stack, whatever its lock says.</summary>
    protected PanelController TakeTop()
    {
        var top = panelStack[^1];
        panelStack.RemoveAt(panelStack.Count - 1);
        return top;
    }

    /// <summary>A panel that is on a stack already moves.</summary>
    private void Enter(PanelController panel)
    {
        panel.mParentPanel?.panelStack.Remove(panel);
        panel.mParentPanel = this;
        panelStack.Add(panel);
        panel.Object.MoveToFront();
        panel.Show(null);
        OnAnyChildShow(panel);
    }

    private void ShowTop()
    {
        if (TopPanel is not { StaysShown: false } top) return;
        top.Show(null);
        OnAnyChildShow(top);
    }

    /// <summary>Closes all panels from a place upwards, the front one first; locked ones keep their order.</summary>
    /// <returns>The lowest of them, null if there was none.</returns>
    private PanelController? PopFrom(int place)
    {
        if (place >= panelStack.Count) return null;
        // The stack is right before the first hook runs.
        var popped = panelStack.GetRange(place, panelStack.Count - place);
        var closing = popped.FindAll(panel => !panel.MustStay);
        panelStack.RemoveAll(closing.Contains);
        for (var i = closing.Count - 1; i >= 0; i--) closing[i].Hide(null);
        return popped[0];
    }
}
