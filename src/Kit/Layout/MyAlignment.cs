namespace Varrow.Ui;

/// <summary>Puts the active children of its object in their places.</summary>
public class MyAlignment : Component
{
    public virtual void Initialize() { }

    /// <summary>At once.</summary>
    public virtual void Align() { }

    /// <summary>The children move there.</summary>
    public virtual void AlignByTweener(Action? onFinish) { }
}
