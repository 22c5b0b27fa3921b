/*
 * Shows three doors side by side and opens what lies behind them: the floors of a mode, or a popup
 * that explains it. The doors hold no panels themselves; they call ShowModePanel and ShowModeInfo
 * here with their mode. The opened panels are children of this one, and their showing and hiding
 * is passed on to the parent panel.
 */
namespace Varrow.Game;

/// <summary>Three doors to other battles. One of them can open.</summary>
public sealed class BattleGatePanel : HostPanel
{
    public static readonly PanelTemplate<BattleGatePanel> Template = new("BattleGatePanel");

    /// <summary>
    /// Set in Build, so it is null before. The other two doors are created without being kept.
    /// </summary>
    public BattleModeShow DungeonMode { get; private set; } = null!;
    public BattleModePanel? BattleModePanel => GetCachedPanel(Game.BattleModePanel.Template);

    public void ShowModePanel(int mode) => PushPanelToTop(Game.BattleModePanel.Template).Init(mode);

    /// <summary>
    /// The dungeon has a help text of its own; any other mode gets the one for things still to
    /// come.
    /// </summary>
    public void ShowModeInfo(int mode) => PushPanelToTop(BasicInfoPopup.Template).Init(
        Localization.Get(Localization.P_TITLE_BATTLE_INFO), Localization.Get(mode == IDs.MODE_DUNGEON ? Localization.DUNGEON_MODE_INFO : Localization.COMING_SOON_INFO));

    // Whoever listens to the root hears of these popups too.
    public override void OnAnyChildShow(PanelController panel)
    {
        // The parent hears of it before this panel does its own work, and the same order holds for
        // hiding.
        mParentPanel?.OnAnyChildShow(panel);
        base.OnAnyChildShow(panel);
    }

    public override void OnAnyChildHide(PanelController panel)
    {
        mParentPanel?.OnAnyChildHide(panel);
        base.OnAnyChildHide(panel);
    }

    protected override void Build()
    {
        window = Kit.Window(Object).Says(Localization.ID.P_TITLE_BATTLE_GATE);
        var doors = new Row(new Spot(-4, -24, 1632, 796), 36).Share(3);
        DungeonMode = BattleModeShow.Create(window.Object, doors[0], IDs.MODE_DUNGEON, this);
        BattleModeShow.Create(window.Object, doors[1], IDs.MODE_XXX, this);
        BattleModeShow.Create(window.Object, doors[2], IDs.MODE_YYY, this);
    }
}
