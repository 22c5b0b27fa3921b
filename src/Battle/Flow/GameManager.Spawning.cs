using System.Collections;
using System.Numerics;

namespace Varrow.Battle;

// Puts enemies, allies and the pet on the field.
public sealed partial class GameManager
{
    private const int EnemiesPerRace = 5;

    /// <summary>Up to this stage the world decides who comes; beyond it anybody may.</summary>
    private const int LastStageOfOneRace = 120;

    /// <summary>Where units wait until they are placed, and how far one of them marches: out of reach.</summary>
    private const float Parked = -100, Endless = 1000;

    // How far outside the band around the camera both sides appear, and the height at which they walk.
    private const float EnemyEntry = 8, AllyEntry = -6, EnemyGoal = -4;
    private const float EnemyY = -1.5f, AllyY = -1.7f;

    private static readonly Vector3 PetOffset = new(-3, 2, 0);

    /// <summary>Of the heroes in slots 1 to 5 from the king.</summary>
    private static readonly Vector3[] mPredefineTroopPosition = [new(6, 0, 0), new(4, -1.75f, 0), new(4.5f, 1.5f, 0), new(1.5f, -0.75f, 0), new(2, 1, 0)];

    /// <summary>Of the units of a wave, in turn; bosses take the last.</summary>
    private static readonly Vector3[] mPredefineEnemiesPosition =
        [new(0, -1.5f, 0), new(0.5f, 1.5f, 0), new(2, 0, 0), new(4, 1.5f, 0), new(4.5f, -1.5f, 0), new(7, 0, 0)];

    /// <param name="pEnemyId">A kind of a wave: 0 to 4, or the gold monster.</param>
    /// <param name="pPosition">The unit's number in its wave.</param>
    /// <returns>Null when there is no such enemy.</returns>
    public GameCharacterController? spawnEnemy(int pEnemyId, bool pForceBoss, int pPosition)
    {
        if (pEnemyId < 0) return null;
        if (pEnemyId != WaveData.GOLD_MONSTER) pEnemyId += EnemiesPerRace * chooseRace();
        if (spawnNormalEnemy(pEnemyId) is not { } enemy) return null;
        enemy.Object.Position = new Vector3(Parked, Parked, 0);
        enemy.StartRoutine(ieSpawnEnemy(enemy, pForceBoss, pPosition));
        return enemy;
    }

    private int chooseRace()
    {
        if (BattleCheats.Current.CHEAT_ENEMY_RACE is >= 0 and var race) return race;
        return CurrentMode.getCurrentStage() <= LastStageOfOneRace ? mCurrentBackgroundId : MathUtils.random(IDs.Plain, IDs.Hell);
    }

    public GameCharacterController? spawnNormalEnemy(int pEnemyId)
    {
        if (poolsManager.obtainEnemy(pEnemyId) is not { } enemy)
        {
            World.Log.Error($"There is no enemy {pEnemyId} to fight.");
            return null;
        }
        if (getEnemyById(pEnemyId) is not { } data) return enemy;
        enemy.setData(data.clone(), true);
        return enemy;
    }

    /// <summary>
    /// Chooses the unit's place now and puts it there at the end of the frame. Hosted by the unit, it ends when the unit goes
    /// back to its pool before that.
    /// </summary>
    public IEnumerator ieSpawnEnemy(GameCharacterController enemy, bool pForceBoss, int pPosition)
    {
        var lane = getLaneToSpawn(mEnemiesEachLane);
        mEnemiesEachLane[lane]++;
        enemy.setLane(lane);

        var isBoss = enemy.getData()?.isBoss() == true;
        var offset = mPredefineEnemiesPosition[isBoss ? ^1 : pPosition % mPredefineEnemiesPosition.Length];
        var position = new Vector3(cameraFollower.getMaxP() + EnemyEntry, EnemyY, 0) + offset;
        var leaps = isBoss && pForceBoss && mKing != null;
        if (leaps)
        {
            position.X = frontOfAllies() + cameraFollower.getSize().X * Constants.BOSS_DISTANCE_RATIO * 2;
            leapIn(enemy);
        }
        yield return Wait.EndOfFrame;

        enemy.Object.Position = position;
        enemy.getZOrderController().updateZ(false);     // who leaps has no frame of his own yet
        enemy.setStandingPosition(position with { X = cameraFollower.getMinP() + EnemyGoal });
        if (!leaps) enemy.startGame();
        TGame.raiseEvent(new GameCharacterSpawn(enemy));
    }

    private float frontOfAllies()
    {
        var front = mKing!.Object.Position.X;
        foreach (var troop in getAliveTroops())
            if (troop.getCharacterState().isAlive()) front = Math.Max(front, troop.Object.Position.X);
        return front;
    }

    /// <summary>Until it has landed the boss neither walks nor fights.</summary>
    private void leapIn(GameCharacterController boss)
    {
        boss.getMovementController().stopMoving();
        boss.getCharacterState().setCurrentState(CHARACTER_STATE.RETREAT);
        boss.turnFaceTo(true);
        var seconds = playOnce(boss, AnimCfg.ANIM_JUMP_IN, (_, name) =>
        {
            if (name == "appear") InGameFxManager.getInstance()?.obtainFx<FxBossJumpIn>()?.startFx(boss.Object.Position, boss.getCurrentZOrder() + 100, 0.7f);
        });
        World.Delayed.After(seconds, () => boss.setCharacterReady(true).setInsideGameView(true).setToIdle(), owner: boss.Object);
    }

