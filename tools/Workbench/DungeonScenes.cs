/*
 * Prepares scenes of the battle gate and the dungeon on top of a late game. AtHome is the common
 * path: it claims milestones, returns home, waits and then hands the main panel to the scene's own
 * action. Those actions open panels through OpenFloors or Fight, or show a result popup directly
 * with made-up values. Many steps are delayed, since they press things that appear only after a
 * panel has been opened.
 */
namespace Varrow.Workbench;

/// <summary>The battle gate at home, the floors behind it, and how a floor ends.</summary>
public sealed class DungeonScenes : SceneSet
{
    public DungeonScenes()
    {
        AtHome("gate", false, static main => main.ShowBattleGatePanel());
        AtHome("gate/info", false, static main =>
        {
            main.ShowBattleGatePanel();
            main.BattleGatePanel!.ShowModeInfo(IDs.MODE_DUNGEON);
        });
        AtHome("gate/open", true, static main => main.ShowBattleGatePanel());
        AtHome("dungeon", true, static main => OpenFloors(main));
        AtHome("dungeon/rules", true, static main =>
        {
            OpenFloors(main);
            // The fifth floor's rules. The wait comes first because the floor entries are looked
            // up in a panel that was opened just now.
            main.World.Delayed.After(0.5f, () => main.BattleGatePanel!.BattleModePanel!.Object.FindComponentsInChildren<DungeonLevelShow>()[4].ShowRules());
        });
        AtHome("dungeon/tickets", true, static main =>
        {
            OpenFloors(main);
            // Paid before the popup is opened, so that it opens on the reduced number of tickets.
            GameData.getInstance().arenaGroup.PayTicket(IDs.MODE_DUNGEON, 3);
            main.ShowBattleTicketPopup(IDs.MODE_DUNGEON);
        });
        AtHome("dungeon/fight", true, Fight);
        AtHome("dungeon/powerups", true, static main =>
        {
            Fight(main);
            foreach (var id in (int[])[IDs.POWER_UPS_FREEZE_TIME, IDs.POWER_UPS_FAST_COOLDOWN]) GameData.getInstance().shopItemGroup.UnlockPowerUp(id);
            // Both power-ups are unlocked, but just this one is added to the stock.
            GameData.getInstance().shopItemGroup.AddPowerUp(IDs.POWER_UPS_FREEZE_TIME, 1);
            main.World.Delayed.After(7, static () => UIControlHUD.instance!.BtnPowerUp.Click());
        });
        AtHome("dungeon/won", true, static main => main.ShowBattleResultPopup(IDs.MODE_DUNGEON, Floor(3), 1, true));
        AtHome("dungeon/won-last", true, static main => main.ShowBattleResultPopup(IDs.MODE_DUNGEON, GameData.getInstance().arenaGroup.GetDungeonLevels()[^1], 1, true));
        AtHome("dungeon/lost", true, static main => main.ShowBattleResultPopup(IDs.MODE_DUNGEON, Floor(3), 0.3f, true));
    }

    /// <summary>In the middle of the fight.</summary>
    private static void Fight(MainPanel main)
    {
        OpenFloors(main);
        main.BattleGatePanel!.BattleModePanel!.GetFirstLevel()!.BtnEnter.Click();
        // The choice of heroes is confirmed once its panel has stopped moving. The panel is looked
        // up anew at each check, as it need not exist when the wait begins.
        main.World.Delayed.When(static () => MainPanel.instance!.SelectCharacterPanel is { IsShowing: true, IsTransiting: false }, static () => MainPanel.instance!.SelectCharacterPanel!.BtnSelect.Click());
    }

    private static DungeonData Floor(int id) => GameData.getInstance().arenaGroup.GetDungeon(id)!;

    private static void OpenFloors(MainPanel main)
    {
        // Floors 0 to 3 are completed before the panels open, so the floor with id 4 is the first
        // one not completed here.
        for (var i = 0; i < 4; i++) Floor(i).SetCompleted();
        main.ShowBattleGatePanel();
        main.BattleGatePanel!.ShowModePanel(IDs.MODE_DUNGEON);
    }

    private void AtHome(string name, bool isUnlocked, Action<MainPanel> open) => Add(name, world => BattleScreenScenes.Late(world, () =>
    {
        var data = GameData.getInstance();
        // A locked scene claims all breakable milestones but the one whose reward is the dungeon,
        // which keeps the mode shut while the rest of the progress matches the open scenes.
        foreach (var milestone in data.challengeGroup.GetBreakableMilestones())
            if (isUnlocked || milestone.baseData is not { rewardType: IDs.REWARD_TYPE_UNLOCK_FEATURE, rewardId: IDs.FEATURE_DUNGEON_MODE }) milestone.Claim(-1);
        GameBattleInit.instance!.backToHomeScene();
        world.Delayed.After(2, () => open(MainPanel.instance!));
    }));
}
