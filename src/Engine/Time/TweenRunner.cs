using System.Numerics;

namespace Varrow.Engine;

/// <summary>Moves values over time, once per frame after the updates.</summary>
public sealed class TweenRunner(World world)
{
    private readonly List<Tween> running = [];

    /// <param name="apply">Gets the value at every step, the end value included.</param>
    /// <param name="owner">The tween ends with this object.</param>
    public Tween Value(float from, float to, float seconds, Action<float> apply, SceneObject? owner = null) =>
        Add(new Tween(seconds, t => apply(from + (to - from) * t), owner));

    public Tween Value(Vector2 from, Vector2 to, float seconds, Action<Vector2> apply, SceneObject? owner = null) =>
        Add(new Tween(seconds, t => apply(from + (to - from) * t), owner));

    /// <summary>Moves to a place in the parent's space, from where the object stands when the tween starts.</summary>
    public Tween MoveLocal(SceneObject item, Vector2 to, float seconds)
    {
        var from = Vector2.Zero;
        var tween = new Tween(seconds, t => item.LocalPosition = new Vector3(from + (to - from) * t, item.LocalPosition.Z), item);
        tween.OnStart(() => from = item.LocalPosition.AsVector2());
        return Add(tween);
    }

    /// <summary>Ends all tweens bound to an object, without their completion callbacks.</summary>
    public void CancelAll(SceneObject owner)
    {
        foreach (var tween in running)
            if (tween.Owner == owner) tween.Cancel();
    }

    public bool IsMoving(SceneObject owner) => running.Exists(tween => tween.Owner == owner && !tween.IsOver);

    internal void Step()
    {
        var count = running.Count;          // those started meanwhile begin in the next frame
        for (var i = 0; i < count; i++)
        {
            var tween = running[i];
            if (tween.IsOver) continue;
            try { tween.Step(tween.IsUnscaled ? world.Clock.UnscaledDelta : world.Clock.Delta); }
            catch (Exception e)
            {
                tween.Cancel();
                world.Log.Exception(e, (object?)tween.Owner ?? "tween");
            }
        }
        running.RemoveAll(static tween => tween.IsOver);
    }

    private Tween Add(Tween tween)
    {
        running.Add(tween);
        return tween;
    }
}
