/*
 * Follows a blow through defence, shields and mirrors down to health, death and bounty. Units
 * carry a Fighter record with 1000 health unless a test says otherwise, so the expected values are
 * 1000 less what came through. Tests use getHit where the attacker matters, and lostHp with no
 * killer where the loss alone does. The rest look at what a unit's state does to a blow, and at
 * events and gold, which must come once per death.
 */
namespace Varrow.Battle.Tests;

public class HitTests
{
    private const float Hit = 100;

    /// <summary>
    /// Armour of 20 halves a physical blow and leaves a magic one whole; an evasion of 100 lets
    /// nothing through.
    /// </summary>
    [Theory]
    [InlineData(IDs.ATK_TYPE_PHYSIC, ID.EFFECT_ARMOR, 20, 50)]
    [InlineData(IDs.ATK_TYPE_MAGIC, ID.EFFECT_ARMOR, 20, 100)]
    [InlineData(IDs.ATK_TYPE_PHYSIC, ID.EFFECT_EVASION, 100, 0)]
    public void A_unit_loses_what_its_defence_lets_through(int attackType, int effect, float power, float lost)
    {
        using var field = new BattleField();
        // The kind of attack stands in the attacker's record and not in AttackInfo, so it has to
        // be given here.
        var enemy = field.Enemy(2, (IDs.ATT_BASE_ATTACK_TYPE, attackType));
        var hero = field.Hero(0);
        hero.addEffect(this, effect, 10, power);

        hero.getHit(new AttackInfo { killer = enemy, damage = Hit }, false);

        Assert.Equal(1000 - lost, hero.getHealthController().getHp());
    }

    [Fact]
    public void Weakness_counts_before_shields_and_a_shield_breaks()
    {
        using var field = new BattleField();
        var hero = field.Hero(0);
        // A negative percentage makes the unit weaker. The two percentages multiply, 100 x 1.5 x
        // 0.8 = 120, where adding them would give 130.
        hero.addEffect("curse", ID.EFFECT_SHIELD_PERCENTAGE, 10, -50);
        hero.addEffect("spell", ID.EFFECT_SHIELD_PERCENTAGE, 10, 20);
        ((EffectShieldQuantity)hero.addEffect("bubble", ID.EFFECT_SHIELD_QUANTITY, 10, 1)!).addEffect(200);

        hero.lostHp(null, Hit);         // 100 + 50 %, - 20 %: 120 of 200
        Assert.Equal(1000, hero.getHealthController().getHp().ToInt());
        hero.lostHp(null, Hit);         // 80 are left
        // The second 120 meets the 80 that are left, so 40 reach the health, and the empty shield
        // ends before its ten seconds are over.
        Assert.Equal(960, hero.getHealthController().getHp().ToInt());
        Assert.False(hero.getDurationEffectManager().hasActiveEffect(ID.EFFECT_SHIELD_QUANTITY));
    }

    [Fact]
    public void A_hit_comes_back_once_however_many_mirrors_there_are()
    {
        using var field = new BattleField();
        var hero = field.Hero(0);
        var enemy = field.Enemy(2);
        foreach (var unit in new[] { hero, enemy }) unit.addEffect(this, ID.EFFECT_REFLECT_PERCENTAGE, 10, 50);

        hero.getHit(new AttackInfo { killer = enemy, damage = Hit }, false);

        // The hero loses 100 and sends 50 back. Were that reflected again, he would lose another
        // 25 and stand at 875.
        Assert.Equal((900, 950), (hero.getHealthController().getHp().ToInt(), enemy.getHealthController().getHp().ToInt()));
    }

    [Fact]
    public void Death_is_told_and_paid_once()
    {
        using var field = new BattleField();
        // Listening starts before the blow, so that the first death is counted as well.
        var deaths = field.Run.Hear<GameCharacterDeath>();
        var kills = field.Run.Hear<EnemyKilledEvent>();
        var enemy = field.Enemy(2, (IDs.ATT_BASE_GOLD_DROP, 7));

        enemy.lostHp(null, 5000);
        // Neither a second deadly blow nor a direct call of onDeath may bring another event or
        // another bounty.
        enemy.lostHp(null, 5000);
        enemy.onDeath(null);

        Assert.Equal((1, 1), (deaths.Count, kills.Count));
        Assert.Equal(7, field.Gold);
        BattleField.Step(3, enemy);
        Assert.True(enemy.getCharacterState().isState(CHARACTER_STATE.STORE));
    }

