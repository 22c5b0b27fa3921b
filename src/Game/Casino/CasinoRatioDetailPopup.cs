namespace Varrow.Game;

/// <summary>What each wheel holds, and how often it comes.</summary>
public sealed class CasinoRatioDetailPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<CasinoRatioDetailPopup> Template = new("CasinoRatioDetailPopup");

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -40, 1500, 800)).Says(Localization.ID.P_TITLE_CASINO_RATIOS);
        var first = new Spot(-546, -51, 344, 630);
        foreach (var (i, rank) in GameData.getInstance().casinoGroup.Ranks.Index()) Kit.Part<RouletteRatiosUIGroup>(window.Object, first.Cell(i, 4, 362, 0)).Init(rank);
    }
}
