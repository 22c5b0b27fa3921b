/*
 * Fills the tavern with up to three unlocked heroes who are not equipped in the current game mode,
 * and empties it during construction. hasGuests remembers which of the two was done last, so
 * ShowData can run often without drawing new guests; OnEnable resets it.
 */
namespace Varrow.Game;

/// <summary>Heroes who do not fight spend their time here, until the builders come.</summary>
public sealed class TavernView : BuildingView
{
    private const float GroundY = 730;

    private static readonly float[] GuestPlaces = [836, 1142, 1500];

    private TavernGuestView[] mGuests = null!;
    private bool hasGuests;

    public override FloorPlan Plan => FloorPlans.Tavern;

    protected override void Build()
    {
        base.Build();
        mGuests = Array.ConvertAll(GuestPlaces, x => TavernGuestView.Create(Front, FloorPlan.At(x, GroundY)));
    }

    protected override void ShowData()
    {
        base.ShowData();
        // Equal values mean that the guests do not fit the state. Open with no guests is false and
        // false, so they are drawn; building with guests is true and true, so they leave.
        if (hasGuests == IsUnderConstruction) RefreshGuests();
        foreach (var guest in mGuests) guest.Active(isActive);
    }

    /// <summary>Whoever came home from a battle finds others here.</summary>
    protected override void OnEnable()
    {
        hasGuests = false;
        base.OnEnable();
    }

    private void RefreshGuests()
    {
        hasGuests = !IsUnderConstruction;
        foreach (var guest in mGuests) guest.Leave();
        if (!hasGuests) return;
        var game = GameData.getInstance();
        var free = game.heroesGroup.getUnlockedHeroes().Where(hero => !game.CurrentGameMode().isHeroEquipped(hero.getId())).ToList();
        Utils.shuffle(free);
        // Zip ends with the shorter list: two free heroes fill two places and the third stays
        // empty after Leave.
        foreach (var (guest, hero) in mGuests.Zip(free)) guest.Init(hero);
    }
}
