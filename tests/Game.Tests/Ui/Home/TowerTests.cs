/*
 * Tests the scrolling tower of buildings on the home screen and what its buildings show: boards,
 * badges, gifts and hints about upgrades. The constructor opens the panel in a fresh GameRun and
 * plays a second, so a test starts with the tower in view. Tests then change the data groups or
 * report pointer input, let frames pass with Play or Frame, and read the views. Time.Advance skips
 * hours or days at once, and a Play after it lets the views catch up.
 */
using System.Numerics;
using System.Text.RegularExpressions;

namespace Varrow.Game.Tests;

public sealed class TowerTests : IDisposable
{
    /// <summary>
    /// Positions in the tower, counted from the roof, not building ids. Index 2 has no name here
    /// and is written as Lab - 1 or Castle + 1.
    /// </summary>
    private const int Rooftop = 0, Castle = 1, Lab = 3, Smithy = 4, Mine = 5;
    private const float Frame = 1 / 60f;

    private readonly GameRun game = new();
    private readonly BuildingPanel panel;
    private readonly BuildingScrollViewSnap tower;

    /// <summary>
    /// xUnit builds a new instance for each test case, so neither the scroll position nor the data
    /// carries over from one case to the next.
    /// </summary>
    public TowerTests()
    {
        panel = BuildingPanel.Template.Create(game.World.MakeCanvas());
        panel.Init();
        panel.Show(null);
        tower = panel.Object.FindComponentInChildren<BuildingScrollViewSnap>()!;
        game.Play(1);
    }

    public void Dispose() => game.Dispose();

    private BuildingGroup Home => game.Data.buildingGroup;

    /// <summary>
    /// The bricks added are exactly the cost. The loop ends when isUpgrading turns false, so the
    /// caller gets a finished tavern without playing a single frame.
    /// </summary>
    private void BuildTavern()
    {
        game.Data.currencyGroup.addBrick(Home.tavernData.GetUpgradeCost());
        Home.tavernData.Upgrade();
        while (Home.tavernData.isUpgrading) Home.tavernData.SpeedUpgrade(true);
    }

    /// <summary>Moves the pointer by so much in each frame, rests, and lets go.</summary>
    private void Drag(float perFrame, int frames, float rest = 0)
    {
        var at = game.World.Input.ScreenSize / 2;
        game.World.Input.ReportPress(at);
        game.Frame(Frame);
        for (var i = 0; i < frames; i++)
        {
            // The position is moved inside the argument, so at ends up where the last move was
            // reported and the release happens at that same place.
            game.World.Input.ReportMove(at += new Vector2(0, perFrame));
            game.Frame(Frame);
        }
        // With no rest the release follows the last moving frame directly, which is what makes the
        // drag a flick.
        if (rest > 0) game.Play(rest);
        game.World.Input.ReportRelease(at);
        game.Frame(Frame);
    }

    /// <summary>
    /// The way dragged is perFrame times frames: 10 * 9 = 90 leaves the tower on Lab (3), 10 * 20 =
    /// 200 takes it one floor on to Smithy (4). The same 90 * 6 = 540 ends on Mine (5) as a flick,
    /// but only on Smithy after a rest of 0.3 seconds.
    /// </summary>
    [Theory]
    [InlineData(10, 9, 0, Lab)]             // too short
    [InlineData(10, 20, 0, Smithy)]
    [InlineData(-10, 20, 0, Lab - 1)]
    [InlineData(90, 6, 0, Mine)]            // a flick carries further
    [InlineData(-170, 3, 0, Castle)]        // nobody stops on the roof
    [InlineData(90, 6, 0.3f, Smithy)]       // no flick: the pointer has rested
    public void A_drag_brings_the_tower_to_a_floor(float perFrame, int frames, float rest, int expected)
    {
        tower.MoveToBuilding(Lab, null, true);
        Drag(perFrame, frames, rest);
        game.Play(3);
        // The index alone could be right while the tower still hangs between two floors, so the
        // position is compared as well.
        Assert.Equal((expected, tower.TargetOf(expected)), (tower.mNearestItemIndex, tower.Position));
        // Find gives null if the data is not in the list, so this also shows that the panel's
        // current building is one of the player's.
        Assert.Equal(Home.GetBuildings().Find(building => building == panel.CurrentBuilding!.data), panel.CurrentBuilding!.data);
    }

