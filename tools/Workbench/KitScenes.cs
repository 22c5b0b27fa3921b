/*
 * Builds sample screens from the Kit widgets, with invented texts and numbers, to look at their
 * layout and states. Each scene method begins with Screen, which makes a scaled canvas with a
 * plain backdrop, and then places widgets on a window or popup. Most spots are written as centre
 * and size, measured from the middle of their parent with Y upwards. Prizes instead cuts its page
 * with rows and columns, and fills a grid through the PrizeTile view.
 */
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>The widgets of all screens in all their states.</summary>
public sealed class KitScenes : SceneSet
{
    public KitScenes()
    {
        Add("kit", All);
        Add("kit/upgrade", Upgrade);
        Add("kit/settings", Settings);
        Add("kit/shop", Shop);
        Add("kit/tools", Tools);
        Add("kit/hero", Hero);
        Add("kit/prizes", Prizes);
    }

    /// <summary>
    /// Leaves the dimming to its callers, as Tools and Prizes do without it.
    /// </summary>
    private static SceneObject Screen(World world)
    {
        var canvas = world.Create("Canvas").Add<Canvas>().Object;
        canvas.Add<CanvasScaler>();
        Kit.Area(canvas, Spot.Fill(-200)).Object.Add<Image>(i => i.Tint = Color.Rgb(0x7FC7E8));
        return canvas;
    }

    private static void All(World world)
    {
        var screen = Screen(world);
        Kit.Dim(screen);
        var window = Kit.Window(screen, "KIT").Object;
        // A spot is centre and size: this chip reaches from 496 to 728, the next from 250 to 482,
        // with a gap of 14.
        Kit.Chip(window, new Spot(612, 373, 232, 54), "iconBigGem", "1.32K", true);
        Kit.Chip(window, new Spot(366, 373, 232, 54), "iconBigGold", "48.6K");
        var page = new Spot(0, Kit.PageY, Kit.WindowWidth - 72, Kit.PageHeight);
        Kit.Page(window, page);
        // Tabs are found by their place in the list, so 2 is "ROWS". Adding a tab before it would
        // lock another one.
        Kit.Tabs(window, page, ("icon_upgrade", "BUTTONS"), ("icon_stats", "TILES"), ("icon_rank", "ROWS"))[2].IsLocked = true;

        // A finger presses the first button, and the pointer is over the second one.
        world.Input.ReportPress(new Vector2(960 - 700, 540 + 220), id: 1);
        // Input counts from the corner of a 1920 by 1080 screen, widgets from its middle, so half
        // the screen is added: -454, 220 becomes 506, 760. These numbers must follow the buttons
        // of the loop below, whose second one stands at -700 + 246.
        world.Input.ReportPointer(new Vector2(960 - 454, 540 + 220));
        var x = -700f;
        // A colour added to the enum gets its own pair of buttons, 246 further right. The one with
        // the lowest value comes first and is the one being pressed.
        foreach (var color in Enum.GetValues<ButtonColor>())
        {
            Kit.Button(window, new Spot(x, 220, 230, 104), color.ToString().ToUpperInvariant(), color);
            // The text tells the height of the button, so it must change together with the spot.
            Kit.Button(window, new Spot(x, 132, 180, 62), "62 HIGH", color);
            x += 246;
        }
        Kit.Button(window, new Spot(-640, 20, 350, 118), "OPEN");
        Kit.PriceButton(window, new Spot(-260, 20, 360, 88), "UPGRADE", "iconBigGold", "3.12K");
        Kit.PriceButton(window, new Spot(20, 20, 180, 88), "", "iconBigGem", "60");
        // Shows the disabled look. It is set by hand; nothing here compares the price with the
        // gold in the chip above.
        Kit.PriceButton(window, new Spot(300, 20, 360, 88), "UPGRADE", "iconBigGold", "61.4K").enabledExt = false;
        Kit.TwoLineButton(window, new Spot(640, -10, 260, 160), "UPGRADE", "iconBigGold", "12.5K", ButtonColor.Green);
        Kit.SquareButton(window, new Spot(-736, -110, 128, 112), "icon_shop", "SHOP");
        Kit.SquareButton(window, new Spot(-600, -110, 84, 78), "icon_menu");
        Kit.InfoButton(window, -520, -110);
        Kit.Switch(window, -400, -110).SetValue(true, true);
        Kit.Switch(window, -240, -110).SetValue(false, true);
        Kit.Pill(window, -110, -110, "x2");
        Kit.Pill(window, 0, -110, "EPIC").Tint = KitColors.Rarity(3);
        Kit.Badge(window, 70, -110);
        Kit.Badge(window, 120, -110, "3");
        Kit.Check(window, 180, -110);
        Kit.CanImprove(window, 240, -110);
        Kit.Progress(window, new Spot(400, -110, 220, 26)).Value = 0.6f;

        // Six tiles, one for each value from 0 to 5, and only the third is chosen. They stand 134
        // apart and end at -66.
        for (var i = 0; i < 6; i++) Kit.Tile(window, -736 + i * 134, -230, 118, i, "item_00_0_1", "x" + (i + 1)).IsChosen = i == 2;
        // Goes on in the same row, at -66 + 134 = 68, then 202 and 336, with the used up, the
        // missing and the free state.
        Kit.Tile(window, 68, -230, 118, 2, "item_03_1_0", "0").IsUsedUp = true;
        Kit.Tile(window, 202, -230, 118, 2, "item_03_1_0").IsOwned = false;
        Kit.FreeSlot(window, 336, -230, 118);
        Kit.Hexagon(window, 440, -205, 46, 3, "7");
        Kit.Disc(window, 540, -230, 116, Color.Rgb(0x3F82F2), "skill_02_01");
        // Value, readiness and text are three separate settings. The text does not follow from the
        // value, so a change to one needs a change to the others.
        var ready = Kit.Progress(window, new Spot(700, -190, 220, 48));
        (ready.Value, ready.IsReady, ready.Text.Text) = (1, true, "15/15");
        var bar = Kit.Progress(window, new Spot(700, -250, 220, 48), "energy");
        (bar.Value, bar.Text.Text) = (0.45f, "7/15");

        // The text may hold line breaks and colour tags, and this sample uses both.
        Kit.Note(window, new Spot(-560, -370, 460, 110), "Requirements", "Hero rank 8\nFull <color=#FF8A24FF>Legendary</color> gear set");
        Kit.TextField(window, new Spot(-160, -345, 316, 64), "Your code");
        // The maximum is assigned before the value, as a tuple is assigned from left to right, so
        // 4 already meets a range up to 10.
        var slider = Kit.Slider(window, new Spot(-160, -405, 300, 34));
        (slider.Max, slider.Value) = (10, 4);
        Kit.Bubble(window, 220, -360, "Buy it here, it is cheap!", 26);
        Kit.Stat(window, new Spot(628, -335, 380, 58), 0, "iconBigHeart", "Hit points", "3.04K", "+120");
        // The same line without an icon and without a gain at its end, to compare with the one
        // above.
        Kit.Stat(window, new Spot(628, -400, 380, 58), 1, "", "Critical chance", "12%");
    }

