namespace Varrow.Workbench;

/// <summary>"milestone:24" shows what the player gets and hears when he reaches that stage. Take its picture at 8 seconds.</summary>
public sealed class JourneyScenes : SceneSet
{
    public JourneyScenes() => AddFor("milestone", static (world, stage) => BattleScreenScenes.Late(world, () =>
    {
        var goals = GameData.getInstance().challengeGroup;
        var shown = goals.GetMilestones().Find(milestone => milestone.GetName() == stage)!;
        foreach (var milestone in goals.GetBreakableMilestones())
            if (milestone != shown) milestone.Claim(-1);
        world.Delayed.After(2, () => MainPanel.instance!.PushPanelToTop(MilestonePopup.Template).Init([shown]));
    }));
}
