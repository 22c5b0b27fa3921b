/*
 * Works out the hit points, damage and bounty of one kind of enemy from its attributes, level and
 * world. EnemiesGroup keeps one object per row of the sheet and sets level and world through
 * setConfig, so the figures have to be read after that. All three start from grown; the artifacts
 * of the current mode then lower the hit points and raise the bounty, while damage stays as grown.
 * The members that only heroes and kings need give fixed, empty answers.
 */
namespace Varrow.Rules;

/// <summary>A kind of enemy. Its level and world follow the stage.</summary>
public sealed class EnemyData(int pId, string pName, int pType, List<AttributeParse> pAttributes) : IHeroData
{
    private const int GoldMonster = IDs.ENEMIES_99;

    private readonly LocalizationGetter mName = new("ENEMY_NAME_" + NumberText.Of(pId), pName);

    public int ID { get; set; } = pId;
    public string Name { get; set; } = pName;

    /// <summary><see cref="IDs.E_TYPE_NORMAL"/> or <see cref="IDs.E_TYPE_BOSS"/>.</summary>
    public int Type { get; set; } = pType;
    public int Level { get; set; } = 1;

    /// <summary>Counts as the rank in the formulas.</summary>
    public int World { get; set; }
    /// <summary>
    /// Makes Attribute objects of its own, so that changing one does not reach the parsed row.
    /// </summary>
    public List<Attribute> Attributes { get; set; } = pAttributes.ConvertAll(attribute => new Attribute(attribute.id, attribute.value, attribute.unlock));

    public void setConfig(int pLevel, int pWorld) => (Level, World) = (pLevel, pWorld);
    public bool isBoss() => Type == IDs.E_TYPE_BOSS;

    public int getId() => ID;
    public string getName() => mName.Get();
    public HeroType getHeroType() => HeroType.CHAR_MONSTER;

    /// <summary>
    /// The first attribute with the id whose level condition holds wins. The limit is inclusive: an
    /// unlock of 5 opens at level 5. Null when none fits.
    /// </summary>
    public Attribute? GetAttribute(int pAttributeId, bool pCheckLevelCondition)
    {
        foreach (var attribute in Attributes)
            if (attribute.id == pAttributeId && (!pCheckLevelCondition || Level >= attribute.unlock)) return attribute;
        return null;
    }

    /// <summary>
    /// Grows in a straight line from level 1: a value of 10 with an increase of 2 gives 16 at level
    /// 4. A missing or still locked attribute counts as 0.
    /// </summary>
    public float GetAttributeValue(int pId, bool pCheckLevelCondition) =>
        GetAttribute(pId, pCheckLevelCondition) is { } attribute ? attribute.value + attribute.increase * (Level - 1) : 0;

    public int getLevel() => Level;
    public void setLevel(int pLevel) => Level = pLevel;
    public void levelUpTo(int pLevel) => Level = pLevel;
    public int getBigLevel(int pLevel) => LogicGeneral.getBigLevel(pLevel, 1);

    /// <summary>
    /// Has no cost and no upper limit, so it succeeds at every call; the world stays as it was.
    /// </summary>
    public bool levelUp()
    {
        Level++;
        return true;
    }

    public BigNumberAlpha getHP() => getHpByLevel(Level);
    public BigNumberAlpha getDamage(bool pMelee) => getDamageByLevel(pMelee, Level);
    public BigNumberAlpha? getBounty(WaveData? pWave) => getBountyByLevel(Level, pWave);

    /// <summary>The artifact bonuses against enemies like this one.</summary>
    public BuffData getArtifactBonus()
    {
        // A mode may have no artifact manager; the zero bonus then spares the callers a null
        // check.
        var artifacts = GameData.getInstance().CurrentGameMode().getArtifactManager();
        return artifacts == null ? BuffData.ZERO : isBoss() ? artifacts.getEnemyBossArtifactBonus() : artifacts.getNormalEnemyArtifactBonus();
    }

