/*
 * Unlocks every pet or skin of a leader, doing nothing when the list is null.
 */
namespace Varrow.Rules;

public sealed partial class LeaderData
{
    public void UnlockAllPets() => GetPets()?.ForEach(pet => pet.Unlock());

    public void UnlockAllSkins() => GetSkins()?.ForEach(skin => skin.Unlock());
}
