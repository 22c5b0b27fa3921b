using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game.Tests;

/// <summary>Someone plays without looking.</summary>
public sealed class ClickFuzzTests
{
    private static readonly Vector2[] Windows = [new(1920, 1080), new(1280, 720), new(2560, 1080), new(1024, 768)];

    [Theory]
    [InlineData(1, 3000)]
    [InlineData(2, 3000)]
    public void Whatever_is_clicked_the_game_goes_on(int seed, int clicks)
    {
        var random = new Random(seed);
        using var host = new HeadlessHost(new WorldServices { Content = ContentPack.Open(Path.Combine(AppContext.BaseDirectory, "content")), Seed = seed });
        var input = host.World.Input;
        host.World.IsDrawn = false;
        GameStart.Begin(host.World);
        host.Run(6, 0.05f);
        for (var i = 0; i < clicks; i++)
        {
            switch (random.Next(20))
            {
                case 0:
                    input.ReportBack();
                    break;
                case 1:
                    input.ScreenSize = Windows[random.Next(Windows.Length)];
                    break;
                default:
                    var at = random.Next(3) > 0 && FindButton(host.World, random) is { } button ? button : new Vector2(random.NextSingle(), random.NextSingle()) * input.ScreenSize;
                    input.ReportPointer(at);
                    input.ReportPress(at);
                    host.Run(0.05f * random.Next(1, 3), 0.05f);
                    input.ReportRelease(at);
                    break;
            }
            host.Run(0.05f * random.Next(1, 8), 0.05f);
        }

        // A way back to the fight is left.
        for (var i = 0; i < 200 && !(MainPanel.instance is { InBattle: true, IsActive: false } && GameManager.instance!.isGameRunning()); i++)
        {
            if (MainPanel.instance is { IsActive: true } main) (main.GetHighestPanel() is MessagesPopup popup ? popup.BtnYes : main.GetHighestPanel().btnBack)?.Click();
            else UIControlHUD.instance!.BtnBattle.Click();
            host.Run(0.5f, 0.05f);
        }
        Assert.True(GameManager.instance!.isGameRunning());
        Assert.False(MainPanel.instance!.IsActive);
    }

    private static Vector2? FindButton(World world, Random random)
    {
        var buttons = new List<Button>();
        foreach (var root in world.Scenes.Loaded.SelectMany(scene => scene.Roots)) root.GetAllBelow(buttons, includeInactive: false);
        if (buttons.Count == 0) return null;
        var chosen = buttons[random.Next(buttons.Count)];
        return Vector2.Transform(chosen.Object.ToWorldPoint(chosen.Rect.Center), world.Cameras.ToScreen(DrawOrder.InterfaceView));
    }
}
