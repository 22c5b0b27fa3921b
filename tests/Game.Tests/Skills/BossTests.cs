namespace Varrow.Game.Tests;

/// <summary>Their blow takes 100. They look to the left.</summary>
public class BossTests
{
    [Theory]
    [InlineData(Skilled.Ogre, -5, 150)]
    [InlineData(Skilled.Ogre, -9.5f, 0)]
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
        for (var frame = 0; frame < 60 && hero.Lost() == 0; frame++) field.Run.Frame(1 / 60f);      // the fireball falls; who burns loses more later
        Assert.Equal(lost, hero.Lost());
    }

    [Fact]
    public void A_lonely_king_is_hit_too()
    {
        using var field = new BattleField();
        var boss = field.Boss(0, Skilled.Ogre);
        boss.turnFaceTo(true);
        var king = field.King(-5);
        field.Cast(boss, 0);
        Assert.True(king.getHealthController().isLostHp());
    }
}