    /// <summary>
    /// Eight notches in eight frames take about 0.13 seconds. The tower has to end on index 3, not
    /// on a floor eight notches away.
    /// </summary>
    [Fact]
    public void Notches_of_the_wheel_do_not_pile_up()
    {
        game.World.Input.ReportPointer(game.World.Input.ScreenSize / 2);
        for (var i = 0; i < 8; i++)
        {
            game.World.Input.ReportWheel(-1);
            game.Frame(Frame);
        }
        game.Play(4);
        Assert.Equal(Castle + 2, tower.mNearestItemIndex);
    }

    /// <summary>
    /// The drag falls into the ride to the mine, and the callback must still report true. For the
    /// unknown id 99 the answer false has to come at once, since no frame is played before it is
    /// checked.
    /// </summary>
    [Fact]
    public void A_lesson_gets_its_building_whatever_the_player_drags()
    {
        bool? reached = null;
        panel.FocusToBuilding(IDs.BUILDING_MINE, isThere => reached = isThere, false);
        Drag(-50, 10);
        game.Play(5);
        Assert.True(reached);
        Assert.Equal((Mine, true), (tower.mNearestItemIndex, panel.CanvasGroup.Interactable));
        panel.FocusToBuilding(99, isThere => reached = isThere, false);
        Assert.False(reached);
    }

    [Fact]
    public void What_was_built_unseen_shows_its_new_look_when_the_player_comes_by()
    {
        bool Says(string text) => panel.GetTavernView.Board.Object.FindComponentsInChildren<Label>().Exists(label => label.Text == text && label.Object.IsActiveInScene);
        BuildTavern();
        // Five seconds are plenty for a board that follows the data, yet it has to keep the old
        // level until the tavern is focused.
        game.Play(5);
        Assert.True(Says("LEVEL 1"));

        panel.FocusToBuilding(IDs.BUILDING_TAVERN, null, true);
        game.Play(3);
        Assert.True(Says("LEVEL 2"));
    }

    [Fact]
    public void Who_comes_home_stops_where_something_waits_and_a_click_into_the_dark_leads_on()
    {
        // Nothing waits yet, so the castle is the fallback. The steps below then give the mine
        // something to collect.
        panel.StopWhereNeeded();
        Assert.Equal(Castle, tower.mNearestItemIndex);
        Home.mineData.RankUp();
        game.Time.Advance(TimeUtils.SECONDS_PER_DAY);
        Home.mineData.CheckAvailableMiners();
        game.Time.Advance(TimeUtils.SECONDS_PER_DAY);
        game.Play(1);
        game.Data.currencyGroup.addBrick(100);      // what could be built on nearer floors can wait
        panel.StopWhereNeeded();
        Assert.Equal((Mine, true), (tower.mNearestItemIndex, panel.GetMineView.Board.Badge.IsActive));

        // The button is found by the name of its object, so renaming "Way" breaks this test. It
        // belongs to the smithy's view and is clicked while the tower stands at the mine.
        panel.GetBlacksmithView.Object.FindComponentsInChildren<Button>().Find(way => way.Object.Name == "Way")!.Click();
        game.Play(2);
        Assert.Equal(Smithy, tower.mNearestItemIndex);
    }

    [Fact]
    public void Gains_rise_from_a_worker_until_his_load_is_full()
    {
        bool Rises() => panel.GetMineView.Object.FindComponentsInChildren<Label>().Exists(static label => label.Text.StartsWith('+') && label.Object.IsActiveInScene);
        Home.mineData.RankUp();
        Home.mineData.CheckAvailableMiners();
        panel.FocusToBuilding(IDs.BUILDING_MINE, null, true);
        game.Play(3);
        Assert.True(Rises());
        // A whole day at once fills the load, so no label with a plus may be seen after three more
        // seconds.
        game.Time.Advance(TimeUtils.SECONDS_PER_DAY);
        game.Play(3);
        Assert.False(Rises());
    }

