/*
 * Keeps the saved slot counts and the slots themselves, normal and mythical apart, and sells new
 * slots for gems. The counts decide how many slots exist: load reads them first and then builds
 * that many. Later, each new slot raises its count before addSlot appends it, so that the next
 * load builds it again. Whatever changes the slots here ends in updateBonusInfo, which renews the
 * bonus sets.
 */
namespace Varrow.Rules;

/// <summary>The artifacts in the slots of the magic lab, and what they add up to. They outlast every prestige.</summary>
public sealed partial class ArtifactGroup : DataGroup
{
    public const int NORMAL_STARTER_SLOT = 2;
    public const string NORMAL_ATTRIBUTES_FILE = "Data/NormalAttributes";
    public const string MYTHICAL_ATTRIBUTES_FILE = "Data/MythicalAttributes";
    public const string STARTER_ARTIFACTS = "Data/StarterArtifacts";

    /// <summary>Of each kind: far more than any lab holds. A broken save could ask for billions.</summary>
    private const int MostSlots = 200;

    /// <summary>
    /// With the two starter slots the next normal one costs 30 + 10 * 2 = 50 gems, the one after it
    /// 60. Bonus slots do not raise the price, and mythical slots cost the same each time.
    /// </summary>
    private const int MythSlotCost = 5000, SlotCost = 30, SlotCostGrowth = 10;

    /// <summary>
    /// Bought and bonus slots are counted apart because only the bought ones set the price, yet
    /// both kinds lie together in the normal group.
    /// </summary>
    private readonly IntegerData mTotalBoughtSlots;
    private readonly IntegerData mTotalBonusSlots;
    private readonly IntegerData mTotalMythicalSlots;
    private readonly DataGroup mNormalGroup;
    private readonly DataGroup mMythicalGroup;
    private readonly List<N_ArtfiactAttribute> normalArtifactAttributes = ParserUtils.readSheet<N_ArtfiactAttribute>(NORMAL_ATTRIBUTES_FILE);
    private readonly List<M_ArtifactAttribute> mythArtifactAttributes = ParserUtils.readSheet<M_ArtifactAttribute>(MYTHICAL_ATTRIBUTES_FILE);
    private readonly List<StarterArtifact> mStarterArtifacts = ParserUtils.readSheet<StarterArtifact>(STARTER_ARTIFACTS);

    public ArtifactGroup(int pId) : base(pId)
    {
        // The ids tell the children of this group apart, so a new child needs one that is not
        // taken.
        mTotalBoughtSlots = addData(new IntegerData(0, NORMAL_STARTER_SLOT));
        mTotalBonusSlots = addData(new IntegerData(1));
        mTotalMythicalSlots = addData(new IntegerData(2));
        mNormalGroup = addData(new DataGroup(3));
        mMythicalGroup = addData(new DataGroup(4));
    }

    /// <summary>The two that everybody starts with count as bought.</summary>
    public int totalBoughtSlots => mTotalBoughtSlots.getValue();
    public int totalBonusSlots => mTotalBonusSlots.getValue();
    public int totalMythicalSlots => mTotalMythicalSlots.getValue();

    /// <summary>How many there are in the game.</summary>
    public int totalMythicalArtifacts => GetMaxMythicalArtifact();

    public override void load()
    {
        // The counts must be read before any slot is made, since they say how many to make.
        base.load();
        // Bought and bonus slots are limited separately, so together they can reach 400. A saved
        // count of 0 bought slots becomes 2.
        mTotalBoughtSlots.setValue(Math.Clamp(totalBoughtSlots, NORMAL_STARTER_SLOT, MostSlots));
        mTotalBonusSlots.setValue(Math.Clamp(totalBonusSlots, 0, MostSlots));
        mTotalMythicalSlots.setValue(Math.Clamp(totalMythicalSlots, 0, MostSlots));
        makeSlots(mNormalGroup, CountAvailableSlots(false), false);
        makeSlots(mMythicalGroup, totalMythicalSlots, true);
        // Needs the slots that were just built, and fills the sets for the first readers.
        updateBonusInfo();
    }

    public int CountAvailableSlots(bool pIsMyth) => pIsMyth ? totalMythicalSlots : totalBonusSlots + totalBoughtSlots;

    /// <summary>Slots with an artifact.</summary>
    public int CountUsedSlot(bool pIsMyth)
    {
        var count = 0;
        foreach (ArtifactData slot in slotsOf(pIsMyth))
            if (slot.IsUnlock()) count++;
        return count;
    }

