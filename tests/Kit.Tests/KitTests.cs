using System.Numerics;

namespace Varrow.Ui.Tests;

public class KitTests
{
    /// <summary>One of each, inside a template, where no hook runs before everything stands.</summary>
    private static readonly Template All = new("all", item =>
    {
        Kit.Dim(item);
        var window = Kit.Window(item, "WINDOW").Object;
        var page = new Spot(0, Kit.PageY, Kit.WindowWidth - 72, Kit.PageHeight);
        Kit.Page(window, page);
        Kit.Tabs(window, page, ("icon_stats", "ONE"), ("icon_rank", "TWO"))[1].IsLocked = true;
        Kit.Popup(item, new Spot(0, 0, 800, 500), "POPUP", false);
        foreach (var color in Enum.GetValues<ButtonColor>()) Kit.Button(window, new Spot(0, 0, 300, 104), "BUTTON", color);
        Kit.PriceButton(window, new Spot(0, 0, 360, 88), "BUY", "iconBigGem", "60").enabledExt = false;
        Kit.TwoLineButton(window, new Spot(0, 0, 300, 160), "BUY", "iconBigGem", "60");
        Kit.SquareButton(window, new Spot(0, 0, 128, 112), "icon_shop", "SHOP");
        Kit.InfoButton(window, 0, 0);
        Kit.Switch(window, 0, 0).SetValue(true, true);
        Kit.Slider(window, new Spot(0, 0, 300, 34)).Value = 0.5f;
        Kit.Dropdown(window, new Spot(0, 0, 300, 64), "one", "two").Value = 1;
        Kit.TextField(window, new Spot(0, 0, 300, 64), "Name").Text = "Ana";
        Kit.Tile(window, 0, 0, 118, 3, "item_00_0_1", "x3").IsChosen = true;
        Kit.Portrait(window, 0, 0, 174, 5, "hero_01").IsOwned = false;
        Kit.FreeSlot(window, 0, 0, 118);
        Kit.Hexagon(window, 0, 0, 46, 2, "7");
        Kit.Disc(window, 0, 0, 116, Color.White, "skill_01_01");
        Kit.Pill(window, 0, 0, "EPIC");
        Kit.Badge(window, 0, 0);
        Kit.Check(window, 0, 0);
        Kit.CanImprove(window, 0, 0);
        Kit.Chip(window, new Spot(0, 0, 232, 54), "iconBigGem", "60", true);
        Kit.Progress(window, new Spot(0, 0, 300, 48)).IsReady = true;
        Kit.RankBar(window, new Spot(0, 0, 300, 34)).rank = 7;
        Kit.Clock(window, new Spot(0, 0, 300, 54), 28, hasPlate: true).Text = "01:30:00";
        Kit.ScrollingText(window, new Spot(0, 0, 400, 300), 30).Show("Long ago");
        Kit.Stage(window, new Spot(0, 0, 400, 600)).ShowName("Queen", 3);
        Kit.Note(window, new Spot(0, 0, 400, 110), "Requirements", "Hero rank 8");
        Kit.Field(window, new Spot(0, 0, 400, 300), "Heading");
        Kit.Board(window, new Spot(0, 0, 400, 300), 50);
        Kit.Bubble(window, 0, 0, "Here");
        Kit.Picture(window, new Spot(0, 0, 400, 300), 4, true);
        Kit.NameOn(window, new Spot(0, 0, 400, 300), 4, "King");
        Kit.Card(window, new Spot(0, 0, 300, 634), 1, "Chest").IsFree = true;
        Kit.LockCover(window, new Spot(0, 0, 300, 300));
        var list = Kit.List(window, new Spot(0, 0, 400, 300));
        for (var i = 0; i < 4; i++) Kit.ListRow(list.Content!.Object, new Spot(0, 0, 400, 112), i).IsReady = i == 0;
        Kit.Stat(window, new Spot(0, 0, 400, 58), 1, "iconBigHeart", "Hit points", "12", "+3");
        Kit.StatHeading(window, new Spot(0, 0, 400, 58), "ATTACK");
    })
    { Size = new Vector2(1920, 1080) };

    [Fact]
    public void Every_widget_works_in_a_template_and_has_its_pictures()
    {
        using var host = new HeadlessHost(new WorldServices { Content = RealContent.Pack });
        var canvas = host.World.MakeCanvas();
        var all = All.Create(canvas);
        host.Run(0.5f);
        all.SetActive(false);
        all.SetActive(true);
        host.Run(0.5f);

        var bare = all.FindComponentsInChildren<Image>().Where(image => image.Sprite == null).Select(image => image.Object.Name);
        Assert.Equal(["Dim", "Sheet"], bare);
        Assert.True(all.GetBelow<CardView>()!.IsFree);
        Assert.True(all.GetBelow<TileView>()!.IsChosen);
        Assert.True(all.FindComponentsInChildren<Tab>()[0].IsOn);
    }

    [Theory]
    [InlineData(1920, 1080, 800, 1)]
    [InlineData(2560, 1080, 800, 1)]
    [InlineData(1280, 1024, 800, 1.2f)]
    [InlineData(1280, 1024, 1800, 1.05f)]
    public void Windows_use_the_height_of_less_wide_screens(float width, float height, float ownWidth, float scale)
    {
        using var host = new HeadlessHost(new WorldServices { Content = RealContent.Pack });
        var window = Kit.Popup(host.World.MakeCanvas(), new Spot(0, 0, ownWidth, 500));
        host.World.Input.ScreenSize = new Vector2(width, height);
        host.Run(0.1f);
        Assert.Equal(scale, window.Object.Parent!.LocalScale.X, 0.001f);
    }
}
