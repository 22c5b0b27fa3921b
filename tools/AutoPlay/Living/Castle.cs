/*
 * Unlocks the pets that are ready, feeds up to four and gives each unlocked king his
 * highest-ranked pet. Unlocking and feeding add to visit.Started, equipping does not.
 */
namespace Varrow.AutoPlay;

/// <summary>The pets are fed, and the best of each king goes with him.</summary>
public sealed class Castle(Ledger ledger) : Place(ledger)
{
    private const int FedAtOnce = 4;

    public override void Look(Visit visit)
    {
        if (!Data.petsGroup.Unlocked) return;
        foreach (var pet in Data.petsGroup.GetPets().FindAll(pet => pet.CanUnlock()))
        {
            pet.Unlock();
            visit.Started++;
        }
        // The four lowest ranks are picked before CanImprove is asked, so a pet that cannot
        // improve still takes a place. With 50 needed and 20 fed, 30 are given.
        foreach (var pet in Data.petsGroup.GetPets().FindAll(pet => pet.IsUnlocked()).OrderBy(pet => pet.rank).Take(FedAtOnce))
            if (pet.CanImprove() && Ledger.Book("pets", () => pet.Feed(pet.GetNextRequiredFood() - pet.totalFeedingValue))) visit.Started++;
        foreach (var king in Data.leadersGroup.GetUnlockedLeaders())
            if (king.GetPets()?.FindAll(pet => pet.IsUnlocked()).MaxBy(pet => pet.rank) is { equiped: false } best) king.EquipPet(best);
    }
}