    /// <returns>Seconds of the engine until it is over.</returns>
    private static float playOnce(GameCharacterController unit, int animation, Action<string, string>? listener)
    {
        var animations = unit.getAnimationController();
        animations.playAnimation(animation, false, 1, AnimCfg.ANIM_NONE, 0, listener);
        return animations.getAnimationSecondDuration(animation) / GameProperties.getInstance().getGameSpeed();
    }

    public int getLaneToSpawn(int[] pQuantityEachLane)
    {
        var takesFirst = isEmptier(pQuantityEachLane[0] + pQuantityEachLane[1], pQuantityEachLane[2] + pQuantityEachLane[3]);
        return takesFirst ? getLaneToSpawnHelper(0, 1, pQuantityEachLane) : getLaneToSpawnHelper(2, 3, pQuantityEachLane);
    }

    private static int getLaneToSpawnHelper(int pLane1Index, int pLane2Index, int[] pQuantityEachLane) =>
        isEmptier(pQuantityEachLane[pLane1Index], pQuantityEachLane[pLane2Index]) ? pLane1Index : pLane2Index;

    /// <summary>Of two that are equally full, chance decides.</summary>
    private static bool isEmptier(int quantity, int other) => quantity == other ? MathUtils.randomBoolean() : quantity < other;

    public void onEnemyRemovedFromList(GameCharacterController pEnemy)
    {
        ref var quantity = ref mEnemiesEachLane[pEnemy.getLane()];
        if (quantity > 0) quantity--;
    }

    /// <param name="pRevive">The unit comes into a running fight, back from its death or for the first time.</param>
    public GameCharacterController spawnAllies(AlliesEquipSlot pSlot, bool pRevive)
    {
        var data = pSlot.getData()!;
        var isKing = pSlot.isKingSlot();
        var unit = isKing ? poolsManager.obtainKing(data.getId()) : poolsManager.obtainAllies(data.getId());
        unit.setData(data, true);
        unit.setLane(pSlot.getSlotIndex() - 1);

        var offset = isKing ? Vector3.Zero : mPredefineTroopPosition[pSlot.getSlotIndex() - 1];
        var start = !isKing && mKing != null ? mKing.Object.Position : new Vector3(cameraFollower.getMinP() + AllyEntry, AllyY, 0);
        unit.Object.Position = start + offset;
        unit.setLinkStandingPosition(isKing ? new Vector3(Endless, 0, 0) : offset);
        unit.setStandingPosition(unit.Object.Position + new Vector3(Endless, 0, 0));
        unit.startGame();
        if (isKing)
        {
            mKing = unit;
            cameraFollower.setFollowTarget(unit.Object);
            spawnPet();
        }
        else if (pRevive) showRevival(unit);
        TGame.raiseEvent(new GameCharacterSpawn(unit));
        return unit;
    }

    private static void showRevival(GameCharacterController unit)
    {
        unit.getGameCharacterInfo()?.renderersManager?.fadePhase(1, 0, 1.05f);
        InGameFxManager.getInstance()?.obtainFx<FxResurrect>()?.startFxAtTargetPosition(unit, unit.getCurrentZOrder() + 10, 1.3f, true, 10);
    }

    private void spawnPet()
    {
        if (mKing?.getData()?.getHeroData() is not LeaderData king || king.getEquippedPet() is not { } pet) return;
        mPet = poolsManager.obtainPet(pet.getId());
        if (pet.GetEquipedSkin() is { } skin) mPet.skeletonAnimation?.SetSkin(skin.baseData.skinId);
        mPet.king = mKing;
        mPet.Object.Position = mKing.Object.Position + PetOffset;
        mPet.startGame();
    }

    private void freePet()
    {
        mPet?.free();
        mPet = null;
    }

    private void onPetEquipChange(PetEquipChange e)
    {
        if (!isGameRunning() || mKing?.getData() is not { } king || e.hero is not LeaderData || e.hero.getId() != king.getId()) return;
        if (mPet != null && mPet.petId == e.petId) return;
        freePet();
        spawnPet();
    }

    /// <summary>The player was at home, where ranks, gear, artifacts and pets make everybody stronger.</summary>
    public void refreshAllies()
    {
        TGame.raiseEvent(new HeroEquipChangeEvent());       // portraits wear new clothes, too
        foreach (var hero in getAliveTroops().OfType<TroopController>()) hero.refreshStrength();
        if (mKing is not TroopController king || !king.getCharacterState().isAlive()) return;
        king.refreshStrength();
        tapController.getTapMechanicController()?.getTapMechanic()?.updateData(king);
        freePet();
        spawnPet();
    }

    /// <summary>Reads the line-up that the player has chosen.</summary>
    public void refreshEquip(bool pNewGame)
    {
        var mode = CurrentMode;
        equipAllies(mode.getEquippedKingId(), 0, pNewGame, 1);
        for (var slot = 1; slot <= HeroSlots; slot++) equipAllies(mode.getEquippedHeroIdAt(slot - 1), slot, pNewGame, -1);
        TGame.raiseEvent(new HeroEquipChangeEvent());
    }

    public void equipAllies(int pAlliesId, int pSlotIndex, bool pNewGame, int pQuantity) =>
        mAlliesEquipManager.equipAllies(pSlotIndex, pSlotIndex == 0 ? getKingById(pAlliesId) : getHeroById(pAlliesId), pNewGame, pQuantity);
}
