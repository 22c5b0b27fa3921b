/*
 * Checks particle systems and trails by counting what lives after known stretches of time. Show
 * adds a system to a new object in a headless world, the host advances it in chosen steps, and the
 * tests compare counts, positions and the playing and living flags with sums made from rate,
 * bursts and life. The trail test has no particles to count and reads the number of drawn quads
 * instead.
 */
using System.Numerics;

namespace Varrow.Engine.Tests;

public class ParticleTests
{
    private static ParticleSystem Show(HeadlessHost host, ParticleData data) =>
        host.World.Create("sparks").Add<ParticleSystem>(p => p.Data = data);

    /// <summary>
    /// Emission ends with Duration, but the system stays alive until its last particle has died.
    /// The first burst is there before a frame has run.
    /// </summary>
    [Fact]
    public void Bursts_and_streams_come_in_their_time_and_die()
    {
        using var host = new HeadlessHost();
        var system = Show(host, new ParticleData { Duration = 0.5f, Rate = 20, Bursts = [new(0, 3, 3), new(0.25f, 5, 5)], Life = 0.6f });
        Assert.Equal(3, system.Count);
        // The burst of 3 and 0.2 s at 20 a second make 7. The next frame reaches 0.3 s: 3 + 6 and
        // the second burst of 5 make 14.
        host.Run(0.2f, 0.1f);
        Assert.Equal(7, system.Count);
        host.Frame(0.1f);
        Assert.Equal(14, system.Count);
        host.Run(0.3f, 0.1f);
        Assert.False(system.IsPlaying);
        Assert.True(system.IsAlive);
        // Particles emitted up to 0.5 s live 0.6 s, so by 1.3 s none is left.
        host.Run(0.7f, 0.1f);
        Assert.False(system.IsAlive);
    }

    /// <summary>
    /// The results must not depend on the frame length. The stream gives 42 * 0.25 = 10.5, of which
    /// only whole particles count. Drag 2 and gravity -5 pull the speed from 8 towards -2.5, so the
    /// height after one second is -2.5 + 5.25 * (1 - e^-2), about 2.04.
    /// </summary>
    [Theory]
    [InlineData(10)]
    [InlineData(30)]
    [InlineData(144)]
    public void As_many_sparks_rise_as_high_on_every_screen(int framesPerSecond)
    {
        using var host = new HeadlessHost();
        var stream = Show(host, new ParticleData { Duration = 0.25f, Rate = 42, Life = 10 });
        var spark = Show(host, new ParticleData { Bursts = [new(0, 1, 1)], Life = 10, Direction = 90, Speed = 8, Gravity = new Vector2(0, -5), Drag = 2 });
        host.Run(1, 1f / framesPerSecond);
        Assert.Equal(10, stream.Count);
        var sparks = new Particle[1];
        spark.Read(sparks);
        Assert.Equal(2.04f, sparks[0].Position.Y, 0.01f);
    }

    [Fact]
    public void Living_particles_can_be_steered_and_keep_the_life_that_is_written()
    {
        using var host = new HeadlessHost();
        var system = Show(host, new ParticleData { Bursts = [new(0, 4, 4)], Life = 0.25f, Speed = 0 });
        var particles = new Particle[10];
        Assert.Equal(4, system.Read(particles));
        for (var i = 0; i < 10; i++)
        {
            // The array is not read again within the loop, so each Write also puts back the life
            // it had at the start. That carries the particles through 1 s although they live 0.25
            // s.
            for (var k = 0; k < 4; k++) particles[k].Position = new Vector2(i, k);
            system.Write(particles.AsSpan(0, 4));
            host.Frame(0.1f);
        }
        Assert.Equal(4, system.Read(particles));
        Assert.Equal(new Vector2(9, 3), particles[3].Position);
        host.Run(0.3f, 0.1f);
        Assert.Equal(0, system.Count);
    }

    [Fact]
    public void Emission_can_be_switched_off_while_it_plays()
    {
        using var host = new HeadlessHost();
        var system = Show(host, new ParticleData { Loops = true, Rate = 100, Life = 10 });
        system.Emits = false;
        host.Run(0.5f, 0.1f);
        Assert.Equal((0, true), (system.Count, system.IsPlaying));
        system.Emits = true;
        // One frame at 100 a second gives 10; the 0.5 s spent switched off is not made up for.
        host.Frame(0.1f);
        Assert.Equal(10, system.Count);
        system.Clear();
        Assert.Equal(0, system.Count);
    }

    [Fact]
    public void A_trail_follows_its_object_fades_and_can_be_cleared()
    {
        using var host = new HeadlessHost();
        var trail = host.World.Create("finger").Add<Trail>(t => (t.Time, t.Spacing) = (0.25f, 0.5f));
        Assert.Equal(0, Quads());
        for (var i = 0; i < 5; i++)
        {
            trail.Object.Position += new Vector3(1, 0, 0);
            Quads();
        }
        // Five steps of one unit were made, but only the part laid within the last 0.25 s is still
        // drawn.
        Assert.Equal(2, Quads());
        // The trail is cleared before the jump, so no strip is drawn across the ten units to the
        // new place.
        trail.Clear();
        trail.Object.Position = new Vector3(-5, 0, 0);
        Assert.Equal(0, Quads());

        // Runs a frame of 0.1 s before counting, so each call also ages the trail.
        int Quads()
        {
            host.Frame(0.1f);
            return host.World.Drawing.Vertices.Length / 4;
        }
    }
}
