/*
 * Adds scenes for the smithy's two trades, forging from elements and breaking gear, and for the
 * popup that crafts one piece of gear. Open prepares a rank and a supply of elements, shows the
 * panel and a second later runs the scene's step. Feed and Lay then fill the slots through the
 * same buttons a player clicks, so the panel's own rules apply. The door and gear scenes bypass
 * Open and take their own way through the home scene or the tavern.
 */
namespace Varrow.Workbench;

/// <summary>The smithy and the craft of single gear pieces.</summary>
public sealed class SmithyScenes : SceneSet
{
    public SmithyScenes()
    {
        Open("smithy", static smith => Feed(smith, 0, 0, 1, 2));
        Open("smithy/empty", static _ => { });
        Open("smithy/too-little", static smith => Feed(smith, 0));
        Open("smithy/forging", static smith =>
        {
            Feed(smith, 0, 1, 1, 2);
            smith.BtnCraft.Click();
        });
        Open("smithy/result", static smith =>
        {
            Feed(smith, 0, 1, 1, 2);
            smith.BtnCraft.Click();
            // Goes back in the same step as the click on craft, without leaving the forging any
            // time to play.
            smith.Back();
        });
        Open("smithy/break", static smith => Lay(smith, 1, 1, 3, 4));
        Open("smithy/refused", static smith => Lay(smith, 2, 2, 2, 2, 4));
        Open("smithy/breaking", static smith =>
        {
            Lay(smith, 1, 1, 3, 4);
            smith.BtnBreak.Click();
        });
        // The wait adds to the second that Open has already let pass, so the three items are shown
        // five seconds after the panel.
        Open("smithy/news", static smith => smith.World.Delayed.After(4, static () =>
        {
            for (var gear = 0; gear < 3; gear++) UIControlHUD.instance!.ShowOffItem(gear, 1, IDs.RARITY_RARE);
        }));
        Open("smithy/locked", static _ => { }, rank: 0);
        Add("smithy/door", world => BattleScreenScenes.Late(world, () =>
        {
            GameData.getInstance().buildingGroup.blacksmithData.rank = 1;
            GameBattleInit.instance!.backToHomeScene();
            // The home scene is not there at once, so this waits for its building panel. Comparing
            // with true counts a missing panel, where the chain gives null, as not showing yet.
            world.Delayed.When(static () => MainPanel.instance!.buildingPanel?.IsShowing == true, () =>
            {
                MainPanel.instance!.buildingPanel!.FocusToBuilding(IDs.BUILDING_BLACKSMITH, null, true);
                // Two seconds lie between the focus on the building and the click on it.
                world.Delayed.After(2, static () => MainPanel.instance!.buildingPanel!.BtnBlacksmith.Click());
            });
        }));
        Add("smithy/gear", world => BattleScreenScenes.Late(world, () => OpenGear(world, 5, 3)));
        Add("smithy/gear-missing", world => BattleScreenScenes.Late(world, () => OpenGear(world, 2, 9)));
    }

    /// <summary>
    /// Rank and elements are set before the panel is shown, so it opens with them. Rank 3 is the
    /// default; only the locked scene passes another, 0.
    /// </summary>
    private void Open(string name, Action<BlacksmithPanel> then, int rank = 3) => Add(name, world => BattleScreenScenes.Late(world, () =>
    {
        TavernScenes.Collect();
        var data = GameData.getInstance();
        var smith = data.buildingGroup.blacksmithData;
        smith.rank = rank;
        smith.AddElement(IDs.RARITY_UNCOMMON, 11);
        smith.AddElement(IDs.RARITY_RARE, 5);
        smith.AddElement(IDs.RARITY_EPIC, 2);
        MainPanel.instance!.ShowBlackSmithPanel();
        world.Delayed.After(1, () => then(MainPanel.instance.BlackSmithPanel!));
    }));

    /// <summary>
    /// The numbers are slot indexes, and a repeated one clicks its slot again: 0, 0, 1, 2 clicks
    /// slot 0 twice, then slots 1 and 2 once.
    /// </summary>
    private static void Feed(BlacksmithPanel smith, params ReadOnlySpan<int> elements)
    {
        foreach (var element in elements) smith.GetMaterialElementSlots[element].BtnSelect.Click();
    }

    /// <summary>
    /// Switches to the break tab before it selects the gear, so the clicks land while that tab is
    /// the current one. Every gear number must have a slot, or the lookup's result fails on use.
    /// </summary>
    private static void Lay(BlacksmithPanel smith, params ReadOnlySpan<int> gears)
    {
        smith.SwitchTab(BlacksmithPanel.BlacksmithTab.Break);
        foreach (var gear in gears) smith.GetMaterialGearSlot(gear)!.BtnSelect.Click();
    }

    private static void OpenGear(World world, int rare, int uncommon)
    {
        TavernScenes.Collect();
        MainPanel.instance!.ShowTavernPanel();
        var tavern = MainPanel.instance.TavernPanel!;
        var hero = GameData.getInstance().heroesGroup.getHero(IDs.HERO_DUELIST)!;
        tavern.SelectHero(hero);
        var gear = hero.GetGear(IDs.SLOT_WEAPON)!;
        // Add takes a change and not a total, so the difference to the present stock is passed:
        // with 8 in stock and 5 wanted, that is -3. The scene thus does not depend on how much
        // Collect has given.
        gear.Add(IDs.RARITY_RARE, rare - gear.GetStockNumber(IDs.RARITY_RARE));
        gear.Add(IDs.RARITY_UNCOMMON, uncommon - gear.GetStockNumber(IDs.RARITY_UNCOMMON));
        world.Delayed.After(1, () => tavern.OpenCraftPopup(gear));
    }
}
