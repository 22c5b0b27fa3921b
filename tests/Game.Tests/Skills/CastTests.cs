/*
 * Drives a knight through a simulated battle frame by frame and reads his skills' cooldowns to
 * tell what was cast. The field places fighters at an x position, and Wait lets the battle run so
 * that automatic casts can happen, while doSkillManual answers at once.
 */
namespace Varrow.Game.Tests;

public class CastTests
{
    private const int Ultimate = 0, ShieldBash = 1;

    [Fact]
    public void Active_skills_cast_themselves_when_they_would_hit_and_the_ultimate_waits_for_the_player()
    {
        using var field = new BattleField();
        var knight = field.Knight(0, Ultimate, ShieldBash);
        var skills = knight.getSkillController()!;
        field.Victim(9);
        Wait(field, 1);
        // The victim at 9 provokes no cast, so both cooldowns still stand at zero or below.
        Assert.All([Ultimate, ShieldBash], slot => Assert.True(skills.getSkillByIndex(slot)!.getCooldownSeconds() <= 0));

        field.Victim(2);
        Wait(field, 1);
        var bash = skills.getSkillByIndex(ShieldBash)!;
        // The cast falls somewhere within the waited second, so up to 1 s of the cooldown may
        // already be gone.
        Assert.InRange(bash.getCooldownSeconds(), bash.getSkillCooldown() - 1, bash.getSkillCooldown());
        Assert.True(skills.getSkillByIndex(Ultimate)!.getCooldownSeconds() <= 0);

        Wait(field, 2);
        Assert.True(knight.doSkillManual(Ultimate));
        Assert.False(knight.doSkillManual(Ultimate));
        // 99 is no slot of his, and the answer is a refusal, not an exception.
        Assert.False(knight.doSkillManual(99));
    }

    [Fact]
    public void Without_its_animation_a_cast_holds_nobody()
    {
        using var field = new BattleField();
        var knight = field.Knight(0);
        knight.getAnimationController().init(null);
        field.Run.Data.skillTreeGroup.GetSkills(IDs.HERO_KNIGHT)![Ultimate].setLevel(1);
        Assert.True(knight.doSkillManual(Ultimate));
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
        // A reduction of 40 leaves 0.6 of the base time; 100 would leave 0, so the floor of 0.1 s
        // applies.
        Assert.Equal(Math.Max(left * bash.GetAttributeValue(IDs.ATT_COMMON_COOL_DOWN), 0.1f), bash.getSkillCooldown(), 0.001f);
    }

    private static void Wait(BattleField field, float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f) field.Run.Frame(1 / 60f);
    }
}
