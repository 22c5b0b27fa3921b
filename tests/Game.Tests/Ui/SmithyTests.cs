/*
 * Plays the smithy in a paused game that starts with smith rank 3, 10000 crystals and three rare
 * elements. A test opens the craft or the break tab, moves material into the places, and checks
 * three accounts: crystals spent, elements in store and gear in stock. Press clicks a button
 * directly and insists that it is usable, while Mouse clicks a place on the screen, for cases
 * where timing or a moving list matters. Opening has to come first, as Panel is looked up through
 * MainPanel.
 */
using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>In the smithy, with eight places.</summary>
public sealed class SmithyTests : IDisposable
{
    private const int Plenty = 10000, Rank = 3;

    private readonly Playthrough game = RealGame.BeginAt(1, 0);

    public SmithyTests()
    {
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
        Smith.rank = Rank;
        Data.currencyGroup.addCrystal(Plenty);
        Smith.AddElement(IDs.RARITY_RARE, 3);
    }

    private static GameData Data => GameData.getInstance();
    private static BuildingBlacksmithData Smith => Data.buildingGroup.blacksmithData;
    private static BlacksmithPanel Panel => MainPanel.instance!.BlackSmithPanel!;
    /// <summary>
    /// The weapon of the unlocked hero with the lowest id, looked up again at each use.
    /// </summary>
    private static EquipmentData Weapon => Data.heroesGroup.getUnlockedHeroes().MinBy(static hero => hero.getId())!.GetGear(IDs.SLOT_WEAPON)!;
    /// <summary>
    /// Works because the player has no crystals before the constructor adds Plenty: with 9900 left,
    /// 100 are spent.
    /// </summary>
    private static int Spent => Plenty - Data.currencyGroup.GetNumberValue(IDs.CURRENCY_CRYSTAL);

    public void Dispose() => game.Dispose();

    private void Open(BlacksmithPanel.BlacksmithTab tab)
    {
        MainPanel.instance!.ShowBlackSmithPanel();
        game.Run(0.5f);
        Panel.SwitchTab(tab);
    }

    /// <summary>
    /// Gear names alone may not tell the owner, so the hero's name follows in brackets, just as the
    /// panels write it.
    /// </summary>
    private static string NameOf(EquipmentData gear) => $"{gear.GetName()} ({gear.GetOwner()!.getName()})";

