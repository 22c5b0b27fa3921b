namespace Varrow.Rules;

public sealed partial class PetsGroup
{
    public PetData? GetPet(int pId, int pKingId) => GetPets(pKingId)?.Find(pet => pet.getId() == pId);

    /// <summary>A pet of this king; of any unlocked one for -1.</summary>
    public PetData? GetRandom(int pKingId) => pKingId == IDs.LEADER_NULL ? GetRandom(true) : GetPets(pKingId).Random(out _);
}