    [Fact]
    public void The_gold_monster_pays_when_it_bursts_in_each_of_its_lives()
    {
        using var field = new BattleField();
        // The monster goes back to the pool after each life, so anything left over from the last
        // one would show in the next.
        for (var life = 1; life <= 3; life++)
        {
            var record = new Fighter(HeroType.CHAR_MONSTER, (IDs.ATT_BASE_GOLD_DROP, 10));
            field.Enemy(2, record, IDs.ENEMIES_99).lostHp(null, 5000);
            // Changed after the blow but before the burst: the bounty is settled at death, so 10
            // is paid and not 99.
            record[IDs.ATT_BASE_GOLD_DROP] = 99;        // the next stage's
            // Before the burst the purse holds just the earlier lives, 0, 10 and 20; after it 10,
            // 20 and 30.
            Assert.Equal(10 * (life - 1), field.Gold);
            field.Play(2);
            Assert.Equal(10 * life, field.Gold);
            field.Game.getPoolsManager().freeAllEnemies();
            field.Game.setGameState(GAME_STATE.RUNNING);
        }
    }

    [Fact]
    public void The_fall_of_the_king_loses_the_battle_without_a_death()
    {
        using var field = new BattleField();
        var deaths = field.Run.Hear<GameCharacterDeath>();
        field.King().lostHp(null, 1e9);

        Assert.Empty(deaths);
        // The king's fall shows as the state LOST, so whoever counts GameCharacterDeath does not
        // hear of it.
        Assert.Equal(GAME_STATE.LOST, field.Game.getGameState());
    }

    /// <summary>
    /// With 1000 health a loss of 50 is enough to stagger and 49 is not. A unit in the middle of an
    /// attack goes on with it even at 50.
    /// </summary>
    [Theory]
    [InlineData(CHARACTER_STATE.IDLE, 50, CHARACTER_STATE.BLOCK)]
    [InlineData(CHARACTER_STATE.IDLE, 49, CHARACTER_STATE.IDLE)]
    [InlineData(CHARACTER_STATE.ATTACK, 50, CHARACTER_STATE.ATTACK)]
    public void A_heavy_hit_staggers_who_is_not_busy(int state, float damage, int after)
    {
        using var field = new BattleField();
        var hero = field.Hero(0);
        hero.getCharacterState().setCurrentState(state);
        hero.lostHp(null, damage);
        Assert.Equal(after, hero.getCharacterState().getCurrentState());
    }

    [Fact]
    public void Neither_the_unready_nor_the_invincible_nor_the_shielded_lose_anything()
    {
        using var field = new BattleField();
        var hero = field.Hero(0);
        // Each pair puts up one protection and takes it down again. Off must undo On completely,
        // because the same hero goes through the whole list.
        var safe = new (Action On, Action Off)[]
        {
            (() => hero.setInvincible(true), () => hero.setInvincible(false)),
            (() => hero.setCharacterReady(false), () => hero.setCharacterReady(true)),
            (() => hero.setInsideGameView(false), () => hero.setInsideGameView(true)),
            (() => GameProperties.getInstance().setShield(true), () => GameProperties.getInstance().setShield(false)),
            (() => field.Game.setGameState(GAME_STATE.PAUSE), () => field.Game.setGameState(GAME_STATE.RUNNING)),
            (hero.setToWin, hero.setToIdle),
            (hero.setToCastingSkill, hero.setToIdle),
        };
        foreach (var (on, off) in safe)
        {
            on();
            hero.lostHp(null, Hit);
            off();
        }
        // One check after the loop is enough, since a loss in any round would still be missing
        // here.
        Assert.Equal(1000, hero.getHealthController().getHp().ToInt());
        // Proves that the hero can be hurt again, so the full health above was due to the
        // protections.
        hero.lostHp(null, Hit);
        Assert.Equal(900, hero.getHealthController().getHp().ToInt());
    }
}
