/*
 * Splits the popup into four equal columns and gives each rank of the casino one of them, where a
 * RouletteRatiosUIGroup works out and writes the odds for itself.
 */
namespace Varrow.Game;

/// <summary>What each wheel holds, and how often it comes.</summary>
public sealed class CasinoRatioDetailPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<CasinoRatioDetailPopup> Template = new("CasinoRatioDetailPopup");

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -40, 1500, 800)).Says(Localization.ID.P_TITLE_CASINO_RATIOS);
        var wheels = new Row(window.Content with { Y = -57, Height = 630 }, 18).Share(4);
        foreach (var (i, rank) in GameData.getInstance().casinoGroup.Ranks.Index()) Kit.Part<RouletteRatiosUIGroup>(window.Object, wheels[i]).Init(rank);
    }
}
