/*
 * Checks how units choose a target, a weapon and a place to attack from, and what becomes of a
 * shot whose target moves or leaves. Most tests place units at chosen distances, advance the
 * battle by one or more steps and read the attack controller's plan or current enemy. Others ask
 * the controller directly whether a place is in reach or allowed.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public class TargetTests
{
    /// <summary>
    /// The order matters, as a test below cuts this list by index: 0 to 2 are the melee values, 3
    /// the ranged attack, 4 and 5 its range limits, 6 its speed and the last one the walking speed.
    /// </summary>
    private static readonly (int, float)[] Both =
    [
        (IDs.ATT_BASE_MELEE_ATTACK, 5), (IDs.ATT_BASE_MELEE_RANGE, 1.5f), (IDs.ATT_BASE_MELEE_ATTACK_SPD, 1),
        (IDs.ATT_BASE_RANGED_ATTACK, 5), (IDs.ATT_BASE_MINIMUM_RANGE, 3), (IDs.ATT_BASE_MAXIMUM_RANGE, 6), (IDs.ATT_BASE_RANGED_ATTACK_SPD, 1), (IDs.ATT_BASE_MOVE_SPD, 2),
    ];

    /// <summary>
    /// At 1.5 the sword reaches and the bow, with its minimum of 3, does not. At 5 only the bow
    /// reaches. From 9 it is 3 steps to the bow's reach of 6 but 7.5 to the sword's, so the unit
    /// walks with the bow in mind.
    /// </summary>
    [Theory]
    [InlineData(1.5f, true, CHARACTER_STATE.ATTACK)]        // too near to shoot
    [InlineData(5, false, CHARACTER_STATE.ATTACK)]
    [InlineData(9, false, CHARACTER_STATE.MOVE)]            // the shorter way
    public void The_weapon_fits_the_distance(float distance, bool isMelee, int state)
    {
        using var field = new BattleField();
        var enemy = field.Enemy(distance, Both);
        var hero = field.Hero(0, Both);
        BattleField.Step(0.02f, enemy);
        var plan = enemy.getAttackController().getCurrentAttackTactics();
        Assert.Equal((hero, isMelee, state), (plan?.target, plan?.weapon.isMelee(), enemy.getCharacterState().getCurrentState()));
    }

    [Fact]
    public void The_place_to_attack_from_is_just_within_reach_on_either_side()
    {
        using var field = new BattleField();
        var hero = field.Hero(0);
        // The places lie left and right, above and below, and one is too near to shoot from. Each
        // must first be out of reach, and then in reach from the position the controller proposes.
        foreach (var (x, y) in new (float, float)[] { (9, -2), (-9, -2), (8, 0.5f), (-12, -3.5f), (0.1f, -2) })
        {
            var enemy = field.Enemy(x, Both);
            enemy.Object.Position = new Vector3(x, y, 0);
            enemy.turnFaceToTarget(hero);
            var attack = enemy.getAttackController();
            var bow = enemy.getData().getRangeAttack()!;
            Assert.False(attack.isTargetInAttackRange(bow, hero, false));
            enemy.Object.Position = attack.getPositionToAttack(hero, bow);
            // Moving may have put the unit on another side of the hero, so it turns again before
            // reach is tested.
            enemy.turnFaceToTarget(hero);
            Assert.True(attack.isTargetInAttackRange(bow, hero, false), $"from {x}, {y}");
        }
    }

    [Fact]
    public void Nearest_first_unless_another_one_strikes_or_taunts()
    {
        using var field = new BattleField();
        var near = field.Hero(-8);
        var far = field.Hero(-10);
        var enemy = field.Enemy(0, Both);
        var attack = enemy.getAttackController();

        Assert.Same(near, Find());
        near.onDeath(null);
        Assert.Same(far, Find());
        var other = field.Hero(5);
        // The new hero at 5 is nearer than the one at 10 and takes over; the taunt below then
        // outweighs distance.
        Assert.Same(other, Find());

        attack.setAttractTarget(far);
        Assert.Same(far, Find());

        GameCharacterController? Find()
        {
            BattleField.Step(0.3f, enemy);
            // The step gives the unit time to choose anew, but it may also walk. Putting it back
            // keeps the distances as they were set.
            enemy.Object.Position = new Vector3(0, BattleField.Y, 0);
            return attack.getCurrentEnemy();
        }
    }

    [Fact]
    public void Heroes_chase_nobody_out_of_the_kings_sight_and_he_walks_to_nobody()
    {
        using var field = new BattleField();
        var king = field.King();
        var hero = field.Hero(2, Both);
        // Only the way forward is limited, somewhere between 7 and 9; minus 20 behind is allowed.
        Assert.Equal([true, true, false], new[] { -20f, 7, 9 }.Select(x => hero.getAttackController().canMoveTo(new Vector3(x, BattleField.Y, 0))));
        Assert.False(king.getAttackController().canMoveTo(king.Object.Position));
    }

    [Fact]
    public void While_an_archer_holds_the_king_up_swordsmen_join_the_fight()
    {
        using var field = new BattleField();
        field.King();
        var enemy = field.Enemy(11, (IDs.ATT_BASE_HP, 1e6f));
        // The slices leave out the minimum range and the maximum of 6, and 8 is put in its place.
        // From his standing position at 6 the archer reaches the enemy at 11.
        field.Hero(4, [.. Both[3..4], .. Both[6..], (IDs.ATT_BASE_MAXIMUM_RANGE, 8)]).setLinkStandingPosition(new Vector3(6, 0, 0));
        // The melee values and the walking speed only, so he must come close to fight.
        var swordsman = field.Hero(2, [.. Both[..3], Both[^1]]);
        field.Play(8);
        Assert.Same(enemy, swordsman.getAttackController().getCurrentEnemy());
    }

    [Fact]
    public void Nobody_shoots_at_who_has_left_the_field()
    {
        using var field = new BattleField();
        var hunter = field.Hero(0, new Fighter(HeroType.CHAR_HERO, Both), IDs.HERO_HUNTER);
        var imp = field.Enemy(6);
        BattleField.Step(0.02f, hunter);
        Assert.Same(imp, hunter.getAttackController().getCurrentEnemy());
        imp.freeCharacter();
        // The freed target is dropped at once, without another step. Striking then must neither
        // throw nor put a bullet into the world.
        Assert.Null(hunter.getAttackController().getCurrentEnemy());
        hunter.getAttackController().dealDamage();
        Assert.Null(field.Run.World.Find<ProjectileBulletController>());
    }

    [Fact]
    public void A_shot_hits_whom_it_was_aimed_at_also_when_he_walks()
    {
        using var field = new BattleField();
        var hunter = field.Hero(0, new Fighter(HeroType.CHAR_HERO, Both), IDs.HERO_HUNTER);
        var imp = field.Enemy(6, (IDs.ATT_BASE_MOVE_SPD, 2));
        imp.moveToTarget(new Vector3(-20, BattleField.Y, 0));
        var plan = new AttackTactics { target = imp, weapon = hunter.getData().getRangeAttack()! };
        hunter.getAttackController().dealDamage(plan);
        Assert.False(imp.getHealthController().isLostHp());
        // A third of a second: the imp, at speed 2, walks about 0.7 meanwhile, and the arrow still
        // takes its 5 points.
        for (var frame = 0; frame < 20; frame++) field.Run.Frame(1 / 60f);
        Assert.Equal(995, imp.getHealthController().getHp().ToInt());
    }
}
