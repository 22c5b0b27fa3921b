namespace Varrow.Battle;

// The way through waves, stages, boss fights and prestiges.
public sealed partial class GameManager
{
    /// <summary>Added to a wave's number, it always leads to the next stage.</summary>
    private const int WholeStage = 100;

    private const float SecondsToPrestige = 3.5f;

    /// <summary>Starts the current wave of a stage.</summary>
    /// <param name="pForceBoss">A boss leaps in front of the allies instead of walking in.</param>
    public void startWave(GameStageData pData, bool pForceBoss)
    {
        var stage = pData.CurrentStage;
        var mode = CurrentMode;
        if (finishWonDungeon()) return;     // SKIP STAGE of the cheats leads past the last one
        var jump = mLastStageStarted >= 0 && stage != mLastStageStarted;
        mLastStageStarted = stage;
        if (jump) GameData.getInstance().saveGame();

        mCurrentBackgroundId = LogicGeneral.calcWorld(stage);
        gameBackgroundManager.setCurrentBackground(mCurrentBackgroundId, mode.getGameId());
        GameData.getInstance().enemiesGroup.setEnemyConfig(enemyLevelOf(mode, stage), mode.getWorld());

        mCurrentEnemyWave = BattleCheats.Current.CHEAT_ENEMY_WAVE ?? mode.getWaveData()
            ?? GameData.getInstance().waveManager.getWaveData(mode.CurrentStageData, false, stage == mLastStageHasGoldWave);
        if (mCurrentEnemyWave.isGoldWave()) mLastStageHasGoldWave = stage;
        mCurrentEnemyWave.spawn(this, mJustSpawnEnemies, pForceBoss);
        mCurrenWaveHasBoss = mJustSpawnEnemies.Exists(static enemy => enemy.getData()?.isBoss() == true);
        if (mCurrenWaveHasBoss)
        {
            InGameFxManager.getInstance()?.obtainFx<FxBossWarning>();
            SoundManager.instance.PlaySFX(SoundIDs.SOUND_SKILL_ROAR, true);
        }
        if (mode.getGameId() == IDs.MODE_NORMAL)
        {
            if (mCurrenWaveHasBoss && pData.isBossWave()) showCountdown(Constants.BOSS_TIME_LIMIT);
            else hideCountdown();
        }
        TGame.raiseEvent(new WaveChangeEvent(pData.CurrentWave, stage, jump, mCurrenWaveHasBoss, pData.isBossWave(), pData.TotalWave));
        setGameState(GAME_STATE.RUNNING);
    }

    /// <summary>Once nobody is left to fight, the next wave comes or the stage is won.</summary>
    public void updateEnemySpawnHandler(float pSecondsElapsed)
    {
        mDelayToNextWaveSeconds = Math.Max(0, mDelayToNextWaveSeconds - pSecondsElapsed);
        if (mDelayToNextWaveSeconds > 0 || getTotalEnemiesAlives() > 0) return;

        var data = CurrentMode.CurrentStageData;
        if (!CurrentMode.isBossLeave() && data.isBossWave()) onTowerDestroy(GameCharacterType.ENEMY);
        else
        {
            // Before a boss that was lost or left, the last normal wave comes again and again.
            var waitsForBoss = CurrentMode.isBossLeave() || CurrentMode.isBossNotPassed();
            data.addWave(!waitsForBoss ? checkSkipWave(false, 1) : data.isBossWave() ? -1 : 0);
            if (hasMarchedFar)
            {
                beginRoadAnew(data);
                return;
            }
            startWave(data, false);
            mDelayToNextWaveSeconds = DELAY_NEXT_ENEMY_WAVE;
        }
        moveLeftEdgeTo(cameraFollower.getLeftEdgeX());
    }

    /// <summary>Clears the field and starts the stage's current wave with everybody alive.</summary>
    public void resetGame(GameStageData pData)
    {
        if (CurrentMode.isBossLeave() && pData.isBossWave()) pData.addWave(-1);     // the game was closed while he leapt off
        mWaitingForNewWorld = false;
        mUnsettledLoser = null;
        mLastStageHasGoldWave = -1;
        mDelayToNextWaveSeconds = mSecondsToChangeStage = mSecondsToStart = mSecondsToRetreat = 0;
        freePet();
        mKing = null;
        poolsManager.freeAll();
        CurrentMode.stopAllPowerUps(false);
        mJustSpawnEnemies.Clear();
        cameraFollower.setFreeTransition(true);
        moveLeftEdgeTo(-cameraFollower.getSize().X / 2);
        cameraFollower.moveToStartPosition();
        Array.Clear(mEnemiesEachLane);
        updateKingConfig(pData.CurrentStage);
        refreshEquip(true);
        mAlliesEquipManager.update(0);
        tapController.resetTap();
        startWave(pData, false);
    }

    /// <summary>The king's hit points follow the stage.</summary>
    /// <returns>Whether that changed them.</returns>
    public bool updateKingConfig(int pStage)
    {
        var mode = CurrentMode;
        return GameData.getInstance().leadersGroup.GetLeader(mode.getEquippedKingId())?.setConfig(enemyLevelOf(mode, pStage), mode.getWorld()) == true;
    }

    private static int enemyLevelOf(GameModeData mode, int stage) => mode.getStartingEnemyLevel() + mode.getEnemyLevelPerStage() * (stage - 1);

