/*
 * Puts a boss at 0, turned to the left, and measures where his skill hits, when he casts it and
 * how often. Heroes at negative places stand before him, and they have so much health that they
 * outlive the test. Some tests force the cast, while others let the boss decide for himself. The
 * long fight uses a boss spawned by the game itself, to check his reach and his skill together.
 */
namespace Varrow.Battle.Tests;

/// <summary>Their blow takes 100. They look to the left.</summary>
public class BossTests
{
    [Theory]
    [InlineData(Skilled.Ogre, -5, 150)]
    [InlineData(Skilled.Ogre, -11.5f, 0)]
    [InlineData(Skilled.Ogre, 5, 0)]             // behind him
    [InlineData(Skilled.Cobra, -7.5f, 120)]
    [InlineData(Skilled.Cobra, -4, 0)]           // between her and the middle of her gaze
    [InlineData(Skilled.Baron, -4, 180)]
    [InlineData(Skilled.Baron, -8.5f, 90)]       // the outer ring
    [InlineData(Skilled.Baron, -12, 0)]
    public void Each_skill_has_its_area(int id, float x, float lost)
    {
        using var field = new BattleField();
        var boss = field.Boss(0, id);
        boss.turnFaceTo(true);
        var hero = field.Hero(x, (IDs.ATT_BASE_HP, 10000));
        field.Cast(boss, 0);
        // Stops at the first loss, so that later burning is not added to the hit. Where no loss is
        // expected, it watches for a full second.
        for (var frame = 0; frame < 60 && hero.Lost() == 0; frame++) field.Run.Frame(1 / 60f);      // the fireball falls; who burns loses more later
        Assert.Equal(lost, hero.Lost());
    }

    /// <summary>From nearer than their skills reach, so that these seldom miss.</summary>
    [Theory]
    [InlineData(Skilled.Ogre, -3, true)]
    [InlineData(Skilled.Ogre, -9, false)]
    [InlineData(Skilled.Cobra, -3, true)]
    [InlineData(Skilled.Cobra, -11.5f, false)]
    [InlineData(Skilled.Baron, -3, true)]
    [InlineData(Skilled.Baron, -4.5f, false)]
    public void They_cast_by_themselves_at_whom_they_fight(int id, float x, bool casts)
    {
        using var field = new BattleField();
        var boss = field.Boss(0, id);
        boss.turnFaceTo(true);
        boss.getAttackController().setAttractTarget(field.Hero(x, (IDs.ATT_BASE_HP, 10000)));
        BattleField.Step(0.3f, boss);
        // A cooldown above zero is the sign that the skill was cast.
        Assert.Equal(casts, boss.getSkillController()!.getSkillByIndex(0)!.getCooldownSeconds() > 0);
    }

    /// <summary>With their own reach, whoever they fight stands where they have walked to him.</summary>
    [Theory]
    [InlineData(Skilled.Ogre)]
    [InlineData(Skilled.Cobra)]
    [InlineData(Skilled.Baron)]
    public void They_cast_again_and_again_in_a_fight(int id)
    {
        using var field = new BattleField();
        var boss = BattleField.Place(field.Game.spawnNormalEnemy(id)!, null, 9);
        // The number of cooldowns that fit into the 40 seconds, as a fraction.
        var possible = 40 / boss.getSkillController()!.getSkillByIndex(0)!.getSkillCooldown();
        field.Hero(0, (IDs.ATT_BASE_HP, 1_000_000));
        var (casts, isCasting) = (0, false);
        for (var frame = 0; frame < 40 * 60; frame++)
        {
            field.Run.Frame(1 / 60f);
            // Counts only the step into the skill state, since a cast stays in it for many frames.
            if (boss.getCharacterState().isState(CHARACTER_STATE.SKILL) && !isCasting) casts++;
            isCasting = boss.getCharacterState().isState(CHARACTER_STATE.SKILL);
        }
        // For example, with 3.3 possible casts, 3 or 4 pass. One cast may be missing, for the walk
        // to the hero and the casting itself take time.
        Assert.True(casts >= MathF.Ceiling(possible) - 1 && casts < possible + 1,
            $"{boss.getData().getHeroData().getName()} casts {casts} times in 40 seconds, and his skill is ready {possible:0.0} times: does it reach whoever he strikes?");
    }

    [Fact]
    public void The_fireball_hurts_when_it_lands()
    {
        using var field = new BattleField();
        FixedShell.Open();
        var boss = field.Boss(0, Skilled.Baron);
        boss.turnFaceTo(true);
        var hero = field.Hero(-4, (IDs.ATT_BASE_HP, 10000));
        boss.getSkillController()!.getSkillByIndex(0)!.doSkill();
        // The frames are counted from the moment the bullet exists, so the length of the cast does
        // not matter. Nothing may be lost after 25 frames, and the whole 180 must be after 30.
        field.PlayUntil(() => field.Run.World.Find<FxE15SkillBullet>() != null);
        for (var frame = 0; frame < 25; frame++) field.Run.Frame(1 / 60f);
        Assert.Equal(0, hero.Lost());
        for (var frame = 0; frame < 5; frame++) field.Run.Frame(1 / 60f);
        Assert.Equal(180, hero.Lost());
    }

    [Fact]
    public void A_lonely_king_is_hit_too()
    {
        using var field = new BattleField();
        var boss = field.Boss(0, Skilled.Ogre);
        boss.turnFaceTo(true);
        // He is the only target on the field, so the skill must find a king without any hero near
        // him.
        var king = field.King(-5);
        field.Cast(boss, 0);
        Assert.True(king.getHealthController().isLostHp());
    }
}