    private static void Upgrade(World world)
    {
        var screen = Screen(world);
        Kit.Dim(screen);
        var window = Kit.Window(screen, "UPGRADE", Kit.NarrowWindow).Object;
        Kit.Chip(window, new Spot(414, 373, 232, 54), "iconBigGold", "48.6K");
        // The page is 72 narrower than its window, the same margin as in the wide windows, so both
        // must use the matching width.
        var page = new Spot(0, Kit.PageY, Kit.NarrowWindow - 72, Kit.PageHeight);
        Kit.Page(window, page);
        Kit.Tabs(window, page, ("icon_upgrade", "UPGRADE"), ("icon_energy", "SKILLS"));
        var list = Kit.List(window, new Spot(0, Kit.PageY, 1230, 700));
        // Eight rows of 112 are 896 high and the list only 700, so there is something to scroll.
        for (var i = 0; i < 8; i++)
        {
            // The rows hang on the content of the list, not on the window, and all get the same
            // spot. Fixed rows, as in Settings, count their own Y.
            var row = Kit.ListRow(list.Content!.Object, new Spot(0, 0, 1220, 112), i);
            row.IsReady = i == 0;
            // Whole division gives the pairs 4, 4, 3, 3, 2, 2, 1, 1, and the pictures run from
            // "hero_01" to "hero_08".
            var tile = Kit.Portrait(row.Object, -552, 0, 100, 4 - i / 2, "hero_0" + (i + 1));
            if (i is 1 or 3) Kit.Badge(tile.Object, 44, 44, i.ToString());
            Kit.Hexagon(row.Object, -450, 0, 66, 4 - i / 2, (i + 2).ToString());
            // Falls from full in the first row to 0.02 in the last, so nearly empty bars are seen
            // as well.
            Kit.Progress(row.Object, new Spot(-305, 0, 200, 34)).Value = 1 - i * 0.14f;
            Kit.Icon(row.Object, new Spot(-166, 0, 44, 44), "iconBigHeart");
            Kit.Words(row.Object, new Spot(-60, 0, 160, 50), "HP 1.84M", 30);
            Kit.Words(row.Object, new Spot(150, 0, 160, 50), "ATK 126K", 30);
            var buy = Kit.PriceButton(row.Object, new Spot(425, 0, 355, 88), i == 1 ? "LEVEL UP" : "UPGRADE", "iconBigGold", "3.12K");
            // One row in the middle has a disabled button, to be compared with its neighbours.
            if (i == 5) buy.enabledExt = false;
        }
    }