    private void onWaveChange(WaveChangeEvent e)
    {
        if (e.jumpStage && updateKingConfig(e.stage) && mKing != null && mKing.getCharacterState().isAlive()) mKing.fullFillHp();
    }

    /// <summary>How far a cleared wave leads: artifacts may skip a wave, or the rest of the stage, when the heroes are strong enough.</summary>
    public int checkSkipWave(bool pBossWave, int pAddWave)
    {
        if (pBossWave || CurrentMode.getArtifactManager() is not { } artifacts) return pAddWave;
        if (MathUtils.randomChance(artifacts.GetAttributeValue(IDs.ATT_MYTHICAL_PORTAL_CHANCE), 100) && checkSkipWaveCondition()) return pAddWave + WholeStage;
        if (MathUtils.randomChance(artifacts.GetAttributeValue(IDs.ATT_ARTIFACT_SKIP_WAVE_CHANCE), 100) && checkSkipWaveCondition()) return pAddWave + 1;
        return pAddWave;
    }

    public bool checkSkipWaveCondition()
    {
        var mode = CurrentMode;
        return mCurrentEnemyWave != null && mode.getTotalEquippedHeroes() > 0 &&
            LogicGeneral.calcHeroPower(mode, heroGroup, -1) > LogicGeneral.calcWavePower(mCurrentEnemyWave, enemyGroup, mode.getCurrentStage());
    }

    public void startFightBossNow()
    {
        poolsManager.freeAllEnemies();
        poolsManager.freeAllBullet();
        InGameFxManager.getInstance()?.freeUnworn();
        CurrentMode.setBossNotPassed();
        CurrentMode.stopAllPowerUps(false);
        CurrentMode.CurrentStageData.toBossWave();
        startWave(CurrentMode.CurrentStageData, true);
    }

    /// <summary>The boss leaps off, if he has landed; then the wave before him comes. From one that has just fallen nobody runs.</summary>
    public void leaveBossFight()
    {
        var enemies = getAliveEnemies();
        if (!enemies.Exists(static enemy => enemy.getData().isBoss() && !enemy.getCharacterState().isDead())) return;
        CurrentMode.setBossLeave();
        if (CurrentMode.getGameId() == IDs.MODE_NORMAL) hideCountdown();       // its last second must not lose what is over
        for (var i = enemies.Count - 1; i >= 0; i--)
        {
            var enemy = enemies[i];
            if (enemy.getCharacterState().isDead()) continue;
            if (enemy.getData().isBoss() && enemy.isCharacterReady()) leapOff(enemy);
            else enemy.freeCharacter();
        }
    }

    /// <summary>The fight is over: he neither ends his spell, nor can he be hurt.</summary>
    private void leapOff(GameCharacterController boss)
    {
        boss.setCharacterReady(false).getCharacterState().setCurrentState(CHARACTER_STATE.RETREAT);
        boss.getAnimationController().resetGame();      // neither dazed nor red from the last blow
        World.Delayed.After(playOnce(boss, AnimCfg.ANIM_JUMP_OUT, null), boss.freeCharacter, owner: boss.Object);
    }

    /// <summary>
    /// Ends the run. All that it changes is saved in one step, so that a game closed at any moment has all or nothing of it; what follows is show.
    /// </summary>
    public void prestige(BigNumberAlpha? pHolyDrops = null)
    {
        var data = GameData.getInstance();
        var mode = CurrentMode;
        settle();       // a stage that was just won counts as a record
        setGameFinished(GameCharacterType.ENEMY);
        setGameState(GAME_STATE.PRESTIGE);
        mWaitingForNewWorld = false;
        GiftManager.instance.Prestige();
        data.playTrackingGroup.CountPrestige();
        mode.prestigate();
        data.skillTreeGroup.prestige();
        data.heroesGroup.prestige();
        data.leadersGroup.prestige();
        data.currencyGroup.ClearCurrency(IDs.CURRENCY_GOLD);
        if (pHolyDrops != null) data.currencyGroup.addHoly(pHolyDrops.Value);
        TGame.raiseEvent(new AfterGoHomeEvent());
        data.saveGame();
        FirebaseManager.LogEvent(AnalyticConstants.PRESTIGE);
        mFarewell = World.Delayed.After(SecondsToPrestige, sayFarewell, owner: Object);
    }

    /// <summary>Whoever leaves already is not held up; if he stays after all, he is led home then.</summary>
    private void sayFarewell() => mFarewell = World.Delayed.When(static () => !isLeaving, () => TransitionFXController.Instance!.startResetFX(arriveHome),
        breakWhen: static () => IShell.Current is { InBattle: false }, owner: Object);

    private void arriveHome()
    {
        if (!this.Exists()) return;
        poolsManager.freeAll();
        GiftManager.instance.Prestige();
        IShell.Current?.ShowHomeUI();
        TransitionFXController.Instance!.startOpenGameFX(null);
    }

    private void showCountdown(float seconds)
    {
        gameTimerController.SetActive(true);
        gameTimerController.startCooldown(seconds);
    }

    private void hideCountdown()
    {
        gameTimerController.SetActive(false);
        gameTimerController.stopCooldown();
    }

    private void moveLeftEdgeTo(float x)
    {
        mCameraLeftEdgePosition.X = x;
        cameraFollower.setUp(mCameraLeftEdgePosition);
    }
}
