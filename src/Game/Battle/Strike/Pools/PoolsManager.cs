/*
 * Lends out the units, pets and bullets of a battle and keeps one list of living enemies and one
 * of living troops. The add and remove methods change just these lists and the totals are their
 * counts, so whoever brings a unit in or out has to keep them in step. A borrowed pig shape goes
 * back through freeDummyPig, as transformAgain does before the unit returns to its own shape.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The pools of units, pets and bullets, and the lists of those who live.</summary>
public sealed class PoolsManager : Component
{
    private readonly List<GameCharacterController> mAliveEnemies = [];
    private readonly List<GameCharacterController> mAliveTroops = [];

    /// <summary>The parent of all units, pets and bullets.</summary>
    public SceneObject battleView { get; set; } = null!;
    /// <summary>
    /// Has to be set before getDummyPigPrefab is called, which reads it without a null check.
    /// </summary>
    public PrefabCollection prefabCollection { get; set; } = null!;

    public void createPools(GameManager pGameMaanger) => throw new NotImplementedException();
    public void onManagedUpdate(float pSecondsElapsed) => throw new NotImplementedException();

    /// <summary>Null when no template has that id.</summary>
    public GameCharacterController? obtainEnemy(int pId) => throw new NotImplementedException();
    public GameCharacterController obtainAllies(int pId) => throw new NotImplementedException();
    public GameCharacterController obtainKing(int pId) => throw new NotImplementedException();
    public PetController obtainPet(int pId) => throw new NotImplementedException();
    public GameCharacterInfo spawnDummyPig() => throw new NotImplementedException();

    /// <summary>Nothing happens for a view that is not a borrowed one.</summary>
    public void freeDummyPig(GameCharacterInfo? pCharacter) { }
    public Template<GameCharacterInfo>? getDummyPigPrefab() => prefabCollection.dummyPig;
    public Pool<ProjectileBulletController> createProjectileBulletPool(Template pPrefab, SceneObject? pParent) => throw new NotImplementedException();

    public void freeAll() => throw new NotImplementedException();
    public void freeAllEnemies() => throw new NotImplementedException();
    public void freeAllAllies() => throw new NotImplementedException();
    public void freeAllBullet() => throw new NotImplementedException();
    public void freeAllFx() => throw new NotImplementedException();

    /// <summary>
    /// The list itself, not a copy, so callers see later changes. Adding or removing a unit while a
    /// foreach runs over it makes the loop throw; copy the list first if the loop can kill or
    /// spawn.
    /// </summary>
    public List<GameCharacterController> getAliveEnemies() => mAliveEnemies;

    /// <summary>Heroes and their summons; never the king.</summary>
    public List<GameCharacterController> getAliveTroops() => mAliveTroops;
    public int getTotalEnemiesAlives() => mAliveEnemies.Count;
    public int getTotalTroopsAlives() => mAliveTroops.Count;
    public GameCharacterController? getFarestAllies() => throw new NotImplementedException();
    public GameCharacterController? getFarestEnemy() => throw new NotImplementedException();

    /// <summary>
    /// Does not look whether the unit is already listed: added twice, it counts as two in
    /// getTotalEnemiesAlives and needs two removals.
    /// </summary>
    public void addEnemyToList(GameCharacterController pEnemy) => mAliveEnemies.Add(pEnemy);
    public void addAlliesToList(GameCharacterController pAllies) => mAliveTroops.Add(pAllies);
    /// <summary>
    /// Takes out the first match and keeps the order of the rest. A unit that is not listed is
    /// ignored, so a second call does no harm.
    /// </summary>
    public void removeEnemyFromList(GameCharacterController pEnemy) => mAliveEnemies.Remove(pEnemy);
    public void removeAlliesFromList(GameCharacterController pAllies) => mAliveTroops.Remove(pAllies);
}
