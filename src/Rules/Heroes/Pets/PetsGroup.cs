namespace Varrow.Rules;

/// <summary>All pets, and whether the player knows of them yet.</summary>
public sealed partial class PetsGroup : DataGroup
{
    public const string FILE_PATH = "Data/Pets";

    private readonly DataGroup mPetGroup;
    private readonly BoolData mUnlocked;

    /// <summary>By king, in order.</summary>
    private readonly Dictionary<int, List<PetData>> mPetsDict;

    public PetsGroup(int pId) : base(pId)
    {
        mPetGroup = addData(new DataGroup(0));
        mUnlocked = addData(new BoolData(1));
        var pets = new List<PetData>();
        ParserUtils.parser<PetDefinition>(FILE_PATH, pet => pets.Add(mPetGroup.addData(new PetData(pet.id, pet))));
        mPetsDict = pets.GroupBy(pet => pet.baseData.leaderId).ToDictionary(king => king.Key, king => king.Order().ToList());
    }

    public bool Unlocked => mUnlocked.getValue();
    public void UnlockFeature() => mUnlocked.setValue(true);

    public PetData? GetPet(int pId) => mPetGroup.getDataById<PetData>(pId);

    /// <summary>Null for a king without pets.</summary>
    public List<PetData>? GetPets(int pKingId) => mPetsDict.GetValueOrDefault(pKingId);

    /// <summary>A new list, king by king.</summary>
    public List<PetData> GetPets() => [.. mPetsDict.Values.SelectMany(pets => pets)];

    /// <summary>One that still needs pieces, as long as there is any: a whole pet takes none. Null when there is none to choose from.</summary>
    public PetData? GetRandom(bool pOnluUnlockedOwner) => GetThoseForPieces(pOnluUnlockedOwner).Random(out _);

    /// <summary>Those that still need pieces, or all when there is none.</summary>
    public List<PetData> GetThoseForPieces(bool pOnluUnlockedOwner)
    {
        var pets = GetPets();
        if (pOnluUnlockedOwner)
        {
            var kings = GameData.getInstance().leadersGroup;
            pets.RemoveAll(pet => kings.GetLeader(pet.baseData.leaderId)?.isUnlocked() != true);
        }
        return pets.FindAll(pet => pet.NeedsPieces) is { Count: > 0 } unfinished ? unfinished : pets;
    }
}
