using System.Numerics;

namespace Varrow.Game;

/// <summary>Chooses the king who leads a new run, or a hero for a free place. A king has to be chosen.</summary>
public sealed class SelectCharacterPanel : MyVarrowBasePanel
{
    private const float KingScale = 1.85f, HeroScale = 2.35f;

    /// <summary>Where the feet stand: a king has no bar below him, and a crown to show.</summary>
    private const float KingY = -280, HeroY = -215;

    public static readonly PanelTemplate<SelectCharacterPanel> Template = new("SelectCharacterPanel");

    private Rows<HeroSlotItem> tiles = null!;
    private StageView mModel = null!;
    private ProgressBar mRankBar = null!;
    private Label nobody = null!;
    private bool mKingOrHero;

    public IHeroData? selectedHero { get; private set; }
    public ExtButton BtnSelect { get; private set; } = null!;

    private static GameData Data => GameData.getInstance();

    private IEnumerable<IHeroData> Candidates => mKingOrHero ? Data.leadersGroup.GetUnlockedLeaders() : Data.heroesGroup.getUnlockedHeroes();

    public void SetCurrentMode(bool pKing)
    {
        mKingOrHero = pKing;
        selectedHero = null;
        Lock(pKing);
        Refresh();
    }

    public int GetHeroCount() => Candidates.Count();

    public void SelectHero(IHeroData character)
    {
        selectedHero = character;
        Refresh();
    }

    public void EquipSkin(SkinData pSkin)
    {
        selectedHero?.EquipSkin(pSkin.baseData.id);
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -19, 980, 934));
        var root = window.Object;
        var places = new Row(window.Content.Inset(new Margins(2, 24, 2, 16)), 22);
        var list = places.Next(174);
        var right = new Column(places.Rest, 16);
        Kit.Field(root, list);
        tiles = Kit.Rows(root, list.Inset(12, 12), HeroSlotItem.Template, 20, new Margins(16));

        var picture = right.Next(654);
        mModel = Kit.Stage(root, picture);
        nobody = Kit.Paragraph(root, picture.Inset(60, 60), "", 36, Align.Center).Says(Localization.ID.ALL_HEROES_MARCH);
        mRankBar = Kit.RankBar(root, new Spot(picture.X + 15, -245, 382, 34), hexagon: 82, fill: "white");
        BtnSelect = Kit.Button(root, right.Next(118) with { Width = 420 }).Says(Localization.ID.SELECT);
        BtnSelect.Clicked += onButtonSelectClick;
    }

    protected override void ShowData()
    {
        window!.Title.Text = Localization.Get(mKingOrHero ? Localization.P_TITLE_SELECT_LEADER : Localization.P_TITLE_SELECT_HERO).ToUpperInvariant();
        window.Close!.SetActive(!mKingOrHero);
        var free = Candidates.Where(who => mKingOrHero || !Data.CurrentGameMode().isHeroEquipped(who.getId())).ToList();
        if (selectedHero == null || !free.Contains(selectedHero)) selectedHero = free.FirstOrDefault();
        tiles.Show(free, (tile, who, _) => tile.setData(who, SelectHero).IsChosen = who == selectedHero);

        BtnSelect.enabledExt = mModel.IsTaken = selectedHero != null;
        nobody.SetActive(selectedHero == null);
        mRankBar.SetActive(!mKingOrHero && selectedHero != null);
        if (selectedHero != null) ShowChosen(selectedHero);
    }

    private void ShowChosen(IHeroData who)
    {
        var art = GeneralSetting.instance;
        var skin = who.GetEquipedSkin()?.baseData.skinId;
        mModel.ShowName(who.getName(), who.getRarity());
        if (mKingOrHero) mModel.ShowFigure(art.GetLeaderAnimationAsset(who.getId()), skin, KingScale, new Vector2(0, KingY));
        else mModel.ShowFigure(art.GetHeroAnimationAsset(who.getId()), skin, HeroScale, new Vector2(0, HeroY));
        mRankBar.Show(who);
        mRankBar.fillColor = art.GetRarityColor(who.getRarity());
    }

    private void onButtonSelectClick()
    {
        if (selectedHero == null) return;
        var mode = Data.CurrentGameMode();
        if (mKingOrHero)
        {
            mode.equipKing(selectedHero.getId());
            GameManager.instance?.startGame(mode);
            Lock(false);
        }
        else
        {
            mode.equipHero(selectedHero.getId());
            GameManager.instance?.refreshEquip(false);
        }
        Close();
    }
}
