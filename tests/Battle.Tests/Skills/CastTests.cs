/*
 * Follows a skill of the knight from the decision to cast, through the strike and the end of the
 * cast, to the cooldown. Tests start casts in three ways: by letting the fight run, by
 * doSkillManual as the player would, and by doSkill directly on the skill. A cast puts the unit
 * into the SKILL state, and its end takes it out again. Several tests cut a cast short and make
 * sure that its end does not touch what comes after.
 */
namespace Varrow.Battle.Tests;

public class CastTests
{
    private const int Ultimate = 0, ShieldBash = 1;

    [Fact]
    public void Active_skills_cast_themselves_when_they_would_hit_and_the_ultimate_waits_for_the_player()
    {
        using var field = new BattleField();
        var knight = field.Knight(0, Ultimate, ShieldBash);
        var skills = knight.getSkillController()!;
        // At 9 the enemy is too far for the bash, so a second of play must leave both skills
        // ready.
        field.Victim(9);
        field.Play(1);
        Assert.All([Ultimate, ShieldBash], slot => Assert.True(skills.getSkillByIndex(slot)!.getCooldownSeconds() <= 0));

        field.Victim(2);
        field.Play(1);
        var bash = skills.getSkillByIndex(ShieldBash)!;
        // The cast came at some time in the last second, so at most one second of the cooldown has
        // passed.
        Assert.InRange(bash.getCooldownSeconds(), bash.getSkillCooldown() - 1, bash.getSkillCooldown());
        Assert.True(skills.getSkillByIndex(Ultimate)!.getCooldownSeconds() <= 0);
    }

    [Fact]
    public void A_cast_strikes_at_its_moment_then_the_unit_fights_on_and_cools_down()
    {
        using var field = new BattleField();
        var knight = field.Knight(0, Ultimate);
        var enemy = field.Victim(9);
        var told = field.Run.Hear<CharacterUseSkillEvent>();
        Assert.True(knight.doSkillManual(Ultimate));
        Assert.True(knight.getCharacterState().isState(CHARACTER_STATE.SKILL));
        // The cast has begun but its moment to strike has not come.
        Assert.Equal(0, enemy.Lost());

        var sword = knight.getSkillController()!.getSkillByIndex(Ultimate)!;
        field.Play(sword.getCastingSeconds() + 0.1f);
        Assert.True(enemy.Lost() > 0);
        Assert.False(knight.getCharacterState().isState(CHARACTER_STATE.SKILL));
        Assert.InRange(sword.getCooldownSeconds(), 1, sword.getSkillCooldown());
        Assert.False(knight.doSkillManual(Ultimate));
        Assert.False(knight.doSkillManual(99));
        // The refused casts, one still cooling down and one for a slot that does not exist, send
        // no event.
        Assert.Single(told);
    }

    [Fact]
    public void Who_falls_in_a_cast_is_not_held_up_by_its_end_in_the_next_life()
    {
        using var field = new BattleField();
        var knight = field.Knight(0, Ultimate);
        field.Victim(15);
        // Lets the damage through during the cast, without which he could not fall in the middle
        // of it.
        knight.getGameCharacterInfo().canReceiveDamageOnSkill = true;
        knight.doSkillManual(Ultimate);
        knight.lostHp(null, 1e5f);
        field.Play(3);
        field.Victim(2);
        // Units are used again: the new knight is the same object, so anything left of the old
        // cast would hit him in his new life.
        Assert.Same(knight, field.Knight(0, Ultimate));
        field.Play(0.3f);
        for (var frame = 0; frame < 120; frame++)
        {
            field.Run.Frame(1 / 60f);
            Assert.True(knight.getCharacterState().isState(CHARACTER_STATE.ATTACK));
        }
    }

    [Fact]
    public void A_cast_that_a_victory_cuts_short_does_not_end_the_next_one()
    {
        using var field = new BattleField();
        var knight = field.Knight(0, Ultimate, ShieldBash);
        field.Victim(15);
        var skills = knight.getSkillController()!;
        skills.getSkillByIndex(Ultimate)!.doSkill();
        // Leaves 0.2 seconds of the first cast. The 0.3 seconds played below run past its planned
        // end, while the bash must still hold the knight in the SKILL state.
        field.Play(skills.getSkillByIndex(Ultimate)!.getCastingSeconds() - 0.2f);
        knight.setToWin();
        knight.setToIdle();
        skills.getSkillByIndex(ShieldBash)!.doSkill();
        field.Play(0.3f);
        Assert.True(knight.getCharacterState().isState(CHARACTER_STATE.SKILL));
    }

