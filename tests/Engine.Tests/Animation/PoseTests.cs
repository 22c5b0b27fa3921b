/*
 * Checks how a skeleton turns animations into bone places, rotations and drawn quads. The tests
 * share one small figure whose animations hold constant poses, so expected values follow directly
 * from the bone coordinates. Show places that figure at x = 10 in a headless world; a test then
 * sets tracks, runs frames or moves the object, and reads the bones by name or index. Figure data
 * is in pixels with Y pointing down, and 200 pixels make one world unit with Y pointing up.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

public class PoseTests
{
    /// <summary>
    /// These numbers are positions in the Bones list below. Tracks, Legs and DrawOrder refer to
    /// bones by them, so a bone that is inserted or moved there must be renumbered here.
    /// </summary>
    private const int Root = 0, Hips = 1, Torso = 2, Cape = 3, Upper = 4, Lower = 5, Foot = 6;

    /// <summary>
    /// A single key at 0 holds its value for the whole animation, so the pose does not depend on
    /// when it is read.
    /// </summary>
    private static MotionTrack Move(int bone, MotionChannel channel, float value) => new(bone, channel, [new(0, value)]);

    /// <summary>
    /// The animations lean, gethit and wave turn the torso alike; what differs is the name, which
    /// decides the blend time, and the hip offset of wave.
    /// </summary>
    private static readonly SkeletonData Figure = new("figure",
    [
        new AnimationData("stand", 1),
        new AnimationData("lean", 1) { Tracks = [Move(Torso, MotionChannel.Turn, 90)] },
        new AnimationData("gethit", 1) { Tracks = [Move(Torso, MotionChannel.Turn, 90)] },
        new AnimationData("wave", 1) { Tracks = [Move(Torso, MotionChannel.Turn, 90), Move(Hips, MotionChannel.Y, -100)] },
        new AnimationData("crouch", 1) { Tracks = [Move(Hips, MotionChannel.Y, 60)] },
        new AnimationData("hide", 1) { Tracks = [Move(Cape, MotionChannel.Show, MotionTrack.Hidden), Move(Torso, MotionChannel.Show, 0)] },
    ])
    {
        // The second value is the index of the parent, -1 for none. The foot hangs on the root and
        // not on the leg, so it stays on the ground when the hips move. From hip to knee is 100
        // pixels and from knee to ankle 80, which gives a leg of 0.5 + 0.4 = 0.9 units.
        Bones =
        [
            new("root", -1, new(100, 400)), new("hips", 0, new(100, 200)),
            new("torso", 1, new(100, 200)) { Min = new(60, 100), Max = new(140, 220) },
            new("cape", 2, new(80, 120)) { Min = new(70, 120), Max = new(90, 320), Swing = new(2, 0.3f, 40) },
            new("leg_upper", 1, new(100, 200)) { Min = new(90, 190), Max = new(110, 310) },
            new("leg_lower", 4, new(100, 300)) { Min = new(90, 290), Max = new(110, 390) },
            new("foot", 0, new(100, 380)) { Min = new(80, 370), Max = new(140, 400), IsFoot = true },
        ],
        Legs = [new(Upper, Lower, Foot)],
        DrawOrder = [Cape, Upper, Lower, Foot, Torso],
        Skins = [Skin("plain", 3), Skin("gold", 4)],
    };

    /// <summary>
    /// Gives each of the seven bones the same picture on one page, and adds a spare picture ten
    /// pages on, so a run's page number tells which skin and which kind of picture was drawn.
    /// </summary>
    private static FigureSkin Skin(string name, int page) =>
        new(name, [.. Enumerable.Repeat(new PartPicture(page, default, Vector2.One, default, new(10)), 7)], [new PartPicture(page + 10, default, Vector2.One, default, new(10))]);

    /// <summary>
    /// The object is moved only after the skeleton has been added, so bone places must follow the
    /// object and cannot be fixed at creation.
    /// </summary>
    private static Skeleton Show(HeadlessHost host, string animation)
    {
        var skeleton = host.World.Create("unit").Add<Skeleton>(s => (s.Data, s.StartingAnimation) = (Figure, animation));
        skeleton.Object.Position = new Vector3(10, 0, 0);
        return skeleton;
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.001f, $"{actual} is not {expected}");

    [Fact]
    public void Bones_are_found_in_the_world_and_follow_a_mirrored_figure()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, "lean");
        // No frame has run yet: the starting pose can be read at once.
        AssertNear(new Vector2(10, 1), skeleton.BonePosition("torso"));
        // The cape sits at (-0.1, 0.4) from the torso. A clockwise quarter turn makes that (0.4,
        // 0.1), added to the torso at (10, 1).
        AssertNear(new Vector2(10.4f, 1.1f), skeleton.BonePosition("cape"));        // the torso lies forward: clockwise
        skeleton.Object.LocalScale = new Vector2(-2, 2);
        // Relative to the object the cape is at (0.4, 1.1); the scale (-2, 2) makes that (-0.8,
        // 2.2).
        AssertNear(new Vector2(9.2f, 2.2f), skeleton.BonePosition("cape"));
        // An unknown bone gives the place of the object itself.
        AssertNear(new Vector2(10, 0), skeleton.BonePosition("nosuch"));
    }

    /// <summary>
    /// The time of the blend goes with the animation that begins: lean takes 0.08 s and gethit
    /// takes over at once. A turn of 90 in the data reads as -90 here, since the data turns
    /// clockwise.
    /// </summary>
    [Theory]
    [InlineData("lean", 0.08f)]
    [InlineData("gethit", 0)]
    public void A_new_animation_takes_over_in_its_time(string next, float blend)
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, "stand");
        host.Frame(0.01f);
        skeleton.Tracks.Set(0, next, false);
        if (blend > 0)
        {
            host.Frame(blend / 2);
            Assert.Equal(-45, skeleton.BoneRotation(Torso), 1);
        }
        host.Frame(blend / 2 + 0.001f);
        Assert.Equal(-90, skeleton.BoneRotation(Torso), 1);
    }

    /// <summary>
    /// The change is 0.03 s into its 0.08 s when time stops, by freezing or by a speed of 0. The
    /// next frame must show the new pose in full and not hold the mixture.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void A_figure_whose_time_stands_is_not_caught_between_two_poses(bool frozen, float speed)
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, "stand");
        host.Frame(0.01f);
        skeleton.Tracks.Set(0, "lean", false);
        host.Frame(0.03f);
        if (frozen) skeleton.IsFrozen = true;
        skeleton.TimeScale = speed;
        host.Frame(0.03f);
        Assert.Equal(-90, skeleton.BoneRotation(Torso), 1);
    }

    [Fact]
    public void A_second_track_adds_to_the_first()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, "crouch");
        skeleton.Tracks.Set(1, "wave", false);
        // The offsets add up: 60 down and 100 up leave 40 up, or 0.2 units above the resting
        // height of 1. The second track alone would give 1.5.
        AssertNear(new Vector2(10, 1.2f), skeleton.BonePosition("hips"));
    }

    /// <summary>
    /// Standing, the hip is 0.9 above the ankle and the leg is just straight. Crouching lowers the
    /// hips by 60 pixels to 0.7, so the knee has to bend while both parts of the leg keep their
    /// length.
    /// </summary>
    [Theory]
    [InlineData("stand")]
    [InlineData("crouch")]
    public void A_leg_joins_the_hip_to_a_standing_foot(string animation)
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, animation);
        AssertNear(skeleton.BonePosition("hips"), skeleton.BonePosition("leg_upper"));
        AssertNear(new Vector2(10, 0.1f), skeleton.BonePosition("foot"));
        Vector2 hip = skeleton.BonePosition("hips"), knee = skeleton.BonePosition("leg_lower"), ankle = skeleton.BonePosition("foot");
        Assert.True(knee.X >= 10 - 0.001f);                                          // it bends forward
        Assert.Equal(0.9f, Vector2.Distance(hip, knee) + Vector2.Distance(knee, ankle), 2);
    }

    [Fact]
    public void Loose_parts_trail_behind_a_running_figure_and_come_to_rest()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, "stand");
        host.Frame();
        // The first frame has settled the cape, so this is the rotation that it must come back to.
        var rest = skeleton.BoneRotation(Cape);
        for (var i = 0; i < 20; i++)
        {
            skeleton.Object.Position += new Vector3(0.05f, 0, 0);
            host.Frame();
        }
        // The cape hangs down from its joint. Moving to the right leaves its lower end on the
        // left, which is a clockwise turn and so a smaller angle.
        Assert.True(skeleton.BoneRotation(Cape) < rest - 5, "the free end hangs back");
        host.Run(5);
        Assert.Equal(rest, skeleton.BoneRotation(Cape), 0.1f);
        // A jump of 61 units in one frame counts as a new placing; taken as movement, it would
        // fling the cape aside.
        skeleton.Object.Position = new Vector3(-50, 0, 0);
        host.Frame();
        Assert.Equal(rest, skeleton.BoneRotation(Cape), 0.1f);                       // placed anew, not thrown
    }

    [Fact]
    public void Skins_and_spare_pictures_choose_what_is_drawn()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, "stand");
        skeleton.Object.Position = Vector3.Zero;
        host.Frame();
        // All five parts of DrawOrder share page 3 and join in one run.
        Assert.Equal([(3, 5)], Runs());
        Assert.True(skeleton.SetSkin("gold"));
        Assert.False(skeleton.SetSkin("nosuch"));
        skeleton.Tracks.Set(0, "hide", false);
        host.Frame();
        // The refused skin leaves gold in place. The cape is hidden and the torso shows spare
        // picture 0, so three quads come from page 4, then one from page 14 because the torso is
        // drawn last.
        Assert.Equal([(4, 3), (14, 1)], Runs());

        IEnumerable<(int, int)> Runs() => host.World.Drawing.Runs.ToArray().Select(run => (run.Page, run.Quads));
    }

    [Fact]
    public void A_follower_stays_on_its_bone()
    {
        using var host = new HeadlessHost();
        var skeleton = Show(host, "lean");
        var follower = host.World.Create("weapon").Add<BoneFollower>(f => (f.Skeleton, f.Bone) = (skeleton, "cape"));
        host.Frame();
        AssertNear(new Vector2(10.4f, 1.1f), follower.Object.ToWorld.Translation);
    }

    [Fact]
    public void Playing_on_allocates_nothing()
    {
        using var host = new HeadlessHost();
        for (var i = 0; i < 10; i++) Show(host, i % 2 == 0 ? "crouch" : "lean").Object.Position = Vector3.Zero;
        // Lets one-time allocations happen before the measuring starts.
        host.Run(0.5f);
        var before = GC.GetAllocatedBytesForCurrentThread();
        // Calls the world directly, so that only its own work is measured and not that of the host
        // around it. The counter covers this thread alone.
        for (var i = 0; i < 60; i++) host.World.Frame(1 / 60f);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
