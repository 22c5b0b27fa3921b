/*
 * Gives battle units a record whose numbers come from a small dictionary, so that a test fixes
 * just what it measures. Health and damage multiply the stored value by the level; skins, rank and
 * upgrade costs get neutral answers. The indexer can change an attribute while a unit made from
 * the record is still on the field.
 */
namespace Varrow.Battle.Tests;

/// <summary>A record with exactly the attributes that a test names.</summary>
internal sealed class Fighter(HeroType type, params (int Id, float Value)[] attributes) : IHeroData
{
    public const int Nobody = 500;

    /// <summary>
    /// ToDictionary throws when an id comes twice, so a test may name an attribute once.
    /// </summary>
    private readonly Dictionary<int, float> values = attributes.ToDictionary(a => a.Id, a => a.Value);
    private int level = 1;

    public float this[int id] { set => values[id] = value; }

    /// <summary>Whose skills it has.</summary>
    public int Id { get; init; } = Nobody;

    public int getId() => Id;
    /// <summary>
    /// An attribute that was not named is null here but 0 in GetAttributeValue, and neither looks
    /// at the level condition.
    /// </summary>
    public Attribute? GetAttribute(int pId, bool pCheckLevelCondition) => values.TryGetValue(pId, out var value) ? new Attribute(pId, value) : null;
    public float GetAttributeValue(int pId, bool pCheckLevelCondition) => values.GetValueOrDefault(pId);
    public HeroType getHeroType() => type;
    /// <summary>
    /// Without a named value health is 1000 per level, so level 3 has 3000. Damage has no such
    /// default and stays 0.
    /// </summary>
    public BigNumberAlpha getHP() => values.GetValueOrDefault(IDs.ATT_BASE_HP, 1000) * level;
    public BigNumberAlpha getDamage(bool isMelee) => values.GetValueOrDefault(isMelee ? IDs.ATT_BASE_MELEE_ATTACK : IDs.ATT_BASE_RANGED_ATTACK) * level;
    /// <summary>
    /// The bounty does not grow with the level, and without a gold drop it is null rather than
    /// zero.
    /// </summary>
    public BigNumberAlpha? getBounty(WaveData? pWave) => values.TryGetValue(IDs.ATT_BASE_GOLD_DROP, out var gold) ? gold : null;
    public BuffData getArtifactBonus() => BuffData.ZERO;
    public int getLevel() => level;
    public void setLevel(int pLevel) => level = pLevel;
    public void levelUpTo(int pLevel) => level = pLevel;
    public bool levelUp() => ++level > 0;

    public SkinData? GetEquipedSkin() => null;
    public void EquipSkin(int pSkinId) { }
    public string getName() => "";
    public Sprite? GetIcon() => null;
    public int getRarity() => 0;
    public int rank => 1;
    public int skillPoint => 0;
    public bool SpendSkillPoint(int number) => false;
    public int getBigLevel(int pLevel) => 1;
    public BigNumberAlpha? getLevelUpCost(int pLevel) => null;
    /// <summary>
    /// The forms that take a level ignore it and answer for the current one.
    /// </summary>
    public BigNumberAlpha getHpByLevel(int pLevel) => getHP();
    public BigNumberAlpha getDamageByLevel(bool isMelee, int pLevel) => getDamage(isMelee);
    public BigNumberAlpha? getBountyByLevel(int pLevel, WaveData? pWave) => getBounty(pWave);
    public int getBountyCoinQuantity() => 1;
}
