namespace Varrow.Battle;

/// <summary>
/// Starts the battle of a game mode, and leads back home. The endless battle goes on unseen behind the home screen; any
/// other ends when it is left.
/// </summary>
public sealed class GameBattleInit : Component
{
    public const string GAME_SCENE = SceneLoader.SCENE_GAME;

    /// <summary>The scene is on its way in or out. What is asked for meanwhile starts when it has arrived.</summary>
    private bool mLoading;
    private GameModeData? mNextGame;

    public static GameBattleInit? instance => World.Current.FindSingleton<GameBattleInit>();

    private static bool IsLoaded => SceneLoader.IsSceneLoaded(GAME_SCENE);

    protected override void OnCreate() => World.SetSingleton(this);

    protected override void OnDestroy() => World.LeaveSingleton(this);

    public void startGame(GameModeData pGame)
    {
        if (mLoading)
        {
            mNextGame = pGame;
            return;
        }
        var data = GameData.getInstance();
        if (data.CurrentGameMode() != pGame) GameManager.instance?.settle();
        data.saveGame();
        var isOther = changeMode(pGame);
        if (!IsLoaded) loadGameScene(pGame);
        else if (isOther)
        {
            unloadGameScene(() => startGame(pGame));
            return;
        }
        else showBattle(pGame);
        SoundManager.instance.PlayMusic(pGame is DungeonGameMode ? SoundIDs.MUSIC_BG_DUNGEON : SoundIDs.MUSIC_BG_BATTLE, true);
        IShell.Current?.ShowBattleUI();
    }

    public void backToHomeScene()
    {
        var mode = GameData.getInstance().CurrentGameMode();
        if (mode.getGameId() != IDs.MODE_NORMAL && GameManager.instance?.settle() == true) return;      // the result leads home
        mode.endGame();
        if (mode.getGameId() != IDs.MODE_NORMAL && IsLoaded)
        {
            unloadGameScene(() =>
            {
                changeMode(GameData.getInstance().gamePlayGroup.GameModeManager.NormalGame);
                IShell.Current?.ShowHomeUI();
            });
            return;
        }
        GameManager.instance?.setCameraEnable(false);
        IShell.Current?.ShowHomeUI();
    }

    public void unloadGameScene(Action? pUnloadFinished)
    {
        mLoading = true;
        GameManager.instance?.setGameState(GAME_STATE.PAUSE);       // it does not go on in another mode
        TransitionFXController.Instance!.ShowLoadingBg();
        SceneLoader.Instance!.UnloadGame(null, () =>
        {
            TransitionFXController.Instance!.HideLoadingBg();
            pUnloadFinished = takeNextGame() ?? pUnloadFinished;
            pUnloadFinished?.Invoke();
        });
    }

    /// <returns>False when it is played already.</returns>
    private static bool changeMode(GameModeData pGame)
    {
        var modes = GameData.getInstance().gamePlayGroup.GameModeManager;
        if (modes.CurrentGameMode == pGame) return false;
        modes.CurrentGameMode = pGame;
        TGame.raiseEvent(new GameModeChangedEvent(pGame.getGameId()));
        return true;
    }

    /// <summary>The battle has gone on; after a prestige it begins anew.</summary>
    private static void showBattle(GameModeData pGame)
    {
        GameManager.instance!.setCameraEnable(true);
        GameManager.instance.refreshAllies();
        if (pGame.isNeedEquippKing()) beginBattle(pGame);
    }

    private static void beginBattle(GameModeData pGame)
    {
        pGame.startGame();
        GameManager.instance!.startGame(pGame);
    }

    private void loadGameScene(GameModeData pGame)
    {
        mLoading = true;
        TransitionFXController.Instance!.ShowLoadingBg();
        SceneLoader.Instance!.LoadGame(true, null, () =>
        {
            beginBattle(pGame);
            TransitionFXController.Instance!.HideLoadingBg();
            takeNextGame()?.Invoke();
        });
    }

    private Action? takeNextGame()
    {
        mLoading = false;
        var next = mNextGame;
        mNextGame = null;
        return next == null ? null : () => startGame(next);
    }
}
