/*
 * Checks a melee hero's skills, from those he casts to those that answer a blow. Every case opens
 * its own battlefield and disposes of it at the end. Expected damage is mostly read from the
 * skill's attributes, which works because his blow takes 100: a percentage of it is the same
 * number in hit points. Where the game would leave something to chance or to its own timing, the
 * tests force the chance, raise the event or call the hook themselves.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

/// <summary>His blow takes 100.</summary>
public class KnightTests
{
    private const int HolySword = 0, ShieldBash = 1, PiercingStrike = 2, ShieldMastery = 3, DivineBlessing = 4, ProtectLadies = 5,
        CleaveAttack = 6, Gallantry = 7, PowerfulLunge = 8, ShiningArmor = 9, BlockCounter = 10;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_holy_sword_hits_every_enemy_and_blesses_all_allies_once_learnt(bool blesses)
    {
        using var field = new BattleField();
        var knight = field.Knight(0, blesses ? [HolySword, DivineBlessing] : [HolySword]);
        var friend = field.Hero(-2);
        // On both sides of him and at different distances, so that neither reach nor facing may
        // limit the sword.
        var enemies = new[] { -9f, 2, 9 }.Select(field.Victim).ToArray();

        var sword = field.Cast(knight, HolySword);

        Assert.All(enemies, enemy => Assert.Equal(sword.GetAttributeValue(IDs.ATT_SKILL_DAMAGE_ALL), enemy.Lost()));
        foreach (var ally in new[] { knight, friend }) Assert.Equal(blesses, ally.getDurationEffectManager().hasActiveEffect(ID.EFFECT_BUFF_DAMAGE));
    }

    [Theory]
    [InlineData(2, 0, false, true)]
    [InlineData(5, 0, false, false)]
    [InlineData(5, 0, true, true)]          // the lunge reaches further
    [InlineData(-2, 0, true, false)]        // behind him
    [InlineData(2, 1.5f, true, false)]      // beside the line
    public void The_piercing_strike_goes_through_a_line_to_the_right(float x, float height, bool lunges, bool hits)
    {
        using var field = new BattleField();
        var knight = field.Knight(0, lunges ? [PiercingStrike, PowerfulLunge] : [PiercingStrike]);
        var enemy = field.Victim(x);
        // Lifts the enemy off the knight's line; at a height of 1.5 even the longer lunge misses
        // him.
        enemy.Object.Position += new Vector3(0, height, 0);
        var strike = field.Cast(knight, PiercingStrike);
        Assert.Equal(hits ? strike.GetAttributeValue(IDs.ATT_COMMON_DAMAGE_ATTACK_PERCENTAGE) : 0, enemy.Lost());
    }

    [Fact]
    public void The_shield_stuns_whom_he_fights()
    {
        using var field = new BattleField();
        var knight = field.Knight(0, ShieldBash);
        // Made before the enemy but standing farther off, so the choice of target below rests on
        // distance and not on the order of creation.
        var bystander = field.Victim(2.5f);
        var enemy = field.Victim(2);
        // He needs a step to choose whom he fights, and the bash goes to that one.
        BattleField.Step(0.3f, knight);
        Assert.Same(enemy, knight.getAttackController().getCurrentEnemy());
        field.MakeCertain(IDs.HERO_KNIGHT, ShieldBash, IDs.ATT_SKILL_STUN_CHANCE);

        var bash = field.Cast(knight, ShieldBash);

        Assert.InRange(enemy.Lost(), bash.GetAttributeValue(IDs.ATT_COMMON_DAMAGE_ATTACK_PERCENTAGE), 1000);
        Assert.Equal(0, bystander.Lost());
        Assert.True(enemy.getCharacterState().isState(CHARACTER_STATE.BLOCK));
    }

    [Theory]
    [InlineData(new[] { 2f, 2.5f }, new[] { true, true })]          // straight ahead
    [InlineData(new[] { -3f, 20f }, new[] { true, false })]         // nobody ahead: towards the first
    public void Cleaving_cuts_all_before_the_knight_or_turns_to_the_first(float[] places, bool[] hit)
    {
        using var field = new BattleField();
        var knight = field.Knight(0, CleaveAttack);
        knight.turnFaceTo(false);
        var enemies = Array.ConvertAll(places, field.Victim);
        // The knight turns to the first in this list, so its order has to match the places. In the
        // second case that is the enemy at -3; the one at 20 lies ahead but too far away.
        field.Game.getAliveEnemies().Sort((a, b) => Array.IndexOf(enemies, a).CompareTo(Array.IndexOf(enemies, b)));
        AttackInfo blow = new() { killer = knight, damage = 5 };
        // True means that the skill has dealt the blow itself: the enemies have lost hit points
        // without any call of getHit here.
        Assert.True(knight.getSkillController()!.onReleaseDamage(ref blow, new AttackTactics { target = enemies[0], weapon = knight.getData().getMainAttackData()! }));
        Assert.Equal(hit, enemies.Select(enemy => enemy.Lost() > 0));
    }

    [Fact]
    public void Who_hurts_a_lady_near_him_has_to_face_him()
    {
        using var field = new BattleField();
        var knight = field.Knight(0, ProtectLadies, Gallantry);
        var lady = field.Hero(-2, (IDs.ATT_BASE_FEMALE, 1));
        var man = field.Hero(-2.5f, (IDs.ATT_BASE_FEMALE, 0));
        var brute = field.Enemy(-3.5f, (IDs.ATT_BASE_MELEE_ATTACK, 1), (IDs.ATT_BASE_MELEE_RANGE, 3), (IDs.ATT_BASE_MELEE_ATTACK_SPD, 5));
        var attack = brute.getAttackController();

        // First the counter-check: hurting a man leaves the brute's target as it was.
        attack.setAttractTarget(man);
        BattleField.Step(0.3f, brute);
        man.getHit(new AttackInfo { killer = brute, damage = 1 }, false);
        BattleField.Step(0.3f, brute);
        Assert.Same(man, attack.getCurrentEnemy());

        attack.setAttractTarget(lady);
        // Ends the wait for his last swing, so that he can choose a target in the next step.
        brute.setSecondsDelayToFinishAnimation(0);
        BattleField.Step(0.3f, brute);
        Assert.Same(lady, attack.getCurrentEnemy());
        lady.getHit(new AttackInfo { killer = brute, damage = 1 }, false);
        brute.setSecondsDelayToFinishAnimation(0);
        BattleField.Step(0.3f, brute);
        // The knight is farther from the brute than the lady is, so only the protection can have
        // drawn him over.
        Assert.Same(knight, attack.getCurrentEnemy());
        Assert.True(knight.getDurationEffectManager().hasActiveEffect(ID.EFFECT_HP_REGEN_PERCENTAGE));
    }

    [Fact]
    public void He_blocks_dazzles_and_strikes_back()
    {
        using var field = new BattleField();
        var knight = field.Knight(0, ShieldMastery, ShiningArmor, BlockCounter);
        var skills = knight.getSkillController()!;
        var mastery = skills.getSkillByIndex(ShieldMastery)!;
        Assert.InRange(knight.Effect(ID.EFFECT_BLOCK_CHANCE), 1, 100);
        Assert.Equal(mastery.GetAttributeValue(IDs.ATT_SKILL_BLOCK_CHANCE), knight.Effect(ID.EFFECT_BLOCK_CHANCE));
        // Without a level the block chance is gone at once. The hits below are therefore dodged
        // and not blocked.
        mastery.getSkillData()!.setLevel(0);
        Assert.Equal(0, knight.Effect(ID.EFFECT_BLOCK_CHANCE));

        // The blinding is given when a unit appears, so the test announces the knight by hand.
        TGame.raiseEvent(new GameCharacterSpawn(knight));
        Assert.Equal(skills.getSkillByIndex(ShiningArmor)!.GetAttributeValue(IDs.ATT_SKILL_BLIND_CHANCE), knight.Effect(ID.EFFECT_EVASION));

        var enemy = field.Victim(2);
        knight.addEffect(this, ID.EFFECT_EVASION, 100, 100);
        // A hundred hits make the chance in percent the expected number of counters.
        for (var hit = 0; hit < 100; hit++) knight.getHit(new AttackInfo { killer = enemy, damage = 1 }, false);
        Assert.Equal(0, knight.Lost());
        var chance = skills.getSkillByIndex(BlockCounter)!.GetAttributeValue(IDs.ATT_SKILL_BLOCK_COUNTER_CHANCE);
        // A counter takes 100, so the division counts them. The wide range allows for luck: a
        // chance of 15 would pass with 5 to 45 counters.
        Assert.InRange(enemy.Lost() / 100, chance / 3, chance * 3);
    }
}
