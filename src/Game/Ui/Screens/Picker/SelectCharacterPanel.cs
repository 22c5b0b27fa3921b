/*
 * Lists the unlocked kings or heroes, previews the chosen one and equips it. SetCurrentMode() has
 * to come after Init(), which makes the tile pool; it leads through Refresh() and RefreshList() to
 * the first tile's Choose(). That tile's toggle calls SelectHero(), just as a click does, which
 * stores selectedHero and draws the figure. onButtonSelectClick() equips whoever is stored there.
 * mKingOrHero, true for kings, decides the source list, the scale and whether a rank is shown.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Chooses the king who leads a new run, or a hero for a free place. A king has to be chosen.</summary>
public sealed class SelectCharacterPanel : MyVarrowBasePanel
{
    private const float KingScale = 1.85f, HeroScale = 2.35f, HopHeight = 60, HopSeconds = 0.2f;

    /// <summary>Where the feet stand: a king has no bar below him, and a crown to show.</summary>
    private const float KingY = -280, HeroY = -215;

    public static readonly PanelTemplate<SelectCharacterPanel> Template = new("SelectCharacterPanel", panel => panel.Build());

    private readonly List<IHeroData> mAvaiableList = [];
    private Label mTxtTitle = null!, mTxtLeaderName = null!;
    private Rays rays = null!;
    private SkeletonGraphic mModel = null!;
    private RectArea ground = null!;
    private ScrollView mKingsScrollView = null!;
    private ProgressBar mRankBar = null!;
    private Image rankHexagon = null!;
    private ExtButton mBtnSelect = null!;
    private ToggleGroup mHeroSelectorGroup = null!;
    private SceneObject mRankNameHub = null!;
    private CustomPool<HeroSlotItem> mCharSelectionPool = null!;
    private bool mKingOrHero;

    public IHeroData? selectedHero { get; private set; }
    public ExtButton BtnSelect => mBtnSelect;

    /// <summary>
    /// Needs the scroll view from Build(), which the template runs before any hook; the tiles
    /// become children of its content.
    /// </summary>
    public override void Init() => mCharSelectionPool = new CustomPool<HeroSlotItem>(HeroSlotItem.Template, 0, mKingsScrollView.Content!.Object);

    public void SetCurrentMode(bool pKing)
    {
        mKingOrHero = pKing;
        // The lock and the back button are set for either mode, so a panel last used for a king is
        // freed again for a hero.
        Lock(pKing);
        btnBack!.SetActive(!pKing);
        mTxtTitle.Text = Localization.Get(pKing ? Localization.P_TITLE_SELECT_LEADER : Localization.P_TITLE_SELECT_HERO).ToUpperInvariant();
        Refresh();
    }

    /// <summary>
    /// Counts the unlocked candidates, including equipped heroes, to whom RefreshList() gives no
    /// tile.
    /// </summary>
    public int GetHeroCount() => mAvaiableList.Count;

    public void Refresh()
    {
        // Cleared first, so that nothing can be equipped when no tile is left; otherwise Choose()
        // below sets it again through SelectHero().
        selectedHero = null;
        var first = RefreshList();
        mBtnSelect.enabledExt = first != null;
        ground.Object.SetActive(first != null);
        mRankNameHub.SetActive(first != null);
        first?.Choose();
    }

    public void SelectHero(IHeroData character)
    {
        selectedHero = character;
        var rarity = character.getRarity();
        mTxtLeaderName.Text = character.getName();
        Kit.PaintName(mTxtLeaderName, rarity);
        rays.Rarity = rarity;
        mRankBar.Object.SetActive(!mKingOrHero);
        rankHexagon.SetActive(!mKingOrHero);
        if (!mKingOrHero)
        {
            RankBar.Show(mRankBar, rankHexagon, character);
            mRankBar.view!.Fill.Tint = GeneralSetting.instance.GetRarityColor(rarity);
        }
        RefreshAnimation();
    }

    public void EquipSkin(SkinData pSkin)
    {
        selectedHero?.EquipSkin(pSkin.baseData.id);
        RefreshAnimation();
    }

    private void RefreshAnimation()
    {
        var art = GeneralSetting.instance;
        var figure = mKingOrHero ? art.GetLeaderAnimationAsset(selectedHero!.getId()) : art.GetHeroAnimationAsset(selectedHero!.getId());
        mModel.Data = figure;
        // Without a figure the model has no data, and the skin, the animation and the place stay
        // as they were.
        if (figure == null) return;
        if (selectedHero.GetEquipedSkin() is { } skin) mModel.SetSkin(skin.baseData.skinId);
        mModel.Tracks.Set(0, "idle1", true);
        var place = mModel.Object;
        place.LocalScale = new Vector2(mKingOrHero ? KingScale : HeroScale);
        ground.AnchoredPosition = new Vector2(0, mKingOrHero ? KingY : HeroY);
        // A hop that is still running would write the same position as the new one, as when two
        // tiles are clicked in quick succession.
        World.Tweens.CancelAll(place);
        // Half a sine wave: the height is 0 at t = 0, 60 at 0.5 and 0 again at 1, so the figure
        // lands where it started, relative to the ground.
        World.Tweens.Value(0, 1, HopSeconds, t => place.Rect!.AnchoredPosition = new Vector2(0, HopHeight * MathF.Sin(t * MathF.PI)), place).With(Easing.Linear).Unscaled();
    }

    /// <summary>The first tile, or none when nobody is left to choose.</summary>
    private HeroSlotItem? RefreshList()
    {
        var data = GameData.getInstance();
        mAvaiableList.Clear();
        if (mKingOrHero) mAvaiableList.AddRange(data.leadersGroup.GetUnlockedLeaders());
        else mAvaiableList.AddRange(data.heroesGroup.getUnlockedHeroes());

        // The former tiles go back before new ones are spawned, so that they can be used again and
        // none of the old list stays in view.
        mCharSelectionPool.ReleaseAll();
        HeroSlotItem? first = null;
        foreach (var candidate in mAvaiableList)
        {
            // A hero who is already equipped cannot be chosen a second time; kings are not
            // filtered.
            if (!mKingOrHero && data.CurrentGameMode().isHeroEquipped(candidate.getId())) continue;
            var tile = mCharSelectionPool.Spawn();
            // The pool need not hand tiles out in their former order; moving each one to the same
            // end in turn makes them follow the candidates.
            tile.Object.MoveToFront();
            tile.Object.Name = $"Hero_{candidate.getId()}_{candidate.getName()}";
            tile.setData(candidate, SelectHero).setNotificationVisible(false);
            tile.toggle.Group = mHeroSelectorGroup;
            // With candidates A, B and C of whom A is equipped, this keeps the tile of B.
            first ??= tile;
        }
        return first;
    }

    private void onButtonSelectClick()
    {
        if (selectedHero == null) return;
        var mode = GameData.getInstance().CurrentGameMode();
        if (mKingOrHero)
        {
            mode.equipKing(selectedHero.getId());
            GameManager.instance?.startGame(mode);
            // Takes back the lock that SetCurrentMode() set for a king, before Back() is called.
            Lock(false);
        }
        else
        {
            mode.equipHero(selectedHero.getId());
            GameManager.instance?.refreshEquip(false);
        }
        Back();
    }

    private void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -19, 980, 934), "");
        var root = window.Object;
        (mTxtTitle, btnBack) = (window.Title, window.Close);
        Kit.Field(root, new Spot(-355, -31, 174, 782));
        mKingsScrollView = Kit.List(root, new Spot(-355, -31, 150, 758), 20);
        mKingsScrollView.Content!.Object.Get<ColumnLayout>()!.Padding = new Margins(16, 16);
        mHeroSelectorGroup = mKingsScrollView.Object.Add<ToggleGroup>();

        var picture = new Spot(98, 33, 688, 654);
        var stage = Kit.Picture(root, picture, 0, hasMeadow: true);
        // The rays are looked up from the stage's parent, and are found even while they are
        // switched off.
        rays = stage.Parent!.GetBelow<Rays>(includeInactive: true)!;
        // A point without size: the shadow and the model hang below it, so moving or hiding the
        // ground takes both along.
        ground = Kit.Area(stage, new Spot(0, HeroY, 0, 0), "Ground");
        var shadow = Kit.Icon(ground.Object, new Spot(0, 0, 360, 40), "disc_plain");
        (shadow.KeepsAspect, shadow.Tint) = (false, KitColors.Ink.WithAlpha(0.2f));
        mModel = Kit.Area(ground.Object, new Spot(0, 0, 0, 0), "Model").Object.Add<SkeletonGraphic>();

        mRankNameHub = Kit.Area(root, Spot.Fill(), "RankAndName").Object;
        mTxtLeaderName = Kit.NameOn(mRankNameHub, picture, 0, "");
        mRankBar = Kit.Progress<ProgressBar>(mRankNameHub, new Spot(113, -245, 382, 34), "white");
        mRankBar.txtRank = Kit.Hexagon(mRankNameHub, -78, -245, 82, 0, "");
        // The image sits on the parent of the rank label. It is kept in a field of its own because
        // SelectHero() switches it separately from the bar.
        rankHexagon = mRankBar.txtRank.Object.Parent!.Get<Image>()!;

        mBtnSelect = Kit.Button(root, new Spot(98, -369, 420, 118), "");
        LocalizedLabel.Put(mBtnSelect.label!, Localization.ID.SELECT);
        mBtnSelect.Clicked += onButtonSelectClick;
    }
}
