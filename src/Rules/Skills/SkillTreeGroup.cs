namespace Varrow.Rules;

/// <summary>Every hero's skills with their levels, and the skills of the bosses.</summary>
public sealed class SkillTreeGroup : DataGroup
{
    public const string FILE_PATH = "Data/SkillTree", ENEMY_FILE_PATH = "Data/EnemySkills";

    /// <summary>In the tree of each hero.</summary>
    public const int SkillsOfHero = 11;

    /// <summary>The first rows of each hero: the ultimate and two more that are cast.</summary>
    private const int ActiveSkills = 3;

    /// <summary>What is learnt after what, by place in the tree.</summary>
    private static readonly int[][] Chains = [[0, 1, 3, 5, 7, 9], [0, 2, 4, 6, 8, 10]];

    private readonly DataGroup mSkillsGroup;
    private readonly Dictionary<int, List<SkillData>> mSkillsDict = [];
    private readonly List<SkillData> mEnemiesSkills = [];

    public SkillTreeGroup(int pId, GameData pGameData) : base(pId)
    {
        mSkillsGroup = addData(new DataGroup(0));
        ParserUtils.parser<SkillDefinition>(FILE_PATH, row =>
        {
            if (!mSkillsDict.TryGetValue(row.heroId, out var skills)) mSkillsDict[row.heroId] = skills = [];
            row.activeOrPassive = skills.Count < ActiveSkills;
            row.isUltimate = skills.Count == 0;
            if (row.skillRequirement < 0) row.skillRequirement = findRequirement(row);
            skills.Add(mSkillsGroup.addData(new SkillData(row.id, row, pGameData.heroesGroup.getHero(row.heroId), false)));
        });
        ParserUtils.parser<SkillDefinition>(ENEMY_FILE_PATH, row =>
        {
            row.activeOrPassive = true;
            row.rankRequirement = 0;
            row.skillRequirement = -1;
            mEnemiesSkills.Add(new SkillData(row.heroId, row, pGameData.enemiesGroup.getEnemyById(row.heroId), true));
        });
    }

    /// <summary>In the order of the sheet; null for who has none.</summary>
    public List<SkillData>? GetSkills(int pHeroId) => mSkillsDict.GetValueOrDefault(pHeroId);
    public SkillData? GetSkill(int pHeroId, int pSkillId) => GetSkills(pHeroId)?.Find(skill => skill.baseData.id == pSkillId);
    public SkillData? GetSkillAtSlot(int pHeroId, int pSlot) => GetSkills(pHeroId)?.Find(skill => skill.baseData.skillSlot == pSlot);
    public SkillData? GetEnemySkill(int pEnemyId) => mEnemiesSkills.Find(skill => skill.baseData.heroId == pEnemyId);

    /// <summary>Skills that the hero's rank does not allow yet keep their level.</summary>
    public void prestige()
    {
        foreach (var skills in mSkillsDict.Values)
            foreach (var skill in skills)
                if (skill.IsUnlock()) skill.setLevel(0);
    }

    /// <summary>Finds only rows already read: a hero's rows stand in the order of their places.</summary>
    private int findRequirement(SkillDefinition row)
    {
        foreach (var chain in Chains)
        {
            var at = Array.IndexOf(chain, row.skillSlot);
            if (at > 0) return GetSkillAtSlot(row.heroId, chain[at - 1])?.baseData.id ?? -1;
        }
        return -1;
    }
}
