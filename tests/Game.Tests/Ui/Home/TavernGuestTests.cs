/*
 * Checks which heroes sit as guests in the tavern of the home screen. The single test ranks the
 * heroes, puts two of them into the team, opens the building panel and reads the guest views
 * before, during and after an upgrade of the tavern.
 */
namespace Varrow.Game.Tests;

public sealed class TavernGuestTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Heroes_who_do_not_fight_are_guests_but_while_the_builders_are_there()
    {
        var heroes = game.Data.heroesGroup;
        foreach (var hero in heroes.mHeroesList) hero.SetCurrentRank(hero.getId() < 4 ? 4 : 0);
        // There is a free place between the two who fight.
        game.Mode.equipHero(0, IDs.HERO_KNIGHT);
        game.Mode.equipHero(2, IDs.HERO_MUSKETEER);
        var tavern = game.Data.buildingGroup.tavernData;
        var home = BuildingPanel.Template.Create(game.World.MakeCanvas());
        home.Init();
        home.Show(null);
        game.Play(1);
        // Collected once and kept, so the later checks look at the same views again and see them
        // change.
        var places = home.GetTavernView.Object.FindComponentsInChildren<TavernGuestView>();
        Assert.Equal([IDs.HERO_DRYAD, IDs.HERO_WITCH], Guests());

        game.Data.currencyGroup.addBrick(1_000_000);
        game.Data.currencyGroup.addGem(1_000_000);
        Assert.True(tavern.Upgrade());
        Assert.Empty(Guests());
        Assert.True(tavern.InstantFinish());
        home.FocusToBuilding(IDs.BUILDING_TAVERN, null, true);
        game.Play(5);
        Assert.Equal([IDs.HERO_DRYAD, IDs.HERO_WITCH], Guests());

        // The same ones as before, and still in step with their clothes.
        heroes.getHero(IDs.HERO_WITCH)!.EquipSkin(game.Data.skinGroup.GetHeroSkins(IDs.HERO_WITCH)![1].getId());
        Assert.Equal("moss", places.Single(guest => guest.mData?.getId() == IDs.HERO_WITCH).Object.FindComponentInChildren<SkeletonGraphic>()!.Skin);

        // Inactive places are filtered out before mData is read, and sorting by id keeps the order
        // of the seats out of the comparison.
        IEnumerable<int> Guests() => places.Where(guest => guest.Object.IsActive).Select(guest => guest.mData!.getId()).Order();
    }
}
