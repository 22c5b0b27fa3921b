/*
 * Ends a dungeon battle: it gives out the rewards, shows victory or defeat, and offers the way
 * home, a replay or the next floor. Init takes the result, collects the rewards, refreshes and
 * starts the celebration, in that order. ShowData switches between two scenes in one window and
 * can run again without giving anything twice. Replay and next floor each cost a ticket and meet
 * in Restart, which clears the panels and starts the battle with the current mode.
 */
using System.Collections;
using System.Numerics;

namespace Varrow.Game;

/// <summary>The end of a dungeon battle: what was won, and three ways on.</summary>
public sealed class BattleResultPopup : MyVarrowBasePanel
{
    private const int Ticket = 1, MostRewards = 3;
    private const float TileSide = 134, ButtonGap = 24, PulseSeconds = 0.4f, SecondsBetweenPulses = 0.2f;

    private static readonly Vector2 WonSize = new(1120, 800), LostSize = new(1120, 640);

    public static readonly PanelTemplate<BattleResultPopup> Template = new("BattleResultPopup");

    private static readonly Template<RewardDisplay> TileTemplate = RewardDisplay.Template(TileSide);

    private readonly RewardDisplay[] mImgRewards = new RewardDisplay[MostRewards];
    private SkeletonGraphic mWinAnim = null!, mLoseAnim = null!;
    private SceneObject won = null!, lost = null!;
    private RectArea buttons = null!;
    private int mMode;
    private BattleData? mBattleData;
    private float mProgress;
    private List<RewardInfo> mRewards = [];

    public ExtButton mBtnBackHome { get; private set; } = null!;
    public BuyButtonTMP mBtnReplay { get; private set; } = null!;
    public BuyButtonTMP mBtnGoToLevel { get; private set; } = null!;

    protected override bool HasData => mBattleData != null;

    private static BattleGroup Battles => GameData.getInstance().arenaGroup;
    private static GameModeData Mode => GameData.getInstance().CurrentGameMode();
    /// <summary>
    /// Looked up at each use. A battle that is not a DungeonData is handed on as null.
    /// </summary>
    private DungeonData? NextLevel => Battles.GetNextDungeon(mBattleData as DungeonData);
    /// <summary>
    /// Only the whole floor counts: 0.99 is still a defeat.
    /// </summary>
    private bool IsWon => mProgress >= 1;

    /// <summary>Also gives what was won, so it is called once for each battle.</summary>
    /// <param name="pProgress">The part of the floor that was won.</param>
    public void Init(int pMode, BattleData pLevel, float pProgress, bool pFirstTime)
    {
        (mMode, mBattleData, mProgress) = (pMode, pLevel, pProgress);
        // Giving happens here and not in ShowData, which may run more than once. A defeat gets an
        // empty list, which also clears the tiles of an earlier victory.
        mRewards = IsWon ? LogicGeneral.CollectRewards(pLevel.GetRewards(pFirstTime).ConvertAll(static row => new RewardInfo(row))) : [];
        SoundManager.instance.PlaySFX(IsWon ? SoundIDs.SOUND_BATTLE_VICTORY : SoundIDs.SOUND_BATTLE_DEFEAT, false);
        Refresh();
        // After the refresh, because Celebrate passes over the tiles that are not active.
        StartRoutine(Celebrate());
    }

    protected override void Build()
    {
        onlyButtonsClose = comesUnasked = true;
        window = Kit.Popup(Object, new Spot(0, -40, WonSize.X, WonSize.Y), hasClose: false);
        window.Title.ShowPlate(false);
        var root = window.Object;
        won = Kit.Area(root, Spot.Fill(), "Won").Object;
        Kit.Picture(won, new Spot(0, 117, 1012, 322), IDs.RARITY_LEGENDARY, hasMeadow: true);
        mWinAnim = Finale(won, -44, "battle_won", Localization.ID.VICTORY);
        var field = new Spot(0, -138, 1012, 156);
        Kit.Field(won, field);
        LocalizedLabel.Put(Kit.Words(won, new Spot(-351, -138, 250, 44), "", 34), Localization.ID.REWARDS);
        var row = Kit.Line(won, field, 18, Align.Center);
        // The tiles are made once and reused; ShowData hides those without a reward.
        for (var i = 0; i < MostRewards; i++)
        {
            mImgRewards[i] = TileTemplate.Create(row);
            Kit.Check(mImgRewards[i].Object, TileSide / 2 - 8, TileSide / 2 - 8);
        }

        lost = Kit.Area(root, Spot.Fill(), "Lost").Object;
        Kit.Scenery(lost, new Spot(0, 46, 1012, 320), "defeat_scene");
        mLoseAnim = Finale(lost, -115, "battle_lost", Localization.ID.DEFEAT);

        buttons = Kit.Area(root, new Spot(0, 0, 1012, 104), "Buttons");
        // The buttons share 1012 units: 236 for home and a gap of 24 leave 752, and two ways with
        // a gap between them get 364 each.
        var places = new Row(new Spot(0, 0, 1012, 104), ButtonGap);
        mBtnBackHome = Kit.BareButton<ExtButton>(buttons.Object, places.Next(236), ButtonColor.Blue, out var face);
        var ways = places.Share(2);
        Kit.Icon(face, new Spot(-70, 2, 58, 58), "icon_home");
        LocalizedLabel.Put(Kit.Text(face, new Spot(32, 0, 130, 70), "", 32), Localization.ID.HOME);
        mBtnBackHome.Clicked += onBtnBackHomePressed;
        mBtnReplay = Captions.PriceButton(buttons.Object, ways[0], Localization.ID.AGAIN, "iconBigTicket");
        mBtnReplay.Clicked += onBtnReplayPressed;
        mBtnGoToLevel = Captions.PriceButton(buttons.Object, ways[1], Localization.ID.NEXT, "iconBigTicket");
        mBtnGoToLevel.Clicked += onBtnGoToLevelPressed;
        answers = [mBtnBackHome, mBtnReplay, mBtnGoToLevel];
        Watch<TicketChangedEvent>();
    }

