using System.Numerics;

namespace Varrow.Battle;

public sealed partial class GameManager
{
    public int getGameState() => mCurrentGameState;
    public void setGameState(int pState) => mCurrentGameState = pState;
    public bool isGameState(int pState) => mCurrentGameState == pState;
    public bool isGameRunning() => mCurrentGameState == GAME_STATE.RUNNING;

    /// <summary>Whether battle time passes. It also does while a finished wave is cheered or run away from.</summary>
    public bool isTimeRunning => mCurrentGameState is not (GAME_STATE.HOME or GAME_STATE.PAUSE) && IShell.Current is not { StopsFight: true };

    public PoolsManager getPoolsManager() => poolsManager;
    public AlliesEquipManager getAlliesEquipManager() => mAlliesEquipManager;
    public WaveData? getCurrentEnemyWave() => mCurrentEnemyWave;
    public List<GameCharacterController> getAliveEnemies() => poolsManager.getAliveEnemies();
    public List<GameCharacterController> getAliveTroops() => poolsManager.getAliveTroops();

    /// <summary>Those who hold the wave open.</summary>
    public int getTotalEnemiesAlives()
    {
        var total = 0;
        foreach (var enemy in getAliveEnemies())
            if (holdsWave(enemy)) total++;
        return total;
    }

    /// <summary>There is somebody whose defeat leads on. Before a boss that was lost or left, only his own does.</summary>
    public bool hasWave => isGameRunning() && getTotalEnemiesAlives() > 0 && !CurrentMode.isBossLeave()
        && (!CurrentMode.isBossNotPassed() || CurrentMode.CurrentStageData.isBossWave());

    /// <summary>Whoever was chosen for the wave does before he is placed, and a charmed one does not.</summary>
    public static bool holdsWave(GameCharacterController pEnemy) =>
        pEnemy.getCharacterState().notState(CHARACTER_STATE.DIE) && pEnemy.getCharacterType() == GameCharacterType.ENEMY;

    /// <summary>The king is the tower of the allies; enemies have none.</summary>
    public GameCharacterController? getMyTower(GameCharacterType pCharacterType) => pCharacterType == GameCharacterType.ALLIES ? mKing : null;
    public GameCharacterController? getOpponentTower(GameCharacterType pCharacterType) => pCharacterType == GameCharacterType.ENEMY ? mKing : null;

    /// <summary>The nearest one that may be struck; of two equally near, the first in the list.</summary>
    public GameCharacterController? getNearestEnemyOf(GameCharacterType pType, Vector3 pPointerPosition)
    {
        GameCharacterController? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var unit in pType == GameCharacterType.ALLIES ? getAliveEnemies() : getAliveTroops())
        {
            if (!unit.canBeTarget(pType)) continue;
            var distance = Vector3.DistanceSquared(unit.Object.Position, pPointerPosition);
            if (distance >= least) continue;
            (nearest, least) = (unit, distance);
        }
        return nearest;
    }

    public CharacterData? getHeroById(int pId) => heroGroup.getUnitById(pId);
    public CharacterData? getKingById(int pId) => kingGroup.getUnitById(pId);
    public CharacterData? getEnemyById(int pId) => enemyGroup.getUnitById(pId);

    /// <summary>The hero's unit on the field.</summary>
    public GameCharacterController? getHero(int pId) => mAlliesEquipManager.getSlotForId(pId)?.getCharacter();

    public BigNumberAlpha calcCurrentWaveGold() =>
        mCurrentEnemyWave == null ? new BigNumberAlpha(0) : LogicGeneral.calcWaveGold(mCurrentEnemyWave, enemyGroup, CurrentMode.getCurrentStage());

    /// <summary>For the damage power-up, which must reach those who are on the field already.</summary>
    public void refreshAlliesDamage()
    {
        foreach (var troop in getAliveTroops()) troop.refreshDamage(false);
        mKing?.refreshDamage(false);
    }
}
