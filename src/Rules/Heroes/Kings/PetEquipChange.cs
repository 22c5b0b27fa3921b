namespace Varrow.Rules;

/// <summary>A king has another pet at its side, or none.</summary>
public sealed class PetEquipChange(int pPetId, IHeroData pHero) : GameEvent
{
    /// <summary>-1 for none.</summary>
    public readonly int petId = pPetId;
    public readonly IHeroData hero = pHero;
}