    private static void Settings(World world)
    {
        var screen = Screen(world);
        Kit.Dim(screen);
        var popup = Kit.Popup(screen, new Spot(0, 5, 1150, 660), "SETTINGS").Object;
        string[] names = ["Music", "Sound", "Notifications"];
        // The rows lie at 198, 74 and -50, the heights of the three button rows to their right; a
        // change of the step 124 must be made there too.
        for (var i = 0; i < 3; i++)
        {
            var row = Kit.ListRow(popup, new Spot(-276, 198 - i * 124, 512, 112), i + 1).Object;
            Kit.Icon(row, new Spot(-200, 0, 64, 64), "icon_energy");
            Kit.Words(row, new Spot(-40, 0, 220, 60), names[i], 32);
            // The first two are on, the third is off.
            Kit.Switch(row, 162, 0).SetValue(i < 2, true);
        }
        Kit.SquareButton(popup, new Spot(138, 198, 254, 112), "icon_shop", "CLOUD SAVE");
        Kit.SquareButton(popup, new Spot(406, 198, 254, 112), "iconBigEgg", "GIFT CODE");
        Kit.SquareButton(popup, new Spot(138, 74, 254, 112), "icon_goals", "CREDITS");
        Kit.SquareButton(popup, new Spot(406, 74, 254, 112), "icon_home", "COMMUNITY", ButtonColor.Blue);
        // As wide as the two columns above it together: both reach from 11 to 533.
        Kit.Button(popup, new Spot(272, -50, 522, 112), "FEEDBACK", ButtonColor.Blue);
        string[] lower = ["LANGUAGE", "ACHIEVEMENTS", "LEADERBOARD", "LOG IN"];
        // Four buttons of 258 in steps of 270, which leaves gaps of 12 and ends the row about
        // where the buttons above end.
        for (var i = 0; i < 4; i++) Kit.Button(popup, new Spot(-404 + i * 270, -212, 258, 88), lower[i], ButtonColor.Grey);
    }

    private static void Tools(World world)
    {
        var popup = Kit.Popup(Screen(world), new Spot(0, 0, 1000, 700), "TOOLS").Object;
        // Opened at once, so the scene shows the list of choices without a click.
        Kit.Dropdown(popup, new Spot(-230, 220, 400, 70), "Gold", "Gems", "Crystals", "Pet food", "Wood", "Eggs", "Masks").Open();
        var field = Kit.TextField(popup, new Spot(230, 220, 400, 70), "Your code");
        // Holds a letter beyond ASCII, which the font must have to show it.
        field.Text = "AÑO-2027";
        field.Enter();
        // No maximum is set here, unlike in the scene of all widgets, so the value is a fraction.
        Kit.Slider(popup, new Spot(230, 120, 400, 34)).Value = 0.3f;
        // The paragraph is smaller than its field and sits 20 below the middle, which leaves room
        // for the heading.
        var text = Kit.Paragraph(Kit.Field(popup, new Spot(230, -120, 400, 300), "Heading").Object, new Spot(0, -20, 350, 220),
            "A long text wraps at the edge of its field, and gets smaller until all of it fits in.", 30);
        text.Align = Align.TopLeft;
    }

    /// <summary>
    /// A tile for the grid in Prizes. SetData keeps the value and asks for a refresh, and ShowData
    /// puts it on the tile which Build has made.
    /// </summary>
    private sealed class PrizeTile : DataView
    {
        public static readonly ViewTemplate<PrizeTile> Template = new("PrizeTile", 174, 174);