    private void Press(ExtButton button)
    {
        // Without this check a click on a disabled button would do nothing and the test would go
        // on with a wrong state.
        Assert.True(button.IsRunning && button.enabledExt);
        button.Click();
        game.Run(0.1f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_forge_gives_one_piece_whether_the_player_waits_or_not(bool isImpatient)
    {
        var crafted = new List<BuildingBlacksmithData.CraftResult>();
        // Collects each result that the forge announces, so that a piece given twice is noticed
        // even if only one popup shows.
        TGame.addListener<EquipmentCraftedEvent>(e => crafted.Add(e.result), MainPanel.instance!);
        Open(BlacksmithPanel.BlacksmithTab.Craft);
        Assert.False(Panel.BtnCraft.enabledExt);
        // Slots of elements are indexed by rarity minus one.
        for (var i = 0; i < 2; i++) Press(Panel.GetMaterialElementSlots[IDs.RARITY_RARE - 1].BtnSelect);
        // Has to be read while the elements lie in their places; the forging empties them.
        var cost = Panel.CraftCost;
        Press(Panel.BtnCraft);
        // Back during the forging skips the wait, so the result must be there after 0.5 seconds
        // instead of 5.
        if (isImpatient) game.World.Input.ReportBack();
        game.Run(isImpatient ? 0.5f : 5);

        var popup = Assert.IsType<BlacksmithCraftResultPopup>(Panel.TopPanel);
        // Two of the three rare elements are used up, so one is left, and no place is still taken.
        Assert.Equal((cost, 1, 0), (Spent, Smith.GetElementQuantity(IDs.RARITY_RARE), Panel.GetTotalUsage()));
        var piece = Assert.Single(crafted);
        var gear = Data.equipmentGroup.GetEquipment(piece.gearId)!;
        Assert.Equal(1, gear.GetStockNumber(piece.rarity));
        Assert.Contains(popup.Object.FindComponentsInChildren<Label>(), label => label.Text == NameOf(gear));
        popup.Back();
        // Time enough for a whole forging: one that was skipped must not end a second time and
        // bring another popup.
        game.Run(5);
        Assert.Equal((0, true), (Panel.StackCount, Panel.IsShowing));
    }

    [Fact]
    public void Worn_gear_stays_and_the_rest_becomes_elements_also_when_more_comes_meanwhile()
    {
        // RankRequirements is indexed by rarity. Below this rank the hero could not put the
        // uncommon weapon on.
        Weapon.GetOwner()!.SetCurrentRank(Weapon.baseData.RankRequirements[IDs.RARITY_UNCOMMON]);
        Weapon.Add(IDs.RARITY_UNCOMMON, 3);
        Weapon.EquipHighestRarity();
        Open(BlacksmithPanel.BlacksmithTab.Break);
        var copies = Panel.GetMaterialGearSlot(Panel.FocusToMaterialGearSlot(Weapon.getId(), IDs.RARITY_UNCOMMON))!;
        // One of the three copies is worn, so the third press must add nothing.
        for (var i = 0; i < 3; i++) Press(copies.BtnSelect);
        var armor = Weapon.GetOwner()!.GetGear(IDs.SLOT_ARMOR)!;
        // Gear that arrives while the tab is open has to show up in the list without a refresh,
        // and must not disturb the two weapons already chosen.
        armor.Add(IDs.RARITY_RARE, 1);
        game.Run(0.1f);
        Press(Panel.GetMaterialGearSlot(Panel.FocusToMaterialGearSlot(armor.getId(), IDs.RARITY_RARE))!.BtnSelect);
        Assert.Equal((2, 3), (Panel.GetUsageOfGear(Weapon.getId(), IDs.RARITY_UNCOMMON), Panel.GetTotalUsage()));
        game.Run(0.5f);         // until it has landed
        Press(Panel.Object.FindComponentsInChildren<CraftBreakSlot>().Last(static slot => slot.quantity > 0).BtnSelect);     // the armor stays after all

        var cost = Panel.BreakCost;
        Press(Panel.BtnBreak);
        // The worn weapon is left, the armor is back in stock, and the two broken weapons give one
        // uncommon element each.
        Assert.Equal((cost, 1, 1, 2), (Spent, Weapon.GetStockNumber(IDs.RARITY_UNCOMMON), armor.GetStockNumber(IDs.RARITY_RARE), Smith.GetElementQuantity(IDs.RARITY_UNCOMMON)));
    }

    [Fact]
    public void The_heading_says_whose_the_piece_under_the_mouse_is_also_in_a_list_that_moves()
    {
        var all = Data.equipmentGroup.GetEquipments();
        // The first gear is left out on purpose: adding it later puts a new tile into the list and
        // moves the others.
        foreach (var gear in all.Skip(1)) gear.Add(IDs.RARITY_UNCOMMON, 1);
        Open(BlacksmithPanel.BlacksmithTab.Break);
        game.Run(0.1f);
        var mouse = new Mouse(game);
        // One fixed pixel for the whole test. From here on the list moves under it, not the
        // pointer.
        var place = mouse.PlaceOf(Panel.GetMaterialGearSlot(0)!.BtnSelect);
        Assert.Equal("Gear", ReadAt(Vector2.Zero));
        Assert.Equal("Leaf Dress (Dryad)", ReadAt(place));
        // Scrolls another piece to the tile under the pointer. The heading must follow although
        // the mouse has not moved.
        Panel.FocusToMaterialGearSlot(all[13].getId(), IDs.RARITY_UNCOMMON);        // on the same tile
        Assert.Equal("Champion's Shorts (Lion)", ReadAt(place));
        mouse.Click(place);
        // The click must choose the piece that the heading names, not the one that was on this
        // tile before.
        Assert.Equal((1, "Champion's Shorts (Lion)"), (Panel.GetTotalUsage(), ReadAt(place)));
        all[0].Add(IDs.RARITY_UNCOMMON, 1);     // all others move on
        Assert.Equal("Thunder Gloves (Lion)", ReadAt(place));
        Panel.SwitchTab(BlacksmithPanel.BlacksmithTab.Craft);
        Assert.Equal("Gear", ReadAt(Vector2.Zero));

        // Reports the pointer, gives the panel time to react and reads the heading, which is the
        // first label found under the parent of the list.
        string ReadAt(Vector2 pixel)
        {
            game.World.Input.ReportPointer(pixel);
            game.Run(0.1f);
            var list = Panel.Object.FindComponentInChildren<MaterialScrollView>()!.Object;
            return list.Parent!.FindComponentInChildren<Label>()!.Text;
        }
    }

    [Fact]
    public void Three_copies_become_one_of_the_next_rarity_however_fast_the_player_clicks()
    {
        Weapon.GetOwner()!.SetCurrentRank(Weapon.baseData.RankRequirements[IDs.RARITY_RARE]);
        foreach (var gear in Weapon.GetOwner()!.GetAllGears()!)
        {
            // A full worn set of uncommon gear is what lets the hero evolve, and the evolved hero
            // is the one for whom a rare piece is made.
            gear.Add(IDs.RARITY_UNCOMMON, 8);
            gear.EquipHighestRarity();
        }
        Assert.True(Weapon.GetOwner()!.Evolve());
        MainPanel.instance!.ShowTavernPanel();
        var tavern = MainPanel.instance.TavernPanel!;
        tavern.OpenCraftPopup(Weapon);
        game.Run(0.5f);
        var popup = (UpgradeItemPopup)tavern.TopPanel!;
        // What one craft will have cost, worked out before the clicks. A second payment would make
        // Spent larger.
        var cost = Spent + popup.GetCost();
        var mouse = new Mouse(game);
        // Two quick clicks must count as one: 8 - 3 = 5 uncommon and 1 rare.
        for (var click = 0; click < 2; click++) mouse.Click(mouse.PlaceOf(popup.ButtonCraft));
        Assert.Equal((cost, 5, 1), (Spent, Weapon.GetStockNumber(IDs.RARITY_UNCOMMON), Weapon.GetStockNumber(IDs.RARITY_RARE)));
        game.Run(1);
        Press(popup.ButtonCraft);
        // 5 - 3 = 2 copies are too few for another piece, so the button goes off. The copy added
        // next makes three and must switch it on in the open popup.
        Assert.Equal((2, false), (Weapon.GetStockNumber(IDs.RARITY_UNCOMMON), popup.ButtonCraft.enabledExt));
        Weapon.Add(IDs.RARITY_UNCOMMON, 1);
        game.Run(0.1f);
        Assert.True(popup.ButtonCraft.enabledExt);
    }

    [Fact]
    public void What_was_chosen_comes_back_with_a_click_or_another_tab()
    {
        Open(BlacksmithPanel.BlacksmithTab.Craft);
        var rare = Panel.GetMaterialElementSlots[IDs.RARITY_RARE - 1];
        for (var i = 0; i < 3; i++) Press(rare.BtnSelect);
        Assert.Equal((3, false), (rare.usedNumber, rare.BtnSelect.IsUsable));
        // A click on a filled place gives its element back, and the slot it came from can be used
        // again.
        Press(Panel.Object.FindComponentsInChildren<CraftBreakSlot>()[0].BtnSelect);
        Assert.Equal((2, true), (rare.usedNumber, rare.BtnSelect.IsUsable));

        Panel.SwitchTab(BlacksmithPanel.BlacksmithTab.Break);
        // Changing the tab empties the places without any cost: no crystals are gone and all three
        // elements are still in store.
        Assert.Equal((0, 0, 3), (Panel.GetTotalUsage(), Spent, Smith.GetElementQuantity(IDs.RARITY_RARE)));
    }

    [Fact]
    public void Room_that_is_only_for_equal_pieces_says_so()
    {
        Smith.AddElement(IDs.RARITY_UNCOMMON, 1);
        Smith.AddElement(IDs.RARITY_RARE, 2);
        Open(BlacksmithPanel.BlacksmithTab.Craft);
        // Five of eight places are filled with rare elements; the rest take only more of the same.
        for (var i = 0; i < 5; i++) Press(Panel.GetMaterialElementSlots[IDs.RARITY_RARE - 1].BtnSelect);
        Assert.False(MainPanel.instance!.HintWidget is { IsRunning: true });
        Press(Panel.GetMaterialElementSlots[IDs.RARITY_UNCOMMON - 1].BtnSelect);
        // The uncommon element is refused, so the total stays at five, and the hint tells why. It
        // must not outlive the panel, which is closed next.
        Assert.Equal((5, true), (Panel.GetTotalUsage(), MainPanel.instance.HintWidget!.IsRunning));
        Panel.Close();
        game.Run(1);
        Assert.False(MainPanel.instance.HintWidget.IsRunning);
    }

    [Fact]
    public void New_places_come_at_once_and_what_was_chosen_stays()
    {
        Smith.rank = 1;
        Open(BlacksmithPanel.BlacksmithTab.Craft);
        var rare = Panel.GetMaterialElementSlots[IDs.RARITY_RARE - 1];
        // On top of the three rare elements comes one for each place. So the places run out first,
        // and three elements are left for the presses that follow.
        Smith.AddElement(IDs.RARITY_RARE, Smith.GetCraftSlot());
        Panel.Refresh();
        while (Panel.HasFreeCraftSlot) Press(rare.BtnSelect);
        // With no place free this press must change nothing.
        Press(rare.BtnSelect);
        Assert.Equal(Smith.GetCraftSlot(), Panel.GetTotalUsage());

        while (!Panel.HasFreeCraftSlot) Smith.RankUp();
        // There is no Refresh after the promotion, so the open panel has to offer the new places
        // by itself.
        game.Run(0.1f);
        var before = Panel.GetTotalUsage();
        Press(rare.BtnSelect);
        Assert.Equal(before + 1, Panel.GetTotalUsage());
    }

    [Fact]
    public void A_double_click_on_the_price_does_not_skip_the_forging()
    {
        Open(BlacksmithPanel.BlacksmithTab.Craft);
        for (var i = 0; i < 2; i++) Press(Panel.GetMaterialElementSlots[IDs.RARITY_RARE - 1].BtnSelect);
        var mouse = new Mouse(game);
        var price = mouse.PlaceOf(Panel.BtnCraft);
        mouse.Click(price);
        // The second click comes 0.15 seconds after the first and must not skip: half a second
        // later there is still no result. The third one, at 0.65 seconds, does skip.
        game.Run(0.15f);
        mouse.Click(price);
        game.Run(0.5f);
        Assert.Equal(0, Panel.StackCount);
        mouse.Click(price);
        game.Run(0.5f);
        Assert.Equal(1, Panel.StackCount);
    }
}
