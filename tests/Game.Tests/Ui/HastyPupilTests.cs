/*
 * Presses the buttons of a lesson too early or too often, and checks whether each press is kept,
 * dropped or counted once. The constructor has a MousePlayer play until a king is chosen and the
 * battle runs with no main panel active. Each test then begins one lesson through Classroom, waits
 * for a certain state and clicks real places with the mouse. Shown, the area the lesson has in
 * focus, tells which step has been reached, and Pupil.FindShining gives the place to press.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

/// <summary>Some players press what a lesson is about to show, while words or a break still lie over it.</summary>
public sealed class HastyPupilTests : IDisposable
{
    private readonly Playthrough game = new(RealContent.Pack, 1) { ChoosesKings = false };
    private readonly Mouse mouse;

    public HastyPupilTests()
    {
        mouse = new Mouse(game);
        new MousePlayer(game).PlayUntil(static player => player.KingsChosen > 0 && GameManager.instance!.isGameRunning() && !Main.IsActive, 30);
        game.Run(5);
    }

    private static MainPanel Main => MainPanel.instance!;
    /// <summary>
    /// Null while nothing is in focus, hence the waits for a value before a place is asked for.
    /// </summary>
    private static RectArea? Shown => TransitionFXController.Instance!.FocusedTarget;

    public void Dispose() => game.Dispose();

    /// <param name="at">Words stay for a second at least.</param>
    /// <param name="left">How long they stay after the press.</param>
    [Theory]
    [InlineData(1.2f, 0, true)]
    [InlineData(0.2f, 1.2f, true)]
    [InlineData(0.2f, 2.2f, false)]
    public void A_press_that_words_have_caught_counts_for_the_button_below_them(float at, float left, bool counts)
    {
        Classroom.Begin(TutFlowsGroup.TUT_8_EQUIP_ITEM);
        game.RunUntil(static () => Main.HintWidget is { IsRunning: true });
        // At 1.2 the words have had their second, and the press counts once they are hidden. At
        // 0.2 it comes too soon: it still counts if they go 1.2 later, but not after 2.2.
        game.Run(at);
        mouse.Click(mouse.PlaceOf(UIControlHUD.instance!.BtnMenu));
        game.Run(left);
        // The press alone must not lead home; that may happen only after HideHint.
        Assert.True(Main.InBattle);
        Main.HideHint();
        game.Run(0.3f);
        Assert.Equal(counts, Main.InHome);
    }

    /// <summary>With the gems that are still on their way.</summary>
    [Theory]
    [InlineData(1, 1.5f)]
    [InlineData(8, 0.3f)]
    public void Presses_while_a_gift_flies_to_its_button_buy_once(int presses, float between)
    {
        Classroom.Begin(TutFlowsGroup.TUT_4_BUILDING);
        var tavern = game.Data.buildingGroup.tavernData;
        var player = new MousePlayer(game);
        player.PlayUntil(_ => game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM) > 0, 60);
        Assert.True(tavern.isUpgrading);
        // Enough for further purchases, so the final balance of 1000 shows that only the lesson's
        // own gems were spent.
        game.Data.currencyGroup.addGem(1000);
        // Worked out once, so later presses hit the same spot even if the popup has gone.
        var place = mouse.PlaceOf(Main.BuildingInfoPopup!.BtnInstant);
        for (var i = 0; i < presses; i++)
        {
            mouse.Click(place);
            // After the first press the upgrade must still be going on: the purchase waits. Later
            // rounds are not checked here.
            Assert.True(i > 0 || tavern.isUpgrading);
            game.Run(between);
        }
        Assert.Equal((2, false, 1000), (tavern.rank, tavern.isUpgrading, game.Data.currencyGroup.GetNumberValue(IDs.CURRENCY_GEM)));
    }

    [Fact]
    public void A_press_counts_too_where_any_click_goes_on()
    {
        Classroom.Begin(TutFlowsGroup.TUT_3_RANK_UP);
        new MousePlayer(game).PlayUntil(static _ => Main.TavernPanel is { IsShowing: true }, 30);
        var (tavern, breaks) = (Main.TavernPanel!, TutorialsManager.Instance!.blockLayer.Object);
        var hero = game.Data.heroesGroup.getHero(IDs.HERO_KNIGHT)!;
        game.RunUntil(() => breaks.IsActive);
        tavern.SelectHero(hero);
        game.Run(0.2f);
        // Makes sure the break still lies over the slot, or the press below would reach the button
        // directly and prove nothing about kept presses.
        Assert.True(breaks.IsActive);
        mouse.Click(mouse.PlaceOf(tavern.GetHeroSlot(hero)!.BtnSelect));
        game.Run(2);
        Assert.Same(tavern.TabRank.Rect, Shown);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void The_rest_of_a_double_click_chooses_nobody(int more)
    {
        // With two who march already, the free place lies where the button will be.
        foreach (var hero in game.Data.heroesGroup.getUnlockedHeroes().Take(2)) game.Mode.equipHero(hero.getId());
        game.Battle!.refreshEquip(false);
        Classroom.Begin(TutFlowsGroup.TUT_14_EQUIP_HERO);
        game.RunUntil(static () => Shown != null);
        var place = Pupil.FindShining(game.World)!.Value;
        mouse.Click(place);
        // With 4 more, five presses fall on one spot within 0.6, while the chooser opens beneath
        // them.
        for (var i = 0; i < more; i++)
        {
            game.Run(0.15f);
            mouse.Click(place);
        }
        game.RunUntil(static () => Shown == Main.SelectCharacterPanel!.BtnSelect.Rect);
        // Proves that the button now lies under the pressed spot; otherwise the spare presses
        // could not have chosen anybody.
        Assert.Same(Main.SelectCharacterPanel!.BtnSelect, mouse.Under(place)!.GetAbove<Button>());
        game.Run(1);
        Assert.True(Main.SelectCharacterPanel.IsShowing);
    }

    [Fact]
    public void The_first_hero_can_be_chosen()
    {
        Classroom.Begin(TutFlowsGroup.TUT_14_EQUIP_HERO);
        game.RunUntil(static () => Shown != null);
        mouse.Click(Pupil.FindShining(game.World)!.Value);
        // The null check is needed: with no panel yet and nothing in focus, both sides would be
        // null and the wait would end at once.
        game.RunUntil(static () => Shown != null && Shown == Main.SelectCharacterPanel?.BtnSelect.Rect);
        var chooser = Main.SelectCharacterPanel!;
        var first = chooser.selectedHero;
        // Takes the second slot, so at least two heroes must be listed; the check below makes sure
        // it is not the one selected beforehand.
        mouse.Click(mouse.PlaceOf(chooser.Object.FindComponentsInChildren<HeroSlotItem>()[1].Object.FindComponentInChildren<Button>()!));
        game.Run(1);
        var chosen = chooser.selectedHero!;
        Assert.NotSame(first, chosen);
        mouse.Click(mouse.PlaceOf(chooser.BtnSelect));
        game.Run(1);
        Assert.True(game.Mode.isHeroEquipped(chosen.getId()) && game.Data.tutFlowsGroup.IsFinished(TutFlowsGroup.TUT_14_EQUIP_HERO));
    }

    [Fact]
    public void Nobody_is_sent_home_by_a_press_that_a_break_has_caught()
    {
        Classroom.Begin(TutFlowsGroup.TUT_6_PRESTIGE);
        new MousePlayer(game).PlayUntil(static _ => Main.GoHomePanel is { IsShowing: true }, 30);
        game.RunUntil(static () => Shown == Main.GoHomePanel!.btnGoHome.Rect);
        var breaks = TutorialsManager.Instance!.blockLayer;
        // The break is up only for the press, while the light stays on the button. Unlike the
        // press on a hero's slot, this one must be dropped.
        breaks.SetActive(true);
        mouse.Click(Pupil.FindShining(game.World)!.Value);
        breaks.SetActive(false);
        // Gives a press that was wrongly kept the time to act.
        game.Run(1);
        Assert.True(Main.GoHomePanel!.IsShowing);
    }
}
