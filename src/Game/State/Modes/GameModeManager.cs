namespace Varrow.Game;

/// <summary>Holds the modes and knows which one is played. Only the normal one is saved.</summary>
public sealed class GameModeManager : DataGroup
{
    private readonly List<GameModeData> mListGame;
    private GameModeData mCurrentGameMode;

    public GameModeManager(int id) : base(id)
    {
        NormalGame = addData(new NormalGameMode(IDs.MODE_NORMAL));
        mListGame = [NormalGame, new DungeonGameMode(IDs.MODE_DUNGEON)];
        mCurrentGameMode = NormalGame;
    }

    public NormalGameMode NormalGame { get; }

    /// <summary>The power-ups of a mode that is left stop, and keep their time.</summary>
    public GameModeData CurrentGameMode
    {
        get => mCurrentGameMode;
        set
        {
            if (mCurrentGameMode == value) return;
            mCurrentGameMode.stopAllPowerUps(false);
            mCurrentGameMode = value;
        }
    }

    public T? getGame<T>() where T : GameModeData => mListGame.OfType<T>().FirstOrDefault();

    public void onApplicationFocus(bool pFocus) => mCurrentGameMode.onApplicationFocus(pFocus);

    public override void load()
    {
        base.load();
        foreach (var mode in mListGame.Skip(1)) mode.load();
    }

    public override void postLoad()
    {
        base.postLoad();
        foreach (var mode in mListGame.Skip(1)) mode.postLoad();
    }
}
