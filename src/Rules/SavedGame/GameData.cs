namespace Varrow.Rules;

/// <summary>
/// The root of everything the player owns. Each feature keeps its state in one group under it; the ids of the groups make
/// the keys of the save, and their order is the order of loading.
/// </summary>
public sealed partial class GameData : DataGroup
{
    public const int ID_GAMEPLAY = 0;
    public const int ID_CURRENCY = 1;
    public const int ID_EQUIPMENT_GROUP = 2;
    public const int ID_CHARACTER = 3;
    public const int ID_ARTIFACT = 4;
    public const int ID_CHALLENGE = 5;
    public const int ID_POWER_UP = 6;
    public const int ID_CASINO = 7;
    public const int ID_CHECKIN = 8;
    public const int ID_PLAY_TRACKING = 9;
    public const int ID_SHOP_ITEM = 10;
    public const int ID_VERSION_MANAGER = 11;
    public const int ID_ARENA = 12;
    public const int ID_TUTORIAL = 14;
    public const int ID_GIFT = 15;
    public const int ID_CROSS_PROMOTE = 19;
    public const int ID_BUILDING = 21;
    public const int ID_PETS = 22;
    public const int ID_KINGS = 23;
    public const int ID_SKILLTREE = 24;
    public const int ID_SKIN = 25;
    public const int ID_VERSION = 26;
    public const int ID_HEROES = 103;
    public const int ID_PROFILE_MANAGER = 104;

    private const string StoredKey = "gD";
    private const string BackupKey = "gD.before";
    private const string RootKey = "g0";

    /// <summary>Characters; many times what a long game takes.</summary>
    private const int LongestSave = 1 << 20;

    private readonly string mRootKey;
    private readonly OneKeyDataSaver mDataSaver;

    private GameData(int id, string pRootKey, OneKeyDataSaver pDataSaver) : base(id)
    {
        mRootKey = pRootKey;
        mDataSaver = pDataSaver;
    }

    /// <summary>Scrambles the packed data sheets.</summary>
    public static GameEncryption assetEncryption { get; } = new(ScrambleKeys.Sheets);

    public HeroesGroup heroesGroup { get; private set; } = null!;
    public SkillTreeGroup skillTreeGroup { get; private set; } = null!;
    public SkinGroup skinGroup { get; private set; } = null!;
    public LeaderGroup leadersGroup { get; private set; } = null!;
    public BuildingGroup buildingGroup { get; private set; } = null!;
    public CurrencyGroup currencyGroup { get; private set; } = null!;
    public ShopItemGroup shopItemGroup { get; private set; } = null!;
    public CheckinGroup checkinGroup { get; private set; } = null!;
    public CasinoGroup casinoGroup { get; private set; } = null!;
    public EquipmentGroup equipmentGroup { get; private set; } = null!;
    public PetsGroup petsGroup { get; private set; } = null!;
    public ArtifactGroup artifactGroup { get; private set; } = null!;
    public PlayTrackingGroup playTrackingGroup { get; private set; } = null!;
    public ChallengeGroup challengeGroup { get; private set; } = null!;
    public GamePlayGroup gamePlayGroup { get; private set; } = null!;
    public GiftGroup giftGroup { get; private set; } = null!;
    public BattleGroup arenaGroup { get; private set; } = null!;
    public VersionManager versionManager { get; private set; } = null!;
    public TutFlowsGroup tutFlowsGroup { get; private set; } = null!;

    // Read from the sheets at every start, never saved.
    public EnemiesGroup enemiesGroup { get; private set; } = null!;
    public WaveManager waveManager { get; private set; } = null!;
    public Rarities rarities { get; private set; } = null!;

    /// <summary>The root, made when there is none yet. It is empty until <see cref="init()"/>.</summary>
    public static GameData createInstance() =>
        World.Current.Singleton(static () => new GameData(0, RootKey, OneKeyDataSaver.create(StoredKey, new PrefFileData())));

    public static GameData getInstance() =>
        World.Current.FindSingleton<GameData>() ?? throw new InvalidOperationException("The game's data has not been created.");

    /// <summary>Builds the tree and loads it. Once, right after <see cref="createInstance"/>.</summary>
    public void init()
    {
        init(mRootKey, mDataSaver);
        versionManager.load();
        if (versionManager.isSaveDataNeedToBeCleared())
        {
            mDataSaver.clearData();
            versionManager.recordVersion();
        }
        load();
        postLoad();
    }

