/*
 * Checks an archer's skills by the arrows he looses and what they do to enemies. Tests place him
 * through Place with chosen skills, then cast one or call the skill or attack directly, and let
 * the field play. Arrows finds the active projectiles in the battle view, so a test can look at
 * them in flight as well as at the damage afterwards.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

/// <summary>His arrow takes 100.</summary>
public sealed class HunterTests : IDisposable
{
    private const int Rain = 0, PoisonArrow = 1, TakeAim = 2, ParalyzingPoison = 3, LegShot = 4, AcidicPoison = 5, ArmShot = 6, Instinct = 7, PurseShot = 8, WellPrepared = 9, MultiShot = 10;

    private readonly BattleField field = new();

    /// <summary>Far away, so that the wave goes on.</summary>
    public HunterTests() => field.Victim(60);

    public void Dispose() => field.Dispose();

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, -5)]
    public void Fifteen_arrows_rain_ahead_of_him(bool looksLeft, float center)
    {
        var hunter = Place(0, Rain);
        hunter.turnFaceTo(looksLeft);
        hunter.wantedSidestep = new Vector2(0.9f, 0);
        // Moves his figure off his place, so that the check of the pictures below would notice
        // arrows that take over this shift.
        hunter.stepAside(3);
        hunter.getSkillController()!.getSkillByIndex(Rain)!.doSkill();
        field.PlayUntil(() => Arrows().Count > 0);
        Assert.Equal(15, Arrows().Count);
        Assert.All(Arrows(), arrow => Assert.InRange(arrow.Object.Position.X, center - 3.01f, center + 3.01f));
        Assert.All(Arrows(), arrow => Assert.Equal(arrow.Object.Position, arrow.picture!.Position));        // straight down, wherever his figure stands
        // Placed only once the arrows are out, around the middle of the rain, so the arrows were
        // not aimed at them.
        var enemies = new[] { center - 1.5f, center, center + 1.5f }.Select(field.Victim).ToArray();
        field.Play(0.7f);
        // An arrow of the rain takes 400, so the sum divided by 400 counts the hits, at most one
        // for each of the fifteen.
        Assert.InRange(enemies.Sum(enemy => enemy.Lost()) / 400f, 1, 15);
        Assert.All(enemies, enemy => Assert.Equal(0, enemy.Lost() % 400));
    }

    /// <summary>80, and a ninth more through the armour that the acid has eaten.</summary>
    /// <param name="skillDamage">Of an artifact, in percent.</param>
    [Theory]
    [InlineData(0, 88, 355)]
    [InlineData(100, 177, 444)]
    public void Poison_hurts_every_second_as_the_arrow_does_without_artifacts(float skillDamage, int atOnce, int inAll)
    {
        field.Run.Data.WearArtifact((IDs.ATT_ARTIFACT_HERO_SKILL_DAMAGE, skillDamage));
        var hunter = Place(0, PoisonArrow, AcidicPoison, ParalyzingPoison);
        field.MakeCertain(IDs.HERO_HUNTER, ParalyzingPoison, IDs.ATT_SKILL_STUN_CHANCE);
        var enemy = field.Victim(5);
        field.Cast(hunter, PoisonArrow);
        // With the acid at work 80 becomes 88.9, shown as 88. The artifact doubles only the arrow:
        // 177.8. Three poisonings of 88.9 follow in either case, which makes 355.6 or 444.4 in
        // all.
        Assert.Equal((atOnce, -2, true), (enemy.Lost(), enemy.getArmor(), enemy.getCharacterState().isState(CHARACTER_STATE.BLOCK)));
        // The poison has to work on without him, and he can shoot no more arrows that would blur
        // the sum.
        hunter.freeCharacter();
        field.Play(5);
        Assert.Equal(inAll, enemy.Lost());        // three times: it ends with the fourth second
    }

    [Fact]
    public void An_aimed_arrow_weakens_slows_and_shakes_the_purse()
    {
        var hunter = Place(0, TakeAim, ArmShot, LegShot, PurseShot);
        var enemy = field.Enemy(5, (IDs.ATT_BASE_HP, 10000), (IDs.ATT_BASE_GOLD_DROP, 1000));
        field.Cast(hunter, TakeAim);
        // The gold is a tenth of the 1000 that he would drop, and he is still alive.
        Assert.Equal((260, 100), (enemy.Lost(), field.Gold));
        // Plus 15 on attack speed slows him just as minus 15 on move speed does.
        Assert.Equal((-12, 15, -15), (enemy.Effect(ID.EFFECT_BUFF_DAMAGE), enemy.Effect(ID.EFFECT_ATTACK_SPEED), enemy.Effect(ID.EFFECT_MOVE_SPEED)));
    }

    [Theory]
    [InlineData(PoisonArrow)]
    [InlineData(TakeAim)]
    public void With_nobody_in_reach_he_shoots_ahead(int slot)
    {
        // From 20 the only victim, at 60, is out of reach.
        var hunter = Place(20, slot);
        hunter.turnFaceTo(false);
        field.Cast(hunter, slot);
        Assert.InRange(Assert.Single(Arrows()).Object.Position.X, 21, 30);
    }

    [Fact]
    public void Who_is_well_prepared_waits_less()
    {
        var skills = Place(0, PoisonArrow, TakeAim, WellPrepared).getSkillController()!;
        Assert.Equal([8.8f, 9.68f], new[] { PoisonArrow, TakeAim }.Select(slot => skills.getSkillByIndex(slot)!.getSkillCooldown()));
    }

    [Fact]
    public void One_shot_becomes_one_for_each_and_hurts_more_where_more_is_at_work()
    {
        var hunter = Place(0, MultiShot, Instinct);
        field.MakeCertain(IDs.HERO_HUNTER, MultiShot, IDs.ATT_SKILL_MULTI_ATTACK_CHANCE);
        var enemies = new[] { 4f, 5, 6, 12 }.Select(field.Victim).ToArray();
        // Spreads them over different heights, so that they do not stand in one line behind each
        // other.
        for (var lane = 0; lane < enemies.Length; lane++) enemies[lane].Object.Position += new Vector3(0, lane - 1, 0);
        // Two effects at once on the second enemy raise his damage from 100 to 116. The evasion
        // has the value 0 and counts as an effect all the same.
        enemies[1].addEffect(this, ID.EFFECT_MOVE_SPEED, 100, 1);
        enemies[1].addEffect(this, ID.EFFECT_EVASION, 100, 0);
        // Keeps him from shooting on his own during the second that is played, so the damage comes
        // from the one shot below.
        hunter.setSecondsDelayToFinishAnimation(100);
        hunter.getAttackController().dealDamage(new AttackTactics { target = enemies[0], weapon = hunter.getData().getRangeAttack()! });
        field.Play(1);
        Assert.Equal([100, 116, 100, 0], enemies.Select(enemy => enemy.Lost()));
    }

    private GameCharacterController Place(float x, params int[] slots) => field.Shooter(IDs.HERO_HUNTER, x, slots);

    /// <summary>Those that fly or lie on the ground.</summary>
    private List<ProjectileBulletController> Arrows() =>
        field.Game.getPoolsManager().battleView.FindComponentsInChildren<ProjectileBulletController>().FindAll(arrow => arrow.Object.IsActive);
}
