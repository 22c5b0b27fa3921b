using System.Globalization;

namespace Varrow.Workbench;

/// <summary>The game from its start, with a new player, and the places where it is fought.</summary>
public sealed class BattleScenes : SceneSet
{
    private const int StagesPerSkillLevel = 10, Everybody = 5;

    public BattleScenes()
    {
        Add("game", GameStart.Begin);
        Add("game/first", BeginWithKing);
        Add("game/time-up", world => AfterStart(world, static () => TGame.raiseEvent(new TimeUpEvent())));
        Add("game/record", world => AfterStart(world, static () => TGame.raiseEvent(new NewRecordEvent(7))));
        Add("game/leap", world => AfterStart(world, () =>
        {
            var data = GameData.getInstance();
            data.leadersGroup.GetLeaders()[0].levelUpTo(9);
            data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, new BigNumberAlpha(1e9f));
            MainPanel.instance!.showUpgradePanel();
            world.Delayed.After(1, static () => MainPanel.instance!.UpgradeSkillPanel!.GetUpgradableHero()!.upgrade(false));
        }));
        AddFor("stage", (world, rest) => StartAt(world, rest, false));
        AddFor("fight", (world, rest) => StartAt(world, rest, true));
        foreach (var background in (Template<BackgroundController>[])[.. Backgrounds.Worlds, Backgrounds.Dungeon])
            Add("battle/" + background.Name, world => background.Create().setFollowCamera(world.Create("Camera").Add<OrthoCamera>()));
    }

    /// <summary>The game from its start, for a player who has chosen his first king.</summary>
    internal static void BeginWithKing(World world)
    {
        DevSetting.SkipLessons = true;
        GameStart.Begin(world);
        world.Delayed.When(() => world.FindSingleton<GameData>() != null, () => GameData.getInstance().CurrentGameMode().equipKing(IDs.LEADER_KING));
    }

    /// <summary>At the sixth second.</summary>
    private static void AfterStart(World world, Action act)
    {
        BeginWithKing(world);
        world.Delayed.When(static () => GameManager.instance?.isGameRunning() == true, () => world.Delayed.After(Math.Max(0, 6 - (float)world.Clock.Time), act));
    }

    /// <summary>What comes with the stages before is claimed, and today's gift, so that no popup hides the fight.</summary>
    internal static void GoTo(int stage)
    {
        var data = GameData.getInstance();
        foreach (var milestone in data.challengeGroup.GetMilestones())
            if (milestone.baseData.stage <= stage) milestone.Claim(-1);
        if (!data.checkinGroup.ClaimedRewardToday) data.checkinGroup.ClaimTodayReward();
        MainPanel.instance!.PopAllPanel();
        data.CurrentGameMode().CurrentStageData.matchInfo(1, stage, 0);
    }

    /// <summary>The first or the boss wave of a stage, after the splash, against heroes who know all their skills.</summary>
    /// <param name="rest">The stage, and after slashes the level of king and heroes, with which they may win else, and how many heroes there are.</param>
    internal static void StartAt(World world, string rest, bool hasBoss)
    {
        var numbers = Array.ConvertAll(rest.Split('/'), text => int.Parse(text, CultureInfo.InvariantCulture));
        var stage = numbers[0];
        var level = numbers.Length > 1 ? numbers[1] : Math.Max(1, stage * 2 / 3);
        BeginWithKing(world);
        world.Delayed.When(static () => GameManager.instance?.isGameRunning() == true, () => Fight(stage, level, hasBoss, numbers.Length > 2 ? numbers[2] : Everybody));
    }

    /// <summary>Sends another company into the battle that runs.</summary>
    internal static void Fight(int stage, int level, bool hasBoss, int heroes = Everybody)
    {
        var data = GameData.getInstance();
        var mode = data.CurrentGameMode();
        foreach (var hero in data.heroesGroup.mHeroesList)
        {
            hero.unlock();
            hero.levelUpTo(level);
            foreach (var skill in data.skillTreeGroup.GetSkills(hero.getId())!) skill.setLevel(Math.Min(stage / StagesPerSkillLevel, skill.getMaxLevel()));
        }
        for (var place = 0; place < Math.Min(heroes, mode.getTotalHeroCanEquip()); place++) mode.equipHero(place, (place * 3 + stage) % data.heroesGroup.mHeroesList.Count);
        data.leadersGroup.GetLeaders()[0].levelUpTo(level);
        GoTo(stage);
        if (hasBoss) mode.CurrentStageData.toBossWave();
        GameManager.instance!.resetGame(mode.CurrentStageData);
        AfterNews(MainPanel.instance!.World, static () => { });
    }

    /// <summary>What was reached is told first, then what it has opened: both are put away.</summary>
    internal static void AfterNews(World world, Action then)
    {
        world.Delayed.After(1.5f, static () => MainPanel.instance!.PopAllPanel());
        world.Delayed.After(3, () =>
        {
            MainPanel.instance!.PopAllPanel();
            then();
        });
    }
}
