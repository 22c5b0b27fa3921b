/*
 * Plays one hero against enemies on a simulated battlefield and checks his damage, his reach and
 * what learnt skills add. xUnit makes a new instance for each case, so the field is created, tuned
 * in the constructor and disposed per case. The shooting tests learn slots through Place, add
 * victims, cast, and read what each victim lost. The last two tests equip the hero in the run's
 * mode and let King bring him on, since they check how levels in the skill tree reach him.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

/// <summary>His shot takes 100.</summary>
public sealed class MusketeerTests : IDisposable
{
    /// <summary>
    /// Places in the list that GetSkills returns, not skill ids; getSkillByIndex takes the same
    /// numbers.
    /// </summary>
    private const int Snipe = 0, Buckshot = 1, AimedShot = 2, SpreadFire = 4, Headshot = 5, QuickReload = 6, FixBayonet = 8, LongBarrel = 9, QuickFeet = 10;

    private readonly BattleField field = new();

    /// <summary>
    /// Set before any hero comes on the field. The expected values below start from these two: 1.9
    /// / 1.1 for the attack speed, and 8 + 1 = 9 for the range.
    /// </summary>
    public MusketeerTests() =>
        field.Run.Data.heroesGroup.getHero(IDs.HERO_MUSKETEER)!.Given(new Attribute(IDs.ATT_BASE_RANGED_ATTACK_SPD, 1.9f), new Attribute(IDs.ATT_BASE_MAXIMUM_RANGE, 8));

    public void Dispose() => field.Dispose();

    [Fact]
    public void The_expensive_bullet_takes_a_share_of_the_full_hit_points()
    {
        var musketeer = Place(Snipe);
        var (charmed, enemy) = (field.Victim(2), field.Victim(5));
        // He stands nearer than the enemy but has changed sides, so the shot must pass him by and
        // he loses 0.
        charmed.addEffect(this, ID.EFFECT_CHANGE_SIDE, 100, 1);
        // Half of the 10000 are gone before the shot. A share of 40 % takes 4000 from the full hit
        // points but would take only 2000 from what is left, so the sum tells the two apart.
        enemy.getHealthController().subtractHp(5000);
        field.Cast(musketeer, Snipe);
        Assert.Equal((0, 5000 + 4000), (charmed.Lost(), enemy.Lost()));

        enemy.onDeath(null);
        var boss = BattleField.Place(field.Game.getPoolsManager().obtainEnemy(Skilled.Ogre)!, field.Run.Data.enemiesGroup.getEnemyById(Skilled.Ogre)!, 5);
        boss.getSkillController()!.getSkillByIndex(0)!.setAuto(false);              // nothing hurts him while he casts
        field.Cast(musketeer, Snipe);
        Assert.InRange(boss.getHealthController().getHpPercentage(), 94, 98);       // 6 % less what his armour stops
    }

    [Theory]
    [InlineData(6, 0, false, true)]
    [InlineData(7.5f, 0, false, false)]
    [InlineData(7.5f, 0, true, true)]       // spread fire reaches further
    [InlineData(3, 3, true, false)]         // beside the cone
    [InlineData(-2, 0, true, false)]        // behind him
    public void Buckshot_hits_all_in_a_cone(float x, float height, bool spreads, bool hits)
    {
        var musketeer = Place(spreads ? [Buckshot, SpreadFire] : [Buckshot]);
        var enemy = field.Victim(x);
        // Lifts him off the line of fire: at 3 steps away and 3 up he is outside the cone.
        enemy.Object.Position += new Vector3(0, height, 0);
        // With false he faces growing x, which puts the case at -2 behind him.
        musketeer.turnFaceTo(false);
        field.Cast(musketeer, Buckshot);
        Assert.Equal(hits ? 90 : 0, enemy.Lost());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_aimed_shot_is_for_whom_he_chose_or_for_nobody(bool falls)
    {
        var musketeer = Place(AimedShot, Headshot);
        // Without a certain stun the check for BLOCK would depend on luck.
        field.MakeCertain(IDs.HERO_MUSKETEER, Headshot, IDs.ATT_SKILL_AIMED_SHOOT_STUN_CHANCE);
        var (target, other) = (field.Victim(3), field.Victim(5));
        var shot = musketeer.getSkillController()!.getSkillByIndex(AimedShot)!;
        // Started directly instead of through Cast, which would play to the end and leave no
        // moment to change the field in between.
        shot.doSkill();
        // He comes after the target was chosen and stands nearer, yet must lose nothing.
        var nearer = field.Victim(1);
        if (falls) target.onDeath(null);
        // Stops 0.05 seconds before the cast ends, when the hit has landed and the stun can still
        // be seen.
        field.Play(shot.getCastingSeconds() - 0.05f);
        Assert.Equal((falls ? 0 : 250, 0, 0), (target.Lost(), other.Lost(), nearer.Lost()));
        if (!falls) Assert.True(target.getCharacterState().isState(CHARACTER_STATE.BLOCK));
    }

    /// <summary>He has them at once, without another life.</summary>
    [Theory]
    [InlineData(QuickReload, 1.9f / 1.1f)]
    [InlineData(FixBayonet, 1.12f)]
    [InlineData(LongBarrel, 9)]
    [InlineData(QuickFeet, 6)]
    public void What_he_learns_counts_at_once_and_once(int slot, float expected)
    {
        field.Run.Mode.equipHero(0, IDs.HERO_MUSKETEER);
        field.King(-6);
        var musketeer = field.Game.getHero(IDs.HERO_MUSKETEER)!;
        var gun = musketeer.getData().getRangeAttack()!;
        // Has to be read before the level changes, as the bayonet is measured as a ratio to it.
        var before = musketeer.getMainDamage().readableValue;
        var data = field.Run.Data.skillTreeGroup.GetSkills(IDs.HERO_MUSKETEER)![slot];
        data.setLevel(1);
        // Told twice on purpose: a bonus added once per event would give a range of 10 instead of
        // 9.
        for (var i = 0; i < 2; i++) TGame.raiseEvent(new CharacterSkillUpgrade(data));
        Assert.Equal(expected, slot switch
        {
            QuickReload => musketeer.getAtkSpeed(false),
            FixBayonet => musketeer.getMainDamage().readableValue / before,
            LongBarrel => gun.getMaxAttackRange(),
            _ => musketeer.Effect(ID.EFFECT_EVASION),
        }, 0.01f);
    }

    [Fact]
    public void What_he_forgets_on_the_way_home_is_gone()
    {
        var barrel = field.Run.Data.skillTreeGroup.GetSkills(IDs.HERO_MUSKETEER)![LongBarrel];
        field.Run.Mode.equipHero(0, IDs.HERO_MUSKETEER);
        // Select is lazy, so this body runs when the assertion reads the sequence: first with
        // level 1, then with level 0 on the same run.
        var ranges = new[] { 1, 0 }.Select(level =>
        {
            barrel.setLevel(level);
            field.King(-6);
            return field.Game.getHero(IDs.HERO_MUSKETEER)!.getData().getRangeAttack()!.getMaxAttackRange();
        });
        Assert.Equal([9, 8], ranges);
    }

    private GameCharacterController Place(params int[] slots) => field.Shooter(IDs.HERO_MUSKETEER, 0, slots);
}
