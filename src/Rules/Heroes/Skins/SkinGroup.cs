/*
 * Loads the skins of heroes, kings and pets into one child group per SkinType and also sorts them
 * into lists by owner. The constructor runs addSkins once for each type. GetSkin searches the
 * child groups by type and id, while the other getters read the dictionaries by owner.
 */
namespace Varrow.Rules;

/// <summary>All skins of heroes, kings and pets.</summary>
public sealed partial class SkinGroup : DataGroup
{
    public const string HERO_SKINS_PATH = "Data/HeroSkins";
    public const string KING_SKINS_PATH = "Data/KingSkins";
    public const string PET_SKINS_PATH = "Data/PetSkins";

    // By owner, in order.
    private readonly Dictionary<int, List<SkinData>> mHeroesSkinDict;
    private readonly Dictionary<int, List<SkinData>> mKingsSkinDict;
    private readonly Dictionary<int, List<SkinData>> mPetsSkinDict;

    public SkinGroup(int pId) : base(pId)
    {
        mHeroesSkinDict = addSkins(HERO_SKINS_PATH, SkinType.HeroSkin);
        mKingsSkinDict = addSkins(KING_SKINS_PATH, SkinType.LeaderSkin);
        mPetsSkinDict = addSkins(PET_SKINS_PATH, SkinType.PetSkin);
    }

    /// <summary>
    /// The cast must match the id that addSkins gives the group. An unknown type or id gives null.
    /// </summary>
    public SkinData? GetSkin(int pId, SkinType pSkinType) => getDataById<DataGroup>((int)pSkinType)?.getDataById<SkinData>(pId);

    // Null for an owner without skins.
    public List<SkinData>? GetHeroSkins(int pHeroId) => mHeroesSkinDict.GetValueOrDefault(pHeroId);
    public List<SkinData>? GetLeaderSkins(int pKingId) => mKingsSkinDict.GetValueOrDefault(pKingId);
    public List<SkinData>? GetPetsSkins(int pPetId) => mPetsSkinDict.GetValueOrDefault(pPetId);

    public SkinData? GetHeroSkin(int pHeroId, int pSkinId) => GetHeroSkins(pHeroId)?.Find(skin => skin.getId() == pSkinId);

    private Dictionary<int, List<SkinData>> addSkins(string pPath, SkinType pType)
    {
        var group = addData(new DataGroup((int)pType));
        var skins = new List<SkinData>();
        // Each skin goes to the group for look-ups by id and to the list, which is grouped by
        // owner below.
        ParserUtils.parser<SkinDefinition>(pPath, skin => skins.Add(group.addData(new SkinData(skin.id, skin, pType))));
        // An owner without definitions gets no key, hence the null from the getters. Order relies
        // on SkinData.CompareTo.
        return skins.GroupBy(skin => skin.baseData.ownerId).ToDictionary(owner => owner.Key, owner => owner.Order().ToList());
    }
}
