/*
 * Checks the ways that lead on from the home scene. Each test begins its own game, prepares the
 * data, calls backToHomeScene and runs the game before it looks for BuildingPanel. The first test
 * calls Click on the buttons themselves and compares the types of the screens that open. The
 * second presses through the local Click with a Mouse at the control's place, so each control must
 * be on the screen by then.
 */
using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public class FourClicksTests
{
    [Fact]
    public void Each_button_at_home_opens_a_screen_of_its_own()
    {
        using var game = RealGame.BeginAt(1, 0);
        foreach (var feature in (int[])[IDs.FEATURE_SHOP, IDs.FEATURE_CASINO, IDs.FEATURE_DAILY_GIFT]) game.Data.UnlockFeature(feature);
        GameBattleInit.instance!.backToHomeScene();
        game.Run(3);
        var (main, bar, home) = (MainPanel.instance!, UIControlHUD.instance!, game.World.Find<BuildingPanel>()!);
        var buttons = bar.Object.FindComponentsInChildren<ExtButton>().FindAll(button => button.Object.IsActive && button != bar.BtnBattle);
        // Select is lazy: the buttons are pressed one by one only while Assert.Distinct walks the
        // result.
        var screens = buttons.Concat([home.BtnInfo, home.BtnCastle, home.BtnTavern, home.BtnMagicLab, home.BtnBlacksmith]).Select(button =>
        {
            button.Click();
            game.Run(0.5f);
            var screen = main.GetHighestPanel().GetType();
            // Clears the screen just opened, so the next button starts from home again.
            main.PopAllPanel();
            game.Run(0.5f);
            return screen;
        });
        // The home panel joins the list so that a button which leaves it on top counts as a
        // duplicate.
        Assert.Distinct(screens.Append(typeof(BuildingPanel)));
    }

    /// <summary>In the real game, with the mouse.</summary>
    [Fact]
    public void Four_clicks_lead_from_the_tower_to_a_hero_of_a_new_rank_in_a_new_skin()
    {
        using var game = RealGame.BeginAt(1, 0);
        var dryad = game.Data.heroesGroup.getHero(IDs.HERO_DRYAD)!;
        var skin = dryad.GetSkins()!.ConvertAll(static skin => skin.baseData).Find(static skin => skin.UnlockCondition == IDs.UNLOCK_BY_RANK)!;
        // One rank short: for a skin that needs rank 5 the hero starts at 4, and a single rank-up
        // reaches it.
        dryad.SetCurrentRank(skin.UnlockConditionValue - 1);
        dryad.collectCard(dryad.getNextTarget());
        game.Data.buildingGroup.tavernData.rank = game.Data.buildingGroup.tavernData.HighestRank;
        game.Data.currencyGroup.addCrystal(dryad.GetRankUpCost());
        GameBattleInit.instance!.backToHomeScene();
        game.Run(3);
        var home = game.World.Find<BuildingPanel>()!;
        home.FocusToBuilding(IDs.BUILDING_TAVERN, null, true);
        game.Run(1);

        Click(home.BtnTavern);
        var tavern = MainPanel.instance!.TavernPanel!;
        Click(tavern.GetHeroSlot(dryad)!.BtnSelect);
        Click(tavern.TabRank);
        Click(tavern.TabRankContent.BtnRankUp);
        // No click chose the skin, so the rank-up itself must have put it on.
        Assert.Equal((skin.UnlockConditionValue, skin.skinId), (dryad.rank, dryad.GetEquipedSkin()!.baseData.skinId));
        Assert.Equal(skin.skinId, tavern.Object.FindComponentsInChildren<SkeletonGraphic>().First(figure => figure.HasSkin(skin.skinId)).Skin);
        Assert.False(tavern.GetHeroSlot(dryad)!.Object.FindComponentsInChildren<Hop>().Exists(badge => badge.Object.IsActiveInScene));

        void Click(Control control)
        {
            var mouse = new Mouse(game);
            mouse.Click(mouse.PlaceOf(control));
            // The next screen has to be up before the caller reads its controls.
            game.Run(1);
        }
    }
}