    protected override void ShowData()
    {
        // The defeat has no row of rewards, so its window is 160 units lower.
        window!.Resize(IsWon ? WonSize : LostSize);
        won.SetActive(IsWon);
        lost.SetActive(!IsWon);
        var hasNext = NextLevel != null;
        mBtnGoToLevel.SetActive(hasNext);
        // Without a next floor the last button is gone, and the row moves right by half of its
        // width and gap, (364 + 24) / 2 = 194, so that the other two stand in the middle. The
        // height follows the size of the window.
        buttons.AnchoredPosition = new Vector2(hasNext ? 0 : (mBtnGoToLevel.Rect.Width + ButtonGap) / 2, IsWon ? -322 : -260);
        for (var i = 0; i < MostRewards; i++)
        {
            mImgRewards[i].SetActive(i < mRewards.Count);
            if (i < mRewards.Count) mImgRewards[i].Init(mRewards[i]);
        }
        var ticket = GeneralSetting.instance.GetTicketIcon(mMode, true);
        // Replay and next floor cost the same ticket, so one answer serves both buttons.
        var canPay = Battles.CanPayTicket(mMode, Ticket);
        mBtnReplay.SetPrice(NumberText.Of(Ticket), canPay, ticket);
        mBtnGoToLevel.SetPrice(NumberText.Of(Ticket), canPay, ticket);
        ShowWhetherItAnswers();
    }

    /// <summary>The ribbon slams down, and the gifts jump one after the other.</summary>
    private IEnumerator Celebrate()
    {
        var figures = IsWon ? mWinAnim : mLoseAnim;
        figures.Tracks.Set(0, "Appear", false);
        // Waits in the queue until the entrance has played, then repeats.
        figures.Tracks.Queue(0, "Loop", true);
        foreach (var tile in mImgRewards)
        {
            // After a defeat each tile is inactive, so nothing pulses.
            if (!tile.Object.IsActive) continue;
            LeanFX.instance.BubbleLight(tile.Object, PulseSeconds);
            // A pulse takes 0.4 seconds and the next begins after 0.2, so neighbours overlap. Real
            // seconds keep the rhythm free of the game clock.
            yield return Wait.RealSeconds(SecondsBetweenPulses);
        }
    }

    /// <summary>The same heroes try again.</summary>
    private void onBtnReplayPressed()
    {
        // Payment comes first: if it fails, the popup stays and the battle is not reset.
        if (!Battles.PayTicket(mMode, Ticket)) return;
        Mode.resetGame(true);
        Restart();
    }

    /// <summary>Also after a defeat, though the gate keeps the next floor locked. King and heroes are chosen anew.</summary>
    private void onBtnGoToLevelPressed()
    {
        // The ticket is the last condition on purpose of order: it is not spent when the mode is
        // no dungeon or there is no next floor.
        if (Mode is not DungeonGameMode dungeon || NextLevel is not { } next || !Battles.PayTicket(mMode, Ticket)) return;
        // The mode must point to the new floor before Restart, which starts whatever the current
        // mode holds.
        dungeon.goOnTo(next);
        Restart();
    }

    private void onBtnBackHomePressed()
    {
        // Closes itself before the scene changes.
        Close();
        GameBattleInit.instance!.backToHomeScene();
    }

    /// <summary>What was open when the last fight ended must not lie over the next.</summary>
    private static void Restart()
    {
        // Takes this popup away too, since it is one of the open panels. The battle starts last,
        // on a clear stage.
        MainPanel.instance!.PopAllPanel();
        MainPanel.instance.HidePowerUpWidget();
        GameManager.instance!.startGame(Mode);
    }

    /// <summary>Figures with the ribbon, on which the title rides.</summary>
    private static SkeletonGraphic Finale(SceneObject parent, float y, string name, Localization.ID title)
    {
        var figures = Kit.Figure(parent, 0, y, name, animation: "");
        var words = Kit.Text(parent, new Spot(0, 0, 380, 80), "", 66).Says(title);
        // Ties the words to the bone named title, in place, size and turn, so they follow the
        // ribbon through entrance and loop. Both figures need a bone of that name.
        words.Object.Add<BoneFollower>(f =>
        {
            f.Skeleton = figures;
            f.Bone = "title";
            f.FollowsScale = f.FollowsRotation = true;
        });
        return figures;
    }
}
