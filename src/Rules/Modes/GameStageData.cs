namespace Varrow.Rules;

/// <summary>Stage and wave of a mode. It moves the mode's stage along with its own. Nothing is saved unless said.</summary>
public sealed class GameStageData : DataGroup
{
    public const int WAVE = 0;
    public const int WAVE_TOTAL = 1;
    public const int STAGE = 2;

    public readonly IntegerData mCurrentWave;

    /// <summary>0 while it has not been computed.</summary>
    public readonly IntegerData mTotalWave;
    public readonly IntegerData mCurrentStage;
    private readonly GameModeData mGameMode;

    public GameStageData(int id, GameModeData pGameMode) : base(id)
    {
        mGameMode = pGameMode;
        mCurrentWave = addData(new IntegerData(WAVE, 1));
        mTotalWave = addData(new IntegerData(WAVE_TOTAL));
        mCurrentStage = addData(new IntegerData(STAGE, 1));
    }

    public int CurrentWave { get => mCurrentWave.getValue(); set => mCurrentWave.setValue(value); }
    public int TotalWave { get => mTotalWave.getValue(); set => mTotalWave.setValue(value); }

    /// <summary>A record that stands beside its mode, for a forecast, leaves the mode's stage alone.</summary>
    public int CurrentStage
    {
        get => mCurrentStage.getValue();
        set
        {
            mCurrentStage.setValue(value);
            if (mGameMode.CurrentStageData == this) mGameMode.setCurrentStage(value);
        }
    }

    public bool isBossWave() => isBossWave(CurrentWave);
    public bool isBossWave(int pWave) => pWave >= TotalWave;
    public bool isNextWaveMeetBoss() => isBossWave(CurrentWave + 1);

    /// <summary>Moves on, into the next stage after the last wave, and saves the record.</summary>
    public void addWave(int pQuantity)
    {
        var wave = CurrentWave + pQuantity;
        var passed = wave > TotalWave;
        CurrentWave = passed ? 1 : Math.Max(wave, 1);
        if (passed) CurrentStage++;
        updateTotalWave();
        save();
    }

    public void toBossWave() => CurrentWave = TotalWave;

    public void jumpStage(int pStage)
    {
        CurrentWave = 1;
        CurrentStage += pStage;
        updateTotalWave();
    }

    /// <param name="pTotalWave">0 to compute it.</param>
    public void matchInfo(int pWave, int pStage, int pTotalWave)
    {
        CurrentWave = pWave;
        CurrentStage = pStage;
        if (pTotalWave > 0) TotalWave = pTotalWave;
        else updateTotalWave();
    }

    /// <summary>Takes the stage of a save made before this record existed; its wave is not taken.</summary>
    public void matchOldVersionInfo(int pOldVersionWave, int pOldVersionStage)
    {
        if (pOldVersionStage >= 1 && CurrentStage < pOldVersionStage) matchInfo(1, pOldVersionStage, 0);
    }

    public void updateTotalWave() => TotalWave = LogicGeneral.calcTotalWaveOfStage(
        CurrentStage, GameData.getInstance().playTrackingGroup.PrestigateCount, mGameMode.getGameId() == IDs.MODE_NORMAL);

    public void resetGame() => matchInfo(1, 1, 0);

    public override void postLoad()
    {
        base.postLoad();
        if (TotalWave <= 0) updateTotalWave();
    }
}
