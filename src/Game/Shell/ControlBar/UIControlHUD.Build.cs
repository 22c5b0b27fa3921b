/*
 * Builds the bar's widgets and fills the fields that the rest of the class works with. Template
 * runs Build on a new bar. Under Object lie two branches: Content, with a row in each corner and
 * the battle button, and Gains, a canvas of higher order for currency displays and new gear. Row
 * makes a corner, Square and Small put buttons into one, and Wait hangs a badge on a button with a
 * function that reads the game's data. Click handlers are not attached here.
 */
using System.Numerics;

namespace Varrow.Game;

public sealed partial class UIControlHUD
{
    /// <summary>The bar lies over the lowest screen, small displays and new gear over all of them.</summary>
    internal const int BarOrder = 115;
    private const int GainsOrder = 800;
    private const float RowGap = 14, CurrencyGap = 100;

    /// <summary>HOME and BATTLE bring another scene under the pointer: whoever clicks twice, even slowly, means the first one only.</summary>
    private const float SecondsToLook = 0.8f;

    public static readonly Template<UIControlHUD> Template = new("ControlBar", (item, bar) => bar.Build());

    /// <summary>The largest button of the game breathes.</summary>
    private static readonly AnimatorData Breath = new(new AnimatorState("breathe", 3)
    {
        Loops = true,
        Tracks = [new ClipTrack("", ClipChannel.Scale, new(0, 1), new(1.5f, 1.03f, Easing.InOutSine), new(3, 1, Easing.InOutSine))],
    });

    /// <summary>
    /// Filled by Build, like the fields below; before it has run they are null in spite of their
    /// types.
    /// </summary>
    private CanvasGroup mCanvasGroup = null!, mPowerUpPlace = null!;
    private SceneObject mContent = null!, mTopLeft = null!;
    private CurrencyUpdateHUD mCurrencyUpdateHUD = null!;
    private RectArea mUpperCenter = null!, mItemShowOffContainer = null!;
    private ExtButton mBtnFreeSpinNotification = null!, mBtnSettingPanel = null!, mBtnGoHome = null!, mBtnEventShop = null!, mBtnFreeGems = null!, mBtnDailyCheckin = null!;
    private ExtButton mBtnObjectivePanel = null!, mBtnMenu = null!, mBtnBattleGatePanel = null!, mBtnStorePanel = null!, mBtnBattle = null!, mBtnUpgrade = null!, mBtnPowerUp = null!;
    private WaitingBadge goalsBadge = null!;

    public UpgradeNotification upgradeNotification { get; private set; } = null!;

