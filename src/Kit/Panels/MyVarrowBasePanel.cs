using System.Collections;
using System.Numerics;

namespace Varrow.Ui;

/// <summary>The base of the game's screens and popups: it sounds, and its window grows and shrinks.</summary>
public class MyVarrowBasePanel : PanelController
{
    private const float FadeSeconds = 0.12f, SecondsToCome = 1, SecondsOfCalm = 0.6f, MostSeconds = 3;

    private Tween? fade;

    /// <summary>Where the pointer was when the panel came.</summary>
    private Vector2 cameUnder;

    public bool enableSFX = true;

    /// <summary>Neither the back key nor a click beside it closes it.</summary>
    public bool onlyButtonsClose;

    /// <summary>Comes over the fight without being asked for: it answers when the clicks that were meant for the enemy have ended.</summary>
    public bool comesUnasked;

    /// <summary>An answer that nobody meant would cost what cannot be won again: it waits for the end of all clicks, however long that takes.</summary>
    public bool isGrave;

    /// <summary>Its window stands exactly where that of its host does, which is not seen meanwhile.</summary>
    public bool coversHost;

    /// <summary>What moves when the panel comes and goes. Its cross leads back unless another button does.</summary>
    public WindowView? window;

    /// <summary>Grey, like the cross, as long as they do not answer, on a panel that waits for calm.</summary>
    protected ExtButton[] answers = [];

    public MyVarrowBasePanel() => enableFXTransition = true;

    /// <summary>Who clicks on and on may come to a grave one by accident.</summary>
    public bool IsAnswerSought => !isGrave && (Array.Exists(answers, IsSought) || window?.Close is { } cross && IsSought(cross));

    /// <summary>It is to be seen, and does not answer yet.</summary>
    protected bool WaitsForCalm => IsTransiting && (comesUnasked || isGrave);

    protected override void OnCreate()
    {
        btnBack ??= window?.Close;
        base.OnCreate();
    }

    protected override IEnumerator IE_ShowFX()
    {
        var came = World.Clock.UnscaledTime;
        ShowWhetherItAnswers();
        var motion = Move(window?.Open(), 1);
        while (motion.MoveNext()) yield return motion.Current;
        if (!WaitsForCalm) yield break;
        var calm = WaitForCalm(came, isGrave ? float.PositiveInfinity : MostSeconds);
        while (calm.MoveNext()) yield return calm.Current;
    }

    /// <summary>Until whoever clicked something else has seen what came in its place. Who has gone to an answer has seen it.</summary>
    /// <param name="since">By the unscaled clock.</param>
    protected IEnumerator WaitForCalm(double since, float mostSeconds = float.PositiveInfinity)
    {
        var ready = since + SecondsOfCalm;
        while (World.Clock.UnscaledTime < (IsAnswerSought ? ready : Math.Max(ready, since + SecondsToCome)))
        {
            yield return null;
            if (World.Input.IsHeld && !IsAnswerSought) ready = Math.Min(World.Clock.UnscaledTime + SecondsOfCalm, since + mostSeconds);
        }
    }

    /// <summary>The pointer has come to it since the panel is there: clicks there are meant for it.</summary>
    protected bool IsSought(Control button) => button.IsRunning && IsOn(button, World.Input.Pointer) && !IsOn(button, cameUnder);

    protected override IEnumerator IE_HideFX() => Move(window?.Leave(), 0);

    protected override void BeforeShowing()
    {
        base.BeforeShowing();
        cameUnder = World.Input.Pointer;
        if (window != null) window.IsCovered = false;
        if (enableSFX) World.FindSingleton<IUiSounds>()?.PanelOpened();
    }

    protected override void AfterShowing()
    {
        base.AfterShowing();
        CoverHost(true);
        ShowWhetherItAnswers();
    }

    protected override void BeforeHiding()
    {
        base.BeforeHiding();
        CoverHost(false);
        if (enableSFX) World.FindSingleton<IUiSounds>()?.PanelClosed();
    }

    /// <summary>Also at the end of a <see cref="DataView.ShowData"/> that enables one of them.</summary>
    protected void ShowWhetherItAnswers()
    {
        if (window?.Close is { } cross) cross.LooksEnabled = !WaitsForCalm;
        foreach (var button in answers) button.LooksEnabled = button.Enabled && !WaitsForCalm;
    }

    private bool IsOn(Control button, Vector2 pixel) => button.Rect.Contains(World.Cameras.FromScreen(DrawOrder.InterfaceView, pixel));

    private void CoverHost(bool isCovered)
    {
        if (coversHost && mParentPanel is MyVarrowBasePanel { window: { } below }) below.IsCovered = isCovered;
    }

    private IEnumerator Move(Tween? motion, float alpha)
    {
        if (motion == null) yield break;
        fade?.Cancel();
        if (alpha == 1) CanvasGroup.Alpha = 0;
        fade = World.Tweens.Value(CanvasGroup.Alpha, alpha, FadeSeconds, value => CanvasGroup.Alpha = value, Object).Unscaled();
        while (!motion.IsOver) yield return null;
    }
}
