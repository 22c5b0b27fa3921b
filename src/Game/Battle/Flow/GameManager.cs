using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The heart of the battle: its states, its frame, and the end of each wave.</summary>
public sealed partial class GameManager : Component, IUpdate
{
    public const float DELAY_NEXT_ENEMY_WAVE = 0;
    public const float SECONDS_TO_SWITCH_STAGE = 1;

    private int mCurrentGameState = GAME_STATE.HOME;
    private GameCharacterController? mKing = null;

    /// <summary>The manager of the loaded battle, or null.</summary>
    public static GameManager? instance => World.Current.FindSingleton<GameManager>();

    /// <summary>Before the units, the bullets and everything else.</summary>
    public int Priority => BattleOrder.Manager;

    public CameraFollower cameraFollower { get; set; } = null!;
    public PoolsManager poolsManager { get; set; } = null!;
    public TapController? tapController { get; set; }
    public GameBackgroundManager? gameBackgroundManager { get; set; }
    public GameTimerController? gameTimerController { get; set; }

    public UnitGroup heroGroup { get; private set; } = new();
    public UnitGroup kingGroup { get; private set; } = new();
    public UnitGroup enemyGroup { get; private set; } = new();

    protected override void OnCreate() => World.SetSingleton(this);
    protected override void OnDestroy() => World.SetSingleton<GameManager>(null);

    public void Update(float delta) { }

    public void init() => throw new NotImplementedException();
    public void startGame(GameModeData pGameMode) => throw new NotImplementedException();

    public void setGameState(int pState) => mCurrentGameState = pState;
    public int getGameState() => mCurrentGameState;
    public bool isGameState(int pState) => mCurrentGameState == pState;
    public bool isGameRunning() => mCurrentGameState == GAME_STATE.RUNNING;

    public void setGameFinished(GameCharacterType pLostSide) => throw new NotImplementedException();
    public void onTowerDestroy(GameCharacterType pLostSide) => throw new NotImplementedException();
    public void setCameraEnable(bool pEnable) => throw new NotImplementedException();
    public void shakeScreen(float pDuration, float pIntensity) => throw new NotImplementedException();
    public void checkOfflineReward() => throw new NotImplementedException();

    public List<GameCharacterController> getAliveEnemies() => poolsManager.getAliveEnemies();
    public List<GameCharacterController> getAliveTroops() => poolsManager.getAliveTroops();

    /// <summary>Living units that fight on the enemies' side: a charmed enemy holds no wave open.</summary>
    public int getTotalEnemiesAlives() => throw new NotImplementedException();
    public PoolsManager getPoolsManager() => poolsManager;
    public AlliesEquipManager getAlliesEquipManager() => throw new NotImplementedException();
    public WaveData? getCurrentEnemyWave() => throw new NotImplementedException();

    public GameCharacterController? getMyTower(GameCharacterType pCharacterType) => pCharacterType == GameCharacterType.ALLIES ? mKing : null;
    public GameCharacterController? getOpponentTower(GameCharacterType pCharacterType) => pCharacterType == GameCharacterType.ENEMY ? mKing : null;
    public GameCharacterController? getNearestEnemyOf(GameCharacterType pType, Vector3 pPointerPosition) => throw new NotImplementedException();
    public CharacterData? getHeroById(int pId) => heroGroup.getUnitById(pId);
    public CharacterData? getKingById(int pId) => kingGroup.getUnitById(pId);
    public CharacterData? getEnemyById(int pId) => enemyGroup.getUnitById(pId);

    /// <summary>The living unit of an equipped hero.</summary>
    public GameCharacterController? getHero(int pId) => throw new NotImplementedException();
    public BigNumberAlpha calcCurrentWaveGold() => throw new NotImplementedException();
}
