/*
 * Runs the start as one routine: load the home scene while a bar fills, wait a while for the
 * sign-in, then let the scene open. LoadHome reports through OnProgress, and its closing callback
 * asks for a full bar. Show turns a new target into a tween, and the tween calls Draw, which sets
 * bar and percentage together.
 */
using System.Collections;
using System.Globalization;

namespace Varrow.Game;

/// <summary>Shows the title while the game loads and signs in, then gives way to it.</summary>
public sealed class SplashScreen : Component
{
    private const float LeastShown = 0.1f, LongestSignIn = 10;

    /// <summary>The bar runs where the loading leaps.</summary>
    private const float SecondsToFill = 0.9f;

    private float curProgress;
    /// <summary>
    /// The target of the latest tween, not what the bar shows at the moment; that is
    /// loadingHub.Value.
    /// </summary>
    private float shownNext;
    private Tween? filling;

    public SceneObject gameBanner { get; set; } = null!;

    /// <summary>The loading bar with its frame.</summary>
    public ProgressView loadingHub { get; set; } = null!;
    public Label txtLoadingProgress { get; set; } = null!;

    protected override void OnStart() => StartRoutine(Load());

    private IEnumerator Load()
    {
        ServerManager.Init();
        gameBanner.SetActive(true);
        loadingHub.SetActive(true);
        Draw(0);
        yield return null;

        // Both conditions are needed: the callback clears the flag at once, but the tween it
        // started still has to bring the bar to 100%.
        var isLoading = true;
        var home = SceneLoader.Instance!.LoadHome(false, OnProgress, () =>
        {
            Show(1);
            isLoading = false;
        });
        while (isLoading || filling is { IsOver: false }) yield return null;

        if (DevSetting.Server != DevSetting.ServerType.None) txtLoadingProgress.Text = Localization.Get(Localization.ID.CHECKING_CONNECTION);
        var services = ServicesHelper.instance;
        services.Initialize();
        var asked = World.Clock.UnscaledTime;
        while (services.WaitForGPGS && World.Clock.UnscaledTime - asked <= LongestSignIn) yield return null;
        // Reached after a sign-in as well as after ten seconds without one, so a slow service
        // can't hold up the game.
        home?.AllowActivation = true;
    }

    /// <summary>The bar never moves back, and once it has moved it shows at least a tenth.</summary>
    private void OnProgress(float progress)
    {
        // Takes effect from the second report on: 0.05 and then 0.06 show 5% and then 10%.
        if (curProgress is > 0 and < LeastShown) curProgress = LeastShown;
        curProgress = Math.Max(curProgress, progress);
        Show(curProgress);
    }

    private void Show(float progress)
    {
        if (progress == shownNext) return;
        shownNext = progress;
        filling?.Cancel();
        // Time follows distance: from 0.1 to 0.6 takes 0.9 * 0.5 = 0.45 seconds.
        filling = World.Tweens.Value(loadingHub.Value, progress, SecondsToFill * Math.Abs(progress - loadingHub.Value), Draw, Object).Unscaled();
    }

    private void Draw(float progress)
    {
        txtLoadingProgress.Text = string.Create(CultureInfo.InvariantCulture, $"{progress * 100:0}%");
        loadingHub.Value = progress;
    }
}
