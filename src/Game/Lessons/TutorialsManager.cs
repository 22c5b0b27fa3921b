using System.Collections;

namespace Varrow.Game;

/// <summary>
/// Leads a new player. One lesson runs at a time, the others wait in their order. However one ends, the hole, the bubble, locked
/// panels and the standing battle end with it.
/// </summary>
public sealed partial class TutorialsManager : Component, IUpdate, ILateUpdate
{
    private const float SecondsBefore = 0.25f, SecondsAfter = 1.5f;

    /// <summary>Over the dark cover, and below the bubble.</summary>
    internal const int BlockOrder = 1001;
    internal const int MessageOrder = 1002;

    public static readonly Template<TutorialsManager> Template = new("Lessons", (item, manager) =>
    {
        item.MakeRect().Stretch();
        manager.shade = Kit.Area(item, Spot.Fill(), "Shade").Object.Add<Image>(i => (i.Tint, i.CatchesTouches) = (KitColors.Night.WithAlpha(0), false));
        manager.blockLayer = Kit.Area(item, Spot.Fill(), "Block").Object.Add<TouchArea>();
    });

    private readonly List<int> mWaitingTutorials = [];
    private readonly List<TutorialController> mTutorials = [];
    private readonly HashSet<int> begun = [], triedAgain = [], putOff = [];
    private bool mIsShowing, mRegsiteredEvents, isAbandoned;
    private double taughtAt = double.NegativeInfinity;

    /// <summary>When a lesson that leads home could have begun. It may still wait until the player has spent his gold.</summary>
    private double? dueAt;

    /// <summary>The lesson that the player has asked for.</summary>
    private int? hurried;

    /// <summary>Told the lesson.</summary>
    public Action<int>? onTutorialRun, onTutorialStop;

    /// <summary>While it is there, nothing can be pressed.</summary>
    public TouchArea blockLayer = null!;

    public static TutorialsManager? Instance => World.Current.FindSingleton<TutorialsManager>();

    /// <summary>A lesson runs or is about to begin.</summary>
    public static bool IsShowing => Instance is { mIsShowing: true } it && (it.IsLeading || !it.IsResting);

    /// <summary>A lesson runs.</summary>
    public bool IsLeading => mTutorials.Exists(static lesson => lesson.showing);

    private static TutFlowsGroup Records => GameData.getInstance().tutFlowsGroup;

    public void Init()
    {
        if (!mRegsiteredEvents) Listen();
        mRegsiteredEvents = true;
        mWaitingTutorials.Clear();
        mTutorials.Clear();
        mTutorials.AddRange(TutFlowsGroup.All.Select(CreateSteps));
    }

    /// <summary>What was stopped goes on.</summary>
    public void Ready() => BeginToShow();

    /// <summary>Another save was loaded: its player may know other things.</summary>
    public void ReInit()
    {
        StopAllTutorials();
        mWaitingTutorials.Clear();
        putOff.Clear();
        CheckAtNextBattle();
    }

    public static bool IsFinished(int pId) => Records.IsFinished(pId);

    /// <summary>The player has had the lesson or its beginning: its buttons are his from now on.</summary>
    public bool HasBegun(int id) => IsFinished(id) || begun.Contains(id);

    /// <summary>The lesson comes when its turn has come, unless the player has had it.</summary>
    public void ActiveTutorial(int pId)
    {
        if (mWaitingTutorials.Contains(pId) || IsFinished(Find(pId).id)) return;
        Debug.Log($"Active Tutorial {NumberText.Of(pId)}");
        mWaitingTutorials.Add(pId);
        BeginToShow();
    }

    /// <summary>The player presses what a waiting lesson is about to show: it comes now, before all others, and that press counts.</summary>
    public void Hurry(int id)
    {
        if (IsLeading || Data.CurrentGameMode().getGameId() != IDs.MODE_NORMAL) return;
        if (GameManager.instance?.isGameState(GAME_STATE.PRESTIGE) == true) return;     // the way home waits for nobody
        if (!mWaitingTutorials.Remove(id)) return;
        StopRoutines();
        mWaitingTutorials.Insert(0, id);
        (hurried, press.IsCaught) = (id, true);
        StartRoutine(IEShowTutorial());
    }

    public TutorialController? GetTutorial(int pId) => mTutorials.Find(lesson => lesson.id == pId);

    /// <summary>The lesson that is broken off comes again with the next one.</summary>
    public void StopAllTutorials()
    {
        if (!mIsShowing) return;
        StopRoutines();
        CleanUp(leavesMessage: false);
        mTutorials.ForEach(static lesson => lesson.showing = false);
        mIsShowing = false;
    }

    /// <summary>The running lesson cannot go on. It has one more chance.</summary>
    public void Abandon() => isAbandoned = true;

    public void Update(float delta) => NotePress();
    public void LateUpdate(float delta) => Shade();

    protected override void OnCreate()
    {
        if (World.ClaimSingleton(this)) blockLayer.SetActive(false);
    }

    protected override void OnDestroy() => World.LeaveSingleton(this);

    /// <summary>Also asked about lessons that are not due yet: one that was forgotten in the list shows at once.</summary>
    private TutorialController Find(int lesson) => GetTutorial(lesson) ?? throw new ArgumentException($"Lesson {lesson} is missing in TutFlowsGroup.All.");

