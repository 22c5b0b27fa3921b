/*
 * Joins a hero record with the weapons a unit of that kind fights with. create makes an empty
 * object and init fills it from the record, so an object made with new alone is not ready for use.
 * Units copy hit points, damage and attack speed from here into their own fields, and a change
 * here reaches them only through their refresh methods.
 */
namespace Varrow.Game;

/// <summary>What the battle knows about a kind of unit: its record and its weapons.</summary>
public sealed class CharacterData
{
    public static CharacterData create(IHeroData pData) => new CharacterData().init(pData);

    public CharacterData init(IHeroData pData) => throw new NotImplementedException();

    /// <summary>The same record, with weapons of its own.</summary>
    public CharacterData clone() => create(getHeroData());
    public CharacterData addAttackAbility(AttackData pAttackData) => throw new NotImplementedException();

    /// <summary>
    /// Taken from the record, so a clone has the same id as its source and the id cannot tell the
    /// two apart.
    /// </summary>
    public int getId() => getHeroData().getId();
    public IHeroData getHeroData() => throw new NotImplementedException();
    /// <summary>
    /// refreshHp copies this into the unit's maximum; the current hit points follow only when
    /// setData resets them.
    /// </summary>
    public BigNumberAlpha getHp() => throw new NotImplementedException();
    public float getMoveSpeed() => throw new NotImplementedException();

    /// <summary>The melee weapon first.</summary>
    public List<AttackData> getAttackAbility() => throw new NotImplementedException();
    public AttackData? getMainAttackData() => throw new NotImplementedException();
    /// <summary>
    /// Null for a unit without a melee weapon; its melee damage and attack interval then come out
    /// as 0.
    /// </summary>
    public AttackData? getMeleeAttack() => throw new NotImplementedException();
    /// <summary>
    /// When not null, getMainDamage prefers this weapon to the melee one.
    /// </summary>
    public AttackData? getRangeAttack() => throw new NotImplementedException();
    public float getLookingSight() => throw new NotImplementedException();
    public int getSlot() => 1;
    public float getRespawnTime() => throw new NotImplementedException();
    public bool isBoss() => throw new NotImplementedException();
    public int getSex() => throw new NotImplementedException();
    /// <summary>
    /// The damage calculation adds several of these values into one bonus before applying it, so
    /// they do not multiply each other within that sum.
    /// </summary>
    public float GetAttributeValue(int pAttId) => throw new NotImplementedException();
    public bool rollCritChance() => throw new NotImplementedException();
    /// <summary>
    /// The same for each kind of unit, as are the other bullet speeds and gravities here.
    /// </summary>
    public float getBulletSpeed() => 40;
    public float getSkillBulletSpeed() => 40;
    public float getBulletGravity() => 60;
    public float getSkillBulletGravity() => 60;
    public int getAttackType() => throw new NotImplementedException();
    public BigNumberAlpha calcAtkByLevel(int pLevel) => throw new NotImplementedException();
    public BigNumberAlpha calcPowerByLevel(int pLevel) => throw new NotImplementedException();
    public BigNumberAlpha calcBountyByLevel(int pLevel) => throw new NotImplementedException();
}
