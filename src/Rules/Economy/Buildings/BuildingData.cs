using System.Globalization;

namespace Varrow.Rules;

/// <summary>A building at home. Its rank costs bricks and real time, and opens much of the game.</summary>
public partial class BuildingData : UpgradableData
{
    private readonly IReadOnlyList<BuildingGroup.RankDataHelper> mRanks;
    private readonly LocalizationGetter mName;
    private readonly string defaultName;
    private readonly bool mUnlockByDefault;
    private readonly bool mUnlockByPay;
    private readonly TimerTask mUpgradeTimer;
    private readonly BoolData mIsUpgrading;
    private readonly IntegerData mRank;
    private readonly StringData mLastTimeWatchAd;

    public Action? onUpgradeCompleted;

    /// <summary>Comes while the building still counts as upgrading.</summary>
    public Action? onRankChanged;
    public Action? onStartUpgrade;
    public Action? onCancelUpgrade;

    /// <summary>The work is done, and the player has not seen it yet. It may have ended before there was a tower to look at.</summary>
    public bool awaitsUnveiling;

    /// <param name="pRanks">What each step up takes and gives, from rank 0 on.</param>
    public BuildingData(BuildingGroup.BuildingDefinition pDefinition, IReadOnlyList<BuildingGroup.RankDataHelper> pRanks) : base(pDefinition.id)
    {
        (mRanks, defaultName) = (pRanks, pDefinition.name);
        mName = new LocalizationGetter("BUILDING_NAME_" + NumberText.Of(pDefinition.id), defaultName);
        (mUnlockByDefault, mUnlockByPay) = (pDefinition.unlockByDefault, pDefinition.unlockByPay);
        mUpgradeTimer = addData(TimerTask.createTask(10));
        mIsUpgrading = addData(new BoolData(11));
        mRank = addData(new IntegerData(12));
        mLastTimeWatchAd = addData(new StringData(13));
        mUpgradeTimer.setTaskFinishListener((task, secondsRemain) =>
        {
            if (isUpgrading) OnUpgradeComplete(task, secondsRemain);
        });
    }

    /// <summary>0 while locked.</summary>
    public int rank
    {
        get => mRank.getValue();
        set => mRank.setValue(value);
    }

    public bool isUpgrading
    {
        get => mIsUpgrading.getValue();
        set => mIsUpgrading.setValue(value);
    }

    /// <summary>On the server's clock; the smallest date before the first time.</summary>
    public DateTime lastTimeWatchAd
    {
        get => DateTime.TryParseExact(mLastTimeWatchAd.getValue(), "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var time) ? time : DateTime.MinValue;
        set => mLastTimeWatchAd.setValue(value.ToString("O", CultureInfo.InvariantCulture));
    }

    protected static GameData gameData => GameData.getInstance();

    public string GetName() => mName.Get();
    public string GetDefaultName() => defaultName;
    public Sprite? GetThumbnail() => GeneralSetting.instance.GetBuildingThumb(getId());

    public bool IsUnlocked() => rank > 0;
    public int HighestRank => mRanks.Count;
    public bool IsMaxRank() => rank >= HighestRank;
    public bool CanPayToUnlock() => mUnlockByPay;

    public override void postLoad()
    {
        base.postLoad();
        if (mUnlockByDefault && rank == 0) RankUp();
    }

    public void RankUp()
    {
        mRank.addValue(1);
        onRankChanged.Raise();
        TGame.raiseEvent(new BuildingRankUpEvent(getId()));
    }

    /// <summary>A present: whoever was just buying it gets his bricks back.</summary>
    public void Unlock()
    {
        if (IsUnlocked()) return;
        CancelUpgrading();
        OnUpgradeComplete(null, 0);
        TGame.raiseEvent(new BuildingUnlockedEvent(getId()));
    }

    /// <summary>What a rank gives: the last row counts beyond the table, and a locked building gives nothing.</summary>
    protected int valueAtRank<T>(int pRank, Func<T, int> pValue) where T : BuildingGroup.RankDataHelper =>
        pRank < 1 ? 0 : pValue((T)mRanks[Math.Min(pRank, mRanks.Count) - 1]);

    /// <summary>The rank that is the first to give any.</summary>
    protected int firstRankWith<T>(Func<T, int> pValue) where T : BuildingGroup.RankDataHelper =>
        mRanks.TakeWhile(row => pValue((T)row) == 0).Count() + 1;
}