    private static TutorialController CreateSteps(int lesson) => lesson switch
    {
        TutFlowsGroup.TUT_1_TAP => new TutorialTap(lesson),
        TutFlowsGroup.TUT_2_UPGRADE => new TutorialUpgrade(lesson),
        TutFlowsGroup.TUT_3_RANK_UP => new TutorialRankUp(lesson),
        TutFlowsGroup.TUT_4_BUILDING => new TutorialBuilding(lesson),
        TutFlowsGroup.TUT_5_POWERUP => new TutorialPowerUp(lesson),
        TutFlowsGroup.TUT_6_PRESTIGE => new TutorialPrestige(lesson),
        TutFlowsGroup.TUT_7_ARTIFACT => new TutorialArtifact(lesson),
        TutFlowsGroup.TUT_8_EQUIP_ITEM => new TutorialEquipItem(lesson),
        TutFlowsGroup.TUT_9_BLACKSMITH => new TutorialBlacksmith(lesson),
        TutFlowsGroup.TUT_10_EVOLE_ITEM => new TutorialEvoleItem(lesson),
        TutFlowsGroup.TUT_12_DUNGEON => new TutorialDungeonMode(lesson),
        TutFlowsGroup.TUT_13_FREE_CHEST => new TutorialFreeChest(lesson),
        TutFlowsGroup.TUT_14_EQUIP_HERO => new TutorialEquipHero(lesson),
        TutFlowsGroup.TUT_15_PET => new TutorialPet(lesson),
        _ => throw new ArgumentException($"Lesson {lesson} has no steps."),
    };

    /// <summary>The lesson that ends here has announced it: it comes before all others.</summary>
    private void GoOnWith(int lesson)
    {
        ActiveTutorial(lesson);
        if (mWaitingTutorials.Remove(lesson)) mWaitingTutorials.Insert(0, lesson);
    }

    private void BeginToShow()
    {
        if (!mIsShowing && mWaitingTutorials.Count > 0) StartRoutine(IEShowTutorial());
    }

    private IEnumerator IEShowTutorial()
    {
        mIsShowing = true;
        yield return Wait.Until(static () => MainPanel.instance is { Initialized: true });
        while (mWaitingTutorials.Count > 0)
        {
            var id = mWaitingTutorials[0];
            (isAbandoned, dueAt) = (false, null);
            if (!IsFinished(id))
            {
                if (id != hurried) yield return Wait.Seconds(SecondsBefore);
                var lesson = Find(id);
                if (lesson.LeadsHome)
                {
                    yield return Wait.Until(() => WaitsForNobody(lesson) || IsGoodMoment(lesson));
                    dueAt = World.Clock.UnscaledTime;
                }
                yield return Wait.Until(() => WaitsForNobody(lesson) || !IsResting && IsGoodMoment(lesson));
                if (lesson.CanBegin) yield return Show(lesson);
                else putOff.Add(id);
            }
            mWaitingTutorials.Remove(id);
            if (isAbandoned && !IsFinished(id) && triedAgain.Add(id)) mWaitingTutorials.Add(id);
        }
        mIsShowing = false;
    }

    private IEnumerator Show(TutorialController lesson)
    {
        lesson.showing = true;
        begun.Add(lesson.id);
        onTutorialRun?.Invoke(lesson.id);
        var steps = StartRoutine(lesson.IEShow());
        while (!steps.IsDone && !isAbandoned) yield return null;
        steps.Stop();
        CleanUp(leavesMessage: IsFinished(lesson.id));
        onTutorialStop?.Invoke(lesson.id);
        lesson.showing = false;
        if (IsFinished(lesson.id)) taughtAt = World.Clock.UnscaledTime;
        yield return Wait.Seconds(SecondsAfter);
    }

    /// <summary>The player has asked for it, or it is put off.</summary>
    private bool WaitsForNobody(TutorialController lesson) => lesson.id == hurried || !lesson.CanBegin;

    /// <summary>Nothing else has the player's attention: no boss, no question, no gifts, no screen that the player has opened, no dungeon that cost a ticket.</summary>
    private static bool IsGoodMoment(TutorialController lesson)
    {
        var main = MainPanel.instance!;
        if (TransitionFXController.Instance is { Transiting: true } || main.IsBusy() || main.IsAsking || BattleNews.IsTelling) return false;
        if (main.InHome) return main.GetHighestPanel() is var screen && (screen is BuildingPanel || screen == lesson.Screen);
        return !main.IsActive && !main.IsChoosingPowerUp && Data.CurrentGameMode().getGameId() == IDs.MODE_NORMAL && GameManager.instance is { } battle && battle.isGameRunning()
            && (lesson.WaitsForKing ? IsKingInSight() : battle.getMyTower(GameCharacterType.ALLIES) != null)
            && !battle.getAliveEnemies().Exists(static enemy => enemy.getData()?.isBoss() == true);
    }

    /// <param name="leavesMessage">The lesson's last words, which the player closes himself.</param>
    private void CleanUp(bool leavesMessage)
    {
        StopFocusing();
        words = null;
        hurried = null;
        if (!leavesMessage) HideMessage();
        blockLayer.SetActive(false);
        while (mCurrentLockedPanels.Count > 0) UnlockPanel(mCurrentLockedPanels[0]);
        PauseBattle(false);
    }
}
