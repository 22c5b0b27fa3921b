namespace Varrow.Rules;

/// <summary>Which lessons the player has had.</summary>
public sealed class TutFlowsGroup : DataGroup
{
    public const int TUT_1_TAP = 10, TUT_2_UPGRADE = 20, TUT_3_RANK_UP = 30, TUT_4_BUILDING = 40, TUT_5_POWERUP = 50;
    public const int TUT_6_PRESTIGE = 60, TUT_7_ARTIFACT = 70, TUT_8_EQUIP_ITEM = 80, TUT_9_BLACKSMITH = 90, TUT_10_EVOLE_ITEM = 100;
    public const int TUT_11_EVOLE_HERO = 110, TUT_12_DUNGEON = 120, TUT_13_FREE_CHEST = 130, TUT_14_EQUIP_HERO = 140, TUT_15_PET = 150;

    /// <summary>Every lesson. What is missing here is never taught.</summary>
    public static readonly IReadOnlyList<int> All =
    [
        TUT_1_TAP, TUT_2_UPGRADE, TUT_3_RANK_UP, TUT_4_BUILDING, TUT_5_POWERUP, TUT_6_PRESTIGE, TUT_7_ARTIFACT, TUT_8_EQUIP_ITEM, TUT_9_BLACKSMITH,
        TUT_10_EVOLE_ITEM, TUT_12_DUNGEON, TUT_13_FREE_CHEST, TUT_14_EQUIP_HERO, TUT_15_PET,
    ];

    private readonly DataGroup mGroup;

    /// <summary>The game was saved before there were lessons.</summary>
    private bool isOlder;

    public TutFlowsGroup(int id) : base(id)
    {
        mGroup = addData(new DataGroup(0));
        // Nobody teaches the eleventh, but saved games hold it.
        foreach (var lesson in All.Append(TUT_11_EVOLE_HERO).Order()) mGroup.addData(new TutorialData(lesson));
    }

    /// <summary>Tells it each time, also when the player has had the lesson before.</summary>
    public void Finish(int pTutId)
    {
        if (GetTutorial(pTutId) is not { } lesson) return;
        lesson.SetComplete(true);
        TGame.raiseEvent(new TutorialFinishedEvent(pTutId));
    }

    /// <summary>What is no lesson has nothing left to teach.</summary>
    public bool IsFinished(int pTutId) => DevSetting.SkipLessons || GetTutorial(pTutId) is not { Completed: false };

    public TutorialData? GetTutorial(int pTutId) => mGroup.getDataById<TutorialData>(pTutId);
    public List<TutorialData> GetTutorialsCompleted() => [.. mGroup.getChildDatas().Cast<TutorialData>().Where(static lesson => lesson.Completed)];
    public void Reset(int pTutId) => GetTutorial(pTutId)?.resetData();

    public override void load()
    {
        isOlder = getDataSaver()!.getString(mGroup.getKey()!, "").Length == 0;
        base.load();
    }

    /// <summary>Nobody is taught what he has done for days.</summary>
    public override void postLoad()
    {
        base.postLoad();
        var game = GameData.getInstance();
        foreach (var lesson in isOlder ? PriorKnowledge.Of(game) : PriorKnowledge.FromJourneys(game)) GetTutorial(lesson)!.SetComplete(true);
    }
}