        /// <summary>
        /// Empty until Build has run, and ShowData relies on it.
        /// </summary>
        private TileView tile = null!;
        private int rarity;

        public void SetData(int prize)
        {
            // Must be stored before Refresh, since ShowData reads the field and gets no argument.
            rarity = prize;
            Refresh();
        }

        protected override void Build() => tile = Kit.Tile(Object, Spot.Fill(), 0, "");
        /// <summary>
        /// Sets all that depends on the prize, so a tile can be given other data later. The count
        /// is one more than the rarity: 0 shows "x1".
        /// </summary>
        protected override void ShowData() => tile.Show(Kit.FindSprite("iconBigGem"), rarity, "x" + (rarity + 1));
    }

    /// <summary>Places that are handed out, and a grid below one of the tabs.</summary>
    private static void Prizes(World world)
    {
        var window = Kit.Window(Screen(world), "PRIZES", Kit.NarrowWindow);
        var root = window.Object;
        Kit.Chip(root, window.Chip(), "iconBigGem", "1.32K", true);
        Kit.Page(root, window.Page);
        var tabs = Kit.Tabs(root, window.Page, ("iconBigGem", "PRIZES"), ("icon_rank", "RANK"));
        // Cuts the inner page from left to right. What is taken from it is gone for later calls,
        // so the order of the calls is the layout.
        var places = new Row(window.Page.Inset(24, 20), 28);
        // The right column is taken first, with a width of 380; the grid then gets what Rest
        // leaves.
        var right = new Column(places.Last(380), 20);
        // The tiles belong to the contents of the first tab, while the right column hangs on the
        // window itself.
        var prizes = Kit.Tiles(tabs[0].Contents, places.Rest, PrizeTile.Template);
        // Twenty tiles run through the rarities 0 to 5 again and again; the last has number 19 and
        // so rarity 1.
        prizes.Show(Enumerable.Range(0, 20), static (tile, i, _) => tile.SetData(i % 6));

        Kit.Clock(root, right.Next(64), 30, hasPlate: true).Text = "01:24:50";
        Kit.TwoLineButton(root, right.Last(160), "DOUBLE", "iconBigGem", "60", ButtonColor.Violet, sign: "video");
        // Last takes from the bottom up, so this button lies above the one created before it.
        Kit.PriceButton(root, right.Last(104), "BUY", "iconBigGem", "30");
        // Read only after the clock and both buttons have taken their parts, or the lines would
        // lie over them.
        var lines = new Column(right.Rest, 7);
        for (var i = 0; i < 3; i++) Kit.Stat(root, lines.Next(58), i, "star_gold", "Prizes left", (20 - i).ToString());
        // Taken from the end of the same column as the three lines, so it keeps to the bottom
        // whatever their number.
        var bar = Kit.RankBar(root, lines.Last(48).Inset(new Margins(48, 0, 0, 0)));
        bar.rarity = 3;
        bar.rank = 8;
        bar.total = 15;
        bar.value = 6;
    }

    private static void Shop(World world)
    {
        var screen = Screen(world);
        Kit.Dim(screen);
        var window = Kit.Window(screen, "SHOP").Object;
        Kit.Chip(window, new Spot(612, 373, 232, 54), "iconBigGem", "1.32K");
        var page = new Spot(0, Kit.PageY, Kit.WindowWidth - 72, Kit.PageHeight);
        Kit.Page(window, page);
        // Opens the second tab, "CHESTS", which the cards below belong to. The cards hang on the
        // window, not on the tab.
        Kit.Tabs(window, page, ("iconBigEgg", "BUNDLES"), ("icon_shop", "CHESTS"), ("iconBigGem", "GEMS"), ("icon_energy", "FLASH"))[1].Tab.IsOn = true;
        string[] names = ["Honor Chest", "Wooden Chest", "Emerald Chest", "Royal Chest", "Gear Chest"];
        string[] chests = ["chest_0_commendation", "chest_1_common", "chest_2_uncommon", "chest_3_king", "chest_4_item"];
        // The three arrays are read with the same index, and the loop counts to five: a new chest
        // needs an entry in each of them and a higher limit.
        int[] rarities = [5, 0, 1, 4, 3];
        for (var i = 0; i < 5; i++)
        {
            // The centres run from -652 to 652 in steps of 326, so the third card is in the
            // middle, with gaps of 26 between them.
            var card = Kit.Card(window, new Spot(-652 + i * 326, Kit.PageY, 300, 634), rarities[i], names[i]);
            card.IsFree = i == 0;
            var picture = Kit.Picture(card.Face.Object, new Spot(0, 60, 264, 344), rarities[i]);
            Kit.Icon(picture.Object, new Spot(0, -20, 220, 220), chests[i]);
            Kit.InfoButton(card.Face.Object, 112, 212);
            // Only the free card has a plain button; the others cost 150, 300, 450 and 600.
            if (i == 0) Kit.Button(card.Face.Object, new Spot(0, -246, 260, 88), "OPEN");
            else Kit.PriceButton(card.Face.Object, new Spot(0, -246, 260, 88), "", "iconBigGem", (i * 150).ToString());
            if (i == 4)
            {
                // Added last to this card, after the picture and the button it is to cover. The
                // reason comes back as an out value and gets its text afterwards.
                Kit.LockCover(card.Face.Object, new Spot(0, -28, 278, 552), out var reason);
                reason.Text = "Tavern level 5";
            }
            // Only the second and third card go on to get a line with a clock.
            if (i is not (1 or 2)) continue;
            var line = Kit.Progress(card.Face.Object, new Spot(0, -160, 250, 48));
            (line.Value, line.Text.Text) = (0.5f, "01:31:24");
        }
    }

