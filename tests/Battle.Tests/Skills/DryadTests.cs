/*
 * Checks a ranged hero's skills by letting them play out on a simulated battlefield. xUnit builds
 * a new instance for every case, so the field and the distant victim from the constructor are
 * fresh each time. A test places her with the skills it needs, adds friends or enemies, casts, and
 * compares lost hit points, effects and states with exact numbers.
 */
namespace Varrow.Battle.Tests;

/// <summary>Her attack is 100.</summary>
public sealed class DryadTests : IDisposable
{
    private const int HealingFairies = 0, LivingArmor = 1, FairyDust = 2, Thorns = 3, DustSpreading = 4, FairyBlessing = 5, FaerieFire = 6,
        FairyTrick = 8, FairyBond = 9, EntanglingVines = 10;

    private readonly BattleField field = new();

    /// <summary>Far away, so that the wave goes on.</summary>
    public DryadTests() => field.Victim(30);

    public void Dispose() => field.Dispose();

    [Theory]
    [InlineData(false, 0, 3000, 4100)]
    [InlineData(true, 0, 2100, 4100)]       // the bond brings a second fairy
    public void Fairies_heal_the_weakest(bool hasBond, int dryadLost, int friendLost, int weakestLost)
    {
        // One fairy gives back 900: the weakest goes from 5000 lost to 4100. Only with the bond
        // does a second one reach the friend, 3000 to 2100.
        var dryad = Place(hasBond ? [HealingFairies, FairyBlessing, FairyTrick, FairyBond] : [HealingFairies, FairyBlessing, FairyTrick]);
        var (friend, weakest) = (Friend(3000), Friend(5000));
        field.Cast(dryad, HealingFairies);
        Assert.Equal((dryadLost, friendLost, weakestLost), (dryad.Lost(), friend.Lost(), weakest.Lost()));
        Assert.Equal((15, 0), (weakest.Effect(ID.EFFECT_EVASION), dryad.Effect(ID.EFFECT_EVASION)));

        var enemy = field.Victim(5);
        weakest.getHit(new AttackInfo { killer = enemy, damage = 700 }, true);
        // Of the 700 only 200 get through, so the fairy's gift keeps off 500. The 1.1 seconds that
        // follow bring back 150.
        Assert.Equal(weakestLost + 200, weakest.Lost());
        BattleField.Step(1.1f, weakest);
        Assert.Equal(weakestLost + 200 - 150, weakest.Lost());
    }

    [Fact]
    public void Who_fell_in_this_frame_takes_no_fairy_from_the_living()
    {
        var dryad = Place(HealingFairies);
        var (friend, fallen) = (Friend(3000), Friend(5000));
        dryad.getSkillController()!.getSkillByIndex(HealingFairies)!.doSkill();
        field.PlayUntil(() =>
        {
            // The condition also does work before it answers: it keeps a dead man in the list of
            // the living. With 5000 lost he would be the weakest, so a choice by the list alone
            // would waste the fairy on him.
            if (!field.Game.getAliveTroops().Contains(fallen)) field.Game.getAliveTroops().Add(fallen);
            if (fallen.getCharacterState().isAlive()) fallen.lostHp(null, 10000);
            return friend.Lost() < 3000;
        });
        Assert.Equal(2100, friend.Lost());
    }

    [Fact]
    public void Bark_grows_on_the_weakest_once_somebody_is_hurt_in_a_fight()
    {
        var dryad = Place(LivingArmor, Thorns);
        var (fighter, weakest) = (Friend(1000), Friend(5000));
        var armor = dryad.getSkillController()!.getSkillByIndex(LivingArmor)!;
        Assert.False(armor.hasTarget());
        // Both friends are already hurt, yet the skill finds no target until one of them is in the
        // attack state.
        fighter.getCharacterState().setCurrentState(CHARACTER_STATE.ATTACK);
        Assert.True(armor.hasTarget());

        field.Cast(dryad, LivingArmor);
        Assert.Equal((8, 8, 0), (weakest.getArmor(), weakest.getResistance(), fighter.getArmor()));
        var enemy = field.Victim(5);
        weakest.getHit(new AttackInfo { killer = enemy, damage = 1 }, true);
        Assert.Equal(40, enemy.Lost());
    }

    [Theory]
    [InlineData(false, false, true, false)]
    [InlineData(true, true, true, false)]
    public void Dust_sends_one_enemy_to_sleep_or_all_around(bool spreads, bool first, bool fought, bool far)
    {
        var dryad = Place(spreads ? [FairyDust, DustSpreading, FaerieFire] : [FairyDust, FaerieFire]);
        field.MakeCertain(IDs.HERO_DRYAD, FairyDust, IDs.ATT_SKILL_SLEEP_CHANCE);
        var enemies = new[] { 5f, 3, 9 }.Select(field.Victim).ToArray();
        // She picks her enemy in this step. The one at 3 is nearest though second in the array, so
        // the expected values have him in the middle.
        BattleField.Step(0.3f, dryad);
        Assert.Same(enemies[1], dryad.getAttackController().getCurrentEnemy());
        field.Cast(dryad, FairyDust);
        Assert.Equal([first, fought, far], enemies.Select(enemy => enemy.getCharacterState().isState(CHARACTER_STATE.BLOCK)));
        Assert.Equal([first, fought, far], enemies.Select(enemy => enemy.getArmor() == -2));
    }

    [Fact]
    public void Vines_slow_whoever_strikes_at_her_also_when_he_misses()
    {
        var dryad = Place(EntanglingVines);
        var enemy = field.Enemy(1, (IDs.ATT_BASE_MELEE_ATTACK, 1), (IDs.ATT_BASE_MELEE_ATTACK_SPD, 2));
        // The blow has to miss, which the loss of 0 confirms; the enemy's value still rises from 2
        // to 2.3, and higher means slower.
        dryad.addEffect(this, ID.EFFECT_EVASION, 100, 100);
        dryad.getHit(new AttackInfo { killer = enemy, damage = 1 }, false);
        Assert.Equal((0, 2.3f), (dryad.Lost(), enemy.getAtkSpeed(true)));
    }

    private GameCharacterController Place(params int[] slots) => field.Shooter(IDs.HERO_DRYAD, 0, slots);

    private GameCharacterController Friend(float lost)
    {
        var friend = field.Hero(-2, (IDs.ATT_BASE_HP, 10000));
        // Taken straight from his health, without a blow. Of 10000 the larger loss leaves less,
        // which makes Friend(5000) the weakest.
        friend.getHealthController().subtractHp(lost);
        return friend;
    }
}
