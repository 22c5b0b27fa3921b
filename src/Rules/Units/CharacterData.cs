namespace Varrow.Rules;

/// <summary>What the battle knows about a kind of unit: its record and its weapons.</summary>
public sealed class CharacterData
{
    private const float BulletSpeed = 40;
    private const float BulletGravity = 60;
    private const float ShortestRespawn = 0.1f;

    private readonly List<AttackData> mAttackAbility = [];
    private IHeroData mHeroData = null!;

    public static CharacterData create(IHeroData pData) => new CharacterData().init(pData);

    /// <summary>Takes the record and makes the weapons that it names, the melee one first.</summary>
    public CharacterData init(IHeroData pData)
    {
        mHeroData = pData;
        mAttackAbility.Clear();
        if (LogicGeneral.hasMelee(pData)) addAttackAbility(AttackData.createMelee(pData));
        if (LogicGeneral.hasRange(pData)) addAttackAbility(AttackData.createRange(pData));
        return this;
    }

    /// <summary>The same record, with weapons of its own.</summary>
    public CharacterData clone() => create(mHeroData);

    public CharacterData addAttackAbility(AttackData pAttackData)
    {
        mAttackAbility.Add(pAttackData);
        return this;
    }

    public int getId() => mHeroData.getId();
    public IHeroData getHeroData() => mHeroData;

    public BigNumberAlpha getHp() => mHeroData.getHP();

    /// <summary>Units per second.</summary>
    public float getMoveSpeed() => GetAttributeValue(IDs.ATT_BASE_MOVE_SPD);

    public List<AttackData> getAttackAbility() => mAttackAbility;

    /// <summary>The ranged weapon of who has two.</summary>
    public AttackData? getMainAttackData() => mAttackAbility.Count > 0 ? mAttackAbility[^1] : null;
    public AttackData? getMeleeAttack() => findWeapon(true);
    public AttackData? getRangeAttack() => findWeapon(false);

    /// <summary>How far a king sees; nobody else looks out.</summary>
    public float getLookingSight() => mHeroData.getHeroType() == HeroType.CHAR_KING ? Constants.KING_SAFE_ZONE_SIZE : 0;

    /// <summary>Places that a unit takes.</summary>
    public int getSlot() => 1;

    public float getRespawnTime()
    {
        var shortened = GameData.getInstance().CurrentGameMode().getRuleValue(IDs.DUNGEON_RULES_RESURRECT_BUFF);
        var seconds = (100 - shortened) * Constants.RESPAWN_TIME / 100;
        return seconds > 0 ? seconds : ShortestRespawn;
    }

    public bool isBoss() => mHeroData is EnemyData enemy && enemy.isBoss();

    public HeroSex getSex() => (int)GetAttributeValue(IDs.ATT_BASE_FEMALE) switch { 0 => HeroSex.MALE, 1 => HeroSex.FEMALE, _ => HeroSex.UNI };

    public float GetAttributeValue(int pAttId) => mHeroData.GetAttributeValue(pAttId, true);

    /// <summary>The unit's own chance, that of its gear and that of the artifacts are rolled one after another.</summary>
    public bool rollCritChance() =>
        MathUtils.randomChance(GetAttributeValue(IDs.ATT_BASE_CRITICAL_CHANCE) + GetAttributeValue(IDs.ATT_KING_CRIT_CHANCE), 100)
        || MathUtils.randomChance(GetAttributeValue(IDs.ATT_ITEM_CRIT_CHANCE), 100)
        || MathUtils.randomChance(mHeroData.getArtifactBonus().getAttribute(IDs.ATT_ARTIFACT_HERO_CRIT_CHANCE, IDs.ATT_ARTIFACT_KING_CRIT_CHANCE), 100);

    public float getBulletSpeed() => BulletSpeed;
    public float getSkillBulletSpeed() => BulletSpeed;
    public float getBulletGravity() => BulletGravity;
    public float getSkillBulletGravity() => BulletGravity;

    /// <summary>One of the ATK_TYPE_ ids.</summary>
    public int getAttackType() => (int)GetAttributeValue(IDs.ATT_BASE_ATTACK_TYPE);

    /// <summary>What one strike with the main weapon deals at a level, before the buffs of a fight. Only a king's pet makes it harder than the weapon.</summary>
    public BigNumberAlpha calcStrike(int pLevel) =>
        getMainAttackData() is { } weapon ? LogicGeneral.calcBuffValue(weapon.getDamageByLevel(pLevel), GetAttributeValue(IDs.ATT_KING_NORMAL_ATTACK_PERCENTAGE)) : BigNumberAlpha.Zero;

    /// <summary>Without artifacts and gear.</summary>
    public BigNumberAlpha calcAtkByLevel(int pLevel) => mHeroData.getDamageByLevel(true, pLevel);

    /// <summary>With all that adds to the weapon's damage.</summary>
    public BigNumberAlpha calcAtkInForce(int pLevel) => getMeleeAttack()?.getDamageByLevel(pLevel) ?? BigNumberAlpha.Zero;

    public BigNumberAlpha calcPowerByLevel(int pLevel) => mHeroData.getHpByLevel(pLevel) * calcAtkByLevel(pLevel);
    public BigNumberAlpha calcBountyByLevel(int pLevel) => mHeroData.getBountyByLevel(pLevel, null) ?? BigNumberAlpha.Zero;

    private AttackData? findWeapon(bool isMelee)
    {
        foreach (var weapon in mAttackAbility)
            if (weapon.isMelee() == isMelee) return weapon;
        return null;
    }
}
