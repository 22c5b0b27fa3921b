/*
 * Offers the battle's scene name and a way to reach this component in the current world.
 */
using System.Collections;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Starts the battle of a game mode, and leads back home.</summary>
public sealed class GameBattleInit : Component
{
    public const string GAME_SCENE = SceneLoader.SCENE_GAME;

    /// <summary>
    /// Searches on each read and finds inactive objects too; null when the world has none.
    /// </summary>
    public static GameBattleInit? instance => World.Current.Find<GameBattleInit>(includeInactive: true);

    public void startGame(GameModeData pGame) => throw new NotImplementedException();
    public void backToHomeScene() => throw new NotImplementedException();
    public void unloadGameScene(Action? pUnloadFinished) => throw new NotImplementedException();
    public IEnumerator IEStartGame(GameModeData pGame) => throw new NotImplementedException();
}
