using System.Numerics;

namespace Varrow.Battle;

// From the end of a wave to the start of the next: a pause, the losers' way off the field, and where the road goes on.
public sealed partial class GameManager
{
    /// <summary>The pause after a won stage.</summary>
    public const float SECONDS_TO_SWITCH_STAGE = 1;
    private const float SecondsAfterLoss = 3;

    // After the pause: until the losers are gone, and from then on until the next start.
    private const float WonRetreat = 0.06f, WonStart = 0.1f;
    private const float LostRetreat = 0.65f, LostStart = 1;

    /// <summary>How far beyond the picture's edge the losers run.</summary>
    private const float RetreatDistance = 10;

    /// <summary>Further out, places grow too coarse to walk on. It takes some hours.</summary>
    private const float LongestRoad = 16_000;

    private float mSecondsToChangeStage;
    private float mSecondsToRetreat;
    private float mSecondsToStart;
    private bool mWaitingForNewWorld;

    /// <summary>Who has lost the last fight, until the stage knows it.</summary>
    private GameCharacterType? mUnsettledLoser;
    private GameCharacterController? mBeatenKing;

    /// <summary>The king fell, the countdown ran out, or the stage's last enemy is gone.</summary>
    public void onTowerDestroy(GameCharacterType pLostSide)
    {
        setGameFinished(pLostSide);
        mUnsettledLoser = pLostSide;
        var isWon = isGameState(GAME_STATE.WIN);
        mSecondsToChangeStage = isWon ? SECONDS_TO_SWITCH_STAGE : SecondsAfterLoss;
        var (mode, stage) = (CurrentMode, CurrentMode.currentStage);
        if (isWon && mCurrenWaveHasBoss && stage >= mode.highestStage && mode.getGameId() == IDs.MODE_NORMAL) TGame.raiseEvent(new NewRecordEvent(stage + 1));
    }

    /// <summary>The countdown ran out: a boss has won, or the run through the dungeon is over.</summary>
    public void onTimeUp()
    {
        if (CurrentMode is DungeonGameMode dungeon) endDungeon(dungeon, (dungeon.getCurrentStage() - 1) / (float)dungeon.getMaxGameModeStage(), !dungeon.DungeonData!.IsCompleted);
        else
        {
            TGame.raiseEvent(new TimeUpEvent());
            onTowerDestroy(GameCharacterType.ALLIES);
        }
    }

    /// <summary>Ends the wave for the side that lost it: the losers run, the winners cheer.</summary>
    public void setGameFinished(GameCharacterType pLostSide)
    {
        var isWon = pLostSide == GameCharacterType.ENEMY;
        setGameState(isWon ? GAME_STATE.WIN : GAME_STATE.LOST);
        mSecondsToStart = mSecondsToRetreat = 0;
        tapController.resetTap();
        cameraFollower.setFollowTarget(isWon ? mKing?.Object : null);

        var exit = new Vector3(isWon ? cameraFollower.getRightEdgeX() + RetreatDistance : cameraFollower.getLeftEdgeX() - RetreatDistance, 0, 0);
        var losers = isWon ? getAliveEnemies() : getAliveTroops();
        for (var i = losers.Count - 1; i >= 0; i--)
        {
            if (losers[i] is A1Rabbit) losers[i].freeCharacter();
            else if (losers[i].getCharacterType() == pLostSide) losers[i].retreat(exit);
        }
        if (isWon)
        {
            mKing?.setToWin();
            mPet?.setWin();
        }
        else
        {
            mKing?.retreat(exit);
            mBeatenKing = mKing;
            mKing = null;
        }
        var winners = isWon ? getAliveTroops() : getAliveEnemies();
        for (var i = winners.Count - 1; i >= 0; i--)
        {
            if (winners[i] is A1Rabbit) winners[i].freeCharacter();
            else if (winners[i].getCharacterState().isAlive()) winners[i].setToWin();
        }
        if (CurrentMode.getGameId() == IDs.MODE_NORMAL) hideCountdown();
    }

    private void updateFinished(float seconds)
    {
        if (mWaitingForNewWorld) return;
        if (mSecondsToStart <= 0)       // the pause
        {
            mSecondsToChangeStage -= seconds;
            if (mSecondsToChangeStage <= 0) switchStage(isGameState(GAME_STATE.WIN));
            return;
        }
        mSecondsToRetreat -= seconds;
        if (isGameState(GAME_STATE.LOST))
        {
            cameraFollower.updateCameraMovingAnimation(seconds);
            fadeField(Math.Max(0, mSecondsToRetreat / LostRetreat));
        }
        if (mSecondsToRetreat > 0) return;
        if (isGameState(GAME_STATE.LOST)) clearLostField();
        mSecondsToStart -= seconds;
        if (mSecondsToStart <= 0) applyWaveResult();
    }

