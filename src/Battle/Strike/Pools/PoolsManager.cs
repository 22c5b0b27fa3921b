/*
 * Lends out units, pets, bullets and pig views from pools, and can call all of them back at once.
 * battleView and prefabCollection have to be set before createPools, which in turn has to run
 * before anything is obtained or freed. The listeners of a unit's pool put it on the list of
 * living enemies or troops when it is obtained, and take it off when it is freed; kings and the
 * guard fairy join neither list. Each update drops the dead from the lists without freeing them,
 * so a unit can be off its list and still be lent.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The pools of units, pets and bullets, and the lists of those who live.</summary>
public sealed partial class PoolsManager : Component
{
    private static readonly Vector3 Parked = new(-100, -100, 0);

    private readonly List<Pool<ProjectileBulletController>> mProjectileBulletControllerPoolList = [];
    private readonly List<CharacterPool> mEnemyPools = [];
    private readonly List<Pool<GameCharacterController>> mTroopPools = [];
    private readonly List<Pool<GameCharacterController>> mKingPools = [];
    private Pool<GameCharacterController> mGuardFairyPool = null!;
    private Pool<GameCharacterController> mRabbitPool = null!;
    private readonly List<Pool<PetController>> mPetPools = [];
    /// <summary>
    /// getAliveEnemies hands out this very list, not a copy. Obtaining or freeing an enemy changes
    /// it, so a foreach over it must do neither.
    /// </summary>
    private readonly List<GameCharacterController> mAliveEnemies = [];
    private readonly List<GameCharacterController> mAliveTroops = [];
    private Pool<GameCharacterInfo> mDummyPigPool = null!;
    private GameManager mGameManager = null!;

    /// <summary>The parent of all units, pets and bullets.</summary>
    public SceneObject battleView { get; set; } = null!;
    public PrefabCollection prefabCollection { get; set; } = null!;

    /// <summary>One pool for each template; they grow as units are asked for.</summary>
    public void createPools(GameManager pGameMaanger)
    {
        // Comes before the pools, because createCharacter passes it to each new unit. The pool
        // lists only grow, so a second call would add another pool for each template.
        mGameManager = pGameMaanger;
        foreach (var enemy in prefabCollection.enemies)
            mEnemyPools.Add(new CharacterPool(enemy.id, createPool<EnemyController>(enemy.prefab, GameCharacterType.ENEMY, addEnemyToList, removeEnemyFromList)));
        // The place in the list becomes the id: obtainAllies(2) borrows from the third template.
        // Enemies carry an id of their own instead.
        foreach (var hero in prefabCollection.allies)
            mTroopPools.Add(createPool<TroopController>(hero, GameCharacterType.ALLIES, addAlliesToList, removeAlliesFromList));
        foreach (var king in prefabCollection.kings) mKingPools.Add(createPool<TroopController>(king, GameCharacterType.ALLIES, null, null));
        mGuardFairyPool = createPool<A13GuardFairy>(UnitTemplates.GuardFairy, GameCharacterType.ALLIES, null, null);
        // Joins the troops but has no listener for leaving. The update takes it off once it is
        // dead, and freeAllAllies clears the rest.
        mRabbitPool = createPool<A1Rabbit>(UnitTemplates.Rabbit, GameCharacterType.ALLIES, addAlliesToList, null);
        // Handing id to a method gives each pool its own copy. A lambda written here would share
        // the loop variable and see its last value.
        for (var id = 0; id < prefabCollection.pets.Count; id++) mPetPools.Add(createPetPool(id));
        mDummyPigPool = Pool<GameCharacterInfo>.create(_ => createCharacterView(prefabCollection.dummyPig!, battleView))
            .setOnObtainListener(static (_, view) =>
            {
                view.Object.SetActive(true);
                // Restores full opacity, so that a fade from the last use does not carry over.
                view.setAlpha(1);
            })
            .setOnFreeListener(static (_, view) => view.Object.SetActive(false));
    }

    /// <summary>The dead leave the lists.</summary>
    public void onManagedUpdate(float pSecondsElapsed)
    {
        mAliveTroops.RemoveAll(static troop => troop.getCharacterState().isDead());
        // Goes backwards, since a removal shifts only entries that were already checked. It uses
        // removeEnemyFromList so that the game manager hears of each one; troops leave without
        // notice.
        for (var i = mAliveEnemies.Count - 1; i >= 0; i--)
            if (mAliveEnemies[i].getCharacterState().isDead()) removeEnemyFromList(mAliveEnemies[i]);
        // Enemies move and new ones are added at the end, so the order by height has to be
        // restored in each update.
        mAliveEnemies.SortAgain(static enemy => enemy.Object.Position.Y);
    }

    /// <summary>Null when no template has that id.</summary>
    public GameCharacterController? obtainEnemy(int pId)
    {
        // If two entries shared an id, the first would be used.
        foreach (var entry in mEnemyPools)
            if (entry.id == pId) return entry.pool.obtain();
        return null;
    }

    /// <summary>
    /// The id is an index here and in the next two methods: one out of range throws, where
    /// obtainEnemy returns null.
    /// </summary>
    public GameCharacterController obtainAllies(int pId) => mTroopPools[pId].obtain();
    public GameCharacterController obtainKing(int pId) => mKingPools[pId].obtain();
    public PetController obtainPet(int pId) => mPetPools[pId].obtain();

    /// <summary>Nobody attacks it: it is in no army.</summary>
    public A13GuardFairy obtainGuardFairy() => (A13GuardFairy)mGuardFairyPool.obtain();
    public A1Rabbit obtainRabbit() => (A1Rabbit)mRabbitPool.obtain();

    /// <summary>
    /// Needs a pig template in the prefab collection; getDummyPigPrefab returns null when there is
    /// none.
    /// </summary>
    public GameCharacterInfo spawnDummyPig() => mDummyPigPool.obtain();

    /// <summary>Nothing happens for a view that is not a borrowed one.</summary>
    public void freeDummyPig(GameCharacterInfo? pCharacter)
    {
        if (pCharacter != null) mDummyPigPool.free(pCharacter);
    }

    public Template<GameCharacterInfo>? getDummyPigPrefab() => prefabCollection.dummyPig;

    public Pool<ProjectileBulletController> createProjectileBulletPool(Template<ProjectileBulletController> pPrefab, SceneObject? pParent)
    {
        var pool = ProjectileBulletController.createPool(pPrefab, pParent);
        // Registers the pool, so that freeAllBullet reaches its bullets too.
        mProjectileBulletControllerPoolList.Add(pool);
        return pool;
    }

    public static GameCharacterInfo createCharacterView(Template<GameCharacterInfo> pPrefab, SceneObject? pParent) => UIHelper.instantiate(pPrefab, pParent, pPrefab.Name);

    /// <summary>Counts the objects that the pool has made.</summary>
    public static string formatName<T>(Template pPrefab, Pool<T> pPool) where T : class =>
        $"Char_{pPrefab.Name}_{pPool.getAlives().Count + pPool.getCacheTotal()}";

    public void freeAll()
    {
        freeAllBullet();
        freeAllAllies();
        freeAllEnemies();
        mDummyPigPool.freeAll();
        freeAllFx();
        mGameManager.tapController.freeAllEffects();
    }

    /// <summary>Of those who have died and not burst yet, and of the charmed.</summary>
    public void payOwedBounties()
    {
        // Walks the pools and not mAliveEnemies, because the update has already taken the dead off
        // that list.
        foreach (var entry in mEnemyPools)
            foreach (var enemy in entry.pool.getAlives()) enemy.payOwedBounty();
    }

    public void freeAllEnemies()
    {
        foreach (var entry in mEnemyPools) entry.pool.freeAll();
        // Drops whatever is left without telling the game manager, unlike removeEnemyFromList.
        mAliveEnemies.Clear();
    }

    public void freeAllAllies()
    {
        foreach (var pool in mTroopPools) pool.freeAll();
        mGuardFairyPool.freeAll();
        mRabbitPool.freeAll();
        mAliveTroops.Clear();
        foreach (var pool in mKingPools) pool.freeAll();
        foreach (var pool in mPetPools) pool.freeAll();
    }

    public void freeAllBullet()
    {
        foreach (var pool in mProjectileBulletControllerPoolList) pool.freeAll();
    }

    public void freeAllFx() => InGameFxManager.getInstance()?.freeAll();

    /// <summary>From the lowest on the screen to the highest.</summary>
    public List<GameCharacterController> getAliveEnemies() => mAliveEnemies;

    /// <summary>Heroes and their summons; never the king.</summary>
    public List<GameCharacterController> getAliveTroops() => mAliveTroops;

    public void addEnemyToList(GameCharacterController pEnemy) => mAliveEnemies.Add(pEnemy);
    public void addAlliesToList(GameCharacterController pAllies) => mAliveTroops.Add(pAllies);
    public void removeAlliesFromList(GameCharacterController pAllies) => mAliveTroops.Remove(pAllies);

    public void removeEnemyFromList(GameCharacterController pEnemy)
    {
        // Only the call that finds the enemy reports it. One that died leaves in the update; when
        // it is freed later, Remove returns false and the game manager is not told twice.
        if (mAliveEnemies.Remove(pEnemy)) mGameManager.onEnemyRemovedFromList(pEnemy);
    }

    private Pool<GameCharacterController> createPool<T>(Template<GameCharacterInfo> template, GameCharacterType side,
        Action<GameCharacterController>? join, Action<GameCharacterController>? leave) where T : GameCharacterController, new() =>
        Pool<GameCharacterController>.create(pool => createCharacter<T>(template, pool, side))
            .setOnObtainListener((_, unit) =>
            {
                join?.Invoke(unit);
                // Runs before the unit is parked, so a position set in here would be overwritten.
                // Whoever obtains the unit has to place it afterwards.
                unit.onItemObtain();
                unit.Object.Position = Parked;
            })
            .setOnFreeListener((_, unit) =>
            {
                // Comes first, so that the game manager is told while the enemy still stands where
                // it was, before onItemFree and parking.
                leave?.Invoke(unit);
                unit.onItemFree();
                unit.Object.Position = Parked;
            });

    private GameCharacterController createCharacter<T>(Template<GameCharacterInfo> template, Pool<GameCharacterController> pool, GameCharacterType side)
        where T : GameCharacterController, new()
    {
        // With 3 units alive and 2 cached, the name ends in _5.
        var item = UIHelper.createSceneObject(formatName(template, pool), battleView);
        var view = createCharacterView(template, item);
        // The template's name wins over T: a gold monster gets its own controller, whatever type
        // its pool was created with.
        GameCharacterController unit = template.Name == UnitTemplates.GoldMonster ? item.Add<GoldMonsterController>() : item.Add<T>();
        return unit.onCreate(mGameManager, view).setCharacterType(side).setPool(pool);
    }

    private Pool<PetController> createPetPool(int id) =>
        Pool<PetController>.create(pool =>
            {
                var pet = UIHelper.instantiate(prefabCollection.pets[id], battleView);
                (pet.pool, pet.petId) = (pool, id);
                return pet;
            })
            .setOnObtainListener(static (_, pet) => pet.Object.SetActive(true))
            .setOnFreeListener(static (_, pet) =>
            {
                // A pet that waits in the pool must not hold on to its last king.
                pet.king = null;
                pet.Object.SetActive(false);
            });
}