    private void Build()
    {
        Object.MakeRect().Stretch();
        Object.Add<Canvas>(c => (c.HasOwnOrder, c.Order) = (true, BarOrder));
        mCanvasGroup = Object.Add<CanvasGroup>();
        mContent = Kit.Area(Object, Spot.Fill(), "Content").Object;
        // The bar starts hidden. Gains is not a child of Content, so it stays active meanwhile.
        mContent.SetActive(false);

        // Stays without children here; it is kept in a field so that it can be filled later.
        mTopLeft = Row(new Spot(-932, 492, 0, 76, Align.TopLeft), CurrencyGap);
        var topRight = Row(new Spot(940, 483, 0, 78, Align.TopRight), RowGap);
        // Small puts its buttons into topRight, so that row has to exist first. The layout lines
        // them up in the order in which they are made.
        mBtnFreeGems = Small("iconBigGem", ButtonColor.Green, "+10");
        mBtnEventShop = Small("icon_event_shop", ButtonColor.Blue);
        mBtnDailyCheckin = Small("icon_daily_checkin", ButtonColor.Blue);
        Wait(mBtnDailyCheckin, static () => Data.checkinGroup.HasGift ? "!" : "");
        mBtnFreeSpinNotification = Small("icon_free_spin", ButtonColor.Violet);
        mBtnSettingPanel = Small("icon_menu", ButtonColor.Violet);

        var bottomLeft = Row(new Spot(-936, -466, 0, 112, Align.BottomLeft), RowGap);
        mBtnMenu = Square(bottomLeft, "icon_home", Localization.ID.HOME, ButtonColor.Blue);
        // Calls the player home in the normal mode alone; in other modes the badge stays empty
        // even if HomeBusiness.CallsHome is true.
        Wait(mBtnMenu, static () => Data.CurrentGameMode().getGameId() == IDs.MODE_NORMAL && HomeBusiness.CallsHome ? "!" : "");
        mBtnGoHome = Square(bottomLeft, "iconBigHolyDrop", Localization.ID.P_TITLE_GO_HOME);
        mBtnBattleGatePanel = Square(bottomLeft, "icon_dungeon", Localization.ID.P_TITLE_BATTLE_MODE);
        // The pattern asks for the count once and names it: 3 tickets show the number, 0 gives an
        // empty text.
        Wait(mBtnBattleGatePanel, static () => Data.arenaGroup.GetTotalTicket(IDs.MODE_DUNGEON) is > 0 and var tickets ? NumberText.Of(tickets) : "");
        mBtnStorePanel = Square(bottomLeft, "icon_shop", Localization.ID.P_TITLE_SHOP);
        Wait(mBtnStorePanel, static () => Data.shopItemGroup.GetChests().Exists(static chest => chest.OpenableCount > 0) ? "!" : "");

        var bottomRight = Row(new Spot(936, -466, 0, 112, Align.BottomRight), RowGap);
        mBtnObjectivePanel = Square(bottomRight, "icon_goals", Localization.ID.P_TITLE_CHALLENGE);
        goalsBadge = Wait(mBtnObjectivePanel, static () => Data.challengeGroup.HasSomethingToClaim() ? "!" : "");
        mBtnPowerUp = Square(bottomRight, "icon_powerup", Localization.ID.POWER_UP);
        // A group for this one button, so that it can be treated apart from the bar's own
        // mCanvasGroup.
        mPowerUpPlace = mBtnPowerUp.Object.Add<CanvasGroup>();
        Wait(mBtnPowerUp, static () => Data.CurrentGameMode().getPowerUpStock() is > 0 and var stock ? "x" + NumberText.Of(stock) : "", isCalm: true);
        mBtnUpgrade = Square(bottomRight, "icon_upgrade", Localization.ID.P_TITLE_UPGRADE_CHARACTER, ButtonColor.Gold);
        // UpgradeNotification gets the parent of what Kit.Badge returns, so it handles the whole
        // badge and not just the inner part. 58, 50 is where Wait puts its badges on a button of
        // this size.
        upgradeNotification = mBtnUpgrade.Object.Add<UpgradeNotification>(n => n.Badge = Kit.Badge(mBtnUpgrade.Object, 58, 50).Object.Parent!);

        var middle = Kit.Area(mContent, new Spot(0, -461, 340, 134, Align.Bottom), "Battle").Object;
        // The animator sits on the area around the button, which fills it and so grows along,
        // while its own scale stays free. The scale goes from 1 to 1.03 at 1.5 seconds and is back
        // at 1 at 3, so the loop closes without a jump.
        middle.Add<Animator>(a => (a.Data, a.IsUnscaled) = (Breath, true));
        mBtnBattle = Kit.BareButton<ExtButton>(middle, Spot.Fill(), ButtonColor.Gold, out var face);
        Kit.Icon(face, new Spot(-110, 0, 92, 92), "icon_battle");
        LocalizedLabel.Put(Kit.Text(face, new Spot(48, 0, 204, 80), "", 56), Localization.ID.BATTLE);
        mBtnMenu.RestSeconds = mBtnBattle.RestSeconds = SecondsToLook;

        var gains = Kit.Area(Object, Spot.Fill(), "Gains").Object;
        // This canvas covers the whole screen above the others, so it must not catch touches;
        // otherwise it would take them from the buttons below.
        gains.Add<Canvas>(c => (c.HasOwnOrder, c.Order, c.CatchesTouches) = (true, GainsOrder, false));
        mCurrencyUpdateHUD = CurrencyUpdateHUD.Template.Create(gains);
        mUpperCenter = Kit.Area(gains, new Spot(0, 350, 0, 0, Align.Top), "UpperCenter");
        mItemShowOffContainer = Kit.Area(gains, new Spot(837, 182, 206, 324, Align.Right), "NewItems");
        mItemShowOffContainer.Object.Add<ColumnLayout>(l => l.Spacing = 12);

        // Places the badge 6 inside the upper right corner, measured from the button's middle: 128
        // by 112 gives 64 - 6 = 58 and 56 - 6 = 50. The function is stored, not called here, so
        // the badge can ask again as the data changes.
        static WaitingBadge Wait(ExtButton button, Func<string> says, bool isCalm = false) =>
            Kit.Part<WaitingBadge>(button.Object, new Spot(button.Rect.Width / 2 - 6, button.Rect.Height / 2 - 6, 0, 0), badge => (badge.Says, badge.IsCalm) = (says, isCalm));

        // The optional text goes into the button's face, 22 below its middle, and not through the
        // caption that Square uses.
        ExtButton Small(string icon, ButtonColor color, string text = "")
        {
            var button = Kit.SquareButton(topRight, new Spot(0, 0, 84, 78), icon, "", color);
            if (text.Length > 0) Kit.Text(button.Get<ButtonSkin>()!.Face.Object, new Spot(0, -22, 76, 30), text, 26);
            return button;
        }
    }

    /// <summary>Closes up to its edge of the window.</summary>
    private SceneObject Row(Spot spot, float gap)
    {
        var row = Kit.Area(mContent, spot, "Row");
        // The row starts 0 wide and grows with its buttons, so the pivot decides which edge stays
        // put: X = 940 gives 1 and holds the right edge, X = -932 gives 0 and holds the left one.
        row.SetPivotInPlace(new Vector2(spot.X > 0 ? 1 : 0, 0.5f));
        row.FitsWidth = true;
        row.Object.Add<RowLayout>(l => (l.Spacing, l.Align) = (gap, Align.Left));
        return row.Object;
    }

    private static ExtButton Square(SceneObject row, string icon, Localization.ID text, ButtonColor color = ButtonColor.Violet)
    {
        // The dash is a first caption, replaced at once by the localized text; Put needs
        // button.label to be set.
        var button = Kit.SquareButton(row, new Spot(0, 0, 128, 112), icon, "-", color);
        LocalizedLabel.Put(button.label!, text);
        return button;
    }
}
