/*
 * Joins a counter to the texts and the claimable notice of a goal. The constructor picks text keys
 * from the count type and target, adds a ProgressCounterData as child data and listens to it. Each
 * change it reports runs TellIfClaimable, which asks the subclass's CanClaim. Subclasses call
 * startAnew when a goal is loaded or begins again, and describe to fill in the text.
 */
namespace Varrow.Rules;

/// <summary>A goal that counts something up to a target.</summary>
public abstract class CountedChallengeData : ChallengeData
{
    private readonly int mCountType;
    private readonly int mTargetId;
    private readonly LocalizationGetter mLocalizedName;
    private readonly LocalizationGetter mLocalizedDesc;

    /// <summary>Null where one is said like many.</summary>
    private readonly LocalizationGetter? mLocalizedDescOfOne;
    private bool mToldClaimable;

    protected readonly ProgressCounterData mCounterData;

    /// <summary>Rarities count from 0 and are shown from 1.</summary>
    protected readonly int mOffset;

    protected CountedChallengeData(int pId, ChallengeDefinition pRow, int pCounterId, int pCountType, int pTargetId,
        LocalizationGetter pName, string pDefaultDescription, int pConditionNumber = 0) : base(pId, pRow)
    {
        mCountType = pCountType;
        mTargetId = pTargetId;
        mLocalizedName = pName;
        mLocalizedDesc = new LocalizationGetter(FindDescription(pCountType, pTargetId, pConditionNumber), pDefaultDescription);
        mLocalizedDescOfOne = Enum.TryParse<Localization.ID>("COUNT_DESCRIPTION_ONE_" + NumberText.Of(pCountType), out var id) ? new LocalizationGetter(id.ToString()) : null;
        mOffset = pCountType is IDs.COUNT_HERO_AT_RARITY or IDs.REACH_HERO_RARITY ? 1 : 0;
        mCounterData = addData(new ProgressCounterData(pCounterId, pCountType));
        // CanClaim belongs to the subclass and may read fields that its constructor has yet to
        // set, so no count may change until construction is over.
        mCounterData.onProgressChanged += TellIfClaimable;
    }

    /// <summary>The text that tells what to do.</summary>
    public static string FindDescription(int pCountType, int pTargetId, int pConditionNumber = 0) => (pTargetId, pConditionNumber) switch
    {
        (not -1, _) => "COUNT_DESCRIPTION_HAS_TARGET_",
        (_, not 0) => "COUNT_DESCRIPTION_HAS_2_CONDITIONS_",
        _ => "COUNT_DESCRIPTION_",
    } + NumberText.Of(pCountType);

    public override string GetName() => mLocalizedName.Get();
    public override void AddProgressChangeEvent(Action pAction) => mCounterData.onProgressChanged += pAction;
    public override void RemoveProgressChangeEvent(Action pAction) => mCounterData.onProgressChanged -= pAction;

    /// <summary>Tells once that the reward can be taken, as soon as that is so.</summary>
    public void TellIfClaimable()
    {
        var canClaim = CanClaim();
        // Fires only on the step from not claimable to claimable: with a need of 3, the counts 2,
        // 3 and 4 give nothing, one event and nothing. Dropping below the target clears the flag,
        // so reaching it again is told again.
        if (canClaim && !mToldClaimable) TGame.raiseEvent(new HasClaimableChallengeEvent());
        mToldClaimable = canClaim;
    }

    /// <summary>The enemy, building, hero or pet.</summary>
    public string GetTargetName()
    {
        var data = GameData.getInstance();
        // A count type without a case, or an id that finds nothing, ends in null and falls back to
        // the id as text.
        return mCountType switch
        {
            IDs.COUNT_ENEMY_KILLED => data.enemiesGroup.getEnemyById(mTargetId)?.getName(),
            IDs.REACH_BUILDING_LEVEL => data.buildingGroup.GetBuildingById(mTargetId)?.GetName(),
            IDs.REACH_HERO_RANK or IDs.REACH_HERO_RARITY => data.heroesGroup.getHero(mTargetId)?.getName(),
            IDs.REACH_PET_RANK => data.petsGroup.GetPet(mTargetId)?.GetName(),
            _ => null,
        } ?? NumberText.Of(mTargetId);
    }

    /// <summary>The next target may be reached already, and is told anew.</summary>
    protected void startAnew()
    {
        mToldClaimable = false;
        TellIfClaimable();
    }

    protected string describe(int pTarget, string pTargetText, string pMembers = "")
    {
        if (pTarget == 1 && mLocalizedDescOfOne != null) return mLocalizedDescOfOne.Get();
        // With an offset the target is a rarity, so its name replaces the number. The name is
        // looked up by pTarget as it is, without the offset added.
        var target = mOffset > 0 ? GeneralSetting.instance.GetRarityName(pTarget, false) : pTargetText;
        return Utils.formatString(mLocalizedDesc.Get(), target, mTargetId == -1 ? "" : GetTargetName(), pMembers);
    }
}
