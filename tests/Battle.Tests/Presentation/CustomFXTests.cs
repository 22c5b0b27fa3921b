/*
 * Checks two wrappers that play effects on a scene object: CustomParticleFX for particle systems
 * and CustomUAnimationFX for an animator. The particle tests start an effect with Play, run one of
 * the IE_Move routines on the host's world to send the particles to a goal, and count the
 * callbacks while time is played. Play has to come before the routine, since the routine moves
 * particles that have already been emitted.
 */
using System.Collections;
using System.Numerics;

namespace Varrow.Battle.Tests;

public class CustomFXTests
{
    /// <summary>
    /// Emits all particles at once and with no speed of their own, so that any movement comes from
    /// the flight under test. It does not play on enable; the test decides when it starts.
    /// </summary>
    private static CustomParticleFX Burst(HeadlessHost host, int count, float life = 5)
    {
        var item = host.World.Create("burst");
        item.Add<ParticleSystem>(p => (p.Data, p.PlaysOnEnable) = (new ParticleData { Bursts = [new(0, count, count)], Life = life, Speed = 0 }, false));
        return new CustomParticleFX(item);
    }

    [Fact]
    public void The_longest_life_or_duration_decides_when_an_effect_hides()
    {
        using var host = new HeadlessHost();
        var item = host.World.Create("dust");
        // The life time is the largest single number among the parts: 1.2, 1, 0.8 and 2 give 2.
        // Life and duration are not added up.
        foreach (var (life, duration) in new[] { (1.2f, 1f), (0.8f, 2f) })
            host.World.Create("part", item).Add<ParticleSystem>(p => p.Data = new ParticleData { Life = life, Duration = duration });
        var hidden = 0;
        var fx = new CustomParticleFX(item) { onHidden = () => hidden++ };
        Assert.Equal(2, fx.GetLifeTime());
        fx.Play(true);
        host.Run(1, 0.1f);
        // Playing again starts the time anew. The effect is therefore still there 1.9 seconds
        // later, 2.9 after the first start, and hides once, after 2.
        fx.Play(true);
        host.Run(1.9f, 0.1f);
        Assert.Equal((true, 0), (item.IsActive, hidden));
        host.Run(0.3f, 0.1f);
        Assert.Equal((false, 1, false), (item.IsActive, hidden, fx.enabled));
    }

    [Theory]
    [InlineData(10)]
    [InlineData(100)]       // several leave in one frame
    public void Particles_fly_one_after_the_other(int count)
    {
        using var host = new HeadlessHost();
        var goal = host.World.Create("goal");
        goal.Position = new Vector3(5, 5, 0);
        var fx = Burst(host, count);
        int arrived = 0, finished = 0;
        fx.onFinishedMovementSeparately = () => arrived++;
        fx.onFinishedMovement = () => finished++;
        fx.Play(false);
        host.World.Routines.Start(fx.IE_MoveEmitsSeparately(goal, 0.5f, 0, Easing.Linear));
        host.Run(0.4f, 0.02f);
        Assert.Equal(0, arrived);
        host.Run(0.4f, 0.02f);
        // Each flight takes 0.5 seconds and the starts are spread out, so nobody has arrived at
        // 0.4, roughly half to two thirds at 0.8, and all at 1.2.
        Assert.InRange(arrived, count * 0.5, count * 0.7);
        // onFinishedMovement has already come while particles are still arriving, so it does not
        // mean that all are there. Only onFinishedMovementSeparately counts them.
        Assert.Equal(1, finished);
        host.Run(0.4f, 0.02f);
        Assert.Equal((count, 1), (arrived, finished));
    }

    public static TheoryData<Func<CustomParticleFX, SceneObject, IEnumerator>> Flights => new()
    {
        (fx, goal) => fx.IE_MoveEmits(goal, 0.5f, 0.1f),
        (fx, goal) => fx.IE_MoveEmitsEase(goal, 0.5f, 0.1f, Easing.OutQuad),
        (fx, goal) => fx.IE_MoveEmitsSeparately(goal, 0.5f, 0.1f, Easing.OutQuad),
    };

    /// <summary>
    /// Whoever waits for the end must hear of it even when nothing flies. With no particles it is
    /// told within 0.2 seconds, with four only later, and in both cases just once.
    /// </summary>
    [Theory]
    [MemberData(nameof(Flights))]
    public void A_flight_tells_its_end_once_also_without_particles(Func<CustomParticleFX, SceneObject, IEnumerator> fly)
    {
        using var host = new HeadlessHost();
        var goal = host.World.Create("goal");
        foreach (var count in new[] { 4, 0 })
        {
            var fx = Burst(host, count);
            var finished = 0;
            fx.onFinishedMovement = () => finished++;
            fx.Play(false);
            host.World.Routines.Start(fly(fx, goal));
            host.Run(0.2f, 0.05f);
            Assert.Equal(count == 0 ? 1 : 0, finished);
            host.Run(1, 0.05f);
            Assert.Equal(1, finished);
        }
    }

    /// <summary>
    /// The particles live 0.3 seconds but fly for 1, so the flight must keep them alive. The goal
    /// moves at half time, and at 0.9 they must be close to its new place, not the old one.
    /// </summary>
    [Fact]
    public void Particles_in_flight_outlive_their_own_life_and_follow_the_goal()
    {
        using var host = new HeadlessHost();
        var goal = host.World.Create("goal");
        var fx = Burst(host, 3, life: 0.3f);
        fx.Play(false);
        host.World.Routines.Start(fx.IE_MoveEmits(goal, 1, 0));
        host.Run(0.5f, 0.1f);
        goal.Position = new Vector3(8, 0, 0);
        host.Run(0.4f, 0.1f);
        var system = fx.GetParticleSystems()[0];
        var particles = new Particle[3];
        Assert.Equal(3, system.Read(particles));
        Assert.All(particles, particle => Assert.InRange(particle.Position.X, 7, 8));
    }

    [Fact]
    public void An_animated_effect_follows_its_trigger()
    {
        using var host = new HeadlessHost();
        var item = host.World.Create("reward");
        var sprite = item.Add<SpriteRenderer>();
        item.Add<Animator>(a => a.Data = new AnimatorData(new("rest", 0), new("appear", 0.4f), new("idle", 1) { Loops = true })
        {
            Rules = [new("trigger", 1, "appear"), new("trigger", 2, "idle")],
        });
        var fx = new CustomUAnimationFX(item);
        fx.Play(1);
        Assert.Equal((1, 0.4f), (fx.GetCurrentTriggerValue(), fx.GetLifeTime()));
        // Setting the value changes which animation the life time is taken from, now "idle" with 1
        // second, but does not tell the animator. Play(2) then finds the value unchanged and
        // writes nothing.
        fx.triggerValue = 2;
        Assert.Equal(1, fx.GetLifeTime());
        fx.Play(2);                             // written only when it changes: the rebound animator stays at rest
        Assert.Equal(0, fx.GetCurrentTriggerValue());
        fx.SetSortingOrder(7);
        Assert.Equal(7, sprite.Order);
        fx.Stop();
        Assert.False(item.IsActive);
    }
}
