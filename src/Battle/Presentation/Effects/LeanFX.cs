using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// Small effects that the whole interface shares: pulses, highlights and the black layer over everything. They run on
/// while the game's time stands.
/// </summary>
public sealed partial class LeanFX : Component
{
    /// <summary>Factors of the scale over the time of a pulse.</summary>
    private readonly Curve mBubbleHeavyAnim = new(new(0, 1), new(0.2f, 1.35f), new(0.5f, 0.88f, Easing.InOutQuad), new(0.75f, 1.08f, Easing.InOutQuad), new(1, 1, Easing.InOutQuad));
    private readonly Curve mBubbleLightAnim = new(new(0, 1), new(0.35f, 1.12f), new(0.7f, 0.97f, Easing.InOutQuad), new(1, 1, Easing.InOutQuad));

    /// <summary>The same for what pulses on and on, close beside other things.</summary>
    private readonly Curve mBubbleLoopAnim = new(new(0, 1), new(0.35f, 1.04f), new(0.7f, 0.99f, Easing.InOutQuad), new(1, 1, Easing.InOutQuad));

    /// <summary>Opacity of a highlight.</summary>
    private readonly Curve mHightLightAnim = new(new(0, 0), new(0.3f, 1), new(1, 0, Easing.InOutQuad));

    /// <summary>How much of the fill colour covers a model. Each inner key is an event.</summary>
    private readonly Curve mHighLightBuildingAnim = new(new(0, 0), new(0.25f, 0.8f), new(1, 0, Easing.InOutQuad));
    private readonly Curve mHightLightHeroAnim = new(new(0, 0), new(0.3f, 1), new(1, 0, Easing.InOutQuad));

    /// <summary>Pulses that have not ended, with the scale that their target has at rest.</summary>
    private readonly List<(SceneObject Target, Vector2 RestScale, Tween Tween)> pulses = [];

    public Image? mFadeBg { get; set; }

    /// <summary>The one of this game. It makes an object of its own when the scene has none.</summary>
    public static LeanFX instance
    {
        get
        {
            var world = World.Current;
            if (world.FindSingleton<LeanFX>() is { } known) return known;
            var found = world.Find<LeanFX>(includeInactive: true) ?? world.Create(nameof(LeanFX)).Add<LeanFX>();
            world.SetSingleton(found);
            return found;
        }
    }

    protected override void OnCreate() => World.ClaimSingleton(this);

    protected override void OnDestroy() => World.LeaveSingleton(this);

    public void BubbleHeavy(SceneObject target, float time, Action? onFinished = null) => Pulse(target, mBubbleHeavyAnim, time, 0, onFinished);

    /// <param name="surplusRatio">The share of the curve at which the pulse begins.</param>
    public Tween BubbleLight(SceneObject target, float time, float surplusRatio = 0, Action? onFinished = null) =>
        Pulse(target, mBubbleLightAnim, time, surplusRatio, onFinished);

    /// <summary>Pulses until <see cref="Cancel{T}"/>.</summary>
    public void BubbleLightLoop(SceneObject target, float time) =>
        Pulse(target, mBubbleLoopAnim, time, 0, () => BubbleLightLoop(target, time));

    /// <summary>One heavy pulse, then light ones until <see cref="Cancel{T}"/>.</summary>
    public void BubbleHeavyLoop(SceneObject target, float time) => BubbleHeavy(target, time, () => BubbleLightLoop(target, time));

    public void HighlightHeroAnim(SceneObject target, Material material, float time, Action? onEvent, Action? onFinished) =>
        HighLightAnim(target, mHightLightHeroAnim, material, time, onEvent, onFinished);

    public void HighlighBuildingAnim(SceneObject target, Material material, float time, Action? onEvent, Action? onFinished) =>
        HighLightAnim(target, mHighLightBuildingAnim, material, time, onEvent, onFinished);

    /// <param name="onEvent">Called at each inner key of the curve, in order, also when a frame passes several.</param>
    public void HighLightAnim(SceneObject target, Curve curve, Material material, float time, Action? onEvent, Action? onFinished)
    {
        material.FillPhase = curve.Keys[0].Value;
        Cancel(target);
        var next = 1;
        Run(target, time, t =>
        {
            for (; next < curve.Keys.Count - 1 && t >= curve.Keys[next].Time; next++) onEvent?.Invoke();
            material.FillPhase = curve.At(t);
        }, onFinished);
    }

    /// <summary>The black layer comes.</summary>
    public void FadeInBG(float time, float delay, bool autoDisableLayer, Action? onFinished = null) => Fade(0, 1, time, delay, autoDisableLayer, onFinished);

    /// <summary>The black layer goes.</summary>
    public void FadeOutBG(float time, float delay, bool autoDisableLayer, Action? onFinished = null) => Fade(1, 0, time, delay, autoDisableLayer, onFinished);

    /// <summary>Ends every tween of the component's object, which gets the scale back that it had before its pulses.</summary>
    public void Cancel<T>(T component) where T : Component => Cancel(component.Object);

    private void Cancel(SceneObject target)
    {
        World.Tweens.CancelAll(target);
        if (FindRest(target) is { } rest) target.LocalScale = rest;
        pulses.RemoveAll(pulse => pulse.Target == target);
    }

    private Tween Pulse(SceneObject target, Curve curve, float time, float surplusRatio, Action? onFinished)
    {
        pulses.RemoveAll(static pulse => !pulse.Target.Exists());
        // A pulse that others have cut short left the target at some scale in between.
        var rest = FindRest(target) ?? target.LocalScale;
        pulses.RemoveAll(pulse => pulse.Target == target && pulse.Tween.IsOver);
        Tween tween = null!;
        tween = Run(target, time, t => target.LocalScale = rest * curve.At(t + surplusRatio), () =>
        {
            target.LocalScale = rest;
            pulses.RemoveAll(pulse => pulse.Tween == tween);
            onFinished?.Invoke();
        });
        pulses.Add((target, rest, tween));
        return tween;
    }

    private Vector2? FindRest(SceneObject target)
    {
        foreach (var pulse in pulses)
            if (pulse.Target == target) return pulse.RestScale;
        return null;
    }

    private Tween Run(SceneObject owner, float time, Action<float> apply, Action? onFinished)
    {
        var tween = World.Tweens.Value(0, 1, time, apply, owner).With(Easing.Linear).Unscaled();
        return onFinished == null ? tween : tween.OnComplete(onFinished);
    }

    private void Fade(float from, float to, float time, float delay, bool autoDisableLayer, Action? onFinished)
    {
        if (mFadeBg is not { } layer) return;
        layer.Alpha = from;
        Cancel(layer.Object);
        World.Tweens.Value(from, to, time, alpha => layer.Alpha = alpha, layer.Object).After(delay).Unscaled()
            .OnStart(() =>
            {
                layer.Object.SetActive(true);
                layer.Alpha = from;
            })
            .OnComplete(() =>
            {
                onFinished?.Invoke();
                if (autoDisableLayer) layer.Object.SetActive(false);
            });
    }
}
