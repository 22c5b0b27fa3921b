/*
 * Goes through the unlocked heroes from the lowest rank up, trying a rank, then gear, then
 * evolution for each, and adds to visit.Started whatever is booked or equipped.
 */
namespace Varrow.AutoPlay;

/// <summary>Heroes rise, and wear the best that they have. Whoever is behind comes first.</summary>
public sealed class Tavern(Ledger ledger) : Place(ledger)
{
    public override void Look(Visit visit)
    {
        foreach (var hero in Data.heroesGroup.getUnlockedHeroes().OrderBy(hero => hero.rank))
        {
            if (Ledger.Book("ranks", hero.RankUp)) visit.Started++;
            foreach (var gear in hero.GetAllGears() ?? []) Improve(hero, gear, visit);
            if (Ledger.Book("gear", hero.Evolve)) visit.Started++;
        }
    }

    private void Improve(HeroData hero, EquipmentData gear, Visit visit)
    {
        // Rarities are tried in rising order, and the highest one owned is asked anew each time,
        // so one visit can craft several.
        for (var rarity = IDs.RARITY_RARE; rarity <= IDs.RARITY_LEGENDARY; rarity++)
            if (gear.GetHighestRarity(false) < rarity && gear.IsUnlocked(rarity) && Ledger.Book("gear", () => gear.CraftFromPieces(rarity))) visit.Started++;
        if (!gear.CanUpToNextRarity()) return;
        hero.EquipHighestGear(gear);
        visit.Started++;
    }
}
