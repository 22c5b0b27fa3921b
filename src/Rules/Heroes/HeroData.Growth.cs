namespace Varrow.Rules;

// Cards, levels, ranks and rarities.
public sealed partial class HeroData
{
    /// <summary>The first card unlocks the hero.</summary>
    public void collectCard(int pQuantity)
    {
        if (pQuantity < 1) return;
        if (!isUnlocked()) unlock();
        mCollected.addValue(pQuantity);
        keep();
        onCollectedChanged.Raise();
        if (CanRankUp()) TGame.raiseEvent(new ReadyForRankUpEvent(this));
        if (EnoughShardForNextRank()) TGame.raiseEvent(new TriggerTutorialEvent(TutFlowsGroup.TUT_3_RANK_UP));
    }

    public override void unlock()
    {
        base.unlock();
        if (skillPoint == 0) addSkillPoint();
        learnFirstSkill();
        TGame.raiseEvent(new CharacterUnlockedEvent(this));
    }

    /// <summary>Pays nothing. Each new block of levels brings a skill point.</summary>
    public override void levelUpTo(int pLevel)
    {
        if (getLevel() >= pLevel) return;
        for (var level = getLevel() + 1; level <= pLevel; level++)
        {
            if (level == 1 || (level - 1) % Constants.HERO_LEVEL_UPGRADE_BREAK != 0) continue;
            addSkillPoint();
            onSkillPointChanged.Raise();
        }
        mLevel.setValue(pLevel);
        save();
        TGame.raiseEvent(new CharacterLevelUpEvent(this));
    }

    public bool SpendSkillPoint(int number)
    {
        if (skillPoint < number)
        {
            Debug.Log("Not enough skill point");
            return false;
        }
        mSkillPoint.addValue(-number);
        onSkillPointChanged.Raise();
        return true;
    }

    public bool EnoughShardForNextRank() => collected >= getNextTarget();

    /// <summary>It has not got the cards yet for every rank that the tavern will ever allow.</summary>
    public bool NeedsCards()
    {
        if (!isUnlocked()) return true;
        var left = collected;
        for (var at = rank; at < tavern.HighestRank && left >= 0; at++) left -= getNextTargetOfRank(at);
        return left < 0;
    }

    /// <summary>The tavern grows no higher.</summary>
    public bool IsMaxRank() => rank >= tavern.HighestRank;

    /// <summary>No hero outranks the tavern.</summary>
    public bool CanRankUp() => EnoughShardForNextRank() && rank < tavern.rank && gameData.currencyGroup.canPayCrystal(GetRankUpCost());

    /// <summary>Crystals.</summary>
    public int GetRankUpCost() => rank == 0 ? 0 : growingCost(Constants.BASE_RANK_UP_COST, rank - 1);

    public bool RankUp()
    {
        if (!CanRankUp() || !gameData.currencyGroup.payCrystal(GetRankUpCost())) return false;
        mCollected.addValue(-getNextTarget());
        onCollectedChanged.Raise();
        mRank.addValue(1);
        onRankChanged.Raise();
        TGame.raiseEvent(new CharacterRankUpEvent(this));
        keep();
        wearNewSkin(IDs.UNLOCK_BY_RANK, rank);
        return true;
    }

    /// <summary>What is missing for the next rank but crystals; empty when nothing is, or when there is none.</summary>
    public string GetRankUpRequirementMessage()
    {
        if (IsMaxRank()) return "";
        var missing = getNextTarget() - collected;
        var tavernIsLow = tavern.rank < rank + 1;
        if (missing <= 0 && !tavernIsLow) return "";
        var text = Localization.Get(Localization.ID.REQUIREMENT);
        if (missing > 0)
        {
            var id = missing > 1 ? Localization.ID.REQUIREMENT_NEED_MORE_HERO_SHARDS : Localization.ID.REQUIREMENT_NEED_MORE_HERO_SHARD;
            text += "\n" + Utils.formatString(Localization.Get(id), missing);
        }
        if (tavernIsLow) text += "\n" + Utils.formatString(Localization.Get(Localization.ID.REQUIREMENT_BUILDING_RANK), tavern.GetName(), rank + 1);
        return text;
    }

    /// <summary>Crystals for the next rarity.</summary>
    public int GetEvoleCost() => growingCost(Constants.BASE_EVOLE_HERO_COST, rarity + 1);

    public bool CanEvolve() =>
        isUnlocked() && rarity < IDs.RARITY_LEGENDARY && gameData.currencyGroup.canPayCrystal(GetEvoleCost()) && gearWears(rarity + 1);

    public bool Evolve()
    {
        if (!CanEvolve() || !gameData.currencyGroup.payCrystal(GetEvoleCost())) return false;
        mRarity.addValue(1);
        onRarityChanged.Raise();
        TGame.raiseEvent(new CharacterRarirtyChangedEvent(this));
        keep();
        wearNewSkin(IDs.UNLOCK_BY_RARITY, rarity);
        return true;
    }

    /// <summary>What is missing for the next rarity but crystals; empty when nothing is, or when there is none.</summary>
    public string GetEvoleRequirementMessage()
    {
        var next = rarity + 1;
        if (next > IDs.RARITY_LEGENDARY) return "";
        var neededRank = GetAllGears()?.Max(gear => gear.baseData.RankRequirements[next]) ?? 0;
        var hasGear = gearWears(next);
        if (rank >= neededRank && hasGear) return "";
        var text = Localization.Get(Localization.ID.REQUIREMENT);
        if (rank < neededRank) text += "\n" + Utils.formatString(Localization.Get(Localization.ID.REQUIREMENT_HERO_RANK), neededRank);
        if (!hasGear) text += "\n" + Utils.formatString(Localization.Get(Localization.ID.REQUIREMENT_NEED_SET), GeneralSetting.instance.GetRarityName(next, true));
        return text;
    }

    private BuildingData tavern => gameData.buildingGroup.tavernData;

    private static int growingCost(int start, int steps) => (int)(start * MathF.Pow(Constants.RANK_COST_COEFFIENCE, steps));

    private bool gearWears(int pRarity) => GetAllGears()?.TrueForAll(gear => gear.GetCurrentRarity() >= pRarity) ?? true;

    /// <summary>Into the list of the save at once: after a dungeon the heroes are read from it anew.</summary>
    private void keep() => save();

    private void addSkillPoint()
    {
        mTotalSkillPoint.addValue(1);
        mSkillPoint.addValue(1);
    }
}
