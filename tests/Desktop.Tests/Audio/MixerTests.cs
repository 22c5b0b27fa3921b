/*
 * Plays computed tones through a Mixer and checks the samples that come out. Tone builds a clip,
 * Start the change that sets it going, and Left pulls the next frames and keeps the left side.
 * Each pull moves the mixer on, so the order and size of the pulls decide which moment a test
 * hears. xUnit makes a new instance, and so a new mixer, for each test.
 */
namespace Varrow.Desktop.Tests;

public class MixerTests
{
    private const int Latency = 64;     // frames that the limiter looks ahead

    private static readonly SoundClipInfo Clip = new("tone", 1, false, true, "music", 1, ["tone.ogg"], [1]);

    private readonly Mixer mixer = new();

    [Fact]
    public void A_loop_has_no_gap()
    {
        // Seven whole periods fit into the loop, so the expected sine runs on across each seam.
        const int Frames = 1001, Periods = 7;
        mixer.Start(Start(1, loop: true), Tone(Frames, Periods, 0.5f));
        var heard = Left(Frames * 5);
        for (var i = Latency; i < heard.Length; i++)
            Assert.InRange(heard[i] - 0.5 * Math.Sin((i - Latency) * Math.Tau * Periods / Frames), -0.0001, 0.0001);
    }

    [Fact]
    public void Many_loud_sounds_stay_below_the_ceiling_and_soft_ones_untouched()
    {
        mixer.Start(Start(1, loop: true), Tone(4410, 44, 0.25f));
        Assert.InRange(Left(20_000).Max(), 0.249f, 0.251f);
        // Eight voices of 0.9 could add up to more than 7, far over the ceiling. They last 4410
        // frames, and the long pull further down gives the limiter time to let go.
        for (var voice = 2; voice < 10; voice++) mixer.Start(Start(voice, loop: false), Tone(4410, 50 + voice, 0.9f));
        Assert.InRange(Left(4410).Max(Math.Abs), 0.85f, 0.8915f);
        Left(20_000);
        Assert.InRange(Left(4410).Max(), 0.249f, 0.251f);
    }

    [Fact]
    public void Stopping_and_pausing_fade_without_a_click()
    {
        var tone = Tone(44100, 100, 0.8f);
        // The steepest step of the tone itself, about 0.011. Twice that is allowed during a fade,
        // while a hard cut near the peak would jump by up to 0.8.
        var step = 0.8f * MathF.Tau * 100 / 44100;
        mixer.Start(Start(1, loop: true), tone);
        foreach (var change in new Action[] { () => mixer.IsPaused = true, () => mixer.IsPaused = false, () => mixer.Change(Start(1, true) with { Action = SoundAction.Stop }) })
        {
            Left(5000);
            change();
            var heard = Left(5000);
            Assert.All(heard.Zip(heard.Skip(1)), pair => Assert.InRange(Math.Abs(pair.Second - pair.First), 0, step * 2));
        }
        Assert.All(Left(100), sample => Assert.Equal(0, sample));
    }

    [Fact]
    public async Task A_device_that_never_closes_keeps_no_game_from_ending()
    {
        using var answer = new ManualResetEventSlim();
        // The wait would never end by itself. Run as a task, a blocked close fails after 30
        // seconds instead of hanging the tests.
        await Task.Run(() => Speakers.CloseInTime(answer.Wait)).WaitAsync(TimeSpan.FromSeconds(30));
        answer.Set();
    }

    [Fact]
    public void Behind_another_window_it_is_soft_and_in_a_minimised_one_it_waits()
    {
        mixer.Start(Start(1, loop: false), Tone(100_000, 1000, 0.8f));
        mixer.IsInBackground = true;
        Left(10_000);
        Assert.InRange(Left(1000).Max(), 0.19f, 0.21f);
        mixer.IsPaused = true;
        // Twice the length of the clip: had it played on while paused, nothing would be left to
        // hear below.
        Left(200_000);
        Assert.Equal(0, Left(100).Max(Math.Abs));
        (mixer.IsPaused, mixer.IsInBackground) = (false, false);
        Left(10_000);
        Assert.InRange(Left(1000).Max(), 0.79f, 0.81f);
    }

    [Fact]
    public void A_voice_is_heard_at_its_side_and_speed()
    {
        // Right is 0.8 * 0.5 = 0.4, left is 0.6 of that, 0.24. At double speed the 8000 frames
        // last 4000, just what the first pull takes.
        mixer.Start(Start(1, loop: false) with { Pan = 0.4f, Pitch = 2, Volume = 0.5f }, Tone(8000, 80, 0.8f));
        var both = new float[8000];
        mixer.Fill(both);
        var (left, right) = (both.Where((_, i) => i % 2 == 0).ToArray(), both.Where((_, i) => i % 2 == 1).ToArray());
        Assert.InRange(right.Max(), 0.39f, 0.41f);
        Assert.InRange(left.Max(), 0.23f, 0.25f);
        Left(Latency + 1);
        Assert.All(Left(100), sample => Assert.Equal(0, sample));
    }

    [Fact]
    public void A_sound_that_ends_takes_no_later_one_with_it()
    {
        mixer.Start(Start(1, loop: false), Tone(1000, 10, 0.4f));
        mixer.Start(Start(2, loop: false), Tone(20_000, 200, 0.2f));
        Left(2000);
        Assert.InRange(Left(1000).Max(), 0.19f, 0.21f);
    }

    private static SoundChange Start(int voice, bool loop) => new(SoundAction.Start, voice, Clip, 0, loop, 1, 0, 1);

    /// <summary>
    /// Both sides get the same sample, as i / 2 is a whole-number division. The level must stay
    /// below 1, because 32768 does not fit into a short.
    /// </summary>
    private static Recording Tone(int frames, int periods, float level) => Recording.Of(
        [.. Enumerable.Range(0, frames * 2).Select(i => (short)(level * 32768 * Math.Sin(i / 2 * Math.Tau * periods / frames)))]);

    private float[] Left(int frames)
    {
        var both = new float[frames * 2];
        mixer.Fill(both);
        return [.. both.Where((_, i) => i % 2 == 0)];
    }
}