    /// <summary>
    /// Counts slots, not rolls: one rolled five times adds 1, one rolled once adds nothing.
    /// </summary>
    public int CountReroll() => GetNormalArtifacts(true).Count(slot => slot.rollCount > 1);

    public List<ArtifactData> GetNormalArtifacts(bool pOnlyUnlock) => getArtifacts(false, pOnlyUnlock);
    public List<ArtifactData> GetMythArtifacts(bool pOnlyUnlock) => getArtifacts(true, pOnlyUnlock);

    /// <summary>The first empty slot, or null.</summary>
    public ArtifactData? GetFirstLockedSlot(bool pIsMyth) => getArtifacts(pIsMyth, false).Find(slot => !slot.IsUnlock());
    /// <summary>
    /// The last slot may be empty; null means that there are no slots of this kind.
    /// </summary>
    public ArtifactData? GetLastSlot(bool pIsMyth) => slotsOf(pIsMyth) is [.., var last] ? (ArtifactData)last : null;

    public bool IsMaxSlot(bool pIsMyth)
    {
        var lab = GameData.getInstance().buildingGroup.magicLabData;
        // Mythical slots stop at the smaller limit: if the lab allows 5 but the game has 3
        // artifacts, 3 is the maximum. For normal slots the bonus ones use up room too.
        return pIsMyth
            ? totalMythicalSlots >= Math.Min(lab.GetMaxMythSlot(), totalMythicalArtifacts)
            : CountAvailableSlots(false) >= lab.GetMaxNormalSlot();
    }

    /// <summary>Gems.</summary>
    public int GetNewSlotCost(bool pIsMyth) => pIsMyth ? MythSlotCost : SlotCost + SlotCostGrowth * totalBoughtSlots;

    /// <summary>A mythical slot is sold only while there is an artifact for it.</summary>
    public bool CanBuyMoreSlot(bool pIsMyth) =>
        GameData.getInstance().currencyGroup.canPayGem(GetNewSlotCost(pIsMyth)) && !IsMaxSlot(pIsMyth) && (!pIsMyth || GetFreeM_Attributes().Count > 0);

    /// <summary>The new slot, or null.</summary>
    public ArtifactData? BuySlot(bool pIsMyth)
    {
        // Everything is checked before the gems go, so a refusal costs nothing. The price is taken
        // before the count rises.
        if (!CanBuyMoreSlot(pIsMyth) || !GameData.getInstance().currencyGroup.payGem(GetNewSlotCost(pIsMyth))) return null;
        return pIsMyth ? AddMythSlot() : AddNormalSlot(false);
    }

    /// <summary>
    /// Does not ask for the maximum itself; BuySlot does that before it pays.
    /// </summary>
    public ArtifactData AddNormalSlot(bool pIsBonus)
    {
        (pIsBonus ? mTotalBonusSlots : mTotalBoughtSlots).addValue(1);
        return addSlot(mNormalGroup, false);
    }

    public ArtifactData? AddMythSlot()
    {
        if (IsMaxSlot(true)) return null;
        mTotalMythicalSlots.addValue(1);
        return addSlot(mMythicalGroup, true);
    }

    /// <summary>
    /// This is the group's own list, which makeSlots empties, so callers must not change it in
    /// passing. getArtifacts copies into a new one.
    /// </summary>
    private List<FunData> slotsOf(bool pIsMyth) => (pIsMyth ? mMythicalGroup : mNormalGroup).getChildDatas();

    private List<ArtifactData> getArtifacts(bool pIsMyth, bool pOnlyUnlock)
    {
        var found = new List<ArtifactData>();
        foreach (ArtifactData slot in slotsOf(pIsMyth))
            if (!pOnlyUnlock || slot.IsUnlock()) found.Add(slot);
        return found;
    }

    /// <summary>The list is emptied by hand: deleting the slots would empty their saved texts too.</summary>
    private static void makeSlots(DataGroup pGroup, int pCount, bool pIsMyth)
    {
        pGroup.getChildDatas().Clear();
        // Ids run from 0 without gaps, in line with addSlot, so that each slot finds its own saved
        // values when the group loads.
        for (var id = 0; id < pCount; id++) pGroup.addData(new ArtifactData(id, pIsMyth));
        pGroup.load();
    }

    private ArtifactData addSlot(DataGroup pGroup, bool pIsMyth)
    {
        // The size is read before the slot is added: with 5 slots, ids 0 to 4, the new one gets 5.
        var slot = pGroup.addData(new ArtifactData(pGroup.size(), pIsMyth));
        // The group has been loaded already, so a late slot goes through its loading steps here,
        // before its bonuses are counted.
        slot.load();
        slot.postLoad();
        updateBonusInfo();
        return slot;
    }
}
