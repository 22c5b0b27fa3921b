using Varrow.Engine;
using Varrow.Game;

namespace Varrow.Workbench;

/// <summary>The game from its start, with a new player.</summary>
public sealed class BattleScenes : SceneSet
{
    public BattleScenes() => Add("game", GameStart.Begin);
}
