using Varrow.Engine;

namespace Varrow.Game.Tests;

internal static class FirstRun
{
    /// <summary>The real game up to its first wave: the first king is chosen, and everybody fights whom the player has.</summary>
    public static void Begin(HeadlessHost host)
    {
        host.World.IsDrawn = false;
        GameStart.Begin(host.World);
        RunUntil(host, () => MainPanel.instance?.SelectCharacterPanel?.IsShowing == true);
        MainPanel.instance!.SelectCharacterPanel!.BtnSelect.Click();
        var mode = GameData.getInstance().CurrentGameMode();
        foreach (var hero in GameData.getInstance().heroesGroup.getUnlockedHeroes()) mode.equipHero(hero.getId());
        GameManager.instance!.refreshEquip(false);
        RunUntil(host, () => GameManager.instance.isGameRunning());
    }

    private static void RunUntil(HeadlessHost host, Func<bool> condition)
    {
        for (var frames = 0; !condition(); frames++)
        {
            Assert.True(frames < 400, "It has not come to that.");
            host.Frame(0.05f);
        }
    }
}
