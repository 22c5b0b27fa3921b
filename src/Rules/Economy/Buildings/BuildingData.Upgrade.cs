using System.Text;

namespace Varrow.Rules;

// The way to the next rank. All times are in seconds.
public partial class BuildingData
{
    /// <summary>Bricks; -1 at the highest rank.</summary>
    public int GetUpgradeCost() => IsMaxRank() ? -1 : mRanks[rank].Cost;
    public int GetUpgradeTime() => IsMaxRank() ? -1 : mRanks[rank].BuildTime;
    public long GetUpgradeRemainSeconds() => mUpgradeTimer.getRemainSeconds();

    /// <summary>The buildings that must have a rank before; none at the highest rank.</summary>
    public List<BuildingRequirement> GetNextUpgradeRequirement()
    {
        if (IsMaxRank()) return [];
        var next = mRanks[rank];
        var all = new List<BuildingRequirement>();
        foreach (var (id, level) in ((int, int)[])[(next.Requirement1, next.Level1), (next.Requirement2, next.Level2)])
            if (gameData.buildingGroup.GetBuildingById(id) is { } building) all.Add(new BuildingRequirement(building, level));
        return all;
    }

    public bool CanUpgrade() =>
        !gameData.buildingGroup.IsUpgrading() && !IsMaxRank() && (IsUnlocked() || mUnlockByPay)
        && gameData.currencyGroup.canPayBrick(GetUpgradeCost()) && GetNextUpgradeRequirement().TrueForAll(required => required.IsMet);

    /// <summary>A coloured line for each building that the next rank asks for; empty when it asks for none.</summary>
    public string GetUpgradeRequirementMessage()
    {
        if (IsMaxRank()) return "MAX RANK";
        var text = new StringBuilder();
        foreach (var required in GetNextUpgradeRequirement())
            text.Append("<color=").Append(required.IsMet ? "#00FF6BFF" : "#FF2B2BFF").Append('>').Append(required.building.GetName())
                .Append(" rank ").Append(NumberText.Of(required.levelRequired)).Append("</color>\n");
        return text.Length > 0 ? "Requirements\n" + text : "";
    }

    /// <summary>Pays and begins to build.</summary>
    public virtual bool Upgrade()
    {
        if (!CanUpgrade()) return false;
        isUpgrading = true;
        gameData.currencyGroup.payBrick(GetUpgradeCost());
        if (GetUpgradeTime() > 0) mUpgradeTimer.start(GetUpgradeTime());
        else OnUpgradeComplete(null, 0);
        onStartUpgrade.Raise();
        return true;
    }

    /// <summary>Gives the bricks back.</summary>
    public virtual bool CancelUpgrading()
    {
        if (!isUpgrading) return false;
        mUpgradeTimer.stop();
        isUpgrading = false;
        gameData.currencyGroup.addBrick(GetUpgradeCost());
        onCancelUpgrade.Raise();
        return true;
    }

    /// <param name="task">Null when nobody had to wait for it.</param>
    public virtual void OnUpgradeComplete(TimerTask? task, long secondsRemain)
    {
        RankUp();
        isUpgrading = false;
        awaitsUnveiling = task != null;
        onUpgradeCompleted.Raise();
    }

    public bool InstantFinish()
    {
        if (!isUpgrading || !gameData.currencyGroup.payGem(GetInstantFinishCost())) return false;
        mUpgradeTimer.markFinished();
        return true;
    }

    /// <summary>Gems.</summary>
    public int GetInstantFinishCost() => CalcGemToInstantFinish(GetUpgradeRemainSeconds());

    /// <summary>Gems for each started block of time.</summary>
    public static int CalcGemToInstantFinish(long pSecondsRemain) =>
        pSecondsRemain <= 0 ? 0 : (int)((pSecondsRemain - 1) / Constants.BUILDING_BLOCK_DURATION + 1) * Constants.BUILDING_SPEEDUP_COST;

    /// <param name="pFree">A video has paid for it.</param>
    public bool SpeedUpgrade(bool pFree)
    {
        if (!isUpgrading || !pFree && !gameData.currencyGroup.payGem(GetSpeedUpradeCost())) return false;
        mUpgradeTimer.passSeconds(Math.Min(GetUpgradeRemainSeconds(), pFree ? Constants.BUILDING_SPEEDUP_AD_DURATION : Constants.BUILDING_SPEEDUP_DURATION));
        return true;
    }

    /// <summary>Gems.</summary>
    public int GetSpeedUpradeCost() => CalcGemToInstantFinish(Math.Min(GetUpgradeRemainSeconds(), Constants.BUILDING_SPEEDUP_DURATION));

    /// <summary>A date in the future comes from a clock that was wrong: it does not count.</summary>
    public bool CanSpeedUpByAds() =>
        isUpgrading && ServerManager.GetCurrentTime() is { } now && (lastTimeWatchAd > now || (now - lastTimeWatchAd).TotalSeconds > Constants.BUILDING_ADS_VALUE);
}
