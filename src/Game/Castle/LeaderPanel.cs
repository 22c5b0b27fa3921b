/*
 * Shows the kings in a list, the selected one on a stage, and his pets, skins and figures on three
 * tabs. SelectedLeader drives the whole screen: a click on a tile goes to SelectLeader, which
 * moves the skin subscription to the new king and refreshes, and ShowData then fills every part
 * from that king. The events watched in Build bring changes from elsewhere, and trying on a skin
 * redraws only the model. Closing the panel drops the subscription and the selection together.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>The kings. One stands in the middle; his pets, clothes and figures lie on the tabs beside him.</summary>
public sealed class LeaderPanel : HostPanel
{
    /// <summary>
    /// The values are indexes into mTabs, so their order must match the tabs that Build passes to
    /// Captions.Tabs.
    /// </summary>
    public enum LeaderTab { Pet = 0, Skin = 1, Stat = 2 }

    private const float FigureScale = 1.85f;

    private static readonly Vector2 Feet = new(0, -300);

    public static readonly PanelTemplate<LeaderPanel> Template = new("LeaderPanel");

    private Rows<LeaderSlotDisplay> mKingButtons = null!;
    private Rows<PetSlotDisplay> mPetButtons = null!;
    private FighterStage mModel = null!;
    private Label mTxtShortInfoValue = null!, mTxtPetsStage = null!, mTxtKingStage = null!, mPetNotification = null!;
    private TabView[] mTabs = null!;
    private SkinsView mContentSkin = null!;
    private LeaderPanelStat mContentStat = null!;
    private RectArea mLockCharacterLayer = null!, mLockFeatureLayer = null!;

    /// <summary>
    /// Null until ShowData has first run, and again after the panel is disabled.
    /// </summary>
    public LeaderData? SelectedLeader { get; private set; }
    /// <summary>
    /// FindIndex gives -1 when no tab is on, and the result is then none of the named values.
    /// </summary>
    public LeaderTab CurrentTab => (LeaderTab)Array.FindIndex(mTabs, tab => tab.Tab.IsOn);
    public Tab PetTab => mTabs[(int)LeaderTab.Pet].Tab;
    public SceneObject PetTabContent => mTabs[(int)LeaderTab.Pet].Contents;
    public PetPopUp? PetPopUp => GetCachedPanel(Game.PetPopUp.Template);

    private static GameData Data => GameData.getInstance();

    public void SelectLeader(LeaderData king)
    {
        // The subscription moves only when the king changes. Choosing the same one again just
        // refreshes, so Refresh is not attached to him twice.
        if (king != SelectedLeader)
        {
            if (SelectedLeader != null) SelectedLeader.onSkinChanged -= Refresh;
            king.onSkinChanged += Refresh;
            SelectedLeader = king;
        }
        Refresh();
    }

    public void SwitchRightContent(LeaderTab tab) => mTabs[(int)tab].Tab.IsOn = true;

    /// <summary>Null when no tile shows the king.</summary>
    public LeaderSlotDisplay? GetLeaderSlotDisplay(int id) => mKingButtons.Shown.FirstOrDefault(tile => tile.data?.getId() == id);

    /// <summary>Null when no tile shows the pet.</summary>
    public PetSlotDisplay? GetPetSlotDisplay(int id) => mPetButtons.Shown.FirstOrDefault(tile => tile.petData?.getId() == id);

    public void OpenPetPopup(PetData pet) => ReplacePanel(Game.PetPopUp.Template).setData(pet);

    protected override void Build()
    {
        window = Kit.Window(Object);
        var root = window.Object;
        var list = new Spot(-711, -27, 222, 822);
        Kit.Field(root, list);
        mKingButtons = Kit.Tiles(root, list.Inset(5, 7), LeaderSlotDisplay.Template);
        mModel = FighterStage.Create(root, new Spot(-198, 39, 756, 690), FigureScale, Feet);
        BuildAttack(new Spot(-198, -380, 756, 116));

        var page = new Spot(512, -94, 624, 688);
        Kit.Page(root, page);
        mTabs = Captions.Tabs(root, page, ("icon_paw", Localization.ID.PET), ("icon_skins", Localization.ID.SKIN), ("icon_stats", Localization.ID.STATS));
        mPetNotification = Kit.Badge(mTabs[(int)LeaderTab.Pet]);
        var corner = new Spot(page.X + 140, page.Y - 170, 270, 270);
        Kit.Watermark(PetTabContent, corner, "icon_paw");
        Kit.Watermark(mTabs[(int)LeaderTab.Skin].Contents, corner, "icon_skins");
        mPetButtons = Kit.Tiles(PetTabContent, page.Inset(8, 12), PetSlotDisplay.Template, 32, 18);
        mContentSkin = Kit.Part<SkinsView>(mTabs[(int)LeaderTab.Skin].Contents, page);
        // Trying on changes nothing but the figure, so the model is redrawn without a full
        // refresh.
        mContentSkin.onTriedOn = ShowModel;
        mContentStat = Kit.Part<LeaderPanelStat>(mTabs[(int)LeaderTab.Stat].Contents);
        mLockFeatureLayer = Kit.LockCover(PetTabContent, page, out mTxtPetsStage);
        // This cover hangs on the window itself and reaches higher than the page, so it lies there
        // whichever tab is on. The pet cover above belongs to the pet tab alone.
        mLockCharacterLayer = Kit.LockCover(root, new Spot(512, -49, 632, 786), out mTxtKingStage);

        Watch<PetEquipChange>();
        Watch<PetRankUpEvent>();
        Watch<CurrencyChangeEvent>();
        Watch<BuildingRankUpEvent>();
        // The model lights up only for a leader skin that the selected king has in his list. With
        // no king or no list the comparison gives false, and nothing happens.
        Watch<UnlockSkinEvent>(e => { if (e.skinType == SkinType.LeaderSkin && SelectedLeader?.GetSkins()?.Exists(skin => skin.getId() == e.id) == true) mModel.HighLightModel(); });
    }

    protected override void ShowData()
    {
        var kings = Data.leadersGroup.GetLeaders();
        // SelectLeader calls Refresh from within this refresh. It sets SelectedLeader first, so a
        // second pass does not come back into this branch. The list of kings must not be empty.
        if (SelectedLeader == null) SelectLeader(kings[0]);
        var king = SelectedLeader!;
        window!.Says(Localization.ID.P_TITLE_THRONE, Data.buildingGroup.castleData);
        // Each tile gets SelectLeader as its callback, which closes the circle from click to
        // refresh.
        mKingButtons.Show(kings, (tile, who, _) => tile.setData(who, who == king, SelectLeader));
        ShowModel();
        mTxtShortInfoValue.Text = WriteAttack(king);

        // The two locks are independent: one asks whether this king is unlocked, the other whether
        // pets are open at all.
        mLockCharacterLayer.Object.SetActive(!king.isUnlocked());
        mLockFeatureLayer.Object.SetActive(!Data.petsGroup.Unlocked);
        mTxtPetsStage.Text = Captions.OpensAt(Data.challengeGroup.GetLockFeature(IDs.FEATURE_PET));
        mTxtKingStage.Text = Captions.OpensAt(Data.challengeGroup.FindThatGives(IDs.REWARD_TYPE_LEADER, king.getId()));
        mPetNotification.ShowPlate(king.CanImprovePet());
        // A king without a pet list shows an empty tab.
        mPetButtons.Show(king.GetPets() ?? [], (tile, pet, _) => tile.setData(pet, OpenPetPopup));
        mContentSkin.setData(king, king.GetSkins(), FigureOf(king));
        mContentStat.setData(king);
    }

    /// <summary>The next visit begins with the first king.</summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        // The handler must go while the king is still known. Left attached, it would go on
        // refreshing a disabled panel, and the next selection could no longer remove it.
        if (SelectedLeader != null) SelectedLeader.onSkinChanged -= Refresh;
        SelectedLeader = null;
    }

    private static SkeletonData? FigureOf(LeaderData king) => GeneralSetting.instance.GetLeaderAnimationAsset(king.getId());

    /// <summary>The strike by hand and the one from afar, each only if there is one.</summary>
    private static string WriteAttack(LeaderData king)
    {
        var attacks = new[] { IDs.ATT_KING_ATTACK_DAMAGE, IDs.ATT_BASE_RANGED_ATTACK }.Select(id => LogicGeneral.CalcKingStrike(king, id)).Where(value => value > 0);
        // Strikes of zero have been dropped by now: values written as 120 and 45 give 120/45, a
        // lone 120 stays 120, and none at all gives 0.
        return string.Join('/', attacks.Select(value => StatSheet.Write(value)).DefaultIfEmpty("0"));
    }

    /// <summary>
    /// Runs from ShowData and from the skins tab. The skin comes from mContentSkin, so one that is
    /// being tried on is shown in place of the one worn.
    /// </summary>
    private void ShowModel()
    {
        if (SelectedLeader is { } king) mModel.Show(king, FigureOf(king), mContentSkin.GetShownSkin(king), king.isUnlocked());
    }

    private void BuildAttack(Spot place)
    {
        var line = Kit.Line(Kit.Field(window!.Object, place).Object, place.Inside, 16, Align.Center);
        Kit.Icon(line, new Spot(0, 0, 64, 64), "icon_sword");
        Kit.Words(line, new Spot(0, 0, 0, 60), "", 34).Says(Localization.ID.ATK).Tint = KitColors.Secondary;
        // Starts empty; ShowData writes the strikes into it.
        mTxtShortInfoValue = Kit.Words(line, new Spot(0, 0, 0, 60), "", 44);
        Kit.Words(line, new Spot(0, 0, 0, 60), "", 26).Says(Localization.ID.BEFORE_UPGRADES).Tint = KitColors.Secondary;
    }
}
