/*
 * Checks how figures that stand in a heap are drawn apart while the battle goes on reckoning with
 * their true places. ElbowRoom moves a unit's figure by its sidestep and leaves the collision
 * rectangle alone, so the tests compare the two. MakeRoom lets ElbowRoom settle a crowd, while
 * StepAside shifts one unit by hand for the tests of shots and clicks. The test framework builds
 * the class anew for each test, so each has its own field.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public sealed class ElbowRoomTests : IDisposable
{
    /// <summary>
    /// A range of 12 reaches well beyond the imp, who stands at 5.
    /// </summary>
    private static readonly (int, float)[] Bow = [(IDs.ATT_BASE_RANGED_ATTACK, 5), (IDs.ATT_BASE_MAXIMUM_RANGE, 12), (IDs.ATT_BASE_RANGED_ATTACK_SPD, 100)];

    private readonly BattleField field = new();

    public void Dispose() => field.Dispose();

    [Fact]
    public void In_a_heap_figures_step_apart_and_nobody_leaves_his_place()
    {
        var king = field.King(-6);
        var heap = new[] { field.Hero(0), field.Hero(0, new Fighter(HeroType.CHAR_HERO), IDs.HERO_DUELIST), field.Enemy(0.5f) };
        var alone = field.Enemy(6);
        // The rectangles are taken before room is made, so that the later comparison shows any
        // unit that was really moved.
        var places = Array.ConvertAll(heap, unit => unit.getCollisionRect());
        MakeRoom(4);

        Assert.All(heap, unit => Assert.All(heap, other => Assert.True(unit == other || unit.getFigureRect().CommonShare(other.getFigureRect()) < 0.35f)));
        Assert.Equal(places, Array.ConvertAll(heap, unit => unit.getCollisionRect()));
        // These two stand six away from the heap, and a unit with room around it must not be
        // shifted at all.
        Assert.Equal((Vector2.Zero, Vector2.Zero), (king.sidestep, alone.sidestep));
    }

    [Fact]
    public void Others_give_way_to_the_king()
    {
        var king = field.King();
        king.setToIdle();
        var hero = field.Hero(0.1f);
        MakeRoom(4);
        // The two stand 0.1 apart, so somebody has to yield, and the whole shift must fall to the
        // hero.
        Assert.Equal(Vector2.Zero, king.sidestep);
        Assert.InRange(king.getFigureRect().CommonShare(hero.getFigureRect()), 0, 0.35f);
    }

    [Fact]
    public void A_boss_makes_room_only_on_his_way()
    {
        var data = field.Run.Data.enemiesGroup.getEnemies().First(enemy => enemy.isBoss());
        var boss = BattleField.Place(field.Game.getPoolsManager().obtainEnemy(data.getId())!, data, 0);
        field.Enemy(0);
        boss.setToIdle();
        MakeRoom(4);
        Assert.Equal(Vector2.Zero, boss.sidestep);
        // A target one step to his left sets the boss walking. The same enemy that left him
        // unmoved while he stood now makes him yield.
        boss.moveToTarget(boss.Object.Position - new Vector3(1, 0, 0));
        MakeRoom(4);
        Assert.NotEqual(Vector2.Zero, boss.sidestep);
    }

    [Fact]
    public void Nobody_steps_out_of_the_picture()
    {
        var edge = field.Game.cameraFollower.getRightEdgeX();
        var heap = new[] { field.Enemy(edge - 1.5f), field.Enemy(edge - 1.5f), field.Enemy(edge - 1.5f) };
        MakeRoom(4);
        // Shows that the heap did spread; figures that stayed where they were would keep inside
        // the edge anyway.
        Assert.Contains(heap, unit => unit.sidestep != Vector2.Zero);
        Assert.All(heap, unit => Assert.True(unit.getFigureOutline().Max.X <= edge));
    }

    [Theory]
    [InlineData(-0.9f)]
    [InlineData(0.9f)]
    public void A_shot_flies_from_figure_to_figure_and_hits_as_ever(float aside)
    {
        var hunter = field.Hero(0, new Fighter(HeroType.CHAR_HERO, Bow), IDs.HERO_HUNTER);
        var imp = field.Enemy(5);
        // The two figures shift in opposite directions: 0.9 widens the gap of 5 to 6.8, and -0.9
        // narrows it to 3.2.
        StepAside(hunter, -aside);
        StepAside(imp, aside);
        var bow = (ProjectileBulletAttackController)hunter.getAttackController();
        var arrow = bow.obtainDefaultBullet();
        var end = Vector3.Zero;
        // The action notes where the arrow is seen at the moment of the hit; without a hit, end
        // stays at zero and the last check fails.
        bow.fireBullet(arrow, imp, new RangeBulletAction(null) { hitTargetAction = (bullet, _) => end = bullet.picture!.Position });
        // Has to be read before time passes, as the arrow's picture moves on from here.
        var start = arrow.picture!.Position;
        field.Play(1);
        Assert.Equal(hunter.getFigureRect().Center.X, start.X, 0.01f);
        Assert.Equal(imp.getFigureRect().Min.X, end.X, 0.6f);
    }

    [Fact]
    public void A_click_strikes_whom_the_player_sees_there()
    {
        field.King(-6);
        var (left, right) = (field.Enemy(1), field.Enemy(1.5f));
        StepAside(left, 0.9f);
        StepAside(right, -0.9f);
        var taps = field.Game.tapController.getTapMechanicController()!.getTapMechanic()!;
        // By their true places the left enemy, at 1, is nearer to 0.5 than the right one at 1.5.
        // Their figures have changed sides, to 1.9 and 0.6, and the figures decide.
        Assert.Same(right, taps.getNearestEnemy(new Vector2(0.5f, BattleField.Y)));
        Assert.True(left.checkTouchCollision(left.getFigureRect().Center));
    }

    private static void StepAside(GameCharacterController unit, float way)
    {
        // The wish must be set before stepAside acts on it. ElbowRoom has no part in this.
        unit.wantedSidestep = new Vector2(way, 0);
        unit.stepAside(10);
    }

    private void MakeRoom(float seconds)
    {
        // One ElbowRoom is kept through about ten updates a second. No battle frame runs
        // meanwhile, so nobody walks or fights while room is made.
        var room = new ElbowRoom();
        for (var left = seconds; left > 0; left -= 0.1f) room.update(field.Game, 0.1f);
    }
}
