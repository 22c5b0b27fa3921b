using System.Globalization;
using Varrow.Engine;
using Varrow.Game;

namespace Varrow.Workbench;

/// <summary>The game from its start, with a new player, and the places where it is fought.</summary>
public sealed class BattleScenes : SceneSet
{
    public BattleScenes()
    {
        Add("game", GameStart.Begin);
        AddFor("fight", Fight);
        foreach (var background in (Template<BackgroundController>[])[.. Backgrounds.Worlds, Backgrounds.Dungeon])
            Add("battle/" + background.Name, world => background.Create().setFollowCamera(world.Create("Camera").Add<OrthoCamera>()));
    }

    /// <summary>The boss wave of a stage, after the splash, against five heroes who may win.</summary>
    private static void Fight(World world, string stage)
    {
        GameStart.Begin(world);
        world.Delayed.When(() => GameManager.instance?.isGameRunning() == true, () =>
        {
            var data = GameData.getInstance();
            var number = int.Parse(stage, CultureInfo.InvariantCulture);
            var mode = data.CurrentGameMode();
            foreach (var hero in data.heroesGroup.mHeroesList)
            {
                hero.unlock();
                hero.levelUpTo(Math.Max(1, number / 2));
            }
            for (var place = 0; place < mode.getTotalHeroCanEquip(); place++) mode.equipHero(place, (place * 3 + number) % data.heroesGroup.mHeroesList.Count);
            data.leadersGroup.GetLeaders()[0].levelUpTo(Math.Max(1, number / 2));
            mode.CurrentStageData.matchInfo(1, number, 0);
            mode.CurrentStageData.toBossWave();
            GameManager.instance!.resetGame(mode.CurrentStageData);
        });
    }
}
