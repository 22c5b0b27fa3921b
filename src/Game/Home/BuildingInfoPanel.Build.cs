/*
 * Lays out the building popup and wires its buttons and events; the values are filled in later by
 * ShowData and its helpers. Two areas of equal size, NextRank and Work, lie in the same window,
 * and ShowData switches on one of them at most. BuildNextRank and BuildWork fill these areas,
 * while the picture, purses, stats and message belong to the window itself. Currency changes
 * refresh the whole panel, and the running work is redrawn each second by ShowWork.
 */
namespace Varrow.Game;

public sealed partial class BuildingInfoPanel
{
    /// <summary>
    /// Work leaves room for two stats: with rows 65 apart from 169 down, the third would stand at
    /// 39, but the field in BuildWork (middle -132, height 368) reaches up to 52.
    /// </summary>
    private const int MostStats = 4, StatsBesideWork = 2;

    private readonly List<StatView> mStatsDisplay = [];
    private readonly List<BuildingRequirementDisplay> mRequirementsDisplay = [];
    private CurrencyShow mBrickShow = null!, mGemShow = null!;
    private RoomPicture picture = null!;
    private Image watermark = null!, messageSign = null!;
    private SceneObject mUpgradeRequirements = null!, mUpgradeProcess = null!;
    private BuyButtonTMP mBtnUpgrade = null!, mBtnInstant = null!;
    private ExtButton mBtnSpeedUp = null!;
    private Label mTxtUpgradeTime = null!, mTxtMessage = null!, mTxtRequirement = null!, mTxtMissing = null!, mTxtUpgradeStatus = null!;

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -18, 1240, 724));
        var root = window.Object;
        picture = Kit.Part<RoomPicture>(Kit.Scenery(root, new Spot(-344, -25, 456, 582), ""));
        mBrickShow = CurrencyShow.Create(root, new Spot(118, 252, 232, 54));
        mGemShow = CurrencyShow.Create(root, new Spot(364, 252, 232, 54));
        watermark = Kit.Watermark(root, new Spot(470, -6, 150, 150), "").Get<Image>()!;
        // ShowData walks this list, so the number of rows made here is the number of stats that
        // can be seen.
        for (var i = 0; i < MostStats; i++) mStatsDisplay.Add(Kit.Stat(root, new Spot(244, 169, 664, 58).Cell(i, 1, 0, 65), i, "clock_mark"));
        var message = Kit.Field(root, new Spot(244, -204, 664, 224)).Object;
        messageSign = Kit.Icon(message, new Spot(0, 40, 100, 100), "");
        mTxtMessage = Kit.Paragraph(message, new Spot(0, -50, 620, 90), "", 38, Align.Center);
        BuildNextRank(mUpgradeRequirements = Kit.Area(root, new Spot(0, 0, 1920, 1080), "NextRank").Object);
        BuildWork(mUpgradeProcess = Kit.Area(root, new Spot(0, 0, 1920, 1080), "Work").Object);

        // The countdown and the price of finishing at once change with time and not through an
        // event.
        EverySecond(ShowWork);
        // Bricks decide the upgrade price and the note about what is missing, gems the price of
        // finishing at once; other currencies change nothing here.
        Watch<CurrencyChangeEvent>(e => { if (e.currencyId is IDs.CURRENCY_BRICK or IDs.CURRENCY_GEM) Refresh(); });
        Watch<BuildingRankUpEvent>();
        Watch<BuildingRankUpEvent>(OnRankUp);
    }

    private void BuildNextRank(SceneObject area)
    {
        mTxtRequirement = Kit.Words(area, new Spot(72, -82, 320, 34), "", 26).Says(Localization.ID.REQUIREMENT);
        mTxtRequirement.Tint = KitColors.Secondary;
        // Two plates side by side, at 72 and 416. ShowNextRank hands null to a plate that has no
        // requirement, which hides it.
        for (var i = 0; i < 2; i++) mRequirementsDisplay.Add(Kit.Part<BuildingRequirementDisplay>(area, new Spot(72, -141, 320, 66).Cell(i, 2, 344, 0)));
        mTxtUpgradeTime = Kit.Clock(area, new Spot(7, -265, 190, 42));
        mBtnUpgrade = Captions.PriceButton(area, new Spot(347, -265, 458, 104), Localization.ID.UPGRADE, "iconSmallWood");
        mBtnUpgrade.Clicked += OnBtnUpgrade_Pressed;
        mTxtMissing = Kit.Words(area, new Spot(244, -194, 650, 30), "", 24, Align.Right);
    }

    private void BuildWork(SceneObject area)
    {
        // Made before the clock and the buttons, so that they lie over it.
        Kit.Field(area, new Spot(244, -132, 664, 368));
        mTxtUpgradeStatus = Kit.Clock(area, new Spot(245, -22, 330, 64), 58);
        mBtnInstant = Captions.PriceButton(area, new Spot(244, -137, 600, 104), Localization.ID.INSTANT, "iconSmallGem");
        // Building is read at the click, so the button acts on whichever building SetBuilding
        // stored last.
        mBtnInstant.Clicked += () => BuildingWork.Finish(Building);
        mBtnSpeedUp = Kit.Button(area, new Spot(124, -249, 360, 88), "", ButtonColor.Violet).Says(Localization.ID.SPEEDUP);
        mBtnSpeedUp.label!.Rect.Stretch(16, 8, 124, 8);
        BuildingWork.TellSaving(mBtnSpeedUp, 110, 0, 50);
        mBtnSpeedUp.Clicked += () => BuildingWork.SpeedUpByVideo(Building, AnalyticConstants.ADS_WATCHED_FROM_BUILDING_INFO, Refresh);
        // Kept in no field, because nothing changes it later: it comes and goes with the area
        // around it.
        Kit.Button(area, new Spot(432, -249, 224, 88), "", ButtonColor.Red).Says(Localization.ID.CANCEL).Clicked += OnBtnCancel_Pressed;
    }
}
