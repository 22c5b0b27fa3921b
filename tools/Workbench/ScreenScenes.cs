/*
 * Registers the screens that open over a battle: choosing a king or hero, upgrades, the way home,
 * and the gains made while away. Apart from the first, each goes through Open, which waits for a
 * late battle and then passes the main panel to the scene's action. The action first changes the
 * game's data, then opens the screen, so that the screen finds the data ready. Learned and
 * ClaimReached hold preparations that several scenes share.
 */
namespace Varrow.Workbench;

/// <summary>The screens of the running game, over a late battle.</summary>
public sealed class ScreenScenes : SceneSet
{
    public ScreenScenes()
    {
        Add("pick/first", GameStart.Begin);
        Open("pick/king", main =>
        {
            // Every king is unlocked, so that the princess can be selected. The panel is shown
            // before its SelectCharacterPanel is used.
            foreach (var king in GameData.getInstance().leadersGroup.GetLeaders()) GameData.getInstance().leadersGroup.UnlockLeader(king.getId());
            main.ShowSelectKingPanel();
            main.SelectCharacterPanel!.SelectHero(GameData.getInstance().leadersGroup.GetLeader(IDs.LEADER_PRINCESS)!);
        });
        Open("pick/hero", main => main.ShowSelectHeroPanel());
        Open("pick/nobody", main =>
        {
            // Every hero is equipped, so that none is left to choose.
            foreach (var hero in GameData.getInstance().heroesGroup.mHeroesList) GameData.getInstance().CurrentGameMode().equipHero(hero.getId());
            main.ShowSelectHeroPanel();
        });
        Open("upgrade", main => main.showUpgradePanel());
        Open("upgrade/late", main =>
        {
            foreach (var hero in GameData.getInstance().heroesGroup.mHeroesList) hero.levelUpTo(600);
            main.showUpgradePanel();
        });
        Open("upgrade/skills", main => main.showUpgradeSkillPanel(Learned(IDs.HERO_KNIGHT)));
        Open("upgrade/skill", main =>
        {
            main.showUpgradeSkillPanel(Learned(IDs.HERO_KNIGHT));
            main.showUpgradeSkillDetailPanel(main.Object.FindComponentInChildren<UpgradeSkillButton>()!);
        });
        Open("upgrade/skill-missing", main =>
        {
            main.showUpgradeSkillPanel(Learned(IDs.HERO_KNIGHT));
            var skills = main.Object.FindComponentsInChildren<UpgradeSkillButton>();
            // Takes the first skill that is not unlocked. A button without data gives null, which
            // is not false, so it is passed over. Learned must leave at least one skill locked, or
            // First throws.
            main.showUpgradeSkillDetailPanel(skills.First(static skill => skill.getData()?.IsUnlock() == false));
        });
        Open("prestige", main =>
        {
            GameData.getInstance().currencyGroup.addGem(500);
            GameData.getInstance().currencyGroup.addHoly(3180);
            ClaimReached();
            main.showGoHomePanel();
        });
        Open("prestige/far", main =>
        {
            // The jump comes before the claim, so that the milestones on the way to the new stage
            // are claimed too.
            GameData.getInstance().CurrentGameMode().CurrentStageData.jumpStage(675);
            ClaimReached();
            main.showGoHomePanel();
        });
        Open("prestige/early", main =>
        {
            GameData.getInstance().CurrentGameMode().CurrentStageData.matchInfo(1, 12, 0);
            main.showGoHomePanel();
        });
        Open("prestige/lab-closed", main =>
        {
            ClaimReached();
            var buildings = GameData.getInstance().buildingGroup;
            // All buildings get their highest rank, then the lab goes one back. It receives the
            // bricks for exactly this step and takes it through Upgrade, as in a game.
            foreach (var building in buildings.GetBuildings()) building.rank = building.HighestRank;
            var lab = buildings.magicLabData;
            lab.rank--;
            GameData.getInstance().currencyGroup.addBrick(lab.GetUpgradeCost());
            lab.Upgrade();
            main.showGoHomePanel();
        });
        Open("prestige/gone", main =>
        {
            main.showGoHomePanel();
            // The button is clicked half a second after the panel has opened.
            main.World.Delayed.After(0.5f, () => main.GoHomePanel!.btnGoHome.Click());
        });
        // Nothing is opened: the scene is the late battle as it stands.
        Open("milestones", static _ => { });
        Open("offline", main => main.ShowOfflinePopup(new BigNumberAlpha(1240000), 0));
        Open("offline/video", main =>
        {
            // Must be in place before the popup opens, so that the popup finds a video ready.
            main.World.SetSingleton<AdsHelper>(new AlwaysReady());
            main.ShowOfflinePopup(new BigNumberAlpha(1240000), 12);
        });
        Open("offline/leave", main =>
        {
            main.ShowOfflinePopup(new BigNumberAlpha(1240000), 0);
            // Both delays count from the opening of the popup, so the second click comes 1.5 s
            // after the first. By then the intermission panel has to be there.
            main.World.Delayed.After(1.5f, () => main.OfflinePopup!.BtnDoubleOk.Click());
            main.World.Delayed.After(3, () => main.IntermissionPanel!.BtnSkip.Click());
        });
    }

    private sealed class AlwaysReady : AdsHelper
    {
        public override bool IsVideoRewardedAdReady(RewardedAdNetwork network) => true;
    }

    private static void ClaimReached()
    {
        // Claims the milestones that can be broken at this moment, so it has to follow whatever
        // changes the stage.
        foreach (var milestone in GameData.getInstance().challengeGroup.GetBreakableMilestones()) milestone.Claim(-1);
    }

    private void Open(string name, Action<MainPanel> open) => Add(name, world => BattleScreenScenes.Late(world, () => open(MainPanel.instance!)));

    /// <summary>A hero some way into the tree.</summary>
    private static HeroData Learned(int id)
    {
        // The tavern's rank, the crystals and the cards come first, as the hero is then ranked up
        // for as long as CanRankUp allows.
        var hero = GameData.getInstance().heroesGroup.getHero(id)!;
        GameData.getInstance().buildingGroup.tavernData.rank = 8;
        GameData.getInstance().currencyGroup.addCrystal(100000);
        hero.collectCard(100000);
        while (hero.CanRankUp()) hero.RankUp();
        // Goes round all skills three times instead of raising each by three at once, so a skill
        // that could not rise in one round is tried again after the others have risen.
        for (var round = 0; round < 3; round++)
            foreach (var skill in hero.GetSkills()!) skill.levelUp();
        return hero;
    }
}
