namespace Varrow.Battle;

/// <summary>Knows which skills belong to whom.</summary>
public sealed class BaseSkillController : SkillController
{
    public override void refreshEquip(CharacterData pCharacterData)
    {
        var record = pCharacterData.getHeroData();
        if (record.getHeroType() == HeroType.CHAR_HERO) equipAlliesSkill(record.getId());
        else if (record.getHeroType() == HeroType.CHAR_MONSTER) equipEnemySkill(record.getId());
    }

    /// <summary>
    /// The first skill is the ultimate and waits for the player, the next two cast themselves, the others are passive.
    /// Each goes with the row of the sheet at its place.
    /// </summary>
    private void equipAlliesSkill(int id)
    {
        var skills = SkillRoster.OfHero(id);
        var data = GameData.getInstance().skillTreeGroup.GetSkills(id) ?? [];
        if (data.Count < skills.Length) World.Log.Warning($"Hero {id} has {data.Count} of {skills.Length} skills in the sheet. The others are never learnt.");
        for (var i = 0; i < skills.Length; i++)
            equipSkill(skills[i].setSkillData(i < data.Count ? data[i] : null).setAuto(i is 1 or 2));
    }

    private void equipEnemySkill(int id)
    {
        if (SkillRoster.OfEnemy(id) is { } skill) equipSkill(skill.setAuto(true).setSkillData(GameData.getInstance().skillTreeGroup.GetEnemySkill(id)));
    }
}
