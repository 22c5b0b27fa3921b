/*
 * Checks what is left of a hit of 100 after evasion, block, shield and armour or resistance, and
 * what is sent back to the striker. Defend builds a Defence from a hero's attributes and a list of
 * running effects, and takeHit returns the outcome with the remaining damage. The nested Effects
 * class holds those effects without a unit or a battle, and as no time passes they do not run out.
 */
namespace Varrow.Battle.Tests;

public class DefenceTests
{
    private const float Hit = 100;

    /// <summary>
    /// The last number is the damage that remains. The armour rows fit 20 / (20 + armour), with
    /// effects added to the armour first: 20 leaves 50, 10 - 20 = -10 leaves 200, and -19 would
    /// give 2000 but stops at 400. A block from gear halves the hit unless an effect names the
    /// share: 40 leaves 60. Shields multiply one by one: 20 and -50 make 0.8 * 1.5, hence 120,
    /// where their sum would give 130.
    /// </summary>
    public static TheoryData<string, (int, float)[], (int, float)[], int, HitOutcome, float> Defences => new()
    {
        { "nothing", [], [], IDs.ATK_TYPE_PHYSIC, HitOutcome.Landed, 100 },
        { "armour", [(IDs.ATT_BASE_ARMOR, 20)], [], IDs.ATK_TYPE_PHYSIC, HitOutcome.Landed, 50 },
        { "broken armour", [(IDs.ATT_BASE_ARMOR, 10)], [(ID.EFFECT_ARMOR, -20)], IDs.ATK_TYPE_PHYSIC, HitOutcome.Landed, 200 },
        { "armour worse than none", [], [(ID.EFFECT_ARMOR, -19)], IDs.ATK_TYPE_PHYSIC, HitOutcome.Landed, 400 },
        { "armour against magic", [(IDs.ATT_BASE_ARMOR, 20)], [], IDs.ATK_TYPE_MAGIC, HitOutcome.Landed, 100 },
        { "resistance", [(IDs.ATT_BASE_RESISTANCE, 20)], [], IDs.ATK_TYPE_MAGIC, HitOutcome.Landed, 50 },
        { "all against true damage", [(IDs.ATT_BASE_ARMOR, 20), (IDs.ATT_BASE_RESISTANCE, 20)], [], IDs.ATK_TYPE_TRUE, HitOutcome.Landed, 100 },
        { "weakness against true damage", [(IDs.ATT_BASE_ARMOR, -0.5f), (IDs.ATT_BASE_RESISTANCE, 3)], [], IDs.ATK_TYPE_TRUE, HitOutcome.Landed, 200 },
        { "evasion before block", [], [(ID.EFFECT_EVASION, 100), (ID.EFFECT_BLOCK_CHANCE, 100)], IDs.ATK_TYPE_PHYSIC, HitOutcome.Evaded, 0 },
        { "gear's evasion", [(IDs.ATT_ITEM_EVASION, 100)], [], IDs.ATK_TYPE_PHYSIC, HitOutcome.Evaded, 0 },
        { "a block that stops nothing", [], [(ID.EFFECT_BLOCK_CHANCE, 100)], IDs.ATK_TYPE_PHYSIC, HitOutcome.Softened, 100 },
        { "gear's block", [(IDs.ATT_ITEM_BLOCK_CHANCE, 100)], [], IDs.ATK_TYPE_PHYSIC, HitOutcome.Softened, 50 },
        { "a block that stops a part", [(IDs.ATT_ITEM_BLOCK_CHANCE, 100)], [(ID.EFFECT_BLOCK_DAMAGE_PERCENTAGE, 40)], IDs.ATK_TYPE_PHYSIC, HitOutcome.Softened, 60 },
        { "a full block", [], [(ID.EFFECT_BLOCK_CHANCE, 100), (ID.EFFECT_BLOCK_DAMAGE_PERCENTAGE, 100)], IDs.ATK_TYPE_PHYSIC, HitOutcome.Blocked, 0 },
        { "shield before armour", [(IDs.ATT_BASE_ARMOR, 20)], [(ID.EFFECT_SHIELD_PERCENTAGE, 40)], IDs.ATK_TYPE_PHYSIC, HitOutcome.Landed, 30 },
        { "weakness and shield", [], [(ID.EFFECT_SHIELD_PERCENTAGE, 20), (ID.EFFECT_SHIELD_PERCENTAGE, -50)], IDs.ATK_TYPE_PHYSIC, HitOutcome.Landed, 120 },
    };

    [Theory, MemberData(nameof(Defences))]
    public void Each_defence_takes_its_share_in_its_turn(string defence, (int, float)[] attributes, (int, float)[] effects, int attackType, HitOutcome outcome, float left)
    {
        using var run = new TestRun();
        var result = Defend(attributes, effects).takeHit(new AttackInfo { damage = Hit }, attackType, false);
        // The name of the defence is there for the message, so that a failure tells which row it
        // was.
        Assert.True(result.Outcome == outcome && MathF.Abs(result.Damage.readableValue - left) < 0.01f, $"{defence}: {result}");
    }

    [Fact]
    public void The_attack_pierces_armour_and_may_be_too_sure_to_evade()
    {
        using var run = new TestRun();
        var attack = new AttackInfo { damage = Hit }.SetAttribuleValue(ID.ATK_ATT_ARMOR_BREAK, 20);
        var defence = Defend([(IDs.ATT_BASE_ARMOR, 40)], [(ID.EFFECT_EVASION, 100)]);
        // Piercing takes 20 off the armour of 40, and the remaining 20 halves the hit. The true at
        // the end rules out evasion, which at 100 would otherwise leave nothing.
        Assert.Equal((HitOutcome.Landed, 50), defence.takeHit(attack, IDs.ATK_TYPE_PHYSIC, true));
    }

    [Fact]
    public void Mirrors_and_thorns_send_back_together()
    {
        // With nothing to reflect the result is null and not zero.
        Assert.Null(Defend([], []).calcReflectDamage(Hit));
        var effects = new Effects((ID.EFFECT_REFLECT_PERCENTAGE, 30));
        // The fixed amount is handed to the effect itself, not passed as power. Together they give
        // 30 percent of 100 plus 7.
        effects.Add(new EffectReflectDamageQuantity(ID.EFFECT_REFLECT_QUANTITY).addEffect(7));
        Assert.Equal(37, new Defence(CharacterData.create(new Fighter(HeroType.CHAR_HERO)), effects).calcReflectDamage(Hit));
    }

    private static Defence Defend((int, float)[] attributes, (int, float)[] effects) =>
        new(CharacterData.create(new Fighter(HeroType.CHAR_HERO, attributes)), new Effects(effects));

    private sealed class Effects : IEffects
    {
        private readonly List<EffectInfo> running = [];

        public Effects(params (int Id, float Power)[] effects)
        {
            foreach (var (id, power) in effects) Add(new DurationEffect(id), power);
        }

        public void Add(DurationEffect effect, float power = 1) => running.Add(new EffectInfo(null, effect.startEffect(10, power)));
        /// <summary>
        /// Adds up effects of the same id and gives 0 when none runs. Whoever needs them one by
        /// one, as the shields do, has to go through the list.
        /// </summary>
        public float getEffectValue(int pId) => running.Where(entry => entry.effect.getId() == pId).Sum(entry => entry.effect.getEffectValue());
        public List<EffectInfo> getEffectList() => running;
    }
}
