/*
 * Fills the popup for the building that SetBuilding hands over. ShowData picks one of three
 * states: work under way, a next rank to buy, or a message that says why there is none. It then
 * calls ShowWork or ShowNextRank for the area it has switched on; ShowWork also runs each second
 * between refreshes. The upgrade button refreshes the panel when the purchase succeeds, and a
 * rank-up of the shown building closes it.
 */
namespace Varrow.Game;

/// <summary>Where a building is bought and raised: what the next rank gives, what it costs, and how long it takes.</summary>
public sealed partial class BuildingInfoPanel : MyVarrowBasePanel
{
    private const string Green = "#37D526FF", Yellow = "#FFC933FF";

    public static readonly PanelTemplate<BuildingInfoPanel> Template = new("BuildingInfoPanel");

    public BuildingView? BuildingView { get; private set; }
    public ExtButton BtnUprade => mBtnUpgrade;
    public ExtButton BtnInstant => mBtnInstant;

    /// <summary>
    /// Building reads BuildingView without a null check, so ShowData depends on this being true.
    /// </summary>
    protected override bool HasData => BuildingView != null;

    private BuildingData Building => BuildingView!.data;
    private static GameData Data => GameData.getInstance();

    public void SetBuilding(BuildingView pBuildingView)
    {
        BuildingView = pBuildingView;
        Refresh();
    }

    protected override void ShowData()
    {
        var building = Building;
        mBrickShow.Init(IDs.CURRENCY_BRICK);
        mGemShow.Init(IDs.CURRENCY_GEM);
        window!.Title.Text = TitleOf(building);
        // The picture shows what is being bought: at rank 3 it is that of rank 4, before and
        // during the work. At the highest rank there is no next one, so the present rank stands.
        picture.Show(BuildingView!.Plan, building.IsMaxRank() ? building.rank : building.rank + 1, building.isUpgrading);

        var stats = BuildingStats.Of(building);
        // A row gets null, and hides, past the limit or past the end of the list. During work with
        // a single stat, row 1 is within the limit of 2, but ElementAtOrDefault still gives null.
        for (var i = 0; i < mStatsDisplay.Count; i++) ShowStat(mStatsDisplay[i], i < (building.isUpgrading ? StatsBesideWork : stats.Count) ? stats.ElementAtOrDefault(i) : null);

        // The watermark reaches from -81 to 69, where the third and fourth stats or the work field
        // would stand, so it gives way to them.
        watermark.SetIcon(building.isUpgrading || stats.Count > StatsBesideWork ? null : building.GetThumbnail());

        mUpgradeProcess.SetActive(building.isUpgrading);
        // Keep in step with MessageOf, which returns an empty text under these same conditions;
        // otherwise the message and the purchase would show together.
        mUpgradeRequirements.SetActive(!building.isUpgrading && !building.IsMaxRank() && (building.IsUnlocked() || building.CanPayToUnlock()));
        mTxtMessage.Text = MessageOf(building);
        mTxtMessage.ShowPlate(mTxtMessage.Text.Length > 0);
        messageSign.SetIcon(Kit.FindSprite(building.IsMaxRank() ? "icon_star" : "icon_lock"));
        // Must follow the SetActive calls, since the other branch reads the state of the area
        // back. Calling ShowWork here fills the clock at once, without waiting for the next
        // second.
        if (building.isUpgrading) ShowWork();
        else if (mUpgradeRequirements.IsActive) ShowNextRank(building);
    }

    /// <summary>
    /// At rank 3 this gives the name, the word for level, 3, an arrow and a green 4; the highest
    /// rank ends after its number, and a locked building has no rank at all. Name and word are put
    /// in capitals before the colour tags are added, so the tags keep their spelling.
    /// </summary>
    private static string TitleOf(BuildingData building)
    {
        var name = building.GetName().ToUpperInvariant();
        if (!building.IsUnlocked()) return Utils.formatString(Localization.Get(Localization.ID.NAME_LOCKED), name).ToUpperInvariant();
        var title = $"{name} {Localization.Get(Localization.ID.LEVEL).ToUpperInvariant()} {NumberText.Of(building.rank)}";
        return building.IsMaxRank() ? title : $"{title} <color={Yellow}>{Symbol.ARROW_RIGHT}</color> <color={Green}>{NumberText.Of(building.rank + 1)}</color>";
    }

