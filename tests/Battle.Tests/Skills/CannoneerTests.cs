/*
 * Checks the skills of the cannoneer, alone and combined, by what enemies at chosen distances
 * lose. Place puts him at 0 with the given slots learned. Active skills are then forced with Cast.
 * For skills that change a shot, Aim first gives him a target and holds back his own fire, and
 * Shoot then hands one hit to his skills by hand. MakeCertain comes before the shot wherever a
 * skill depends on chance.
 */
namespace Varrow.Battle.Tests;

/// <summary>His shot takes 100, and 8 steps ahead of him lies what he shoots at without a target.</summary>
public sealed class CannoneerTests : IDisposable
{
    /// <summary>
    /// These are slots counted from 0, while the class names count from 1: slot 9 is
    /// A7Skill10_BurningOil.
    /// </summary>
    private const int BigBang = 0, GrapeShot = 1, SmokeBomb = 2, ExplosiveShell = 3, HeavyBall = 4, BigBlast = 5, ShellShock = 7, TearGas = 8, BurningOil = 9, ArmorBreak = 10;
    private const int Ahead = 8;

    /// <summary>
    /// The ranged attack and range make an enemy one who shoots; a plain victim goes without them.
    /// </summary>
    private static readonly (int, float)[] Bow = [(IDs.ATT_BASE_HP, 10000), (IDs.ATT_BASE_RANGED_ATTACK, 100), (IDs.ATT_BASE_MAXIMUM_RANGE, 1)];

    private readonly BattleField field = new();

    public void Dispose() => field.Dispose();

    [Theory]
    [InlineData(Ahead, false, 500 + 250)]
    [InlineData(Ahead + 3, false, 250)]
    [InlineData(Ahead + 3, true, 500 + 250)]        // the big blast widens both rings
    [InlineData(Ahead + 6, false, 0)]
    [InlineData(Ahead + 6, true, 250)]
    public void The_big_bang_hits_twice_near_its_crater(float x, bool isBig, int lost)
    {
        var cannoneer = Place(isBig ? [BigBang, BigBlast] : [BigBang]);
        var enemy = field.Victim(x);
        field.Cast(cannoneer, BigBang);
        // The inner ring takes 500 and the outer 250. Three steps off the crater only the outer
        // one reaches, unless the big blast widens both.
        Assert.Equal(lost, enemy.Lost());
    }

    [Fact]
    public void Grape_shot_hits_who_stands_before_him_and_dents_the_armor()
    {
        var cannoneer = Place(GrapeShot, ArmorBreak);
        // Two stand within reach, one beyond it and one behind him.
        var enemies = new[] { 2f, 6, 9, -2 }.Select(field.Victim).ToArray();
        field.Cast(cannoneer, GrapeShot);
        Assert.Equal([110, 110, 0, 0], enemies.Select(enemy => enemy.Lost()));
        Assert.Equal([-2, -2, 0, 0], enemies.Select(enemy => enemy.getArmor()));
    }

    [Fact]
    public void Smoke_is_for_those_who_shoot()
    {
        var cannoneer = Place(SmokeBomb, TearGas);
        field.MakeCertain(IDs.HERO_CANNONEER, TearGas, IDs.ATT_SKILL_SLOW_CHANCE);
        var (archer, brute, far) = (field.Enemy(Ahead, Bow), field.Victim(Ahead), field.Enemy(Ahead + 6, Bow));
        field.Cast(cannoneer, SmokeBomb);
        // The brute stands at the same place as the archer and goes free, so it is the way of
        // fighting that decides here, and the distance only for the far one.
        Assert.Equal([-20, 0, 0], new[] { archer, brute, far }.Select(enemy => enemy.Effect(ID.EFFECT_BUFF_DAMAGE)));
        // The slowing shows with opposite signs: above zero for attack speed, below zero for
        // movement.
        Assert.Equal((true, true, 0), (archer.Effect(ID.EFFECT_ATTACK_SPEED) > 0, archer.Effect(ID.EFFECT_MOVE_SPEED) < 0, brute.Effect(ID.EFFECT_MOVE_SPEED)));
    }

