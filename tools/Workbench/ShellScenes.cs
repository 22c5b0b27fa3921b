/*
 * Adds scenes for the things drawn above ordinary screens: the transition cover, message popups,
 * reward bursts and hints. The builders share two helpers: Background lays a picture on a canvas
 * of order 0, and Canvas makes further ones whose order decides what lies on top. Popups use order
 * 1 and the cover 1000, so the cover stays above the rest. Other scene sets can use both helpers
 * too, as they are internal.
 */
namespace Varrow.Workbench;

/// <summary>What lies over all screens: the cover with its hole, messages, rewards and hints.</summary>
public sealed class ShellScenes : SceneSet
{
    public ShellScenes()
    {
        Add("cover/focus", world => Focus(world, Alignment.Left, false));
        Add("cover/focus-round", world => Focus(world, Alignment.TopRight, true));
        Add("cover/close", world => MakeCover(world).startNewWorldFX(null));
        Add("cover/open", world => MakeCover(world).startOpenGameFX(null));
        Add("message", world => Message(world, MessagesPopup.Template, new()
        {
            title = Localization.Get(Localization.WARNING), content = Localization.Get(Localization.QUIT_MESSAGE), yesAction = Nothing, noAction = Nothing,
            yesActionLabel = Localization.Get(Localization.CONTINUE), noActionLabel = Localization.Get(Localization.QUIT),
        }));
        Add("message/picture", world => Message(world, MessagesPopup.RetreatTemplate, new()
        {
            content = Localization.Get(Localization.RETREAT_MESSAGE).ToUpperInvariant(), yesAction = Nothing, noAction = Nothing, yesLoses = true,
            repImage = GeneralSetting.instance.GetSpecialTicketIcon(IDs.MODE_DUNGEON, true),
        }));
        Add("message/three", world => Message(world, MessagesPopup.Template, new()
        {
            title = "CLOUD", content = string.Join(' ', Enumerable.Repeat("A long text scrolls in its field.", 20)), allowIgnore = true,
            yesAction = Nothing, noAction = Nothing, additionalAction = Nothing, additionalActionLabel = "HELP",
        }));
        Add("message/error", Error);
        Add("bursts", Bursts);
        Add("hint", world => Hints(world, Enum.GetValues<Alignment>()));
    }

    /// <summary>
    /// Returns a new canvas with a scaler. HasOwnOrder is set along with the number, even for order
    /// 0, so that callers can stack several canvases by order alone.
    /// </summary>
    internal static SceneObject Canvas(World world, int order = 0)
    {
        var canvas = world.Create("Canvas").Add<Canvas>(c => (c.Order, c.HasOwnOrder) = (order, true)).Object;
        canvas.Add<CanvasScaler>();
        return canvas;
    }

    /// <summary>Something to lie over.</summary>
    internal static SceneObject Background(World world)
    {
        var canvas = Canvas(world);
        foreach (var layer in (string[])["bg_plain_1_sky", "bg_plain_2_far"]) Kit.Area(canvas, Spot.Fill(-200)).Object.Add<Image>(i => i.Sprite = Kit.FindSprite(layer));
        return canvas;
    }

    /// <summary>
    /// Lays the background first, so that the cover has something to hide or reveal. The returned
    /// controller has not started an effect yet; the caller picks one.
    /// </summary>
    private static TransitionFXController MakeCover(World world)
    {
        Background(world);
        return TransitionFXController.Template.Create(Canvas(world, 1000));
    }

    /// <summary>
    /// Gives a popup's buttons an action to call that leaves the scene as it is.
    /// </summary>
    private static void Nothing() { }

    /// <summary>
    /// Background, dimming and popup are built from back to front. The popup is pushed before
    /// InitMessage, because the message is filled into the instance that the push returns.
    /// </summary>
    private static void Message(World world, PanelTemplate<MessagesPopup> template, MessagesPopup.Message message)
    {
        Background(world);
        var canvas = Canvas(world, 1);
        Kit.Dim(canvas);
        canvas.Add<PanelStack>().PushPanelToTop(template).InitMessage(message);
    }

    /// <summary>One on each side of a button.</summary>
    private static void Hints(World world, params Alignment[] sides)
    {
        // The hints share the canvas of the background, so they are created after it and after
        // their own button.
        var canvas = Background(world);
        foreach (var side in sides)
        {
            // Spreads the sides over a grid of three by three, by their number: 0 gives column -1
            // and row 1, so a button at (-400, 240), while 5 gives column 1 and row 0, so one at
            // (400, 0).
            var (column, row) = ((int)side % 3 - 1, 1 - (int)side / 3);
            var button = Kit.SquareButton(canvas, new Spot(column * 400, row * 240, 128, 112), "icon_upgrade", "UPGRADE", ButtonColor.Gold);
            var hint = HintWidget.Template.Create(canvas);
            hint.Show(side == Alignment.Center ? "" : "Your gold is piling up. Make your heroes stronger here!", button.Rect, side, false);
            hint.SetActive(true);
        }
    }

    private static void Bursts(World world)
    {
        var canvas = Background(world);
        var manager = world.Create("UIFXManager").Add<UIFXManager>();
        // Twelve columns, 155 apart, run from -850 to 855. A new currency beyond these needs a
        // higher limit here and a narrower step to stay within that width.
        for (var currency = 0; currency < 12; currency++)
        {
            // Row 0 lies at 200 and passes false, row 1 lies at -200 and passes true, so both
            // variants of a currency's effect stand in one column.
            for (var row = 0; row < 2; row++)
                manager.PlayCurrencyFX(currency, Kit.Area(canvas, new Spot(-850 + currency * 155, 200 - row * 400, 10, 10)).Object, row == 1);
        }
    }

    private static void Error(World world)
    {
        Background(world);
        // The panel is created before the error is logged, so it already exists when the entry
        // arrives.
        SystemPanel.Template.Create(Canvas(world, 1));
        // An empty array has no valid index, so the read throws whatever the frame number is.
        // Really throwing the exception gives it a stack trace, which one that is merely
        // constructed would lack.
        try { _ = Array.Empty<int>()[Math.Abs(world.Clock.Frame)]; }
        catch (IndexOutOfRangeException e) { world.Log.Exception(e, "Workbench"); }
    }

    /// <summary>
    /// Puts two buttons beneath the cover and focuses on the second, so the first shows how things
    /// outside the hole look. The target must exist before the focus, which takes its rectangle.
    /// </summary>
    private static void Focus(World world, Alignment pointer, bool isRound)
    {
        var cover = MakeCover(world);
        var screen = Canvas(world, 1);
        Kit.Button(screen, new Spot(-300, -100, 330, 104), "UPGRADE", ButtonColor.Green);
        var target = Kit.SquareButton(screen, new Spot(200, -100, 128, 112), "icon_shop", "SHOP");
        cover.SetOverlayAlpha(0.33f);
        cover.FocusToTarget(target.Rect, pointer, isRound);
    }
}
