/*
 * Registers scenes that open the home tower at one building, with ranks and funds set so that a
 * wanted state shows. Each name goes through Home, which waits for the late battle screen, writes
 * the game data, moves to the home scene and focuses the building. An optional action follows one
 * second later and clicks, upgrades or feeds input. HomeBenchmark looks up one of these scenes by
 * its name.
 */
namespace Varrow.Workbench;

/// <summary>The tower at home, floor by floor and in each of its states.</summary>
public sealed class HomeScenes : SceneSet
{
    private static readonly (string Name, int Id)[] Floors =
    [
        ("castle", IDs.BUILDING_THRONE), ("tavern", IDs.BUILDING_TAVERN), ("lab", IDs.BUILDING_MAGIC_LAB), ("smithy", IDs.BUILDING_BLACKSMITH), ("mine", IDs.BUILDING_MINE),
    ];

    public HomeScenes()
    {
        Home("home/scroll", IDs.BUILDING_THRONE, 20, static (panel, _) => Scroll(panel.World));
        Home("home/roof", IDs.BUILDING_THRONE, 6, static (panel, _) => PullDown(panel.World));
        Home("home/jokes", IDs.BUILDING_THRONE, 6, static (panel, _) =>
        {
            // Parts without a tap button are left out first, as the index 0 would fail on their
            // empty list.
            foreach (var part in panel.CurrentBuilding!.GetBuildingAssets().Where(static part => part.btnTaps.Count > 0)) part.btnTaps[0].Click();
        });
        Home("home/mine/loads", IDs.BUILDING_MINE, 6, static (_, _) => FillLoads());
        Home("home/mine/collect", IDs.BUILDING_MINE, 6, static (panel, _) =>
        {
            FillLoads();
            // The loads fill one second after the arrival and are collected another second later,
            // so both states can be seen.
            panel.World.Delayed.After(1, panel.GetMineView.CollectAll);
        });
        Home("home/mine/info/busy", IDs.BUILDING_MINE, 3, static (panel, _) =>
        {
            // Another building is put to work before the panel opens, so the mine's info is shown
            // while the lab is being upgraded.
            GameData.getInstance().buildingGroup.magicLabData.Upgrade();
            panel.BtnInfo.Click();
        });
        Home("home/tavern/info/poor", IDs.BUILDING_TAVERN, 3, static (panel, _) =>
        {
            // Home has just given 18400 bricks, so they must be taken away here, before the info
            // opens.
            GameData.getInstance().currencyGroup.ClearCurrency(IDs.CURRENCY_BRICK);
            panel.BtnInfo.Click();
        });
        // A new entry in Floors gets the whole set of states. The third argument is the rank
        // before the action runs, so 0 is the locked state and 20 is cut down to the highest rank.
        foreach (var (name, id) in Floors)
        {
            Home($"home/{name}", id, 6);
            Home($"home/{name}/new", id, 1);
            Home($"home/{name}/full", id, 20);
            Home($"home/{name}/locked", id, 0);
            Home($"home/{name}/built", id, 6, static (_, building) => building.Upgrade());
            Home($"home/{name}/done", id, 4, static (panel, building) => Finish(panel, building));
            // Does the same as "done", but starts from rank 6 in place of 4.
            Home($"home/{name}/flash", id, 6, static (panel, building) => Finish(panel, building));
            // In a series from 9.6 on: how the scaffold comes down.
            Home($"home/{name}/info", id, 3, static (panel, _) => panel.BtnInfo.Click());
            Home($"home/{name}/info/built", id, 3, static (panel, building) =>
            {
                building.Upgrade();
                panel.BtnInfo.Click();
            });
            Home($"home/{name}/info/max", id, 20, static (panel, _) => panel.BtnInfo.Click());
            Home($"home/{name}/info/locked", id, 0, static (panel, _) => panel.BtnInfo.Click());
        }
    }

    /// <summary>One floor down every two seconds, up again from the mine.</summary>
    private static void Scroll(World world)
    {
        // Counts on over all turns: 0 to 3 go one way, 4 to 7 the other, then it repeats. Four
        // steps join the five floors.
        var turns = 0;
        Turn();

        void Turn()
        {
            world.Input.ReportPointer(world.Input.ScreenSize / 2);
            world.Input.ReportWheel(turns++ % 8 < 4 ? -1 : 1);
            // Turn schedules itself again without an end, so the scene scrolls as long as its
            // world runs.
            world.Delayed.After(2, Turn);
        }
    }

    /// <summary>As far as it goes, and held there.</summary>
    private static void PullDown(World world)
    {
        // Y grows upwards, so the press lands near the top edge and the pull goes down from there.
        var at = world.Input.ScreenSize * new System.Numerics.Vector2(0.5f, 0.9f);
        world.Input.ReportPress(at);
        Pull();

        void Pull()
        {
            // The captured position moves by 20 each time until it reaches the bottom. From 972,
            // on a screen 1080 high, that takes 49 moves. No release is reported, which keeps the
            // tower pulled.
            world.Input.ReportMove(at -= new System.Numerics.Vector2(0, 20));
            if (at.Y > 0) world.Delayed.After(0.01f, Pull);
        }
    }

    private static void FillLoads()
    {
        // Gives each miner almost 28 hours of work at once. Children that are no TimerTask are
        // passed over.
        foreach (var miner in GameData.getInstance().buildingGroup.mineData.getChildDatas().OfType<TimerTask>()) miner.passSeconds(100_000);
    }

    private static void Finish(BuildingPanel panel, BuildingData building)
    {
        building.Upgrade();
        // The upgrade runs for 0.6 seconds before it is finished, so the change from building to
        // built happens on screen.
        panel.World.Delayed.After(0.6f, () => building.InstantFinish());
    }

    /// <param name="then">One second after the arrival.</param>
    private void Home(string name, int id, int rank, Action<BuildingPanel, BuildingData>? then = null) => Add(name, world => BattleScreenScenes.Late(world, () =>
    {
        // The data must be complete before backToHomeScene below, since the home scene is opened
        // on these ranks and funds.
        var data = GameData.getInstance();
        data.currencyGroup.addGem(13200);
        data.currencyGroup.addBrick(18400);
        data.shopItemGroup.UnlockFeature();
        data.casinoGroup.UnlockFeature();
        data.arenaGroup.UnlockMode(IDs.MODE_DUNGEON);
        data.checkinGroup.UnlockFeature();
        data.checkinGroup.ClaimTodayReward();
        // The other buildings stand four ranks above the shown one, within their own limits, and
        // the rooftop stays at 0. At rank 6 the others get 10. The shown building is set too, and
        // corrected two lines below.
        foreach (var building in data.buildingGroup.GetBuildings()) building.rank = building.getId() == IDs.BUILDING_ROOFTOP ? 0 : Math.Min(rank + 4, building.HighestRank);
        var shown = data.buildingGroup.GetBuildingById(id)!;
        shown.rank = Math.Min(rank, shown.HighestRank);
        // Comes after the ranks, because the mine's rank has only now its final value.
        data.buildingGroup.mineData.CheckAvailableMiners();
        GameBattleInit.instance!.backToHomeScene();
        var panel = MainPanel.instance!.buildingPanel!;
        panel.FocusToBuilding(id, null, true);
        if (then != null) world.Delayed.After(1, () => then(panel, shown));
    }));
}
