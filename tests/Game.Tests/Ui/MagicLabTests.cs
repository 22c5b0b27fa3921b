/*
 * Plays the artifact lab through its panels and checks slots, rolls, prices and the choice between
 * the old artifact and a new find. The constructor starts a game, pauses it, grants 500 holy drops
 * and opens the lab, so each test sets out from that state, and Dispose ends the game. Roll raises
 * rollCount and leaves its result in openRoll, and ApplyRollResult gives a result to the artifact;
 * tests reach this through buttons or take the short way through Filled. Panels, popups and
 * brewing need game.Run to move on, so the waits between steps are part of what is tested.
 */
using System.Numerics;
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>After the first homecoming, in the lab.</summary>
public sealed class MagicLabTests : IDisposable
{
    private readonly Playthrough game = RealGame.BeginAt(1, 0);

    public MagicLabTests()
    {
        GameManager.instance!.setGameState(GAME_STATE.PAUSE);
        var lab = Data.buildingGroup.magicLabData;
        // Takes the lowest rank that allows four normal slots, because the tests look at the first
        // four. A higher rank would also do, but a lower one leaves Slots short.
        lab.rank = Enumerable.Range(1, lab.HighestRank).First(rank => lab.GetMaxNormalSlotAtRank(rank) >= 4);
        // The first roll costs 100 of these, which is why later checks expect 400 after one roll
        // and 500 after none.
        Data.currencyGroup.addHoly(500);
        Open();
    }

    private static GameData Data => GameData.getInstance();
    private static ArtifactGroup Artifacts => Data.artifactGroup;
    private static ArtifactPanel Lab => MainPanel.instance!.ArtifactPanel!;
    /// <summary>
    /// Looked up anew at each use, so a test that keeps an index sees the grid as it is now, also
    /// after the lab has been closed and opened again.
    /// </summary>
    private static ArtifactSlotDisplay[] Slots => [.. Lab.GetFirstSlot()!.Object.GetAbove<ArtifactGrid>()!.GetSlots().Take(4)];
    private static RerollArtifactPopup Choice => Lab.RerollArtifactPopup!;

    public void Dispose() => game.Dispose();

    private void Open()
    {
        MainPanel.instance!.ShowMagicRoomPanel();
        game.Run(0.5f);
    }

    private void Press(ExtButton button)
    {
        // Fails the test at once if the player could not use the button, so no test passes through
        // a click on something hidden or resting.
        Assert.True(button.IsRunning && button.enabledExt);
        button.Click();
        game.Run(0.5f);
    }

    /// <summary>As soon as the last find has been seen.</summary>
    private void Reroll()
    {
        // Waits for the button and not for a fixed time, because a good find holds it back for
        // longer than a poor one.
        game.RunUntil(static () => Choice.BtnReroll.enabledExt);
        Press(Choice.BtnReroll);
    }

    [Fact]
    public void Slots_are_filled_one_after_the_other_and_sold_one_by_one()
    {
        // Just the first empty slot offers a roll, and just the first slot not yet owned is for
        // sale. The third is for sale, so two slots are owned from the start.
        Assert.Equal([true, false, false, false], Slots.Select(slot => slot.BtnRoll.Object.IsActive));
        Assert.Equal([false, false, true, false], Slots.Select(slot => slot.BtnBuySlot.Object.IsActive));
        Lab.ShowRollPopup(Slots[0].data!);
        game.Run(0.5f);
        Assert.True(Slots[1].BtnRoll.Object.IsActive && Slots[0].BtnInfo.Interactable);

        // There are no gems yet for the price. Once exactly the price is added, the short run lets
        // the button notice it.
        Assert.False(Slots[2].BtnBuySlot.enabledExt);
        Data.currencyGroup.addGem(Artifacts.GetNewSlotCost(false));
        game.Run(0.1f);
        Press(Slots[2].BtnBuySlot);
        Assert.Equal([false, false, false, true], Slots.Select(slot => slot.BtnBuySlot.Object.IsActive));
        Assert.NotNull(Slots[2].data);

        Data.buildingGroup.magicLabData.rank = Data.buildingGroup.magicLabData.HighestRank;
        Data.currencyGroup.addGem(Artifacts.GetNewSlotCost(true));
        Lab.Object.FindComponentsInChildren<Tab>()[(int)ArtifactPanel.ArtifactTab.Mythical].IsOn = true;
        var forSale = Lab.Object.FindComponentsInChildren<BuyButtonTMP>().Single(static button => button.IsRunning);
        var slot = forSale.Object.GetAbove<ArtifactSlotDisplay>()!;
        // Read before the purchase, since buying changes what the slot shows. The text must match
        // the roll price that the bought slot then shows on its own button.
        var told = slot.Object.FindComponentsInChildren<Label>().Last(static label => label.IsRunning).Text;
        Press(forSale);
        Assert.Single(Artifacts.GetMythArtifacts(false));
        Assert.Equal(slot.BtnRoll.txtPrice!.Text, told);
    }

