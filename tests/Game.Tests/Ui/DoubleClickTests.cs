/*
 * Clicks through the real screens with a simulated mouse and checks that a click meant for one
 * button does not also work on what appears in its place. Click presses a place several times at a
 * given pace, and the tests then compare purse, panels and data with what a single intention
 * should have caused. Some tests pin down the opposite, where every click has to count. The battle
 * is paused at the start, and tests that need it running start it themselves.
 */
using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>In the real game, with the mouse: the second half of a double click does nothing that nobody meant.</summary>
public sealed class DoubleClickTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(1, 0);
    private readonly Mouse mouse;

    public DoubleClickTests()
    {
        mouse = new Mouse(game);
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
    }

    private static GameData Data => GameData.getInstance();
    private static CurrencyGroup Purse => Data.currencyGroup;
    private static MainPanel Main => MainPanel.instance!;

    public void Dispose() => game.Dispose();

    /// <param name="between">Seconds from one press to the next.</param>
    private void Click(Button on, int times = 2, float between = 0.2f, Vector2 from = default)
    {
        // The place is fixed before the first press and not looked up again, so later presses hit
        // whatever has come to lie there.
        var place = mouse.PlaceOf(on) + from;
        // The button must be on top at that place, or the test would pass without having touched
        // it.
        Assert.Equal(on, mouse.Under(place)?.GetAbove<Button>());
        for (var click = 0; click < times; click++)
        {
            mouse.Click(place);
            // The click itself takes two steps of the mouse, which are taken off so that the
            // presses are exactly this far apart.
            game.Run(between - 2 * Mouse.Step, Mouse.Step);
        }
        // The rest lets animations end and keeps the next call from being taken as part of this
        // double click.
        game.Run(1);
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(0.3f)]
    public void On_skip_it_buys_nothing_in_the_shop_below_and_leaves_it_open(float seconds)
    {
        Data.UnlockFeature(IDs.FEATURE_SHOP);
        Purse.addGem(5000);
        Main.ShowShopPanel(ShopPanel.ShopTab.Flash);
        game.Run(1);
        AdsHelper.instance.ShowVideoRewardedAd(static _ => { }, RewardedAdNetwork.None);
        game.Run(1);
        var skip = Main.IntermissionPanel!.BtnSkip;
        // The first click on skip only brings a warning. The double click after it ends the show
        // with one half, and the other falls on the shop.
        Click(skip, 1);
        Click(skip, between: seconds);
        // The purse still holds all 5000, so nothing was bought, and the shop has not been closed
        // by the stray half.
        Assert.Equal((5000, false, true), (Purse.GetNumberValue(IDs.CURRENCY_GEM), Main.IntermissionPanel.IsShowing, Main.ShopPanel!.IsShowing));
    }

    /// <summary>OPEN becomes a price under the pointer.</summary>
    [Theory]
    [InlineData(0.45f)]
    [InlineData(1)]
    public void Whoever_clicks_through_a_chest_buys_no_other(float between)
    {
        Data.UnlockFeature(IDs.FEATURE_SHOP);
        Purse.addGem(5000);
        var chest = Data.shopItemGroup.GetChests().First(static chest => chest.baseData.canBuy);
        while (chest.OpenableCount > 0) chest.Claim();
        // Exactly one chest is in stock, so that the card turns from OPEN to a price as soon as it
        // has been opened.
        chest.AddToStock(1);
        Main.ShowShopPanel(ShopPanel.ShopTab.Chest);
        game.Run(1);
        var card = Main.ShopPanel!.Object.FindComponentsInChildren<ShopItemChest>().First(card => card.Data == chest);
        var gems = Purse.GetNumberValue(IDs.CURRENCY_GEM);
        Click(card.BtnBuy, 1, between);
        Assert.True(Main.ShopPanel.ChestOpenPopup!.IsShowing);
        // Time counts only while the popup is closed. The clicks therefore go on through the whole
        // opening and for 4 s after it, which makes nine more at a pace of 0.45 s.
        for (var after = 0f; after < 4; after += Main.ShopPanel.ChestOpenPopup.IsShowing ? 0 : between)
        {
            mouse.Click(mouse.PlaceOf(card.BtnBuy));
            game.Run(between - 2 * Mouse.Step, Mouse.Step);
        }
        // More gems than before are allowed, since only a purchase would make them fewer.
        Assert.True(Purse.GetNumberValue(IDs.CURRENCY_GEM) >= gems);
    }

    /// <summary>UPGRADE's cross lies over the button that leads away from a boss.</summary>
    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.9f)]
    public void On_the_cross_of_upgrade_it_leaves_no_boss(float between)
    {
        game.Mode.CurrentStageData.jumpStage(12);
        GameManager.instance!.setGameState(GAME_STATE.RUNNING);
        GameManager.instance.startFightBossNow();
        game.Run(1.5f);
        Main.showUpgradePanel();
        game.Run(1);
        var leave = game.World.Find<ButtonBossFightController>()!.btnFightOrLeave;
        var cross = Main.UpgradeSkillPanel!.window!.Close!;
        // Half way between the two centres lies a point that both buttons cover: the cross is hit
        // there first, and the leave button once the panel has gone.
        var both = (mouse.PlaceOf(leave) + mouse.PlaceOf(cross)) / 2;
        Click(cross, 3, between, both - mouse.PlaceOf(cross));
        // The leave button is under the pointer and no panel is open, so the later clicks could
        // reach it, and still the boss fight goes on.
        Assert.Equal((leave, false, false), (mouse.Under(both)?.GetAbove<Button>(), Main.IsActive, game.Mode.isBossLeave()));
    }

    /// <summary>What was earned while away is doubled for a show, and lost with it.</summary>
    [Theory]
    [InlineData(3, 0.2f)]
    [InlineData(12, 0.4f)]
    public void However_impatient_the_clicks_on_skip_they_only_warn(int times, float between)
    {
        // Null means that the show has not ended yet; false means that it ended without the
        // reward.
        bool? isWatched = null;
        AdsHelper.instance.ShowVideoRewardedAd(watched => isWatched = watched, RewardedAdNetwork.None);
        game.Run(1);
        Click(Main.IntermissionPanel!.BtnSkip, times, between);
        Assert.Null(isWatched);
        // Click has rested for a second after the quick series, so this single one is taken as
        // meant and ends the show.
        Click(Main.IntermissionPanel.BtnSkip, 1);
        Assert.False(isWatched);
    }

    /// <summary>Neither the one that loses something nor the other.</summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    [InlineData(true, 1)]
    public void Whoever_clicks_on_where_a_question_comes_gives_no_answer(bool isInDungeon, int answer)
    {
        // The question is asked a first time only to learn where its answer lies; then it is
        // withdrawn, and the place is clicked before it comes back.
        var question = Ask();
        var place = mouse.PlaceOf(question.Object.FindComponentsInChildren<ExtButton>().FindAll(static button => button.IsRunning && button.label != null)[answer]);
        question.Withdraw();
        game.Run(1);
        mouse.Click(place);
        Ask();
        // Ten clicks, 0.2 s apart, keep the buttons from ever getting their rest, so none of them
        // answers.
        for (var clicks = 0; clicks < 10; clicks++)
        {
            mouse.Click(place);
            game.Run(0.2f);
        }
        Assert.True(Main.IsAsking);
        // After a pause of PriceRestSeconds without clicks, the same place gives the answer with
        // one click.
        game.Run(PointerEvents.PriceRestSeconds);
        mouse.Click(place);
        game.Run(1);
        Assert.False(Main.IsAsking);

        // Brings up the question for the dungeon or for quitting the game and waits until it is
        // open. The cast fails if some other panel is on top.
        MessagesPopup Ask()
        {
            if (isInDungeon) Main.ShowBattleQuitPopup(IDs.MODE_DUNGEON, static () => { });
            else Main.ShowQuitPopup();
            game.Run(0.5f);
            return (MessagesPopup)Main.TopPanel!;
        }
    }

    [Fact]
    public void On_an_artifact_it_pays_for_no_other_one()
    {
        var slots = ShowArtifacts();
        // Taken after ShowArtifacts, which itself spends drops on slots and rolls.
        var drops = Purse.GetValue(IDs.CURRENCY_HOLYDROP);
        // The list makes room for what it tells: its price comes to lie under the pointer.
        Click(slots.Last(slot => mouse.CanClick(slot.BtnInfo)).BtnInfo);
        Assert.Equal(drops, Purse.GetValue(IDs.CURRENCY_HOLYDROP));
    }

    /// <summary>Over the REROLL of the third row comes TAKE NEW.</summary>
    [Fact]
    public void On_reroll_it_takes_no_artifact_that_nobody_has_seen()
    {
        var artifact = ShowArtifacts(21, 14)[14].data!;
        var old = artifact.qualityPower;
        // Clicks a whole second apart are too slow for a double click, so it takes more than a
        // double-click check to hold them off.
        Click(Main.ArtifactPanel!.InfoBoard.BtnReroll, 3, 1, new Vector2(-100, 0));
        // A roll was paid for and waits for a decision, while the artifact keeps its old quality:
        // TAKE NEW was not pressed.
        Assert.Equal((old, true), (artifact.qualityPower, artifact.openRoll != null));
    }

    /// <summary>The first click opens a board, or closes it: a price comes to where the next artifact was.</summary>
    /// <param name="wait">Before he clicks there, and a second time after 0.7 s.</param>
    [Theory]
    [InlineData(7, 12, 0.6f)]
    [InlineData(0, 7, 0.6f)]
    [InlineData(0, 7, 0.15f)]
    public void Whoever_looks_at_the_next_artifact_at_once_pays_nothing(int open, int next, float wait)
    {
        var slots = ShowArtifacts(14, open);
        // Place and purse are noted before the first click, because that click moves the list.
        var (place, drops, gems) = (mouse.PlaceOf(slots[next].BtnInfo), Purse.GetValue(IDs.CURRENCY_HOLYDROP), Purse.GetNumberValue(IDs.CURRENCY_GEM));
        mouse.Click(mouse.PlaceOf(slots[0].BtnInfo));
        game.Run(wait);
        // A button that costs something must have come under the place, or the clicks below would
        // prove nothing.
        Assert.True(mouse.Under(place)!.GetAbove<Button>()!.Costs);
        mouse.Click(place);
        // This brings the second click on the price to 0.7 s after the first artifact was clicked:
        // with a wait of 0.6 the two are 0.1 s apart, with 0.15 they are 0.55 s apart.
        game.Run(0.7f - wait - 2 * Mouse.Step, Mouse.Step);
        mouse.Click(place);
        game.Run(1);
        Assert.Equal((drops, gems), (Purse.GetValue(IDs.CURRENCY_HOLYDROP), Purse.GetNumberValue(IDs.CURRENCY_GEM)));
    }

    /// <summary>The board above the row has closed, and the price below it has come under the hand.</summary>
    /// <param name="way">How far the hand goes before it comes back.</param>
    /// <param name="expected">The click that pays.</param>
    [Theory]
    [InlineData(0, 0.6f, 2)]
    [InlineData(0, 0.4f, 3)]
    [InlineData(30, 0.6f, 2)]
    [InlineData(300, 0.6f, 1)]
    public void Whoever_closes_an_artifact_pays_for_no_other_roll(float way, float between, int expected)
    {
        var slots = ShowArtifacts(14, 0);
        // The drops are counted before the double click, so a payment by that one would also show,
        // as zero clicks in the loop.
        var (place, drops, clicks) = (mouse.PlaceOf(slots[12].BtnInfo), Purse.GetValue(IDs.CURRENCY_HOLYDROP), 0);
        Click(slots[12].BtnInfo);
        game.Run(2);
        // The hand moves away to the left and comes back. After 30 it still takes two clicks to
        // pay, as if it had not moved; after 300 the first one pays.
        foreach (var by in (float[])[way, 0])
        {
            game.World.Input.ReportPointer(place - new Vector2(by, 0));
            game.Run(0.1f);
        }
        // The loop ends with the click that pays, and that click is included in the count. Nine is
        // the limit if none does.
        for (; clicks < 9 && drops == Purse.GetValue(IDs.CURRENCY_HOLYDROP); clicks++)
        {
            mouse.Click(place);
            game.Run(between - 2 * Mouse.Step, Mouse.Step);
        }
        Assert.Equal(expected, clicks);
    }

    /// <param name="most">Above them the next one is for sale.</param>
    /// <param name="open">The one that is looked at.</param>
    private List<ArtifactSlotDisplay> ShowArtifacts(int most = int.MaxValue, int? open = null)
    {
        // The rank of the lab and the full purse come first, because buying slots and rolling
        // depend on them.
        Data.buildingGroup.magicLabData.rank = 10;
        Purse.addHoly(1_000_000);
        Purse.addGem(100_000);
        // The count is checked before BuySlot, so no slot beyond the wanted number is bought; null
        // ends the loop when no more are to be had.
        while (Data.artifactGroup.GetNormalArtifacts(false).Count < most && Data.artifactGroup.BuySlot(false) != null) { }
        foreach (var slot in Data.artifactGroup.GetNormalArtifacts(false)) slot.ApplyRollResult(slot.Roll());
        Main.ShowMagicRoomPanel();
        game.Run(1);
        var grid = Main.ArtifactPanel!.GetFirstSlot()!.Object.GetAbove<ArtifactGrid>()!;
        var slots = grid.GetSlots().ToList();
        // The grid may have selected this artifact by itself, and then its board is left as it is.
        if (open is { } index && !grid.IsSelected(slots[index].data)) grid.ShowInfo(slots[index].data!);
        game.Run(1);
        return slots;
    }

    [Fact]
    public void On_an_artifact_it_leaves_its_board_open()
    {
        Data.WearArtifact();
        Main.ShowMagicRoomPanel();
        game.Run(1);
        // The first click opens the board, and the second would close it again if it counted.
        Click(Main.ArtifactPanel!.GetFirstSlot()!.BtnInfo);
        Assert.True(Main.ArtifactPanel.InfoBoard.IsRunning);
    }

    [Fact]
    public void On_the_price_that_a_lesson_shows_the_first_one_counts()
    {
        GameManager.instance!.setGameState(GAME_STATE.RUNNING);
        Classroom.Begin(TutFlowsGroup.TUT_7_ARTIFACT);
        // The lesson is played by the mouse player until the board with the price is open; it may
        // take 60 s at most.
        new MousePlayer(game).PlayUntil(static _ => Main.ArtifactPanel is { InfoBoard.IsRunning: true }, 60);
        // The board can be open while the lesson still covers its button, so the test waits until
        // a click would get through.
        game.RunUntil(() => mouse.CanClick(Main.ArtifactPanel!.InfoBoard.BtnReroll));
        mouse.Click(mouse.PlaceOf(Main.ArtifactPanel!.InfoBoard.BtnReroll));
        game.Run(0.2f);
        // A single click opens the popup within 0.2 s, although the price has only just appeared:
        // the rest that other prices need would lose the click the lesson asks for.
        Assert.True(Main.ArtifactPanel.RerollArtifactPopup is { IsShowing: true });
    }

    [Fact]
    public void On_instant_it_does_not_open_the_door_that_comes_in_its_place()
    {
        Data.buildingGroup.tavernData.rank = 8;
        Purse.addBrick(10_000);
        Purse.addGem(10_000);
        // The tavern's rank, the bricks and the gems are there so that this upgrade can start;
        // without it there would be no INSTANT to click.
        Assert.True(Data.buildingGroup.castleData.Upgrade());
        Main.ShowHomeUI();
        game.Run(1);
        var tower = game.World.Find<BuildingPanel>()!;
        tower.FocusToBuilding(Data.buildingGroup.castleData.getId(), null, true);
        game.Run(1);
        Click(tower.Object.FindComponentInChildren<BuyButtonTMP>()!);
        // The first click finished the building, and the tower is still on top, so the second has
        // opened no other panel.
        Assert.Equal((false, tower), (Data.buildingGroup.castleData.isUpgrading, Main.GetHighestPanel()));
        // The castle's door can be clicked now, which shows that it really lay in reach.
        Assert.True(mouse.CanClick(tower.BtnCastle));
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(0.4f)]
    public void Beside_the_brewing_wizard_it_only_ends_the_waiting(float seconds)
    {
        Data.buildingGroup.magicLabData.rank = 1;
        Purse.addHoly(500);
        Main.ShowMagicRoomPanel();
        game.Run(1);
        var lab = Main.ArtifactPanel!;
        Click(lab.GetFirstSlot()!.BtnRoll, 1);
        var corner = new Vector2(-900, -480);
        // The button under the corner is taken from the screen itself, and the same corner serves
        // as distance from its centre. The first click ends the waiting; the second would close
        // the popup.
        Click(mouse.Under(game.World.Input.ScreenSize / 2 + corner)!.Get<Button>()!, between: seconds, from: corner);
        Assert.True(lab.BuyArtifactPopup!.IsShowing);
    }

    /// <summary>Slower clicks are meant one by one.</summary>
    [Theory]
    [InlineData(0.2f, 1)]
    [InlineData(0.5f, 2)]
    public void On_a_skill_it_spends_one_star(float between, int spent)
    {
        var knight = Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
        knight.levelUpTo(100);
        Main.showUpgradeSkillPanel(knight);
        game.Run(1);
        // Only a skill that can be upgraded will do, since the button in its window must be ready
        // to spend.
        Main.showUpgradeSkillDetailPanel(Main.Object.FindComponentsInChildren<UpgradeSkillButton>().First(static skill => skill.getData()?.CanUpgrade() == true));
        game.Run(1);
        var (stars, button) = (knight.skillPoint, Main.UpgradeSkillDetailPanel!.btnUpgrade);
        Click(button, between: between);
        // The button is still enabled, so the second click of a fast pair was ignored and not
        // refused for lack of stars.
        Assert.Equal((stars - spent, true), (knight.skillPoint, button.enabledExt));
    }

    /// <summary>With upgrades by one click, the skill below costs a star.</summary>
    [Fact]
    public void Beside_a_skills_window_even_a_slow_one_only_closes_it()
    {
        var knight = Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
        knight.SetCurrentRank(10);
        knight.levelUpTo(400);
        // Each skill gets a level first, so that several of them can be upgraded and one lies
        // beside the window.
        foreach (var skill in knight.GetSkills()!) skill.levelUp();
        Main.showUpgradeSkillPanel(knight);
        game.Run(1);
        // This switch makes a click on a skill spend a star directly, which gives a stray click
        // something to cost.
        Click(Main.UpgradeSkillPanel!.Object.FindComponentInChildren<CustomToggle>()!.Get<Button>()!, 1);
        Assert.True(InstantUpgrade.Instance.IsOn);
        var skills = Main.UpgradeSkillPanel.Object.FindComponentsInChildren<UpgradeSkillButton>().FindAll(static skill => skill.getData()?.CanUpgrade() == true);
        Main.showUpgradeSkillDetailPanel(skills[0]);
        game.Run(1);
        var stars = knight.skillPoint;
        // Looks for a skill whose button is not covered by the window, so that a click there
        // closes the window and the next one meets the skill.
        var beside = skills.Select(skill => mouse.PlaceOf(skill.btnUpgrade)).First(place => mouse.Under(place)?.GetAbove<UpgradeSkillDetailPanel>() == null);
        mouse.Click(beside);
        game.Run(0.8f);
        mouse.Click(beside);
        // The window has closed, but the click 0.8 s later has not spent a star on the skill
        // below.
        Assert.Equal((false, stars), (Main.UpgradeSkillDetailPanel!.IsShowing, knight.skillPoint));
    }

    [Fact]
    public void On_a_pet_it_only_unlocks()
    {
        var frog = Data.petsGroup.GetPet(IDs.PET_FROG)!;
        frog.Collect(frog.baseData.totalPieces);
        Data.UnlockFeature(IDs.FEATURE_PET);
        Main.ShowCastlePanel();
        game.Run(1);
        Main.LeaderPanel!.OpenPetPopup(frog);
        game.Run(1);
        Click(Main.LeaderPanel.PetPopUp!.BtnUnlockOrFeed);
        // The button turns from unlocking to equipping under the pointer; the frog is unlocked but
        // not sent to the king.
        Assert.Equal((true, false), (frog.IsUnlocked(), frog.equiped));
    }

    [Fact]
    public void On_a_hero_it_shows_his_own_skills()
    {
        // Several heroes have to be equipped, so that the panel has a second row to click.
        foreach (var hero in Data.heroesGroup.mHeroesList.Take(5))
        {
            if (!hero.isUnlocked()) hero.unlock();
            game.Mode.equipHero(hero.getId());
        }
        GameManager.instance!.refreshEquip(false);
        Main.showUpgradePanel();
        game.Run(1);
        var row = Main.UpgradeSkillPanel!.Object.FindComponentsInChildren<UpgradeHeroItem>()[1];
        Click(row.Object.FindComponentsInChildren<TileView>()[0].Button);
        // The first skill on the page that opens must be one of this hero's, not of another whose
        // button came under the pointer.
        Assert.Contains(Main.UpgradeSkillPanel.Object.FindComponentsInChildren<UpgradeSkillButton>()[0].getData(), ((HeroData)row.Data!.getHeroData()!).GetSkills()!);
    }

    [Fact]
    public void On_select_it_does_not_open_the_choice_again()
    {
        // The heroes are unlocked but not equipped, so there is someone to choose for the free
        // place.
        foreach (var hero in Data.heroesGroup.mHeroesList.Take(5))
            if (!hero.isUnlocked()) hero.unlock();
        game.Run(1);
        var free = game.World.Find<EquipHeroHub>()!.GetFreeSlot()!.Object.FindComponentsInChildren<Button>()[0];
        Click(free, 1);
        // The second hero who is not yet in the battle, the one the second entry of the panel is
        // expected to offer.
        var second = Data.heroesGroup.getUnlockedHeroes().Where(hero => !game.Mode.isHeroEquipped(hero.getId())).ElementAt(1);
        Main.SelectCharacterPanel!.Object.FindComponentsInChildren<HeroSlotItem>()[1].Object.FindComponentInChildren<TileView>()!.Button.Click();
        // At its lower edge, where the next free place will be.
        var select = Main.SelectCharacterPanel.BtnSelect;
        // The offset moves the click to where select and the free place overlap, so that its
        // second half falls on the place once the panel has closed.
        Click(select, between: 0.3f, from: new Vector2(mouse.PlaceOf(free).X + 80 - mouse.PlaceOf(select).X, -50));
        Assert.Equal((false, true), (Main.IsActive, game.Mode.isHeroEquipped(second.getId())));
    }

    [Fact]
    public void On_power_up_it_leaves_the_tray_open()
    {
        Data.shopItemGroup.UnlockPowerUp(IDs.POWER_UPS_SPEED);
        game.Run(1);
        Click(UIControlHUD.instance!.BtnPowerUp);
        // The button both opens and closes the tray; had both halves counted, it would be closed
        // again.
        Assert.True(Main.PowerUpWidget!.Object.IsActive);
    }

    [Fact]
    public void What_the_bar_has_opened_can_be_closed_and_opened_again_at_once()
    {
        Data.shopItemGroup.UnlockPowerUp(IDs.POWER_UPS_SPEED);
        game.Run(1);
        var bar = UIControlHUD.instance!;
        Press(bar.BtnUpgrade, 0.3f);
        game.World.Input.ReportBack();
        game.Run(0.3f);
        // Only 0.3 s after it was closed by the back key, the panel opens again: a press that
        // follows another action is not held back.
        Press(bar.BtnUpgrade, 0.3f);
        Assert.IsType<UpgradeSkillPanel>(Main.GetHighestPanel());
        game.World.Input.ReportBack();
        game.Run(1);
        // Its cross lies where the button was.
        Press(bar.BtnPowerUp, PointerEvents.DoubleClickSeconds);
        // The first press was followed by a wait of DoubleClickSeconds, so this one counts by
        // itself and closes the tray.
        Press(bar.BtnPowerUp, 0.3f);
        Assert.False(Main.PowerUpWidget!.Object.IsActive);

        // Unlike Click, it does not ask which button is on top, because the tray's cross may lie
        // there instead.
        void Press(Button button, float seconds)
        {
            mouse.Click(mouse.PlaceOf(button));
            game.Run(seconds);
        }
    }

    /// <summary>The dungeon's gate comes to lie where HOME was, the place of a hero where BATTLE was.</summary>
    [Fact]
    public void On_home_and_on_battle_even_a_slow_one_only_leads_there()
    {
        var bar = UIControlHUD.instance!;
        // Empties the places from the last to the first, so that an empty place, which opens the
        // choice of heroes, is there when the battle returns.
        for (var heroes = game.Mode.getTotalEquippedHeroes(); heroes > 0; heroes--) game.Mode.equipHero(heroes - 1, -1);
        GameManager.instance!.refreshEquip(false);
        game.Run(1);
        Click(bar.BtnMenu, between: 0.7f);
        Assert.IsType<BuildingPanel>(Main.GetHighestPanel());
        Click(bar.BtnBattle, between: 0.7f);
        // The player is in the battle with no panel open, so the second click has not opened the
        // choice of heroes.
        Assert.Equal((true, false), (Main.InBattle, Main.IsActive));
    }

    /// <summary>After each claim the list brings the next one under the pointer.</summary>
    [Theory]
    [InlineData(0.25f)]
    [InlineData(0.125f)]
    public void On_claims_in_a_list_every_click_counts(float seconds)
    {
        var reached = Data.challengeGroup.GetAchievements().Where(static goal => goal is { baseData: { rewardType: IDs.REWARD_TYPE_CURRENCY, conditionNumber: 0 }, CountBig: false }).Take(3).ToList();
        // Each goal is filled exactly to its next target, so each has one reward to claim and no
        // more.
        foreach (var goal in reached) goal.ManualAddCount(goal.GetNextTarget());
        Main.ShowChallengePanel();
        game.Run(1);
        // As many clicks as there are goals, all at one place; the list has to move the next CLAIM
        // there in time.
        Click(Main.ChallengePanel!.Object.FindComponentsInChildren<ExtButton>().Where(mouse.CanClick).First(static button => button is { enabledExt: true, label.Text: "CLAIM" }), reached.Count, seconds);
        // Every goal has gone on to its second target, so no click was lost even at 0.125 s.
        Assert.All(reached, static goal => Assert.Equal(2, goal.CurrentTarget));
    }

    [Fact]
    public void On_a_switch_both_halves_count()
    {
        Main.showUpgradeSkillPanel(Data.heroesGroup.getUnlockedHeroes()[0]);
        game.Run(1);
        // The knob's place on the switch, left of its centre, is clicked instead of the middle.
        var (toggle, knob) = (Main.UpgradeSkillPanel!.Object.FindComponentInChildren<CustomToggle>()!, new Vector2(-42, 0));
        // Two clicks lead back to off; if the second were swallowed, the switch would stay on.
        Click(toggle.Get<Button>()!, from: knob);
        Assert.False(InstantUpgrade.Instance.IsOn);
        // An odd number ends on the other side: from off to on, off and on again.
        Click(toggle.Get<Button>()!, 3, from: knob);
        Assert.True(InstantUpgrade.Instance.IsOn);
    }
}
