/*
 * Adds short members to many game data classes, mostly lookups, sums and tests over values the
 * classes already hold. Lookups with a nullable result hand the null on, so callers have to check
 * it. The members that unlock pets and skins, or set a reward's id, change state; they work
 * directly on the objects held and give no result back.
 */
using System.Globalization;

namespace Varrow.Rules;

// Classes of which only a member or two have no caller.

public sealed partial class AchievementData
{
    public bool Submited => mSubmited.getValue();
}

public sealed partial class ArtifactGroup
{
    /// <summary>
    /// Counts one kind at a time: with 5 slots available and 3 used, 2 are left.
    /// </summary>
    public int CountUnusedSlots(bool pIsMyth) => CountAvailableSlots(pIsMyth) - CountUsedSlot(pIsMyth);
}

public sealed partial class Attribute
{
    /// <summary>
    /// Looked up by id on each read; an id without a row gives an empty text instead of failing.
    /// </summary>
    public string DefaultBonusDesc => AttributesCollection.instance.Get(id)?.shortDesc ?? "";

    /// <summary>The same in the words of the attribute sheet.</summary>
    public string GetBonusDesc(int pLevel, bool pFormatUnit) => GetBonusDesc(ValueText(pLevel, pFormatUnit), GetValue(pLevel) < 0);

    /// <summary>
    /// The value arrives as finished text, so its sign has to be passed separately. The overload by
    /// level takes it from GetValue, where a value of 0 is not negative.
    /// </summary>
    public string GetBonusDesc(string pValue, bool pNegative) => BonusLine(DefaultBonusDesc, DefaultName, pValue, pNegative);
}

public partial class BaseAttribute
{
    public float max => mMax;
}

public partial class BuildingData
{
    public Sprite? GetIcon() => GeneralSetting.instance.GetBuildingIcon(getId());
}

public sealed partial class BuildingGroup
{
    /// <summary>
    /// The index is a place in the group, not a building id.
    /// </summary>
    public BuildingData? GetBuildingByIndex(int pIndex) => mBuildingsGroup.getDataByIndex<BuildingData>(pIndex);

    public int GetTotalBuildings() => mBuildingsGroup.size();
}

public sealed partial class BuildingMineData
{
    /// <summary>
    /// Counts for the current rank only, so the result can change after a rank up.
    /// </summary>
    public int GetAvailableNumberMiner() => GetAvailableNumberMinerAtRank(rank);
}

public sealed partial class ChallengeGroup
{
    /// <summary>
    /// An index below 0 or past the end gives null instead of an exception.
    /// </summary>
    public AchievementData? GetAchievement(int pIndex) => mAchievements.ElementAtOrDefault(pIndex);

    /// <summary>
    /// The stage must match exactly. A finished milestone no longer counts, so this turns false
    /// once no unfinished one is left for the stage.
    /// </summary>
    public bool HasMilestoneReward(int pStage) => mMilestones.Exists(milestone => milestone.baseData.stage == pStage && !milestone.finished);

    public QuestData? GetQuest(int pIndex) => mQuests.ElementAtOrDefault(pIndex);

    /// <summary>
    /// The index counts within the activated quests only, so the same number can mean another quest
    /// in GetQuest.
    /// </summary>
    public QuestData? GetActivatedQuest(int pIndex) => GetActivatedQuests().ElementAtOrDefault(pIndex);
}

public sealed partial class CheckinGroup
{
    public TimerTask dailyTimerTask => mDailyTimerTask;

    public int PreviousRewardId => mPreviousRewardId.getValue();

    /// <inheritdoc cref="GetCheckinRewards"/>
    public CheckinRewardData? GetCheckinRewardData(int pDay, int pCheckinCircle) => GetCheckinRewards(pCheckinCircle).Find(reward => reward.baseData.day == pDay);
}

public sealed partial class FlashPackData
{
    public bool IsIAPPackage => baseData.packageId.Length > 0;
}

