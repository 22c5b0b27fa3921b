/*
 * Lets MainPanel push the artifact panel to the top and look up its cached instance.
 */
namespace Varrow.Game;

// Where holy drops become artifacts.
public sealed partial class MainPanel
{
    public ArtifactPanel? ArtifactPanel => GetCachedPanel(Game.ArtifactPanel.Template);

    public void ShowMagicRoomPanel() => PushPanelToTop(Game.ArtifactPanel.Template);
}
