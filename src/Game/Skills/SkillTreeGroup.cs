/*
 * Answers each skill lookup with null, so callers must cope with heroes and enemies that have no
 * skill data. SkillData leaves its definition and icon to its subclasses.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Holds no skill yet.</summary>
public sealed class SkillTreeGroup(int id, GameData pGameData) : DataGroup(id)
{
    public GameData gameData { get; } = pGameData;

    public List<SkillData>? GetSkills(int pHeroId) => null;
    public SkillData? GetSkill(int pHeroId, int pSkillId) => null;
    public SkillData? GetEnemySkill(int pEnemyId) => null;
    public void prestige() { }
}

public abstract class SkillData(int id) : UpgradableData(id)
{
    public abstract SkillDefinition baseData { get; }
    public abstract Sprite? GetIcon();
}
