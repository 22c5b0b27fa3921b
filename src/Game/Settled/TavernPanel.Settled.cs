/*
 * Takes the index of the first tab that is on as HeroTab; -1 if none is.
 */
namespace Varrow.Game;

public sealed partial class TavernPanel
{
    public HeroTab CurrentTab => (HeroTab)Array.FindIndex(mTabs, tab => tab.Tab.IsOn);
}