    /// <summary>The pause after a finished wave is over: times the way to the next start.</summary>
    public void switchStage(bool pWin)
    {
        (mSecondsToStart, mSecondsToRetreat) = pWin ? (WonStart, WonRetreat) : (LostStart, LostRetreat);
        if (pWin) return;
        var x = cameraFollower.getLeftEdgeX() - cameraFollower.getSize().X / 2;
        cameraFollower.setFreeTransition(true);
        moveLeftEdgeTo(x);
        cameraFollower.applyMinCameraXForNow(x);
        cameraFollower.startMoveTo(x, LostRetreat);
    }

    /// <summary>The camera goes back faster than anybody runs: whom it overtakes fades away.</summary>
    private void fadeField(float alpha)
    {
        foreach (var enemy in getAliveEnemies()) enemy.getGameCharacterInfo().setAlpha(alpha);
        foreach (var troop in getAliveTroops()) troop.getGameCharacterInfo().setAlpha(alpha);
        mBeatenKing?.getGameCharacterInfo().setAlpha(alpha);
    }

    private void clearLostField()
    {
        mBeatenKing = null;
        freePet();
        poolsManager.freeAll();
        CurrentMode.stopAllPowerUps(false);
    }

    private void applyWaveResult()
    {
        if (isGameState(GAME_STATE.WIN)) endCheer();
        else refreshEquip(true);
        if (!settle()) marchOn(CurrentMode.CurrentStageData);
    }

    private void endCheer()
    {
        foreach (var troop in getAliveTroops())
            if (troop.getCharacterState().isAlive()) troop.setToIdle();
        mKing?.setToIdle();
        mPet?.startGame();
    }

    /// <summary>Notes once how the last fight has ended: before the next one, or earlier if the player leaves meanwhile.</summary>
    /// <returns>Whether that ends a dungeon, whose result is shown now.</returns>
    public bool settle()
    {
        if (mUnsettledLoser is not { } loser) return false;
        mUnsettledLoser = null;
        var mode = CurrentMode;
        var data = mode.CurrentStageData;
        data.addWave(loser == GameCharacterType.ENEMY ? settleWonWave(mode, data) : settleLostWave(mode, data));
        return finishWonDungeon();
    }

    /// <summary>Notes what became of the boss, and answers how many waves to go on.</summary>
    private int settleWonWave(GameModeData mode, GameStageData data)
    {
        if (!data.isBossWave())
        {
            var waitsForBoss = mode.isBossNotPassed() || mode.isBossLeave();
            return waitsForBoss && data.isNextWaveMeetBoss() ? 0 : checkSkipWave(false, 1);
        }
        if (mode.isBossLeave())
        {
            mode.setBossNotPassed();
            return -1;
        }
        mode.setBossPassed();
        return checkSkipWave(true, 1);
    }

    /// <inheritdoc cref="settleWonWave"/>
    private int settleLostWave(GameModeData mode, GameStageData data)
    {
        if (!data.isBossWave()) return 0;
        if (mCurrenWaveHasBoss) mode.setBossNotPassed();
        else mode.setBossPassed();
        return -1;
    }

    private void marchOn(GameStageData data)
    {
        if (hasMarchedFar || LogicGeneral.calcWorld(data.CurrentStage) != mCurrentBackgroundId) beginRoadAnew(data);
        else startWave(data, false);
    }

    /// <summary>Each defeat leads some steps back.</summary>
    private bool hasMarchedFar => MathF.Abs(cameraFollower.getCameraCenter().X) > LongestRoad;

    /// <summary>The cover closes over the field.</summary>
    private static bool isLeaving => TransitionFXController.Instance is { IsChangingScene: true };

    /// <summary>If the player watches, and is not just leaving, the battle waits where it is until the screen has closed.</summary>
    private void beginRoadAnew(GameStageData data)
    {
        if (IShell.Current is not { InBattle: true } || isLeaving)
        {
            resetGame(data);
            return;
        }
        setGameState(GAME_STATE.WIN);
        mWaitingForNewWorld = true;
        TransitionFXController.Instance!.startNewWorldFX(() =>
        {
            if (this.Exists() && mWaitingForNewWorld) resetGame(data);
            TransitionFXController.Instance!.startOpenGameFX(null);
        });
    }

    /// <summary>After the last stage there is no other: the result is shown.</summary>
    private bool finishWonDungeon()
    {
        if (CurrentMode is not DungeonGameMode mode || mode.getCurrentStage() <= mode.getMaxGameModeStage()) return false;
        setGameFinished(GameCharacterType.ENEMY);
        var level = mode.DungeonData!;
        var isFirstTime = !level.IsCompleted;
        level.SetCompleted();
        FirebaseManager.LogEvent(AnalyticConstants.Of(AnalyticConstants.PASS_DUNGEON_FLOOR, level.getId() + 1));
        endDungeon(mode, 1, isFirstTime);
        return true;
    }

    /// <param name="progress">The part of its stages that was won.</param>
    private void endDungeon(DungeonGameMode mode, float progress, bool isFirstTime)
    {
        setGameState(GAME_STATE.PAUSE);
        IShell.Current?.ShowBattleResultPopup(mode.getGameId(), mode.DungeonData!, progress, isFirstTime);
    }
}
