/*
 * Selects a tab, using the enum's number as index into mTabs.
 */
namespace Varrow.Game;

public sealed partial class ArtifactPanel
{
    public void SwitchTab(ArtifactTab tab) => mTabs[(int)tab].Tab.IsOn = true;
}