    [Fact]
    public void Each_heavy_ball_loses_its_own_force_at_each_enemy()
    {
        var cannoneer = Place(HeavyBall, BurningOil);
        field.MakeCertain(IDs.HERO_CANNONEER, BurningOil, IDs.ATT_SKILL_BURN_CHANCE);
        var enemies = new[] { 4f, 5, 6 }.Select(field.Victim).ToArray();
        Aim(cannoneer, enemies[2]);
        Assert.True(Shoot(cannoneer, 100, false, out _));
        // Both balls are in the air together. If the second overwrote the damage of the first, the
        // nearest enemy would lose 1700 instead of 935.
        Assert.True(Shoot(cannoneer, 1000, false, out _));
        // Short enough that no burning damage is mixed into the sums below.
        field.Play(0.5f);
        // The force falls to 85 % at each enemy: 1100 * 0.85 = 935, then 1100 * 0.7225 = 794.75,
        // of which 794 are lost. The one aimed at loses nothing.
        Assert.Equal([935, 794, 0], enemies.Select(enemy => enemy.Lost()));         // 85 and 72.25 % of both
        Assert.Equal([true, true, false], enemies.Select(enemy => enemy.getDurationEffectManager().hasActiveEffect(ID.EFFECT_HP_BURN_QUANTITY)));
    }

    [Fact]
    public void Fire_burns_like_a_plain_shot_however_strong_hits_of_skills_are()
    {
        // This raises the hits of skills, so a burn reckoned as a skill hit would take more than
        // 100.
        field.Run.Data.WearArtifact((IDs.ATT_ARTIFACT_HERO_SKILL_DAMAGE, 100));
        var cannoneer = Place(BurningOil);
        field.MakeCertain(IDs.HERO_CANNONEER, BurningOil, IDs.ATT_SKILL_BURN_CHANCE);
        var enemy = field.Victim(5);
        cannoneer.getSkillController()!.getSkill<A7Skill10_BurningOil>()!.dealEffect(enemy);
        // He leaves before any time passes, so what the enemy loses comes from the fire alone,
        // which goes on without him.
        cannoneer.freeCharacter();
        field.Play(1.1f);
        Assert.Equal(100, enemy.Lost());
    }

    [Fact]
    public void An_explosive_shell_takes_the_place_of_the_shot()
    {
        var cannoneer = Place(ExplosiveShell, HeavyBall);
        field.MakeCertain(IDs.HERO_CANNONEER, ExplosiveShell, IDs.ATT_SKILL_EXPLOSIVE_ATTACK_CHANCE);
        var enemies = new[] { 4f, 5, 6, 12 }.Select(field.Victim).ToArray();
        Aim(cannoneer, enemies[1]);
        // The shot itself carries only 1 damage. The 100 lost by all three near the target
        // therefore come from the shell, and neither the shot nor the heavy ball adds to them.
        Assert.True(Shoot(cannoneer, 1, false, out _));
        field.Play(0.5f);
        Assert.Equal([100, 100, 100, 0], enemies.Select(enemy => enemy.Lost()));
    }

    [Theory]
    [InlineData(false, false, 8)]
    [InlineData(true, false, 0)]
    [InlineData(true, true, 8)]
    public void Blows_and_plain_shots_may_stun(bool hasHeavyBall, bool isBlow, int chance)
    {
        var cannoneer = Place(hasHeavyBall ? [HeavyBall, ShellShock] : [ShellShock]);
        Aim(cannoneer, field.Victim(5));
        Shoot(cannoneer, 1, isBlow, out var hit);
        // The heavy ball takes the plain shot over, so that shot gets no chance to stun. A blow is
        // not taken over and keeps its 8.
        Assert.Equal(chance, hit.GetAttribuleValue(ID.ATK_ATT_STUN_CHANCE));
    }

    private GameCharacterController Place(params int[] slots) => field.Shooter(IDs.HERO_CANNONEER, 0, slots);

    /// <summary>He has a target, and shoots only when the test says so.</summary>
    private static void Aim(GameCharacterController cannoneer, GameCharacterController target)
    {
        cannoneer.getAttackController().setAttractTarget(target);
        BattleField.Step(0.3f, cannoneer);
        Assert.Same(target, cannoneer.getAttackController().getCurrentEnemy());
        // Puts the end of this animation off by 100 seconds, far beyond the half second that the
        // tests play, so that no shot of his own disturbs the count.
        cannoneer.setSecondsDelayToFinishAnimation(100).getAnimationController().playAnimation("idle1", true, 1, "", 0, null);
    }

    /// <summary>True when a skill has taken the shot over.</summary>
    private static bool Shoot(GameCharacterController cannoneer, int damage, bool isBlow, out AttackInfo hit)
    {
        var record = cannoneer.getData().getHeroData();
        var weapon = isBlow ? AttackData.createMelee(record) : AttackData.createRange(record);
        // The hit is filled before it goes on by reference, so the caller sees what the skills
        // have added to it.
        hit = new AttackInfo { killer = cannoneer, damage = damage, weapon = weapon };
        return cannoneer.getSkillController()!.onReleaseDamage(ref hit, new AttackTactics { target = cannoneer.getAttackController().getCurrentEnemy()!, weapon = weapon });
    }
}
