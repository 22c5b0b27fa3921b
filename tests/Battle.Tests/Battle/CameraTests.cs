/*
 * Checks where the camera stands for a given place of the king, and what counts as seen at the
 * edge of its picture. Most tests drive a CameraFollower by hand on a bare host, and Settle
 * repeats its update until the camera has come to rest. The tests about a boss and about arriving
 * enemies open a whole battlefield with a camera of its own.
 */
using System.Numerics;

namespace Varrow.Battle.Tests;

public sealed class CameraTests : IDisposable
{
    private readonly HeadlessHost host = new();
    private readonly OrthoCamera view;
    private readonly CameraFollower follower;
    private readonly SceneObject king;

    public CameraTests()
    {
        view = host.World.Create("Camera").Add<OrthoCamera>();
        follower = host.World.Create("Follower").Add<CameraFollower>(f => f.viewCamera = view);
        follower.setUp(new Vector3(0, 0, 0));
        king = host.World.Create("King");
        follower.setFollowTarget(king);
    }

    private float X => view.Object.Position.X;

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The camera aims 4.8 ahead of the king, so 50 gives 54.8. The range ends at 0 and 100, and
    /// free transition lifts the upper end.
    /// </summary>
    [Theory]
    [InlineData(50, false, 54.8f)]
    [InlineData(-50, false, 0)]
    [InlineData(150, false, 100)]
    [InlineData(150, true, 154.8f)]
    public void It_looks_ahead_of_the_king_within_its_range(float kingX, bool isFree, float expected)
    {
        king.SetX(kingX);
        follower.setFreeTransition(isFree);
        for (var i = 0; i < 100; i++) follower.onManagedUpdate(0.1f);
        Assert.Equal(expected, X, 0.01f);
    }

    [Fact]
    public void A_long_frame_does_not_carry_it_past_its_target()
    {
        king.SetX(20);
        follower.onManagedUpdate(3);
        Assert.Equal(24.8f, X, 0.01f);
    }

    /// <summary>
    /// The king at 5 asks for 9.8 and is held at 20. At 30 he asks for 34.8, which is past the
    /// bound and ends it, so that the same 5 then gives 9.8.
    /// </summary>
    [Fact]
    public void A_bound_holds_until_the_king_has_passed_it()
    {
        follower.applyMinCameraXForNow(20);
        Assert.Equal(20, Settle(5), 0.01f);
        Assert.Equal(34.8f, Settle(30), 0.01f);
        Assert.Equal(9.8f, Settle(5), 0.01f);
    }

    /// <summary>The king stands at 0, a quarter of the picture's 19.2 from its left edge.</summary>
    [Theory]
    [InlineData(-1, 10, 0)]
    [InlineData(-1, 15, 0.8f)]
    [InlineData(-1, 30, 3.5f)]
    [InlineData(-3, 30, 1.6f)]      // he stays whole
    public void It_leans_to_a_fight_at_the_right_edge(float kingsEnd, float lastEnd, float lean)
    {
        // Without a lean the picture spans -4.8 to 14.4, so an end at 10 needs none. An end at 15
        // moves the right edge to 15.2. For an end at 30 the lean stops early: at 3.5 the left
        // edge is -1.3, at 1.6 it is -3.2, each just left of the king's own end.
        king.SetX(0);
        Settle(0);
        follower.setWhole(kingsEnd, lastEnd);
        Assert.Equal(4.8f + lean, Settle(0), 0.01f);

        // The fight is over and the lean goes. The camera may wait for the king to catch up but
        // must not move left.
        follower.setWhole(kingsEnd, 0);
        for (var x = 0f; x < 10; x += 0.5f)
        {
            var before = X;
            king.SetX(x);
            follower.onManagedUpdate(0.1f);
            Assert.True(X >= before, "The picture runs backwards.");
        }
        Assert.Equal(14.8f, Settle(10), 0.01f);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_boss_takes_part_once_all_of_him_is_seen(float beyond, bool isInside)
    {
        using var field = new BattleField();
        // Place marks a unit as inside the view, so that has to be undone before the check.
        var boss = BattleField.Place(field.Game.spawnNormalEnemy(IDs.ENEMIES_4)!, null, 0).setInsideGameView(false);
        // Puts his right side 0.1 inside the edge for 0, and 0.9 outside it for 1.
        boss.Object.SetX(field.Game.cameraFollower.getRightEdgeX() + beyond - boss.getGameCharacterInfo().visibleRect.Size.X / 2 - 0.1f);
        BattleField.Step(0.02f, boss);
        Assert.Equal(isInside, boss.isInsideGameView());
    }

    /// <summary>
    /// Halfway through the time it has done 87 percent of the way, the square root of 0.75. Time
    /// beyond the end leaves it at the target.
    /// </summary>
    [Fact]
    public void The_way_back_is_fast_at_first()
    {
        follower.startMoveTo(-10, 2);
        follower.updateCameraMovingAnimation(1);
        Assert.Equal(-10 * MathF.Sqrt(0.75f), X, 0.001f);
        follower.updateCameraMovingAnimation(5);
        Assert.Equal(-10, X, 0.001f);
    }

    [Theory]
    [InlineData(1920)]
    [InlineData(3840)]
    public void Enemies_come_from_out_of_sight_in_every_window(int width)
    {
        using var field = new BattleField();
        field.Run.World.Input.ScreenSize = new Vector2(width, 1080);
        var enemy = field.Game.spawnEnemy(WaveData.GOLD_MONSTER, false, 0)!;
        field.Play(0.05f);
        Assert.Equal((true, false), (enemy.isCharacterReady(), enemy.isInsideGameView()));
    }

    private float Settle(float kingX)
    {
        king.SetX(kingX);
        for (var i = 0; i < 100; i++) follower.onManagedUpdate(0.1f);
        return X;
    }
}