    [Fact]
    public void Collecting_too_early_points_to_the_time_that_is_left()
    {
        Home.mineData.RankUp();
        Home.mineData.CheckAvailableMiners();
        panel.FocusToBuilding(IDs.BUILDING_MINE, null, true);
        game.Play(3);
        // The clock is recognised by the colon in its text, and picked before the click so that
        // the very same label is measured afterwards.
        var clock = panel.GetMineView.Object.FindComponentsInChildren<Label>().Find(static label => label.Object.IsActiveInScene && label.Text.Contains(':'))!;
        panel.Object.FindComponentsInChildren<ExtButton>().Find(static button => button.label?.Text == Localization.Get(Localization.ID.COLLECT).ToUpperInvariant())!.Click();
        // The label is enlarged only for a moment, so it is measured a tenth of a second after the
        // click.
        game.Play(0.1f);
        Assert.True(clock.Object.LocalScale.X > 1);
    }

    [Fact]
    public void The_lab_calls_for_new_artifacts_and_when_it_is_full_for_better_ones()
    {
        // Drops add up from call to call. The badge is read after 1.1 seconds, to give it time to
        // follow the data.
        bool Calls(float drops)
        {
            game.Data.currencyGroup.addHoly(drops);
            game.Play(1.1f);
            return panel.GetMagicLabView.Board.Badge.IsActive;
        }
        var slots = game.Data.artifactGroup.GetNormalArtifacts(false);
        Home.magicLabData.rank = 1;
        Assert.False(Calls(0));
        Assert.True(Calls(slots[0].GetRollCost()));
        Fill(slots[0], 200, IDs.ATT_ARTIFACT_ATTACK_PERCENTAGE);
        Assert.True(Calls(slots[1].GetRollCost()));
        Fill(slots[1], 100, IDs.ATT_ARTIFACT_SKIP_WAVE_CHANCE);      // nobody gives that one away
        // One drop less than a roll costs is not enough, and the single drop added next makes up
        // the exact price.
        Assert.False(Calls(slots[0].GetRollCost() - 1));
        Assert.True(Calls(1));

        game.Data.artifactGroup.AddNormalSlot(false);       // dearer than another roll, which is enough for drops of the last journey
        Assert.True(Calls(0));
        // No drops are added in this call or the one before, so the stage alone decides between
        // them.
        game.Mode.CurrentStageData.jumpStage(1);
        Assert.False(Calls(0));

        // Roll opens the slot's pending roll, and the result applied is made by hand, so power and
        // attribute are fixed instead of drawn by chance.
        static void Fill(ArtifactData slot, float power, int attribute)
        {
            slot.Roll();
            slot.ApplyRollResult(new ArtifactData.RollResult(IDs.RARITY_COMMON, power, [new Attribute(attribute, 10)]));
        }
    }

    [Fact]
    public void Who_ends_a_journey_with_drops_is_led_to_the_lab()
    {
        Home.magicLabData.rank = 1;
        BuildTavern();
        // The finished but unseen tavern gives floor 2 a reason to stop. Drops for one roll
        // outweigh it, until the journey has moved on from its first stage.
        Assert.Equal(Castle + 1, StopWith(0));
        Assert.Equal(Lab, StopWith(game.Data.artifactGroup.GetNormalArtifacts(false)[0].GetRollCost()));
        game.Mode.equipKing(IDs.LEADER_KING);       // and sets out with them
        Assert.Equal(Lab, StopWith(0));
        game.Mode.CurrentStageData.jumpStage(1);
        Assert.Equal(Castle + 1, StopWith(0));

        int StopWith(float drops)
        {
            game.Data.currencyGroup.addHoly(drops);
            // Each stop is measured from the castle, so the result does not depend on where the
            // call before has left the tower.
            tower.MoveToBuilding(Castle, null, true);
            panel.StopWhereNeeded();
            return tower.mNearestItemIndex;
        }
    }

