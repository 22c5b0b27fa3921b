/*
 * Checks the figures a unit fights with, as they follow from its record, its gear, running
 * effects, global bonuses and a change of shape. Most tests read a figure, change one influence
 * and read it again, and several let time run out to see the old value return. Hand-made fighters
 * have 1000 health points and round numbers, so results can be worked out in the head. The pig
 * tests take their shape from the field's pools and check that nothing of one use clings to the
 * next.
 */
namespace Varrow.Battle.Tests;

public class StatTests
{
    /// <summary>
    /// A critical hit adds 50 percent, so 10 damage becomes 15. The attack speed of 2 is an
    /// interval in seconds.
    /// </summary>
    private static readonly (int, float)[] Swordsman = [(IDs.ATT_BASE_MELEE_ATTACK, 10), (IDs.ATT_BASE_MELEE_ATTACK_SPD, 2), (IDs.ATT_BASE_CRITICAL_DAMAGE, 50), (IDs.ATT_BASE_MOVE_SPD, 2)];

    /// <summary>
    /// Powers are percentages of the base. Plus 50 turns 10 damage into 15 and the critical 15 into
    /// 22.5, while the interval of 2 grows to 3, a slower attack. Powers below minus 100 meet a
    /// floor: 0 for damage and movement, 0.1 seconds for the interval.
    /// </summary>
    [Theory]
    [InlineData(ID.EFFECT_BUFF_DAMAGE, 50, 15, 22.5f, 2, 2)]
    [InlineData(ID.EFFECT_BUFF_DAMAGE_MELEE, 50, 15, 22.5f, 2, 2)]
    [InlineData(ID.EFFECT_BUFF_DAMAGE, -150, 0, 0, 2, 2)]
    [InlineData(ID.EFFECT_ATTACK_SPEED, 50, 10, 15, 3, 2)]      // seconds between two attacks
    [InlineData(ID.EFFECT_ATTACK_SPEED, -200, 10, 15, 0.1f, 2)]
    [InlineData(ID.EFFECT_MOVE_SPEED, -50, 10, 15, 2, 1)]
    [InlineData(ID.EFFECT_MOVE_SPEED, -200, 10, 15, 2, 0)]
    public void Effects_change_a_unit_while_they_run(int effect, float power, float damage, float crit, float interval, float speed)
    {
        using var field = new BattleField();
        var hero = field.Hero(0, Swordsman);
        var before = Stats(hero);

        hero.addEffect(this, effect, 1, power);
        Assert.Equal((damage, crit, interval, speed), Stats(hero));
        // The effect was given one second, so after 1.1 it must be gone and the figures exactly as
        // before.
        BattleField.Step(1.1f, hero);
        Assert.Equal(before, Stats(hero));
    }

    [Fact]
    public void The_damage_power_up_reaches_those_who_fight_already_and_ends_for_all()
    {
        using var field = new BattleField();
        var old = field.Hero(0, Swordsman);
        var enemy = field.Enemy(5, Swordsman);
        GameProperties.getInstance().setBonusDamage(100);
        var late = field.Hero(1, Swordsman);
        // The bonus doubles the hero placed before it and the one placed after, 10 to 20, and
        // leaves the enemy at 10. Clearing it takes effect on all without placing them anew.
        Assert.Equal([20, 20, 10], new[] { old, late, enemy }.Select(unit => unit.getMainDamage().ToInt()));
        GameProperties.getInstance().setBonusDamage(0);
        Assert.Equal([10, 10, 10], new[] { old, late, enemy }.Select(unit => unit.getMainDamage().ToInt()));
    }

    [Fact]
    public void A_level_strengthens_the_living_hero_and_keeps_his_wounds()
    {
        using var field = new BattleField();
        var record = new Fighter(HeroType.CHAR_HERO, Swordsman);
        var hero = field.Hero(0, record);
        hero.lostHp(null, 300);
        record.levelUp();
        // The hero on the field hears of the new level through this event. Health goes from 1000
        // to 2000, and the 300 points lost stay lost in number, not in proportion: 1700 remain.
        TGame.raiseEvent(new CharacterLevelUpEvent(record));
        Assert.Equal((1700, 2000, 20), (hero.getHealthController().getHp().ToInt(), hero.getMaxHp().ToInt(), hero.getMainDamage().ToInt()));
    }

    [Fact]
    public void Gear_that_speeds_up_attacks_shortens_their_interval()
    {
        using var field = new BattleField();
        // The sign works against that of the effect. Gear of plus 100 halves the interval, 2 to 1;
        // the effect of plus 50 then lengthens it to 1.5. A gear percentage of minus 100 doubles
        // it to 4.
        var hero = field.Hero(0, [.. Swordsman, (IDs.ATT_ITEM_ATTACK_SPEED, 100)]);
        Assert.Equal(1, hero.getAtkSpeed(true));
        hero.addEffect(this, ID.EFFECT_ATTACK_SPEED, 5, 50);
        Assert.Equal(1.5f, hero.getAtkSpeed(true));
        Assert.Equal(4, field.Hero(0, [.. Swordsman, (IDs.ATT_COMMON_ATTACK_SPEED_PERCENTAGE, -100)]).getAtkSpeed(true));
    }

