using Varrow.Engine;
using Varrow.Game;

namespace Varrow.Workbench;

/// <summary>The game from its start, with a new player, and the places where it is fought.</summary>
public sealed class BattleScenes : SceneSet
{
    public BattleScenes()
    {
        Add("game", GameStart.Begin);
        foreach (var background in (Template<BackgroundController>[])[.. Backgrounds.Worlds, Backgrounds.Dungeon])
            Add("battle/" + background.Name, world => background.Create().setFollowCamera(world.Create("Camera").Add<OrthoCamera>()));
    }
}
