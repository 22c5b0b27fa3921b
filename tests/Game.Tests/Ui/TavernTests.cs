/*
 * Checks the tavern panel on a canvas of its own, without the rest of the user interface. The
 * constructor prepares heroes, cards, building and crystals first, and only then creates,
 * initialises and shows the panel, so the panel starts from finished data. Tests then change the
 * dryad's rank or gear, click through the tabs and compare labels, badges and the drawn figure
 * with the data. After a change made behind the panel, a test calls Refresh or leaves the tab and
 * comes back, unless the point is that the panel reacts by itself.
 */
namespace Varrow.Game.Tests;

/// <summary>The tavern, opened with heroes 0 to 2, of whom the dryad has all that rank 5 takes.</summary>
public sealed class TavernTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly TavernPanel tavern;

    public TavernTests()
    {
        // Sets the hero rank that each rarity asks for, indexed by rarity. The expected texts rest
        // on these numbers: rank 2 for uncommon, rank 7 for epic.
        foreach (var gear in Dryad.GetAllGears()!) ((int[])[1, 2, 4, 7, 10]).CopyTo(gear.baseData.RankRequirements, 0);
        // Heroes 0 to 2 get rank 4 and the others rank 0, which leaves those locked.
        foreach (var hero in Heroes.mHeroesList) hero.SetCurrentRank(hero.getId() < 3 ? 4 : 0);
        Dryad.collectCard(Dryad.getNextTarget());
        game.Data.buildingGroup.tavernData.rank = 8;
        game.Data.currencyGroup.addCrystal(1000);
        tavern = TavernPanel.Template.Create(game.World.MakeCanvas()).Get<TavernPanel>()!;
        tavern.Init();
        tavern.Show(null);
        game.Play(0.5f);
    }

    private HeroesGroup Heroes => game.Data.heroesGroup;
    private HeroData Dryad => Heroes.getHero(IDs.HERO_DRYAD)!;

    public void Dispose() => game.Dispose();

    /// <summary>She gets a full set of this rarity, and puts it on.</summary>
    private void EvolveIn(int rarity)
    {
        // Evolving needs the whole set worn at this rarity, so the pieces go on first. To reach a
        // higher rarity, call it for each one in turn, with a rank that allows the gear.
        foreach (var piece in Dryad.GetAllGears()!)
        {
            piece.Add(rarity, 1);
            Dryad.EquipHighestGear(piece);
        }
        Dryad.Evolve();
    }

    /// <summary>
    /// Hop is the component that badges and red dots carry. One may exist but be hidden, so it
    /// counts only while it is active in the scene.
    /// </summary>
    private bool HasBadge(HeroData hero) => tavern.GetHeroSlot(hero)!.Object.FindComponentsInChildren<Hop>().Exists(badge => badge.Object.IsActiveInScene);

    [Fact]
    public void Better_gear_is_put_on_and_a_full_set_makes_the_hero_evolve()
    {
        var gears = Dryad.GetAllGears()!;
        foreach (var gear in gears) gear.Add(Dryad.rarity + 1, 1);
        tavern.Refresh();
        // Kept from before the evolution, which raises the rarity that the last check compares
        // with.
        var rarity = Dryad.rarity;
        tavern.TabItemContent.GetSlot(gears[^1])!.BtnSelect.Click();    // an empty place is as good as the arrow
        foreach (var gear in gears.SkipLast(1)) tavern.TabItemContent.GetSlot(gear)!.BtnEquipHigher.Click();
        Assert.All(gears, gear => Assert.Equal(rarity + 1, gear.GetCurrentRarity()));
        // With the better piece on, nothing higher waits and the arrow has to go.
        Assert.All(gears, gear => Assert.False(tavern.TabItemContent.GetSlot(gear)!.BtnEquipHigher.Object.IsActive));
        tavern.TabItemContent.BtnEvole.Click();
        Assert.Equal(rarity + 1, Dryad.rarity);
    }

    /// <summary>She is common.</summary>
    [Theory]
    [InlineData(4, IDs.RARITY_EPIC, "In the wardrobe: Epic (Hero rank 7, Hero rarity: Rare)")]
    [InlineData(7, IDs.RARITY_EPIC, "In the wardrobe: Epic (Hero rarity: Rare)")]
    [InlineData(1, IDs.RARITY_UNCOMMON, "In the wardrobe: Uncommon (Hero rank 2)")]
    [InlineData(2, IDs.RARITY_UNCOMMON, "")]
    public void Gear_that_waits_is_seen_at_the_next_visit_with_what_the_hero_lacks(int rank, int rarity, string expected)
    {
        Dryad.SetCurrentRank(rank);
        // The gear arrives while another tab is open, so the line has to be made when the player
        // comes back to the items.
        tavern.SwitchRightContent(TavernPanel.HeroTab.Rank);
        Dryad.GetGear(IDs.SLOT_ACCESSORY)!.Add(rarity, 1);
        tavern.SwitchRightContent(TavernPanel.HeroTab.Item);
        var texts = tavern.TabItemContent.Object.FindComponentsInChildren<Label>().FindAll(static label => label.IsRunning).ConvertAll(static label => label.Text);
        // An empty string means that the line is missing, as with uncommon gear at rank 2, which
        // lacks nothing. Epic gear at rank 4 lacks both the rank and the hero's rarity, at rank 7
        // only the rarity.
        Assert.Equal(expected, texts.Find(static text => text.StartsWith("In the wardrobe", StringComparison.Ordinal)) ?? "");
        Assert.Contains("Uncommon heroes may wear Rare gear.", texts);
    }

    /// <summary>
    /// A common piece does not count as gear that has come: the place goes on naming the sources.
    /// An uncommon one is ready to be put on.
    /// </summary>
    [Theory]
    [InlineData(IDs.RARITY_COMMON, Localization.ID.GEAR_SOURCES)]
    [InlineData(IDs.RARITY_UNCOMMON, Localization.ID.GEAR_IS_READY)]
    public void An_empty_place_says_where_gear_comes_from_or_that_it_has_come(int owned, Localization.ID expected)
    {
        tavern.SwitchRightContent(TavernPanel.HeroTab.Rank);
        Dryad.GetGear(IDs.SLOT_ACCESSORY)!.Add(owned, 1);
        tavern.SwitchRightContent(TavernPanel.HeroTab.Item);
        Assert.Contains(tavern.TabItemContent.Object.FindComponentsInChildren<Label>(), label => label.IsRunning && label.Text == Localization.Get(expected));
    }

    [Fact]
    public void Red_dots_lead_from_button_to_button_until_there_is_better_gear()
    {
        static bool HasDot(ExtButton button) => button.Object.IsActiveInScene && button.Object.FindComponentsInChildren<Hop>().Exists(dot => dot.Object.IsActiveInScene);
        Dryad.SetCurrentRank(7);
        // One rarity after the other, as the hero cannot skip any. She ends up rare, in a full
        // rare set.
        foreach (var rarity in (int[])[IDs.RARITY_UNCOMMON, IDs.RARITY_RARE]) EvolveIn(rarity);
        game.Data.currencyGroup.addCrystal(10000);
        var gear = Dryad.GetGear(IDs.SLOT_ARMOR)!;
        // Nine uncommon pieces are enough for three rare ones, and those for one epic piece, at
        // three for one.
        gear.Add(IDs.RARITY_UNCOMMON, 9);
        tavern.Refresh();
        var slot = tavern.TabItemContent.GetSlot(gear)!;
        var clicks = 0;
        // As long as the slot has a dot, opens the popup and follows whichever button in it
        // carries the next one.
        while (HasDot(slot.BtnCraft))
        {
            Click(slot.BtnCraft);
            while (tavern.CraftPopup!.Object.FindComponentsInChildren<ExtButton>().Find(HasDot) is { } next) Click(next);
            tavern.CraftPopup.Back();
            game.Play(1);
        }
        // Stops with one epic piece even though the armor could still be raised: the dots lead to
        // better gear, not to each possible craft.
        Assert.Equal((1, true), (gear.GetStockNumber(IDs.RARITY_EPIC), gear.CanUpToNextRarity()));

        void Click(ExtButton button)
        {
            // Keeps dots that point at each other from looping forever.
            Assert.True(++clicks < 20, "The dots lead round in circles.");
            button.Click();
            game.Play(1);
        }
    }

    /// <summary>
    /// The smith makes a rare piece in both cases. Against a worn uncommon one its lines show a
    /// plus, against a worn epic one a minus.
    /// </summary>
    [Theory]
    [InlineData(IDs.RARITY_UNCOMMON, "#009438>(+")]
    [InlineData(IDs.RARITY_EPIC, "#B62A55>(-")]
    public void Before_the_smith_is_paid_the_player_sees_what_is_better_or_worse_than_the_worn_piece(int worn, string expected)
    {
        Dryad.SetCurrentRank(7);
        game.Data.currencyGroup.addCrystal(10000);
        for (var rarity = IDs.RARITY_UNCOMMON; rarity <= worn; rarity++) EvolveIn(rarity);
        var gear = Dryad.GetGear(IDs.SLOT_ARMOR)!;
        // Exactly the pieces for one rare copy, so the popup has something to offer.
        gear.Add(IDs.RARITY_UNCOMMON, EquipmentData.PiecesForOne);
        tavern.OpenCraftPopup(gear);
        game.Play(1);
        // The line break at the end is cut off first, or Split would add an empty line and the
        // counts would differ.
        var made = gear.GetBonusInfos(IDs.RARITY_RARE).TrimEnd('\n').Split('\n');
        var lines = tavern.CraftPopup!.Object.FindComponentsInChildren<Label>().Single(label => label.Text.Contains(made[0], StringComparison.Ordinal)).Text.Split('\n');
        Assert.Equal(made.Length, lines.Length);
        Assert.All(lines, (line, i) => Assert.StartsWith($"{made[i]} <color={expected}", line, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(4, true)]
    [InlineData(12, false)]
    public void What_the_next_rank_brings_is_shown_while_there_is_something(int rank, bool isShown)
    {
        Dryad.SetCurrentRank(rank);
        tavern.SwitchRightContent(TavernPanel.HeroTab.Rank);
        tavern.Refresh();
        // Single finds the preview even when it is hidden, so at rank 12 it must exist and be
        // inactive.
        Assert.Equal(isShown, tavern.Object.FindComponentsInChildren<NextRankPreview>().Single().Object.IsActive);
    }

    [Fact]
    public void A_skin_is_tried_on_while_its_board_is_open_and_worn_once_it_is_bought()
    {
        tavern.SwitchRightContent(TavernPanel.HeroTab.Skin);
        var night = Dryad.GetSkins()!.Single(skin => skin.baseData.UnlockCondition == IDs.UNLOCK_BY_PAY);
        // The figure is recognised by having the skin "night" at all, not by wearing it.
        var figure = tavern.Object.FindComponentsInChildren<SkeletonGraphic>().First(found => found.HasSkin("night"));
        tavern.TabSkinContent.ShowSkinInfo(night);
        Assert.Equal("night", figure.Skin);
        // Showing the same skin again closes its board, and the figure goes back to what is worn.
        tavern.TabSkinContent.ShowSkinInfo(night);
        Assert.Equal("common", figure.Skin);

        Look(night);
        var button = tavern.Object.FindComponentInChildren<SkinInfoBoard>()!.BtnEquip;
        Assert.False(button.enabledExt);
        game.Data.currencyGroup.addGem(night.GetCost());
        // No time passes after the gems arrive, so the button has to react to the purse at once.
        Assert.True(button.enabledExt);
        button.Click();
        // The click before this loop only buys. Now the first skin and then the bought one are put
        // on, and ending with "night" lets the last check see that it stays when the tab is left.
        foreach (var owned in new[] { Dryad.GetSkins()![0], night })
        {
            Look(owned);
            Assert.True(button.enabledExt);
            button.Click();
            Assert.True(owned.Equiped);
        }
        tavern.SwitchRightContent(TavernPanel.HeroTab.Stat);
        game.Play(2);
        // The gems were exactly the price, so zero means paid once: putting an owned skin on is
        // free.
        Assert.Equal((0, "night"), (game.Data.currencyGroup.GetValue(IDs.CURRENCY_GEM).ToInt(), figure.Skin));

        void Look(SkinData skin) => tavern.Object.FindComponentsInChildren<SkinSlotDisplay>().Find(slot => slot.data == skin)!.BtnSelect.Click();
    }

    [Fact]
    public void Unlocked_heroes_come_first_and_a_locked_one_cannot_be_improved()
    {
        var lion = Heroes.getHero(IDs.HERO_LION)!;
        tavern.GetHeroSlot(lion)!.BtnSelect.Click();
        Assert.False(HasBadge(lion));
        lion.collectCard(1);
        // The order of the heroes is looked at after a new visit. The lion must still be the
        // selected one then, and stand right behind heroes 0 to 2.
        tavern.Hide(null);
        game.Play(1);
        tavern.Show(null);
        game.Play(1);
        Assert.Equal(lion, tavern.selectedHero);
        Assert.Equal([0, 1, 2, lion.getId()], tavern.Object.FindComponentsInChildren<HeroSlotDisplay>().Take(4).Select(slot => slot.data!.getId()));
    }
}