    /// <summary>
    /// The bonus goes in negated, so 20 percent from artifacts takes 20 percent off the hit points.
    /// </summary>
    public BigNumberAlpha getHpByLevel(int pLevel) => LogicGeneral.calcBuffValue(
        grown(IDs.ATT_BASE_HP, pLevel), -getArtifactBonus().getAttribute(IDs.ATT_ARTIFACT_BOSS_HEALTH, IDs.ATT_ARTIFACT_ENEMY_HEALTH));

    public BigNumberAlpha getDamageByLevel(bool pMelee, int pLevel) => grown(pMelee ? IDs.ATT_BASE_MELEE_ATTACK : IDs.ATT_BASE_RANGED_ATTACK, pLevel);

    public BigNumberAlpha? getBountyByLevel(int pLevel, WaveData? pWave)
    {
        var bonuses = getArtifactBonus();
        var percent = bonuses.getAttribute(IDs.ATT_ARTIFACT_BOSS_GOLD, IDs.ATT_ARTIFACT_GOLD_PERCENTAGE);
        if (ID == GoldMonster)
        {
            percent += IBattlefield.OfLivingHero(IDs.HERO_DUELIST, IDs.ATT_SKILL_GOLDEN_MONSTER_GOLD);
            // Multiplies the percentage, not the gold: 50 from artifacts and 30 from the duelist
            // make 80, and times 3 makes 240. The check for more than 0 keeps the 80 when no
            // artifact multiplies it.
            var times = bonuses.getAttribute(IDs.ATT_ARTIFACT_GOLDEN_MONSTER_GOLD);
            if (pWave?.isGoldWave() == true) times += bonuses.getAttribute(IDs.ATT_MYTHICAL_GOLDEN_MONSTER_WAVE_GOLD);
            if (times > 0) percent *= times;
        }
        // The heroes' bonus applies to gold that is already raised, so the two compound: 100 gold
        // with 50 and then 20 percent gives 180, not 170.
        return LogicGeneral.calcBuffValue(LogicGeneral.calcBuffValue(grown(IDs.ATT_BASE_GOLD_DROP, pLevel), percent), goldBonusOfHeroes());
    }

    /// <summary>
    /// Drawn anew at each call, so a caller that needs the same number twice must keep it. The gold
    /// monster is tested first and keeps its own range even if its type is boss.
    /// </summary>
    public int getBountyCoinQuantity() => ID == GoldMonster ? MathUtils.random(10, 15) : isBoss() ? MathUtils.random(3, 6) : MathUtils.random(1, 2);

    // What only heroes and kings have.
    public SkinData? GetEquipedSkin() => null;
    public void EquipSkin(int pSkinId) { }
    public Sprite? GetIcon() => null;
    public int getRarity() => IDs.RARITY_NULL;
    public int rank => 0;
    public int skillPoint => 0;
    public bool SpendSkillPoint(int pNumber) => false;
    public BigNumberAlpha? getLevelUpCost(int pLevel) => null;

    /// <summary>
    /// Adds the percentages of the equipped heroes before they are applied: 10 and 5 count as 15.
    /// With nobody equipped it is 0.
    /// </summary>
    private static float goldBonusOfHeroes()
    {
        var percent = 0f;
        foreach (var hero in GameData.getInstance().CurrentGameMode().getEquippedHeroIds()) percent += IBattlefield.OfLivingHero(hero, IDs.ATT_ITEM_GOLD_BONUS);
        return percent;
    }

    /// <summary>
    /// Takes the level from the caller but the world from this object, so a figure asked for
    /// another level still belongs to the current world.
    /// </summary>
    private BigNumberAlpha grown(int pAttributeId, int pLevel) =>
        LogicGeneral.getValue(this, pAttributeId, pLevel, World, 0, 0, 0, Constants.ENEMY_GROWTH, Constants.ENEMY_WORLD_GROWTH);
}