    [Fact]
    public void What_a_mythical_artifact_is_for_is_told_until_there_is_one()
    {
        Data.buildingGroup.magicLabData.rank = Data.buildingGroup.magicLabData.HighestRank;
        var slot = Artifacts.AddMythSlot()!;
        Lab.SwitchTab(ArtifactPanel.ArtifactTab.Mythical);
        Lab.Refresh();
        Assert.True(IsTold());
        // Adds the price of the roll first, so that the test does not depend on the 500 from the
        // constructor being enough.
        Data.currencyGroup.addHoly(slot.GetRollCost());
        slot.ApplyRollResult(slot.Roll());
        Lab.Refresh();
        Assert.False(IsTold());

        static bool IsTold() => Lab.Object.FindComponentsInChildren<Label>().Exists(static label => label.IsRunning && label.Text == Localization.Get(Localization.ID.MYTH_ABOUT));
    }

    [Fact]
    public void A_share_of_the_total_power_says_what_it_comes_to()
    {
        Data.buildingGroup.magicLabData.rank = Data.buildingGroup.magicLabData.HighestRank;
        var normal = Artifacts.GetNormalArtifacts(false)[0];
        normal.Roll();
        // Replaces the rolled values with known ones: the normal artifact brings a power of 2000
        // and the mythical one 0. Ten per cent of 2000 is 200, hence the " (+200%)" expected
        // below.
        normal.ApplyRollResult(new(IDs.RARITY_COMMON, 2000, [new(IDs.ATT_ARTIFACT_ATTACK_PERCENTAGE, 5)]));
        var mythical = Artifacts.AddMythSlot()!;
        mythical.ApplyRollResult(new(IDs.RARITY_MYTHICAL, 0, [new(IDs.ATT_MYTHICAL_DAMAGE_FROM_QP, 10)]));
        Lab.SwitchTab(ArtifactPanel.ArtifactTab.Mythical);
        Lab.Refresh();
        Lab.InfoBoard.Object.GetAbove<ArtifactGrid>()!.ShowInfo(mythical);
        Assert.Contains(Lab.InfoBoard.Object.FindComponentsInChildren<Label>(), static label => label.Text.EndsWith(" (+200%)", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_artifact_is_made_once_whether_the_player_waits_or_not(bool isImpatient)
    {
        Press(Slots[0].BtnRoll);
        // Press has already run half a second, yet nothing is counted: the roll happens when the
        // brewing ends, not at the click.
        Assert.Equal(0, Slots[0].data!.rollCount);
        // Going back during the brewing cuts it short, so one second is enough where the patient
        // player gets five.
        if (isImpatient) game.World.Input.ReportBack();
        game.Run(isImpatient ? 1 : 5);

        Assert.Equal((1, 400), (Slots[0].data!.rollCount, Data.currencyGroup.GetValue(IDs.CURRENCY_HOLYDROP).ToInt()));
        Assert.True(Lab.BuyArtifactPopup!.IsShowing);
        Lab.BuyArtifactPopup.Back();
        // Runs on after the popup has closed, to catch a brewing that would end a second time and
        // roll again.
        game.Run(5);
        Assert.Equal((1, 0), (Slots[0].data!.rollCount, Lab.StackCount));
    }

    [Fact]
    public void A_lab_that_closes_while_it_brews_takes_nothing()
    {
        Press(Slots[0].BtnRoll);
        // Closes the panels in the middle of the brewing. The five seconds after it would be
        // enough for a roll, so an unchanged count and purse show that it was dropped.
        MainPanel.instance!.PopAllPanel();
        game.Run(5);
        Open();
        Assert.Equal((0, 0, 500), (Slots[0].data!.rollCount, Lab.StackCount, Data.currencyGroup.GetValue(IDs.CURRENCY_HOLYDROP).ToInt()));
    }

    [Theory]
    [InlineData("keep", true, false)]
    [InlineData("take", false, true)]
    [InlineData("leave the lab", true, true)]
    [InlineData("leave the lab", false, false)]
    public void Each_button_means_one_artifact_and_else_the_ticked_one_stays(string way, bool isTicked, bool isNew)
    {
        // Filled accounts for one roll and opening the popup for another, hence the count of 2 in
        // every case.
        var artifact = Filled();
        var old = artifact.qualityPower;
        Lab.ShowRerollPopup(artifact);
        game.Run(0.5f);
        // Must be read now: once the choice is answered, openRoll is null.
        var found = artifact.openRoll!.newQP;
        // Index 1 is the new find and index 0 the old artifact. The tick decides only when the lab
        // is left; "keep" and "take" are tested with the opposite one ticked to show that they
        // override it.
        Press(Choice.Object.FindComponentsInChildren<ArtifactChoice>()[isTicked ? 1 : 0].Button);

        // Going back must not answer the choice by accident, so the popup stays.
        game.World.Input.ReportBack();
        game.Run(1);
        Assert.True(Choice.IsShowing);

        if (way == "leave the lab") MainPanel.instance!.PopAllPanel();
        else Press(way == "take" ? Choice.BtnTake : Choice.BtnKeep);
        game.Run(1);

        Assert.Equal((isNew ? found : old, 2), (artifact.qualityPower, artifact.rollCount));
        Assert.Null(artifact.openRoll);
        Assert.False(Choice.IsShowing);
    }

    [Theory]
    [InlineData(0.5f, false)]
    [InlineData(1, true)]
    public void Only_an_artifact_that_the_player_has_seen_is_taken(float seconds, bool isTaken)
    {
        Lab.ShowRerollPopup(Filled());
        // Long enough for the reroll button to work even after a good find, which blocks it for
        // more than a second.
        game.Run(2);
        var mouse = new Mouse(game);
        mouse.Click(mouse.PlaceOf(Choice.BtnReroll));
        // Puts the pointer on the button before the wait, as a player does who is about to click
        // again. Half a second after the reroll such a click is ignored; after a full second it
        // takes the find.
        game.World.Input.ReportPointer(mouse.PlaceOf(Choice.BtnTake));
        game.Run(seconds);
        mouse.Click(mouse.PlaceOf(Choice.BtnTake));
        game.Run(1);
        Assert.Equal(isTaken, !Choice.IsShowing);
    }

    /// <summary>
    /// In these cases a rare find counts as good unless the old artifact is better still, and an
    /// uncommon one does not.
    /// </summary>
    [Theory]
    [InlineData(IDs.RARITY_COMMON, IDs.RARITY_UNCOMMON, false)]
    [InlineData(IDs.RARITY_COMMON, IDs.RARITY_RARE, true)]
    [InlineData(IDs.RARITY_RARE, IDs.RARITY_RARE, true)]
    [InlineData(IDs.RARITY_EPIC, IDs.RARITY_RARE, false)]
    public void Only_a_good_find_keeps_the_player_from_rolling_on_at_once(int old, int found, bool isGood)
    {
        Data.currencyGroup.addHoly(100_000);
        var artifact = Filled();
        artifact.ApplyRollResult(new(old, 100, artifact.getAttributes()));
        // Rolls are random, so this repeats until the wanted rarity turns up. The 100,000 added
        // above pay for the repeats.
        do artifact.Roll();
        while (artifact.openRoll!.newRarity != found);
        Lab.ShowRerollPopup(artifact);
        game.Run(1);
        Assert.Equal(!isGood, Choice.BtnReroll.enabledExt);
        // A good find holds the button back for the first second only; after two it works in all
        // cases.
        game.Run(1);
        Assert.True(Choice.BtnReroll.enabledExt);
    }

    [Theory]
    [InlineData(true, true, "TAKE & REROLL", "CAMBIAR Y REPETIR")]
    [InlineData(true, false, "KEEP & REROLL", "CONSERVAR Y REPETIR")]
    [InlineData(false, true, "KEEP & REROLL", "CONSERVAR Y REPETIR")]
    public void The_button_says_from_which_artifact_the_next_roll_starts(bool isFound, bool isNew, string english, string spanish)
    {
        var artifact = Filled();
        // With an empty purse the popup opens without a new find. Then there is nothing to take,
        // and the button says "KEEP" even with the new side ticked.
        if (!isFound) Data.currencyGroup.ClearCurrency(IDs.CURRENCY_HOLYDROP);
        Lab.ShowRerollPopup(artifact);
        // Sets the opposite first, so that the second call has to change the label and cannot pass
        // on what was already there.
        Choice.HightLight(!isNew);
        Choice.HightLight(isNew);
        Assert.Equal((isFound, english), (Choice.BtnTake.enabledExt, Choice.BtnReroll.label!.Text));
        // The label must follow the language at once, without a frame in between, and keep its
        // text when the purse changes after the popup has closed.
        Localization.currentLanguage = "spanish";
        Assert.Equal(spanish, Choice.BtnReroll.label.Text);
        Choice.Close();
        Data.currencyGroup.addCurrency(IDs.CURRENCY_GOLD, 1);       // the fight goes on behind it
        game.Frame(1 / 60f);
        Assert.Equal(spanish, Choice.BtnReroll.label.Text);
    }

    [Fact]
    public void When_no_slot_is_left_to_fill_the_lab_opens_with_another_roll_in_sight()
    {
        var artifact = Filled();
        Reopen();
        // The second owned slot is still empty, so the lab does not open with the board of a
        // filled one.
        Assert.False(Lab.InfoBoard.IsRunning);
        Filled(1);                      // it skips waves
        Reopen();
        // With both slots filled the board is open, and its price is that of the first artifact,
        // not of the one filled last.
        Assert.Equal((true, Utils.formatUnit(artifact.GetRollCost(), 3)), (Lab.InfoBoard.BtnReroll.enabledExt, Lab.InfoBoard.BtnReroll.txtPrice!.Text));

        void Reopen()
        {
            Lab.Back();
            game.Run(1);
            Open();
        }
    }

    /// <summary>All but the first fall beside the choice that this one has opened, or on the new artifact.</summary>
    [Theory]
    [InlineData(120)]
    [InlineData(-120)]
    public void However_often_he_clicks_the_player_keeps_his_choice_and_his_artifact(float fromMiddle)
    {
        Filled();
        var artifact = Filled(1);
        var old = artifact.qualityPower;
        Slots[1].BtnInfo.Click();
        game.Run(0.5f);
        var mouse = new Mouse(game);
        // Worked out once, before the choice opens, so the later clicks land on the same spot
        // whatever lies there by then.
        var edge = mouse.PlaceOf(Lab.InfoBoard.BtnReroll) + new Vector2(fromMiddle, 0);
        foreach (var wait in (float[])[0.3f, 1, 0.5f])
        {
            mouse.Click(edge);
            game.Run(wait);
        }
        Assert.True(Choice.IsShowing);
        Assert.NotNull(artifact.openRoll);
        Lab.Close();
        game.Run(1);
        Assert.Equal(old, artifact.qualityPower);
    }

    [Fact]
    public void A_further_roll_starts_from_the_old_artifact_until_the_player_ticks_the_new_one()
    {
        var artifact = Filled();
        var old = artifact.qualityPower;
        Lab.ShowRerollPopup(artifact);
        Reroll();
        Assert.Equal(old, artifact.qualityPower);
        var found = artifact.openRoll!.newQP;
        Choice.HightLight(true);
        Reroll();
        Reroll();
        // The first reroll left the old artifact in place. The second started from the ticked find
        // and made it the artifact's own; the third left it there, so the tick does not carry over
        // to the next find. Five rolls: Filled, the popup and three rerolls.
        Assert.Equal((found, 5), (artifact.qualityPower, artifact.rollCount));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_next_roll_costs_what_its_button_says(bool isNew)
    {
        Data.currencyGroup.addHoly(10000);
        var artifact = Filled();
        artifact.ApplyRollResult(new ArtifactData.RollResult(artifact.rarity, 2535, artifact.getAttributes()));
        Lab.ShowRerollPopup(artifact);
        Choice.HightLight(isNew);
        // Noted before the reroll, which changes both. The price has to be that of the ticked
        // artifact, which the reroll makes the current one; that is why GetRollCost can be
        // compared afterwards.
        var (price, purse) = (Choice.BtnReroll.txtPrice!.Text, Data.currencyGroup.GetValue(IDs.CURRENCY_HOLYDROP));
        Reroll();
        var paid = purse - Data.currencyGroup.GetValue(IDs.CURRENCY_HOLYDROP);
        Assert.Equal((price, artifact.GetRollCost()), (paid.GetKKKString(), paid));
    }

    [Fact]
    public void A_roll_without_an_answer_is_offered_again_at_no_price()
    {
        var artifact = Filled();
        // Leaves the result in openRoll without an answer. Opening the lab must show the choice by
        // itself, with the purse unchanged and the count still at 2.
        artifact.Roll();
        Lab.Back();
        game.Run(1);
        var purse = Data.currencyGroup.GetValue(IDs.CURRENCY_HOLYDROP);
        Open();
        game.Run(0.5f);
        Assert.True(Choice.IsShowing);
        Assert.Equal((purse, 2), (Data.currencyGroup.GetValue(IDs.CURRENCY_HOLYDROP), artifact.rollCount));
    }

    [Fact]
    public void A_second_artifact_shows_itself_as_the_first_one_did()
    {
        var warnings = new List<string>();
        // Subscribed before the first roll, so a warning from either round makes the test fail.
        game.World.Log.Written += (level, text) => { if (level == LogLevel.Warning) warnings.Add(text); };
        foreach (var slot in Slots[..2])
        {
            Press(slot.BtnRoll);
            game.Run(5);
            Assert.Equal(1, slot.data!.rollCount);
            Lab.BuyArtifactPopup!.Back();
            game.Run(1);
        }
        Assert.Empty(warnings);
    }

    private static ArtifactData Filled(int index = 0)
    {
        // Rolls and accepts without any popup or waiting. It counts as one roll, so tests that go
        // on from here start at a rollCount of 1.
        var slot = Artifacts.GetNormalArtifacts(false)[index];
        slot.ApplyRollResult(slot.Roll());
        return slot;
    }
}
