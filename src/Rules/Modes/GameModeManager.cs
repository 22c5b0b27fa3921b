namespace Varrow.Rules;

/// <summary>Holds the modes and knows which one is played. Of all but the normal one only the power-ups are saved: they were paid for.</summary>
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

    /// <summary>They are no children of this group, so it hands on what it is told.</summary>
    private IEnumerable<GameModeData> unsavedModes => mListGame.Skip(1);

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

    /// <param name="pId">One of the MODE_ ids.</param>
    public GameModeData? getGame(int pId) => mListGame.Find(mode => mode.getId() == pId);

    /// <summary>Whoever left in the dungeon is paid on the way back.</summary>
    public void onApplicationFocus(bool pFocus) => NormalGame.onApplicationFocus(pFocus);

    public override FunData setKey(string pKey)
    {
        base.setKey(pKey);
        foreach (var mode in unsavedModes) mode.PowerUps.setKey(formatChildKey(formatChildKey(mode.getId()), GameModeData.ID_POWER_UP));
        return this;
    }

    public override FunData setDataSaver(DataSaver? pDataSaver)
    {
        base.setDataSaver(pDataSaver);
        foreach (var mode in unsavedModes) mode.PowerUps.setDataSaver(pDataSaver);
        return this;
    }

    public override void save()
    {
        base.save();
        foreach (var mode in unsavedModes) mode.PowerUps.save();
    }

    public override void resetData()
    {
        base.resetData();
        foreach (var mode in unsavedModes) mode.resetData();
    }

    public override void load()
    {
        base.load();
        foreach (var mode in unsavedModes) mode.load();
    }

    public override void postLoad()
    {
        base.postLoad();
        foreach (var mode in unsavedModes) mode.postLoad();
    }
}