    /// <summary>Builds the tree only.</summary>
    public void init(string pRootKey, DataSaver pDataSaver)
    {
        rarities = new Rarities();
        enemiesGroup = new EnemiesGroup();
        waveManager = new WaveManager();

        versionManager = addData(new VersionManager(ID_VERSION_MANAGER));
        gamePlayGroup = addData(new GamePlayGroup(ID_GAMEPLAY));
        currencyGroup = addData(new CurrencyGroup(ID_CURRENCY));
        artifactGroup = addData(new ArtifactGroup(ID_ARTIFACT));
        equipmentGroup = addData(new EquipmentGroup(ID_EQUIPMENT_GROUP));
        buildingGroup = addData(new BuildingGroup(ID_BUILDING));
        var profile = addData(new DataGroup(ID_PROFILE_MANAGER)).addData(new DataGroup(0));
        petsGroup = profile.addData(new PetsGroup(ID_PETS));
        leadersGroup = profile.addData(new LeaderGroup(ID_KINGS));
        heroesGroup = profile.addData(new HeroesGroup(ID_HEROES));
        skillTreeGroup = profile.addData(new SkillTreeGroup(ID_SKILLTREE, this));
        skinGroup = profile.addData(new SkinGroup(ID_SKIN));
        shopItemGroup = addData(new ShopItemGroup(ID_SHOP_ITEM));
        checkinGroup = addData(new CheckinGroup(ID_CHECKIN));
        casinoGroup = addData(new CasinoGroup(ID_CASINO));
        playTrackingGroup = addData(new PlayTrackingGroup(ID_PLAY_TRACKING));
        challengeGroup = addData(new ChallengeGroup(ID_CHALLENGE));
        giftGroup = addData(new GiftGroup(ID_GIFT));
        arenaGroup = addData(new BattleGroup(ID_ARENA));
        tutFlowsGroup = addData(new TutFlowsGroup(ID_TUTORIAL));

        setKey(pRootKey);
        setDataSaver(pDataSaver);
        pDataSaver.setDataEncryption(new GameEncryption(ScrambleKeys.Save));
        setCommitEnable(false);
    }

    /// <summary>Writes everything that has changed to the store. What cannot be written now goes with the next save.</summary>
    public void saveGame()
    {
        setCommitEnable(true);
        try { StoreWriter.Try(save); }
        finally { setCommitEnable(false); }
    }

    /// <summary>The whole game as it was last saved, for a copy elsewhere.</summary>
    public string GetStoredData() => mDataSaver.getFullDataContent();

    public GameModeData CurrentGameMode() => gamePlayGroup.GameModeManager.CurrentGameMode;

    public void onApplicationFocus(bool pFocus) => gamePlayGroup?.onApplicationFocus(pFocus);

    /// <summary>Unlocks one of the features and tells everybody.</summary>
    public void UnlockFeature(int pFeature)
    {
        switch (pFeature)
        {
            case IDs.FEATURE_SHOP: shopItemGroup.UnlockFeature(); break;
            case IDs.FEATURE_DAILY_GIFT: checkinGroup.UnlockFeature(); break;
            case IDs.FEATURE_PRESTIGE: gamePlayGroup.UnlockPrestigeFeature(); break;
            case IDs.FEATURE_PET: petsGroup.UnlockFeature(); break;
            case IDs.FEATURE_DUNGEON_MODE: arenaGroup.UnlockMode(IDs.MODE_DUNGEON); break;
            case IDs.FEATURE_CASINO: casinoGroup.UnlockFeature(); break;
            case IDs.FEATURE_DAILY_QUEST: challengeGroup.UnlockDailyQuest(); break;
        }
        TGame.raiseEvent(new FeatureUnlockedEvent(pFeature));
    }

    /// <summary>
    /// Replaces the whole game by a saved text from elsewhere. What is no whole save of this game is refused, and everything
    /// stays as it was. The game before is kept in the store.
    /// </summary>
    public bool ImportData(string pGameData)
    {
        if (!isSaveOfThisGame(pGameData)) return false;
        var store = World.Current.Services.Store;
        if (store.GetString(StoredKey) is { Length: > 0 } before) store.SetString(BackupKey, before);
        StoreWriter.Try(() =>
        {
            mDataSaver.saveTextContent(pGameData);
            store.Flush();
        });

        CurrentGameMode().stopAllPowerUps(false);       // loading replaces them, their effects would stay
        resetData();
        mDataSaver.loadTextContent();
        load();
        postLoad();
        return true;
    }

    /// <summary>Every save holds the keys of the root, of the play and of the purse, scrambled with this game's bytes.</summary>
    private bool isSaveOfThisGame(string pGameData)
    {
        if (pGameData.Length > LongestSave || !OneKeyDataSaver.isIntact(pGameData)) return false;
        var values = ListSaveKey.parse(pGameData);
        return Array.TrueForAll([mRootKey, gamePlayGroup.getKey()!, currencyGroup.getKey()!], key => values.getString(mDataSaver.encrypt(key), "").Length > 0);
    }
}
