/*
 * Checks what an audio source tells the host about its sound and how long it counts as playing.
 * Each test gets its own world and source from the constructor, and Dispose ends that world. The
 * Frame helper runs one frame and returns the changes reported in it, so calls made between two
 * frames are judged by their joint result.
 */
namespace Varrow.Engine.Tests;

public sealed class AudioSourceTests : IDisposable
{
    /// <summary>
    /// The two lengths belong to the two files: version 0 lasts 0.5 s and version 1 lasts 1 s.
    /// </summary>
    private static readonly SoundClipInfo Clip = new("bell", 1, false, false, "hit", 1, ["bell.wav", "bell_2.wav"], [0.5f, 1f]);

    private readonly HeadlessHost host = new();
    private readonly AudioSource source;

    public AudioSourceTests()
    {
        source = host.World.Create("Bell").Add<AudioSource>();
        source.Clip = Clip;
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_host_hears_each_change_once()
    {
        source.Volume = 0.5f;
        source.Play(version: 1);
        Assert.Equal([(SoundAction.Start, 0.5f)], Frame());
        Assert.Empty(Frame());
        source.Mute = true;
        // Muting keeps the sound running at volume 0 instead of stopping it.
        Assert.Equal([(SoundAction.Adjust, 0)], Frame());
        source.Play();
        source.Mute = false;
        // The stop carries 0, the volume last reported for the old sound, and the new one starts
        // at 0.5.
        Assert.Equal([(SoundAction.Stop, 0), (SoundAction.Start, 0.5f)], Frame());
        source.Object.Destroy();
        Assert.Equal([(SoundAction.Stop, 0.5f)], Frame());
        Assert.Empty(Frame());
    }

    /// <summary>
    /// A sound ends after length divided by pitch: version 1 at pitch 2 is over after 0.5 s. A loop
    /// never ends by itself.
    /// </summary>
    [Theory]
    [InlineData(0, false, 1, 0.45f, true)]
    [InlineData(0, false, 1, 0.55f, false)]
    [InlineData(1, false, 1, 0.55f, true)]
    [InlineData(1, false, 2, 0.55f, false)]
    [InlineData(0, true, 1, 5, true)]
    public void A_sound_ends_with_its_version_at_its_speed(int version, bool loop, float pitch, float seconds, bool plays)
    {
        // Sound must run on while the game's time stands still.
        host.World.Clock.TimeScale = 0;
        source.Loop = loop;
        source.Pitch = pitch;
        source.Play(version);
        host.Run(seconds);
        Assert.Equal(plays, source.IsPlaying);
        // A sound that has ended by itself is not reported as a stop.
        Assert.Empty(Frame());
    }

    [Fact]
    public void What_starts_and_stops_within_a_frame_is_never_heard()
    {
        source.Play();
        source.Stop();
        Assert.Empty(Frame());
        source.Object.SetActive(false);
        // A source on an inactive object ignores Play.
        source.Play();
        Assert.False(source.IsPlaying);
    }

    private (SoundAction, float)[] Frame()
    {
        host.Frame();
        return [.. host.World.Sounds.Changes.ToArray().Select(change => (change.Action, change.Volume))];
    }
}