    [Fact]
    public void A_unit_with_a_glow_shows_it_at_every_cast()
    {
        using var field = new BattleField();
        var skills = field.Knight(0, Ultimate).getSkillController()!;
        var glow = field.Run.World.Create("glow").Add<SkillAura>(aura => aura.skeleton = aura.Object.Add<Skeleton>());
        skills.setSkillAura(glow);
        for (var cast = 0; cast < 2; cast++)
        {
            // Hidden by hand each time, so the second round proves that the glow is shown anew and
            // has not just stayed on.
            glow.Object.SetActive(false);
            skills.getSkillByIndex(Ultimate)!.doSkill();
            Assert.True(glow.Object.IsActive);
            skills.resetGame();
        }
    }

    [Fact]
    public void The_ground_glows_under_who_casts()
    {
        using var field = new BattleField();
        FixedShell.Open();
        var knight = field.Knight(0, ShieldBash);
        field.Victim(2);
        var bash = knight.getSkillController()!.getSkillByIndex(ShieldBash)!;
        field.PlayUntil(() => bash.getCooldownSeconds() > 0);
        var glow = field.Run.World.Find<FxSkillAura>()!;
        Assert.Equal(("atk", FxSkillAura.ANIM_APPEAR), (glow.skeletonAnimation.Skin, glow.skeletonAnimation.CurrentAnimation));
        // The glow begins to fade before the cast is over, and half a second later its object is
        // off.
        field.Play(0.9f * bash.getCastingSeconds());
        Assert.Equal(FxSkillAura.ANIM_DISAPEAR, glow.skeletonAnimation.CurrentAnimation);
        field.Play(0.5f);
        Assert.False(glow.Object.IsActive);
    }

    [Fact]
    public void A_hero_learns_only_what_the_sheet_knows()
    {
        using var field = new BattleField();
        // Must come before the knight is placed, so that he is set up from the shortened sheet.
        field.Run.Data.skillTreeGroup.GetSkills(IDs.HERO_KNIGHT)!.RemoveRange(ShieldBash, 10);
        var skills = field.Knight(0, Ultimate).getSkillController()!;
        field.Victim(2);
        field.Play(1);
        // Skills without a row can still be fetched by their slot, but they are disabled.
        Assert.Equal([true, false, false], Enumerable.Range(0, 3).Select(slot => skills.getSkillByIndex(slot)!.isEnable()));
    }

    [Fact]
    public void Without_its_animation_a_cast_holds_nobody()
    {
        using var field = new BattleField();
        var knight = field.Knight(0);
        knight.getAnimationController().init(null);
        // He was placed without any skill, so the ultimate gets its level by hand.
        field.Run.Data.skillTreeGroup.GetSkills(IDs.HERO_KNIGHT)![Ultimate].setLevel(1);
        Assert.True(knight.doSkillManual(Ultimate));
        // The cast counts as done, yet with no animation to end it the unit must not stay in the
        // SKILL state.
        Assert.False(knight.getCharacterState().isState(CHARACTER_STATE.SKILL));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(40, 0.6f)]
    [InlineData(100, 0)]
    public void Gear_shortens_the_wait(float reduction, float left)
    {
        using var field = new BattleField();
        var knight = field.Knight(0, ShieldBash);
        var bash = knight.getSkillController()!.getSkillByIndex(ShieldBash)!;
        ((Fighter)knight.getData().getHeroData())[IDs.ATT_ITEM_COOLDOWN_REDUCTION] = reduction;
        // A reduction of 40 leaves 0.6 of the base cooldown. At 100 nothing would be left, and the
        // floor of 0.1 seconds holds.
        Assert.Equal(Math.Max(left * bash.GetAttributeValue(IDs.ATT_COMMON_COOL_DOWN), 0.1f), bash.getSkillCooldown(), 0.001f);
    }
}
