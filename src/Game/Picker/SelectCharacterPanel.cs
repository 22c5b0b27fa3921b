/*
 * Lets the player pick a king for a new run or a hero for the current one, with a list of tiles at
 * the left and the chosen figure at the right. SetCurrentMode sets which of the two it is, and has
 * to be called before the panel is of use. Each click on a tile goes through SelectHero to a
 * refresh, where ShowData rebuilds the list, corrects the selection and fits the window. The
 * button then equips the selected one and closes the panel.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>Chooses the king who leads a new run, or a hero for a free place. A king has to be chosen.</summary>
public sealed partial class SelectCharacterPanel : MyVarrowBasePanel
{
    private const float Width = 980, Height = 934, ListWidth = 174, Gap = 22;
    private const float KingScale = 1.6f, HeroScale = 2.25f;

    /// <summary>Where the feet stand: below a hero are his great skill and his bar, below a king his way to strike.</summary>
    private const float KingFeetY = -215, HeroFeetY = -196;

    public static readonly PanelTemplate<SelectCharacterPanel> Template = new("SelectCharacterPanel");

    private Rows<HeroSlotItem> tiles = null!;
    private SceneObject choice = null!, nobody = null!;
    private RectArea chosen = null!;
    private StageView mModel = null!;
    private ProgressBar mRankBar = null!;
    private Label kingsWay = null!, greatSkill = null!;
    private FighterFigures figures = null!;
    private bool mKingOrHero;

    public IHeroData? selectedHero { get; private set; }
    public ExtButton BtnSelect { get; private set; } = null!;

    private static GameData Data => GameData.getInstance();

    private IEnumerable<IHeroData> Candidates => mKingOrHero ? Data.leadersGroup.GetUnlockedLeaders() : Data.heroesGroup.getUnlockedHeroes();

    public void SetCurrentMode(bool pKing)
    {
        mKingOrHero = pKing;
        // Starts from the king of the last normal game. For heroes nothing is preselected, and
        // ShowData takes the first free one.
        selectedHero = pKing ? Data.leadersGroup.GetLeader(Data.gamePlayGroup.GameModeManager.NormalGame.getLastKingId()) : null;
        // Locked before the refresh, because ShowData reads IsLock to hide the close button: a
        // king can't be skipped.
        Lock(pKing);
        Refresh();
    }

    public void SelectHero(IHeroData character)
    {
        selectedHero = character;
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, Kit.WindowY, Width, Height));
        var root = window.Object;
        var places = new Row(window.Content.Inset(new Margins(2, 24, 2, 16)), Gap);
        var list = places.Next(ListWidth);
        var right = new Column(places.Rest, 16);
        // List and chosen figure lie in two separate areas, so that ShowChoice can hide the one
        // and move the other as a whole.
        choice = Kit.Area(root, new Spot(0, 0, 1920, 1080), "Choice").Object;
        Kit.Field(choice, list);
        tiles = Kit.Rows(choice, list.Inset(12, 12), HeroSlotItem.Template, 20, new Margins(16));

        chosen = Kit.Area(root, new Spot(0, 0, 1920, 1080), "Chosen");
        var picture = right.Next(654);
        mModel = Kit.Stage(chosen.Object, picture);
        nobody = Kit.Area(chosen.Object, picture, "Nobody").Object;
        Kit.Paragraph(nobody, new Spot(0, 150, 560, 200), "", 44, Align.Center).Says(Localization.ID.ALL_HEROES_MARCH);
        Kit.Shadow(nobody, new Spot(0, HeroFeetY, 250, 34));
        Kit.Figure(nobody, 0, HeroFeetY, "dog", HeroScale);
        greatSkill = Kit.Text(chosen.Object, new Spot(picture.X, picture.Y - 240, picture.Width - 40, 40), "", 31);
        mRankBar = Kit.RankBar(chosen.Object, new Spot(picture.X + 15, picture.Y - 286, 382, 34), hexagon: 64, fill: "white");
        kingsWay = Kit.Text(chosen.Object, new Spot(picture.X, picture.Y - 278, picture.Width - 40, 80), "", 31);
        kingsWay.Wraps = true;
        // Side by side; alone, the button stands in the middle.
        var below = right.Next(FighterFigures.Height);
        var line = Kit.Area(chosen.Object, below, "Below").Object;
        line.Add<RowLayout>(row => (row.Spacing, row.Align) = (Gap, Align.Center));
        figures = Kit.Part<FighterFigures>(line, new Spot(0, 0, FighterFigures.Width, below.Height));
        BtnSelect = Kit.Button(line, below with { Width = below.Width - FighterFigures.Width - Gap }).Says(Localization.ID.SELECT);
        BtnSelect.Clicked += onButtonSelectClick;
    }

    protected override void ShowData()
    {
        window!.Title.Text = Localization.Get(mKingOrHero ? Localization.P_TITLE_SELECT_LEADER : Localization.P_TITLE_SELECT_HERO).ToUpperInvariant();
        window.Close!.SetActive(!IsLock);
        // Heroes who march already are left out, while unlocked kings are all offered.
        var free = Candidates.Where(who => mKingOrHero || !Data.CurrentGameMode().isHeroEquipped(who.getId())).ToList();
        // Keeps the selection only while it is still on offer, otherwise takes the first. With an
        // empty list it becomes null, which the lines below have to bear.
        if (selectedHero == null || !free.Contains(selectedHero)) selectedHero = free.FirstOrDefault();
        tiles.Show(free, (tile, who, _) => tile.setData(who, SelectHero).IsChosen = who == selectedHero);

        // A list of kings needs at least 2 entries to be shown, a list of heroes only 1, since a
        // hero's place may also stay free.
        ShowChoice(free.Count > (mKingOrHero ? 1 : 0));
        BtnSelect.enabledExt = mModel.IsTaken = selectedHero != null;
        nobody.SetActive(selectedHero == null);
        // Any hero shows his figures, a king only when there is another to compare him with.
        // Hidden, they leave the row to the button alone.
        figures.SetActive(selectedHero is HeroData || free.Count > 1);
        greatSkill.SetActive(selectedHero is HeroData);
        mRankBar.SetActive(selectedHero is HeroData);
        kingsWay.SetActive(mKingOrHero);
        // With nobody selected the old figure's texts are not cleared; the views for a hero are
        // hidden above instead.
        if (selectedHero != null) ShowChosen(selectedHero);
    }

    /// <summary>The first king comes alone, and all heroes may march already: then there is nothing to choose from.</summary>
    private void ShowChoice(bool isShown)
    {
        // Without the list the window loses 174 + 22 = 196 and becomes 784 wide. It shrinks evenly
        // on both sides, so the right part moves left by half of that, 98, to stand in the middle.
        var spare = isShown ? 0 : ListWidth + Gap;
        choice.SetActive(isShown);
        chosen.SetX(-spare / 2);
        window!.Resize(new Vector2(Width - spare, Height));
    }

    private void ShowChosen(IHeroData who)
    {
        var art = GeneralSetting.instance;
        var skin = who.GetEquipedSkin()?.baseData.skinId;
        mModel.ShowName(who.getName(), who.getRarity());
        // Kings and heroes have their art in separate lookups, so the id alone doesn't tell whose
        // figure is meant; the mode decides.
        var figure = mKingOrHero ? art.GetLeaderAnimationAsset(who.getId()) : art.GetHeroAnimationAsset(who.getId());
        mModel.ShowFigure(figure, skin, mKingOrHero ? KingScale : HeroScale, new Vector2(0, mKingOrHero ? KingFeetY : HeroFeetY));
        // The description of a king's first skin tells how he strikes.
        kingsWay.Text = (who as LeaderData)?.GetSkins()?[0].GetDescription() ?? "";
        greatSkill.Text = (who as HeroData)?.GetSkills()?[0].GetName() ?? "";
        figures.setData(who);
        mRankBar.Show(who);
        mRankBar.fillColor = art.GetRarityColor(who.getRarity());
    }

    private void onButtonSelectClick()
    {
        if (selectedHero == null) return;
        var mode = Data.CurrentGameMode();
        if (mKingOrHero)
        {
            // The king has to be equipped before the game starts with this mode. A hero joins the
            // current mode, so there only the equipment is refreshed.
            mode.equipKing(selectedHero.getId());
            GameManager.instance?.startGame(mode);
            // Takes back the lock from SetCurrentMode before the panel closes.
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