public sealed partial class GameData
{
    /// <summary>Spread over frames, but only the groups that were marked as changed. To save all, use <see cref="saveGame"/>.</summary>
    public Routine saveGameSync(Component pMediator) => saveSync(pMediator);
}

public sealed partial class GeneralSetting
{
    public Sprite? GetSkillIcon(string pName) => find(pName);
}

public sealed partial class GiftGroup
{
    public GiftData? GetBountyGfit(int pId) => mBountyGiftsGroup.getDataById<GiftData>(pId);
}

public static partial class IAPHelper
{
    /// <param name="pOnPurchased">Told whether it was paid. Giving it is the caller's business.</param>
    public static void Purchase(string pPackageId, Action<bool>? pOnPurchased) => pOnPurchased?.Invoke(false);

    /// <param name="pOnRestored">Told whether earlier purchases came back.</param>
    public static void Restore(string pPackageId, Action<bool>? pOnRestored) => pOnRestored?.Invoke(false);
}

public sealed partial class LeaderData
{
    /// <summary>
    /// The null check covers the list alone; each pet in it gets its own Unlock call.
    /// </summary>
    public void UnlockAllPets() => GetPets()?.ForEach(pet => pet.Unlock());

    public void UnlockAllSkins() => GetSkins()?.ForEach(skin => skin.Unlock());
}

public static partial class LogicGeneral
{
    /// <summary>
    /// Integer division counts the full stages before this wave, and one more stage is added to
    /// reach its end. If a stage had 5 waves, wave 7 would give 6 / 5 = 1, then 5 + 5 = 10.
    /// Subtracting 1 first keeps wave 5 in its own stage.
    /// </summary>
    public static int calcBossWave(int pCurrentWave) => Math.Max(0, (pCurrentWave - 1) / WavesPerStage) * WavesPerStage + WavesPerStage;
}

public static partial class ParserUtils
{
    /// <summary>
    /// Parsing ignores the device's language, so a dot is the decimal sign everywhere: "1.5;2"
    /// split at ';' gives 1.5 and 2. An empty part, or an empty text, throws a FormatException.
    /// </summary>
    public static float[] toFloatArray(string text, char separator) =>
        Array.ConvertAll(text.Split(separator), part => float.Parse(part, CultureInfo.InvariantCulture));
}

public sealed partial class PetData
{
    /// <summary>
    /// A locked pet is refused before its food is looked at; food exactly equal to the requirement
    /// is enough.
    /// </summary>
    public bool CanRankUp() => IsUnlocked() && totalFeedingValue >= GetNextRequiredFood();

    public void UnlockAllSkins() => GetSkins()?.ForEach(skin => skin.Unlock());
}

public sealed partial class PetsGroup
{
    /// <summary>
    /// Searches this king's pets only, so the id of another king's pet gives null.
    /// </summary>
    public PetData? GetPet(int pId, int pKingId) => GetPets(pKingId)?.Find(pet => pet.getId() == pId);

    /// <summary>A pet of this king; of any unlocked one for -1.</summary>
    public PetData? GetRandom(int pKingId) => pKingId == IDs.LEADER_NULL ? GetRandom(true) : GetPets(pKingId).Random(out _);
}

public partial class RewardInfo
{
    public void SetId(int pId) => mId = pId;

    /// <summary>The frame of its rarity.</summary>
    public Sprite? rarityBoxBg => Art.GetRarityBoxBg(mRarity);
}

public sealed partial class SkinGroup
{
    /// <summary>
    /// Both ids must fit: a skin that belongs to another king is not found.
    /// </summary>
    public SkinData? GetLeaderSkin(int pKingId, int pSkinId) => GetLeaderSkins(pKingId)?.Find(skin => skin.getId() == pSkinId);

    public SkinData? GetPetSkin(int pPetId, int pSkinId) => GetPetsSkins(pPetId)?.Find(skin => skin.getId() == pSkinId);
}
