/*
 * Lists the floors of one battle mode as cards, with the tickets above and a board of rules that
 * can be laid over a card. Init sets the mode, refreshes and scrolls to the newest open floor.
 * ShowModeRules fills the board and places it at the given card. Board and touch catcher appear
 * and vanish together through ShowBoard, so a touch beside the board hides it.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>The floors of a mode: what waits on each is seen before a ticket is spent.</summary>
public sealed class BattleModePanel : MyVarrowBasePanel
{
    // How far the board of rules keeps away from the lower and upper edge.
    private const float LowerMargin = 150, UpperMargin = 100;

    public static readonly PanelTemplate<BattleModePanel> Template = new("BattleModePanel", static panel => panel.coversHost = true);

    private TicketShow mTicketShow = null!;
    private Rows<DungeonLevelShow> mBattleLevel = null!;
    private BattleRulesBoard mBattleRulesBoard = null!;
    private SceneObject mBtnHideRulesBoard = null!;
    private int mMode;

    /// <summary>
    /// Modes count from 1; 0 means that Init has not run yet.
    /// </summary>
    protected override bool HasData => mMode > 0;

    public DungeonLevelShow? GetFirstLevel() => mBattleLevel.Shown.FirstOrDefault();

    public void Init(int pMode)
    {
        mMode = pMode;
        mTicketShow.Init(pMode);
        Refresh();
        // After the refresh, because the cards come into being there. If no floor is open, the
        // list stays where it is.
        if (mBattleLevel.Shown.LastOrDefault(static floor => floor.IsOpen) is { } newest) mBattleLevel.BringToTop(newest);
    }

    /// <summary>The board lies on the floor that it explains.</summary>
    public void ShowModeRules(DungeonData pLevel, RectArea pCard)
    {
        var board = mBattleRulesBoard.Object.Rect!;
        // Filled before it is measured: the board is made with height 0, and its edges are needed
        // below.
        mBattleRulesBoard.Init(pLevel.baseData.rules);
        board.Object.Position = new Vector3(pCard.WorldCenter, 0);
        var (place, parent) = (board.AnchoredPosition, Object.Rect!);
        // How far the board sticks out below and above. With the panel's edge at -400, the board
        // at -300 and its lower edge 200 under that, below is 100. The board then rises by 100 +
        // 150 and ends 150 above the edge.
        var (below, above) = (parent.Min.Y - place.Y - board.Min.Y, place.Y + board.Max.Y - parent.Max.Y);
        if (below > 0) place.Y += below + LowerMargin;
        else if (above > 0) place.Y -= above + UpperMargin;
        // Moves a third of the card's width to the right, after the height is settled.
        board.AnchoredPosition = place + new Vector2(pCard.Width / 3, 0);
        ShowBoard(true);
    }

    public void BtnHideRulesBoard_Pressed() => ShowBoard(false);

    protected override void Build()
    {
        window = Kit.Window(Object).Says(Localization.ID.P_TITLE_BATTLE_MODE);
        var root = window.Object;
        mTicketShow = Kit.Part<TicketShow>(root, window.Chip());
        mBattleLevel = Kit.Tiles(root, new Spot(0, -38, 1640, 756), DungeonLevelShow.Template);
        // Reaches 200 units beyond the panel on each side. It is made after the list and before
        // the board, so it covers the floors but leaves the board on top.
        var catcher = Kit.Area(Object, Spot.Fill(-200), "HideRules").Object;
        mBtnHideRulesBoard = catcher;
        catcher.Add<TouchArea>();
        catcher.Add<Button>(b => b.ShowsHand = false).Clicked += BtnHideRulesBoard_Pressed;
        mBattleRulesBoard = Kit.Part<BattleRulesBoard>(Object, new Spot(0, 0, BattleRulesBoard.Width, 0));
        ShowBoard(false);
    }

    protected override void ShowData()
    {
        // The cards are dealt anew, so a board that was open might explain the wrong floor.
        ShowBoard(false);
        // Other modes have no floors and show an empty list.
        var levels = mMode == IDs.MODE_DUNGEON ? GameData.getInstance().arenaGroup.GetDungeonLevels() : [];
        mBattleLevel.Show(levels, (card, level, i) => card.Init(level, mMode, this));
    }

    private void ShowBoard(bool isShown)
    {
        mBattleRulesBoard.SetActive(isShown);
        mBtnHideRulesBoard.SetActive(isShown);
    }
}
