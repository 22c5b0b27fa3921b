using Varrow.AutoPlay;

namespace Varrow.Game.Tests;

public class FourClicksTests
{
    /// <summary>In the real game, with the mouse.</summary>
    [Fact]
    public void Four_clicks_lead_from_the_tower_to_a_hero_of_a_new_rank_in_a_new_skin()
    {
        using var game = RealGame.BeginAt(1, 0);
        var dryad = game.Data.heroesGroup.getHero(IDs.HERO_DRYAD)!;
        dryad.SetCurrentRank(4);
        dryad.collectCard(dryad.getNextTarget());
        game.Data.buildingGroup.tavernData.rank = 8;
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
        Assert.Equal((5, "autumn"), (dryad.rank, dryad.GetEquipedSkin()!.baseData.skinId));
        Assert.Equal("autumn", tavern.Object.FindComponentsInChildren<SkeletonGraphic>().First(figure => figure.HasSkin("autumn")).Skin);
        Assert.False(tavern.GetHeroSlot(dryad)!.Object.FindComponentsInChildren<Hop>().Exists(badge => badge.Object.IsActiveInScene));

        void Click(Control control)
        {
            var mouse = new Mouse(game);
            mouse.Click(mouse.PlaceOf(control));
            game.Run(1);
        }
    }
}
