namespace Varrow.Ui;

/// <summary>Comes and goes with the window before it. While it goes it keeps no touch from anything.</summary>
public sealed class DimView : Component, IUpdate
{
    private const float Seconds = 0.12f;

    private CanvasGroup group = null!;
    private bool isShown = true;

    /// <summary>Clicked beside what is shown.</summary>
    public Button Button { get; set; } = null!;

    public bool IsShown
    {
        get => isShown;
        set
        {
            if (isShown == value) return;
            isShown = group.CatchesTouches = value;
            if (value) Object.SetActive(true);
        }
    }

    public void HideAtOnce()
    {
        IsShown = false;
        group.Alpha = 0;
        Object.SetActive(false);
    }

    public void Update(float delta)
    {
        var step = World.Clock.UnscaledDelta / Seconds;
        group.Alpha = Math.Clamp(group.Alpha + (isShown ? step : -step), 0, 1);
        if (group.Alpha == 0) Object.SetActive(false);
    }

    protected override void OnAttach() => group = Object.Add<CanvasGroup>();
}
