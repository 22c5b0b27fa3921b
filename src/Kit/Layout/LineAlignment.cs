using System.Numerics;

namespace Varrow.Ui;

/// <summary>Children in one line, each a step further than the one before.</summary>
public abstract class LineAlignment : MyAlignment
{
    private readonly List<SceneObject> _children = [];

    protected int Count => _children.Count;

    protected abstract Vector2 Step { get; }

    /// <summary>Where the first child stands.</summary>
    protected abstract Vector2 Start { get; }
    protected virtual float Seconds => 0.25f;

    /// <summary>Finds the children, and fits the step to their number.</summary>
    public virtual void Init()
    {
        _children.Clear();
        foreach (var child in Object.Children)
            if (child is { IsActive: true, IsLeaving: false }) _children.Add(child);
    }

    public override void Align()
    {
        World.Tweens.CancelAll(Object);
        Init();
        for (var i = 0; i < Count; i++) Place(_children[i], Start + Step * i);
    }

    public override void AlignByTweener(Action? onFinish)
    {
        World.Tweens.CancelAll(Object);
        Init();
        var moves = _children.Select((child, i) => (child, from: PlaceOf(child), to: Start + Step * i)).ToArray();
        World.Tweens.Value(0, 1, Seconds, t =>
        {
            foreach (var (child, from, to) in moves)
                if (child.Exists()) Place(child, Vector2.Lerp(from, to, t));
        }, Object).Unscaled().OnComplete(() => onFinish?.Invoke());
    }

    protected virtual Vector2 PlaceOf(SceneObject child) => child.LocalPosition.AsVector2();
    protected virtual void Place(SceneObject child, Vector2 position) => child.LocalPosition = new Vector3(position, child.LocalPosition.Z);

    /// <summary>A step that gets smaller when the line would be longer than allowed; 0 allows any length.</summary>
    protected float Fit(float step, float longest)
    {
        var length = MathF.Abs(step * Count);
        return longest > 0 && length > longest ? step * longest / length : step;
    }
}
