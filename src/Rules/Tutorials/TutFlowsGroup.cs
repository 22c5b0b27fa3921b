namespace Varrow.Rules;

/// <summary>Which lessons the player has had.</summary>
public sealed class TutFlowsGroup : DataGroup
{
    public const int TUT_1_TAP = 10, TUT_2_UPGRADE = 20, TUT_3_RANK_UP = 30, TUT_4_BUILDING = 40, TUT_5_POWERUP = 50;
    public const int TUT_6_PRESTIGE = 60, TUT_7_ARTIFACT = 70, TUT_8_EQUIP_ITEM = 80, TUT_9_BLACKSMITH = 90, TUT_10_EVOLE_ITEM = 100;
    public const int TUT_11_EVOLE_HERO = 110, TUT_12_DUNGEON = 120, TUT_13_FREE_CHEST = 130, TUT_14_EQUIP_HERO = 140, TUT_15_PET = 150;

    private readonly DataGroup mGroup;

    /// <summary>The game was saved before there were lessons.</summary>
    private bool isOlder;

    public TutFlowsGroup(int id) : base(id)
    {
        mGroup = addData(new DataGroup(0));
        for (var lesson = TUT_1_TAP; lesson <= TUT_15_PET; lesson += 10) mGroup.addData(new TutorialData(lesson));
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
        if (!isOlder) return;
        foreach (var lesson in PriorKnowledge.Of(GameData.getInstance())) GetTutorial(lesson)!.SetComplete(true);
    }
}