    [Theory]
    [InlineData(1, 100, false)]
    [InlineData(2, -1, false)]
    [InlineData(2, 0, true)]
    public void The_smithy_calls_when_a_piece_can_be_crafted(int elements, int toSpare, bool calls)
    {
        Home.blacksmithData.rank = 1;
        Home.blacksmithData.AddElement(IDs.RARITY_UNCOMMON, elements);
        // The cost is worked out for the same number of elements, so 0 to spare is the exact price
        // and -1 is one crystal short. A single element is too few even with 100 crystals to
        // spare.
        game.Data.currencyGroup.addCrystal(Home.blacksmithData.GetCraftCost(new() { [IDs.RARITY_UNCOMMON] = elements }) + toSpare);
        game.Play(1.1f);
        Assert.Equal(calls, panel.GetBlacksmithView.Board.Badge.IsActive);
    }

    [Fact]
    public void One_thing_at_a_time_holds_a_gift()
    {
        List<BuildingStuffView> Holders() => panel.Object.FindComponentsInChildren<BuildingStuffView>().FindAll(part => part.mActiveGift);
        var away = Assert.Single(Holders());
        away.SetPresent(false);                 // as when builders need the room
        game.Play(1);
        var holder = Assert.Single(Holders());
        Assert.NotEqual(away, holder);

        holder.btnTaps[0].Click();
        Assert.Empty(Holders());
        // After the longest possible interval a new gift must be due, whatever interval was drawn.
        game.Time.Advance(Constants.BUILDING_REWARD_INTERVAL_MAX);
        game.Play(2);
        Assert.Single(Holders());

        // The gift is taken in the data and not by a click, so the view has to notice this by
        // itself.
        Home.TakeGift(IDs.BUILDING_MINE);       // it lapses
        game.Play(1);
        Assert.Empty(Holders());
    }

    [Fact]
    public void An_upgrade_that_cannot_begin_says_what_it_waits_for()
    {
        var popup = BuildingInfoPanel.Template.Create(game.World.MakeCanvas());
        popup.SetBuilding(panel.GetTavernView);
        popup.Show(null);
        (Home.castleData.rank, Home.tavernData.rank, Home.mineData.rank) = (8, 2, 2);
        game.Play(1);
        Assert.Equal((false, 1), (popup.BtnUprade.enabledExt, Count(Localization.Get(Localization.ID.MISSING_CURRENCY))));
        game.Data.currencyGroup.addBrick(10000);
        // No frame is played after the bricks arrive, so the popup has to react to the change
        // itself and not to its next update.
        Assert.Equal((true, 0), (popup.BtnUprade.enabledExt, Count(Localization.Get(Localization.ID.MISSING_CURRENCY))));
        Assert.True(Home.mineData.Upgrade());
        Assert.Equal((false, 1), (popup.BtnUprade.enabledExt, Count(Localization.Get(Localization.ID.BUILDERS_BUSY))));

        // The text is split at its placeholders and a label must contain all the parts, so the
        // inserted values do not matter. A form like "Wait {0} s" matches any label with "Wait "
        // and " s" in it.
        int Count(string form) => popup.Object.FindComponentsInChildren<Label>().Count(label => Regex.Split(form, @"\{\d\}").All(label.Text.Contains));
    }

    [Fact]
    public void A_chest_that_was_hidden_is_shown_to_its_finder()
    {
        var main = MainPanel.Template.Create(game.World.MakeCanvas());
        game.Data.CurrentGameMode().setCurrentStage(50);
        // Takes one gift after another until some chest is in stock. TopPanel must be null before
        // each new gift, so gifts without a chest leave no popup open, and the limit of 100 keeps
        // the loop from running forever.
        for (var gifts = 0; game.Data.shopItemGroup.GetChests().TrueForAll(chest => chest.stockNumber == 0); gifts++)
        {
            Assert.True(gifts < 100, "No gift holds a chest.");
            Assert.Null(main.TopPanel);
            game.Time.Advance(Constants.BUILDING_REWARD_INTERVAL_MAX);
            game.Play(1);
            panel.Object.FindComponentsInChildren<BuildingStuffView>().Find(part => part.mActiveGift)!.btnTaps[0].Click();
        }
        Assert.IsType<RewardsPopup>(main.TopPanel);
    }
}
