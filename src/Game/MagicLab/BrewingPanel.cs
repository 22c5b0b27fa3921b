namespace Varrow.Game;

/// <summary>The wizard brews: drops fall into the cauldron, and something wants to get out. A click ends the waiting.</summary>
public sealed class BrewingPanel : MyVarrowBasePanel
{
    public static readonly PanelTemplate<BrewingPanel> Template = new("BrewingPanel");

    private SkeletonGraphic mCreatingArtifactAnim = null!;

    protected override void Build()
    {
        // Exactly where he stands in the lab's window, on any screen.
        var place = Kit.Area(Object, new Spot(0, 0, 1920, 1080), "Place").Object;
        place.Add<WindowFit>();
        Wizard.Create(place, isAtWork: true);
        mCreatingArtifactAnim = Kit.Figure(Object, 0, -330, "fxCreateArtifact", animation: "");
    }

    protected override void ShowData()
    {
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_SKILL_POTION_BREW, false);
        mCreatingArtifactAnim.PlayFromStart("run", false, _ => Close(), (_, signal) =>
        {
            if (signal == "open") SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_OPEN_CHEST, false);
        });
    }
}