    /// <summary>On the first level and without artifacts. What the lion gives his whole side is no figure of his own.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Each_hero_fights_with_the_figures_that_the_tavern_shows(bool isEquipped)
    {
        foreach (var id in Enumerable.Range(IDs.HERO_DRYAD, 8))
        {
            // A new field for each hero, so rank, gear and skills given to one do not reach the
            // next.
            using var field = new BattleField();
            var record = field.Run.Data.heroesGroup.getHero(id)!;
            record.SetCurrentRank(20);
            if (isEquipped)
            {
                foreach (var gear in record.GetAllGears()!)
                {
                    gear.Add(IDs.RARITY_UNCOMMON, 1);
                    record.EquipHighestGear(gear);
                }
                foreach (var skill in record.GetSkills()!.Where(skill => !skill.isActiveType() && skill.baseData.id != IDs.PACK_LEADER)) skill.setLevel(1);
            }
            // Rank, gear and skills are in place before the hero is equipped and spawned, as the
            // figures are read from the unit on the field.
            field.Run.Mode.equipHero(0, id);
            field.King();
            var hero = field.Game.getHero(id)!;

            Assert.Equal(record.GetValueAtRank(IDs.ATT_BASE_HP, 20).readableValue, hero.getMaxHp().readableValue);
            foreach (var weapon in hero.getData().getAttackAbility())
            {
                var shown = record.GetValueAtRank(weapon.isMelee() ? IDs.ATT_BASE_MELEE_ATTACK : IDs.ATT_BASE_RANGED_ATTACK, 20);
                // Damage is compared without the critical bonus, separately for each weapon the
                // hero carries.
                Assert.Equal((shown.readableValue, record.getAtkSpeed(weapon.isMelee())), (hero.getDamage(weapon.isMelee(), false).readableValue, hero.getAtkSpeed(weapon.isMelee())));
            }
        }
    }

    [Fact]
    public void A_bewitched_unit_strikes_for_one_and_gets_its_shape_back()
    {
        using var field = new BattleField();
        var enemy = field.Enemy(0, Swordsman);
        var pools = field.Game.getPoolsManager();
        var own = enemy.getGameCharacterInfo();
        Assert.True(enemy.canTransformTo(pools.getDummyPigPrefab()!));

        enemy.addEffect(this, ID.EFFECT_TRANSFORM, 2, 1);
        enemy.transformTo(pools.spawnDummyPig(), enemy.getData());
        // A unit that is a pig already cannot become one again.
        Assert.False(enemy.canTransformTo(pools.getDummyPigPrefab()!));
        // The pig strikes for 1 although its data still says 10, and the change costs it no
        // health.
        Assert.Equal(1, enemy.getAttackController().calcReleaseDamage(enemy.getData().getMainAttackData()!, false, false).damage.ToInt());
        Assert.Equal(1000, enemy.getHealthController().getHp().ToInt());

        // The effect lasts 2 seconds. Its end alone brings back the very same shape object; the
        // test does not ask for it.
        BattleField.Step(2.1f, enemy);
        Assert.Same(own, enemy.getGameCharacterInfo());
    }

    [Fact]
    public void A_weak_pig_has_its_bar_also_when_another_one_died_in_this_shape()
    {
        using var field = new BattleField();
        // Each enemy is down to 50 points when it changes, and the second blow of 950 kills it as
        // a pig. The second round thus starts after a pig has died, and its bar must be visible
        // all the same.
        for (var i = 0; i < 2; i++)
        {
            var enemy = field.Enemy(i);
            enemy.lostHp(null, 950);
            enemy.addEffect(this, ID.EFFECT_TRANSFORM, 2, 1);
            enemy.transformTo(field.Game.getPoolsManager().spawnDummyPig(), enemy.getData());
            Assert.True(enemy.getGameCharacterInfo().hpProgress!.Object.IsActive);
            enemy.lostHp(null, 950);
        }
    }

    [Fact]
    public void A_flash_ends_with_the_shape_that_shows_it()
    {
        using var field = new BattleField();
        var enemy = field.Enemy(0);
        var own = enemy.getGameCharacterInfo();
        own.renderersManager!.fadePhase(1, 0, 1);
        Assert.Equal(1, own.characterView!.FillPhase);
        enemy.transformTo(field.Game.getPoolsManager().spawnDummyPig(), enemy.getData());
        // No frame is played between the flash and this return, so the change of shape itself must
        // clear it, not the passing of time.
        enemy.transformAgain();
        Assert.Equal(0, own.characterView.FillPhase);
    }

    [Fact]
    public void A_pig_that_faded_with_a_lost_field_is_seen_again()
    {
        using var field = new BattleField();
        var pools = field.Game.getPoolsManager();
        var king = field.King();
        var enemy = field.Enemy(30);
        // Sixty seconds outlast the test, so the enemy is still a pig when the king falls and the
        // field is lost.
        enemy.addEffect(this, ID.EFFECT_TRANSFORM, 60, 1);
        enemy.transformTo(pools.spawnDummyPig(), enemy.getData());
        king.lostHp(null, 1e9);
        field.Play(4);
        Assert.All(pools.spawnDummyPig().Object.FindComponentsInChildren<IFades>(), picture => Assert.Equal(1, picture.Alpha));
    }

    /// <summary>
    /// The first flag of getDamage picks the melee weapon, the second the critical hit.
    /// </summary>
    private static (float Damage, float Crit, float Interval, float Speed) Stats(GameCharacterController unit) =>
        (unit.getDamage(true, false).readableValue, unit.getDamage(true, true).readableValue, unit.getAtkSpeed(true), unit.getMoveSpeed());
}
