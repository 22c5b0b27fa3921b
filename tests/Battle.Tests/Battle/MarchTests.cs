/*
 * Checks how units walk and where they stop. The first tests drive a bare MovementController in a
 * HeadlessHost, to measure how long a move takes and how it ends. The later ones put king, heroes
 * and enemies on a BattleField and let the walkers step, to see when the king halts and how heroes
 * keep near him.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public class MarchTests
{
    /// <summary>
    /// At speed 3 the way (3, 4) is 5 long and takes 5/3 seconds, while (0, 3) goes at 1.5 and
    /// takes 2. A tiny step aside counts as none; by plain length it would take 1.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 1)]       // seconds follow the way to the side
    [InlineData(3, 4, 5f / 3)]
    [InlineData(0, 3, 2)]       // height is walked at half speed
    [InlineData(0.00001f, 3, 2)]
    public void A_straight_move_ends_on_its_target_in_time(float x, float y, float seconds)
    {
        using var host = new HeadlessHost();
        var walker = host.World.Create("walker").Add<MovementController>();
        var target = new Vector3(x, y, 0);

        Assert.Equal(seconds, walker.moveToTarget(target, 3), 0.001f);
        walker.onManagedUpdate(seconds * 0.9f);
        Assert.True(walker.isMoving());
        // Together the two steps make 1.1 of the time, so the last one overshoots and must still
        // end exactly on the target.
        walker.onManagedUpdate(seconds * 0.2f);
        Assert.Equal((false, target), (walker.isMoving(), walker.Object.Position));
        Assert.Equal(0, walker.moveToTarget(target, 3));
    }

    [Fact]
    public void Without_speed_nobody_moves()
    {
        using var host = new HeadlessHost();
        var walker = host.World.Create("walker").Add<MovementController>();
        // Way divided by speed would be endless here; the answer is 0, and no move begins.
        Assert.Equal(0, walker.moveToTarget(new Vector3(5, 0, 0), 0));
        Assert.False(walker.isMoving());
    }

    /// <summary>
    /// The order is height times -1000 with halves going up: 1.2345 gives -1234.5 and so -1234, and
    /// -0.0005 gives 0.5 and so 1.
    /// </summary>
    [Theory]
    [InlineData(1.2345f, -1234)]
    [InlineData(-0.0005f, 1)]
    [InlineData(-2, 2000)]
    public void Who_stands_lower_is_drawn_in_front(float y, int order) => Assert.Equal(order, ZOrderController.calcZOrder(y));

    [Theory]
    [InlineData(30, false)]     // far ahead
    [InlineData(7, true)]
    [InlineData(-5, true)]      // behind him, however far
    public void The_king_marches_until_he_sees_an_enemy(float enemyX, bool stops)
    {
        using var field = new BattleField();
        var king = field.King();
        field.Enemy(enemyX);
        BattleField.Step(1, king);
        // After a second of walking, less than 0.3 counts as having stopped.
        Assert.Equal(stops, king.Object.Position.X < 0.3f);
    }

    [Theory]
    [InlineData(CHARACTER_STATE.ATTACK, true)]
    [InlineData(CHARACTER_STATE.SKILL, true)]
    [InlineData(CHARACTER_STATE.BLOCK, true)]
    [InlineData(CHARACTER_STATE.IDLE, false)]
    public void The_king_does_not_walk_into_busy_heroes(int state, bool waits)
    {
        using var field = new BattleField();
        var king = field.King();
        field.Hero(1).setLinkStandingPosition(new Vector3(2, 0, 0)).getCharacterState().setCurrentState(state);
        Assert.Equal(waits, king.isHeldUp());
    }

    [Fact]
    public void Heroes_catch_up_push_ahead_but_never_beyond_his_sight_nor_back()
    {
        using var field = new BattleField();
        var king = field.King();
        // Heroes get the king's own pace, so the distances below can be given in it.
        var pace = king.getData().getMoveSpeed();
        var late = Hero(-6);
        var early = Hero(9);

        BattleField.Step(1, king, late, early);
        // A hero who is behind walks half as fast again as his pace. The one at 9 is too far
        // ahead, and he waits for the king instead of turning back.
        Assert.Equal(-6 + 1.5f * pace, late.Object.Position.X, 0.3f);
        Assert.Equal(9, early.Object.Position.X, 0.01f);

        BattleField.Step(30, king, late, early);
        // The bounds move with the king: the hero ends at least at his standing place, 2 ahead,
        // and at most about 8 ahead.
        Assert.InRange(late.Object.Position.X, king.Object.Position.X + 2, king.Object.Position.X + 8.1f);

        GameCharacterController Hero(float x)
        {
            var hero = field.Hero(x, (IDs.ATT_BASE_MOVE_SPD, pace));
            hero.setLinkStandingPosition(new Vector3(2, 0, 0));
            return hero;
        }
    }
}
