/*
 * Holds a hero's rarity and skill points, and covers its creation from a parsed record, the
 * mending of its state after loading, and prestige. The numbers live in IntegerData objects
 * registered through addData, and the growth methods change them and raise the matching Action
 * fields. postLoad expects the saved values to be in place, since it clamps the rarity and unlocks
 * default heroes on the strength of them.
 */
namespace Varrow.Rules;

/// <summary>One of the fighters that the player collects and places in the line-up.</summary>
public sealed partial class HeroData : CardData, IHeroData, IComparable<HeroData>
{
    /// <summary>
    /// These ids tell the registered values apart, so a new value needs one of its own.
    /// </summary>
    private const int ID_RARITY = 10;
    private const int ID_TOTAL_SKILL_POINT = 11;
    private const int ID_SKILL_POINT = 12;

    private readonly IntegerData mRarity;
    private readonly IntegerData mSkillPoint;
    private readonly IntegerData mTotalSkillPoint;
    private readonly bool mIsDefault;
    private readonly string defaultName;
    private readonly LocalizationGetter mName;

    public Action? onSkillPointChanged;
    public Action? onCollectedChanged;
    public Action? onRarityChanged;
    public Action? onRankChanged;
    public Action? onSkinChanged;
    public Action? onEquipmentChanged;

    public HeroData(int pId, string pName, bool pIsDefault, int pDefaultRarity, List<AttributeParse> pAttributes) : base(pDefaultRarity, pId)
    {
        defaultName = pName;
        mName = new LocalizationGetter("HERO_NAME_" + NumberText.Of(pId), pName);
        mIsDefault = pIsDefault;
        mRarity = addData(new IntegerData(ID_RARITY));
        mSkillPoint = addData(new IntegerData(ID_SKILL_POINT));
        mTotalSkillPoint = addData(new IntegerData(ID_TOTAL_SKILL_POINT));
        // Each hero gets Attribute objects of its own instead of sharing those of the parsed
        // record.
        foreach (var attribute in pAttributes) getAttributes().Add(new Attribute(attribute.id, attribute.value));
    }

    public int rarity => mRarity.getValue();
    public int skillPoint => mSkillPoint.getValue();

    /// <summary>Granted since the last prestige, spent or not.</summary>
    public int totalSkillPoint => mTotalSkillPoint.getValue();
    public GameData gameData => GameData.getInstance();

    public int getRarity() => rarity;
    public string getName() => mName.Get();
    public string GetDefaultName() => defaultName;
    public HeroType getHeroType() => HeroType.CHAR_HERO;
    public BigNumberAlpha? getBounty(WaveData? pWave) => null;
    public BigNumberAlpha? getBountyByLevel(int pLevel, WaveData? pWave) => null;
    public int getBountyCoinQuantity() => 1;

    public override void postLoad()
    {
        base.postLoad();
        // A saved rarity below the default is lifted to it, so raising a hero's default also
        // reaches old saves. Math.Clamp throws if the default lies above legendary.
        mRarity.setValue(Math.Clamp(rarity, mDefaultRarity, IDs.RARITY_LEGENDARY));
        CheckSkins();
        // Comes before the level check below, so a default hero unlocked just now is also brought
        // to level 1 if it has none.
        CheckAutoUnlock();
        // Won in a run whose levels were not saved.
        if (isUnlocked() && getLevel() < 1) prestige();
    }

    public void CheckAutoUnlock()
    {
        if (mIsDefault && !isUnlocked()) unlock();
    }

    /// <summary>Back to level 1 with one skill point, which the first skill takes. All else stays.</summary>
    public void prestige()
    {
        if (!isUnlocked()) return;
        setLevel(1);
        // Set, not added: unspent points are dropped. The point must be there before
        // learnFirstSkill runs.
        mSkillPoint.setValue(1);
        mTotalSkillPoint.setValue(1);
        learnFirstSkill();
    }

    public override void setInternalSaveEnable(bool pEnable)
    {
        base.setInternalSaveEnable(pEnable);
        // Comes after the base call, so rarity goes on being saved even when pEnable is false.
        mRarity.setInternalSaveEnable(true);
    }

    /// <summary>Unlocked heroes first, then by id.</summary>
    public int CompareTo(HeroData? other)
    {
        if (other == null) return 1;
        // The operands are swapped because false sorts before true: with this hero unlocked and
        // the other locked, false against true gives -1, and this one comes first.
        var byLock = other.isUnlocked().CompareTo(isUnlocked());
        return byLock != 0 ? byLock : getId().CompareTo(other.getId());
    }

    private void learnFirstSkill()
    {
        // The pattern fails on null and on an empty list alike, so a hero without skills is left
        // as it is.
        if (GetSkills() is [var first, ..]) first.levelUp();
    }
}