    private static void Hero(World world)
    {
        var screen = Screen(world);
        Kit.Dim(screen);
        var window = Kit.Window(screen, "TAVERN (LV.15)").Object;
        Kit.Field(window, new Spot(-613, -28, 416, 820));
        // Two columns and four rows, by remainder and whole division: number 5 stands at -711 +
        // 196 = -515 and 272 - 400 = -128.
        for (var i = 0; i < 8; i++)
        {
            var tile = Kit.Portrait(window, -711 + i % 2 * 196, 272 - i / 2 * 200, 174, i % 5, "hero_0" + (i + 1));
            (tile.IsChosen, tile.IsOwned) = (i == 5, i != 7);
            // The last hero is not owned and so has no level to show.
            if (i < 7) Kit.Hexagon(tile.Face.Object, -56, -56, 46, i % 5, (i + 3).ToString());
        }
        // Used for the picture and again for the name on it, so both move together.
        var spot = new Spot(-100, 64, 560, 640);
        var inside = Kit.Picture(window, spot, 3, true);
        // An area without size is just a point for the figure to stand on, 95 above the lower edge
        // of the picture, which is 640 high.
        var figure = Kit.Area(inside.Object, new Spot(0, -225, 0, 0), "Figure").Object;
        figure.LocalScale = new Vector2(2.3f);
        figure.Add<SkeletonGraphic>(f => f.Data = world.Services.Content.FindFigure("duelist"));
        Kit.NameOn(window, spot, 3, "Duelist");
        var cards = Kit.Field(window, new Spot(-100, -350, 560, 164)).Object;
        // The value fits the text by hand: 15 of 22 is 0.68.
        var line = Kit.Progress(cards, new Spot(-70, 0, 220, 48));
        (line.Value, line.Text.Text) = (0.68f, "15/22");
        Kit.Hexagon(cards, -206, 0, 96, 3, "7");

        Kit.Chip(window, new Spot(612, 373, 232, 54), "iconBigCrystal", "1.28K");
        var page = new Spot(512, -94, 624, 688);
        Kit.Page(window, page);
        // Opens the fifth tab, "STATS", whose lines are built below.
        Kit.Tabs(window, page, ("item_00_0_1", "GEAR"), ("icon_rank", "RANK"), ("icon_energy", "SKILLS"), ("icon_skins", "SKINS"), ("icon_stats", "STATS"))[4].Tab.IsOn = true;
        Kit.StatHeading(window, new Spot(512, 200, 576, 56), "ATTACK");
        string[] stats = ["Ranged attack", "Ranged attack time", "Range", "Critical chance", "Critical damage"];
        // One line for each name, 65 apart, from 135 down to -125. The numbers fall from 455 to
        // 135 and are only samples.
        for (var i = 0; i < stats.Length; i++) Kit.Stat(window, new Spot(512, 135 - i * 65, 576, 58), i, "", stats[i], (455 - i * 80).ToString());
        // Begins at -225, below the last line, which ends at -154. A sixth line would run into it.
        Kit.Board(window, new Spot(512, -300, 576, 150), -150);
    }
}
