/*
 * Fires single shots in a simulated battle and checks whom they hurt, whom they spare and when the
 * bullet goes. The shooters are kept busy, so a test releases its shots itself, either through
 * Shoot or by taking a bullet from the bow, setting it up and passing it to fireBullet. A released
 * shot still has to fly, so a test then plays frames before it reads health or the bullet's active
 * flag.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public class ProjectileTests
{
    private const int EggThrower = 1;

    /// <summary>
    /// A range of 12 covers the farthest distance tried below, 11 to the right and 9 to the left.
    /// </summary>
    private static readonly (int, float)[] Bow =
        [(IDs.ATT_BASE_RANGED_ATTACK, 5), (IDs.ATT_BASE_MAXIMUM_RANGE, 12), (IDs.ATT_BASE_RANGED_ATTACK_SPD, 100), (IDs.ATT_BASE_MOVE_SPD, 2)];

    [Theory]
    [InlineData(1 / 144f, 1)]
    [InlineData(1 / 60f, 1)]
    [InlineData(1 / 30f, 2)]
    [InlineData(0.1f, 2)]
    public void Shots_hit_at_any_frame_rate_and_speed(float step, float gameSpeed)
    {
        // Misses are gathered over all 18 places and asserted once, so a failure lists the
        // distances and heights that went wrong together.
        var missed = new List<string>();
        foreach (var distance in new[] { -9f, -3, 2, 5, 8, 11 })
        {
            foreach (var height in new[] { -1.5f, 0, 1.5f })
            {
                using var field = new BattleField();
                GameProperties.getInstance().setGameSpeed(gameSpeed);
                var hunter = Archer(field.Hero(0, new Fighter(HeroType.CHAR_HERO, Bow), IDs.HERO_HUNTER));
                var thrower = Archer(field.Enemy(distance, new Fighter(HeroType.CHAR_MONSTER, Bow), EggThrower));
                thrower.Object.Position += new Vector3(0, height, 0);
                Shoot(hunter, thrower);
                Shoot(thrower, hunter);
                // Two seconds of frame time pass whatever the step: about 288 frames at 1/144,
                // about 20 at 0.1. With long frames and double speed a shot covers much more
                // ground per frame, which is where it could skip its target.
                for (var left = 2f; left > 0; left -= step) field.Run.Frame(step);
                if (!thrower.getHealthController().isLostHp()) missed.Add($"arrow {distance}, {height}");
                if (!hunter.getHealthController().isLostHp()) missed.Add($"egg {distance}, {height}");
            }
        }
        Assert.Empty(missed);
    }

    [Fact]
    public void A_piercing_shot_goes_through_three_and_strikes_nobody_twice()
    {
        using var field = new BattleField();
        var hunter = Archer(field.Hero(0, new Fighter(HeroType.CHAR_HERO, Bow), IDs.HERO_HUNTER));
        var row = new[] { 3f, 4, 5, 6 }.Select(x => field.Enemy(x)).ToArray();
        var bow = (ProjectileBulletAttackController)hunter.getAttackController();
        var arrow = bow.obtainDefaultBullet().setMaxTargetHit(3);
        // The aim is the last imp, at 6, so the arrow must cross those at 3, 4 and 5 first. They
        // use up its three hits at 5 damage each, 1000 to 995, and the fourth keeps its 1000.
        bow.fireBullet(arrow, row[3], new RangeBulletDamage(new AttackInfo { killer = hunter, damage = 5 }));
        field.Play(1);
        Assert.Equal([995, 995, 995, 1000], row.Select(imp => imp.getHealthController().getHp().ToInt()));
        Assert.False(arrow.Object.IsActive);
    }

    [Fact]
    public void A_shot_can_be_dodged()
    {
        using var field = new BattleField();
        var hunter = Archer(field.Hero(0, new Fighter(HeroType.CHAR_HERO, Bow), IDs.HERO_HUNTER));
        var imp = field.Enemy(5);
        // The effect lasts 5 seconds, longer than the one second played, with a power of 100.
        imp.addEffect(this, ID.EFFECT_EVASION, 5, 100);
        Shoot(hunter, imp);
        field.Play(1);
        Assert.False(imp.getHealthController().isLostHp());
    }

    [Fact]
    public void A_shot_at_the_ground_spares_all_and_lands_once()
    {
        using var field = new BattleField();
        var hunter = Archer(field.Hero(0, new Fighter(HeroType.CHAR_HERO, Bow), IDs.HERO_HUNTER));
        var imp = field.Enemy(5);
        var landings = new List<Vector3>();
        var bow = (ProjectileBulletAttackController)hunter.getAttackController();
        var arrow = bow.obtainDefaultBullet().setIgnoreLiveTarget(true);
        bow.fireBullet(arrow, imp, new RangeBulletAction(null) { hitGroundAction = bullet => landings.Add(bullet.Object.Position) });
        field.Play(1);
        Assert.True(arrow.Object.IsActive);         // an arrow lies there for a moment
        field.Play(1);
        Assert.False(arrow.Object.IsActive);
        // Single fails on no landing as well as on a second one.
        Assert.Equal(BattleField.Y, Assert.Single(landings).Y, 0.1f);
        Assert.False(imp.getHealthController().isLostHp());
    }

    /// <summary>Busy, so that it shoots only when the test says so.</summary>
    private static GameCharacterController Archer(GameCharacterController unit) => unit.setSecondsDelayToFinishAnimation(100);

    private static void Shoot(GameCharacterController archer, GameCharacterController target) =>
        archer.getAttackController().dealDamage(new AttackTactics { target = target, weapon = archer.getData().getRangeAttack()! });
}