    /// <summary>Why there is nothing to buy; else empty.</summary>
    private static string MessageOf(BuildingData building)
    {
        if (building.isUpgrading) return "";
        if (building.IsMaxRank()) return Localization.Get(Localization.ID.MAX_LEVEL);
        if (building.IsUnlocked() || building.CanPayToUnlock()) return "";
        // Locked and not to be had by paying: the text comes from the challenge whose reward
        // unlocks this building.
        return Captions.OpensAt(Data.challengeGroup.FindThatGives(IDs.REWARD_TYPE_UNLOCK_BUILDING, building.getId()));
    }

    private static void ShowStat(StatView row, BuildingStats.Line? line)
    {
        row.SetActive(line != null);
        if (line == null) return;
        row.Icon!.SetIcon(line.Icon);
        row.Text.Text = line.Text;
        // A new stat has no present value to compare with, so its value goes where the gain stands
        // and the first place stays empty.
        row.SetGain(line.IsNew ? "" : line.Value, line.IsNew ? line.Value : line.Gain);
        row.Text.Tint = line.IsNew ? KitColors.Gain : KitColors.Text;
    }

    private void ShowNextRank(BuildingData building)
    {
        // One button serves both purposes: its handler calls Upgrade for a locked building as
        // well.
        mBtnUpgrade.Says(building.IsUnlocked() ? Localization.ID.UPGRADE : Localization.ID.UNLOCK);
        mBtnUpgrade.SetPrice(NumberText.Of(building.GetUpgradeCost()), building.CanUpgrade());
        mTxtMissing.Text = NoteFor(building);
        mTxtUpgradeTime.Text = Captions.Clock(building.GetUpgradeTime());
        // Hides the parent and not just the label, so that the whole clock goes when the work
        // takes no time.
        mTxtUpgradeTime.Object.Parent!.SetActive(building.GetUpgradeTime() > 0);
        var requirements = building.GetNextUpgradeRequirement();
        mTxtRequirement.SetActive(requirements.Count > 0);
        for (var i = 0; i < mRequirementsDisplay.Count; i++) mRequirementsDisplay[i].Show(requirements.ElementAtOrDefault(i));
    }

    /// <summary>What stands in the way of the work, or else what the work stands in the way of.</summary>
    private static string NoteFor(BuildingData building)
    {
        // The first hindrance wins: with builders busy and bricks missing, only the builders are
        // named. ShowNextRank runs when this building is not being worked on, so the one found is
        // another.
        if (Data.buildingGroup.GetUpgradingBuilding() is { } other) return Utils.formatString(Localization.Get(Localization.ID.BUILDERS_BUSY), other.GetName());
        var missing = PriceTag.Missing(IDs.CURRENCY_BRICK, building.GetUpgradeCost());
        if (missing.Length > 0) return Utils.formatString(Localization.Get(Data.shopItemGroup.Unlocked ? Localization.ID.MISSING_IN_SHOP : Localization.ID.MISSING_AT_HOME), missing);
        // A warning for a building in use: BuildingPanel takes its door button away while work
        // goes on. A locked building has no door to lose, and work of 0 seconds closes none.
        return building.IsUnlocked() && building.GetUpgradeTime() > 0 ? Localization.Get(Localization.ID.BUILDERS_AT_WORK) : "";
    }

    private void ShowWork()
    {
        // The timer also calls this before a building is set and while no work is going on.
        if (BuildingView == null || !Building.isUpgrading) return;
        mTxtUpgradeStatus.Text = Captions.Clock(Building.GetUpgradeRemainSeconds());
        mBtnInstant.SetPrice(NumberText.Of(Building.GetInstantFinishCost()), Data.currencyGroup.canPayGem(Building.GetInstantFinishCost()));
        mBtnSpeedUp.enabledExt = BuildingWork.CanSpeedUpByVideo(Building);
    }

    private void OnBtnUpgrade_Pressed()
    {
        // When Upgrade returns false the panel stays as it is; after true, the refresh shows the
        // work area if work has begun.
        if (Building.Upgrade()) Refresh();
    }

    private void OnBtnCancel_Pressed() => BuildingWork.AskToCancel(Building, Refresh);

    /// <summary>The player wants to see it.</summary>
    private void OnRankUp(BuildingRankUpEvent e)
    {
        // Without a view the right side is null, which equals no id, so the panel stays open.
        if (e.buildingId == BuildingView?.data.getId()) Close();
    }
}
