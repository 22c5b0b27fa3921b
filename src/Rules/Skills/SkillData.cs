namespace Varrow.Rules;

/// <summary>A skill of a hero with its saved level, or of an enemy at level 1.</summary>
public sealed class SkillData : UpgradableData
{
    /// <summary>Placeholders of a description, one for each attribute.</summary>
    private const int MostValues = 8;

    private readonly IHeroData? mOwner;
    private readonly bool mEnemy;
    private readonly LocalizationGetter mLocalization;
    private readonly LocalizationGetter mName;
    private int mIconIndex = -1;

    public SkillData(int pId, SkillDefinition pDefinition, IHeroData? pOwner, bool pEnemy) : base(pId)
    {
        baseData = pDefinition;
        mOwner = pOwner;
        mEnemy = pEnemy;
        mName = new LocalizationGetter("HERO_SKILL_NAME_" + NumberText.Of(pId), pDefinition.name);
        mLocalization = new LocalizationGetter("HERO_SKILL_DESCRIPTION_" + NumberText.Of(pId));
        mAttributes = pDefinition.Attributes.ConvertAll(row => new Attribute(row.id, row.value, row.unlock, row.increase));
        if (pEnemy) mLevel.setValue(1);
    }

    public SkillDefinition baseData { get; }

    public IHeroData? GetOwner() => mOwner;
    public bool isActiveType() => baseData.activeOrPassive;
    public int getMaxLevel() => baseData.maxLevel;
    public bool IsMaxLevel() => getLevel() >= baseData.maxLevel;
    public string GetName() => string.IsNullOrEmpty(baseData.name) ? "NO NAME" : mName.Get();

    /// <summary>The owner's rank allows it.</summary>
    public bool IsUnlock() => mOwner?.rank >= baseData.rankRequirement;

    /// <summary>The owner's rank allows it, and the skill before it is learnt.</summary>
    public bool IsUnlockInGame() => IsUnlock() && (getRequiredSkill() is not { } required || required.getLevel() >= 1);

    public bool CanUpgrade() => mOwner?.skillPoint >= 1 && IsUnlockInGame() && !IsMaxLevel();

    /// <summary>Costs the owner a skill point; false when that is not possible.</summary>
    public override bool levelUp()
    {
        if (!CanUpgrade() || !mOwner!.SpendSkillPoint(1)) return false;
        levelUpTo(getLevel() + 1);
        TGame.raiseEvent(new CharacterSkillUpgrade(this));
        return true;
    }

    /// <summary>Null for an enemy's skill.</summary>
    public Sprite? GetIcon()
    {
        if (mEnemy || mOwner == null) return null;
        var icons = GeneralSetting.instance;
        if (mIconIndex < 0) mIconIndex = icons.GetSkillIconIndex($"skill_{mOwner.getId() + 1:00}_{baseData.skillSlot + 1:00}");
        return icons.GetSkillIcon(mIconIndex);
    }

    public override string GetBonusDescription(bool pCheckLevelCondition, bool pShowIncrease) => describe(getLevel(), pCheckLevelCondition, pShowIncrease);
    public override string GetBonusDescription(int pLevel, bool pShowIncrease) => describe(pLevel, true, pShowIncrease);

    /// <summary>The one to learn before it.</summary>
    public SkillData? getRequiredSkill() =>
        mOwner == null ? null : GameData.getInstance().skillTreeGroup.GetSkill(mOwner.getId(), baseData.skillRequirement);

    private string describe(int level, bool checksLevel, bool showsIncrease)
    {
        if (level == 0) (level, showsIncrease) = (1, false);        // not learnt: what the first level brings
        var values = new string[MostValues];
        Array.Fill(values, "");
        var attributes = getAttributes();
        for (var i = 0; i < attributes.Count && i < MostValues; i++)
        {
            var attribute = attributes[i];
            if (checksLevel && level < attribute.unlock) continue;
            values[i] = NumberText.Of(inForce(attribute.id, attribute.GetValue(level)));
            if (attribute.increase != 0 && showsIncrease && !IsMaxLevel())
                values[i] += $"<color=#009438FF>({(attribute.increase > 0 ? "+" : "")}{NumberText.Of(inForce(attribute.id, attribute.increase))})</color>";
        }
        return string.Format(mLocalization.Get(), values);
    }

    /// <summary>What the owner wears cuts the wait for an active skill.</summary>
    private float inForce(int pAttribute, float pValue) =>
        pAttribute == IDs.ATT_COMMON_COOL_DOWN && isActiveType() && mOwner != null ? MathUtils.round(LogicGeneral.CalcCooldown(mOwner, pValue), 1) : pValue;
}
