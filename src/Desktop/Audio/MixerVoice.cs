/*
 * Plays one recording at any speed and adds it to the mixer's block, with a gain for each side.
 * Adjust and Stop set the wanted gains, and AddTo moves towards them block by block until IsOver
 * tells the mixer to drop the voice. As a struct it must be changed in its place in the array, for
 * a copy would lose the progress.
 */
namespace Varrow.Desktop;

/// <summary>One sound on its way through the mixer.</summary>
internal struct MixerVoice
{
    private const float MusicLevel = 0.45f;     // 7 dB down: clicks are heard over a tune
    /// <summary>
    /// From silence to full gain takes about ten blocks, or 15 ms.
    /// </summary>
    private const float GainStep = 0.1f;        // a block; a jump of the volume would click

    private readonly Recording recording;
    private readonly bool loop;
    /// <summary>
    /// A float would lose the fraction after some minutes of music.
    /// </summary>
    private double place;                       // in frames
    private float speed, left, right, wantedLeft, wantedRight;
    private bool isStopping;

    public MixerVoice(SoundChange start, Recording recording)
    {
        this.recording = recording;
        Number = start.Voice;
        loop = start.Loop;
        // The gains then start at their targets, so a sound begins without fading in.
        Adjust(start);
        (left, right) = (wantedLeft, wantedRight);
    }

    public int Number { get; }
    public bool IsOver { get; private set; }

    public void Adjust(SoundChange change)
    {
        var volume = change.Clip.IsMusic ? change.Volume * MusicLevel : change.Volume;
        // Pan 0 leaves both sides full; volume 0.8 with pan 0.5 gives 0.4 left and 0.8 right.
        wantedLeft = volume * Math.Min(1, 1 - change.Pan);
        wantedRight = volume * Math.Min(1, 1 + change.Pan);
        speed = change.Pitch;
    }

    public void Stop()
    {
        isStopping = true;
        wantedLeft = wantedRight = 0;
    }

    public void AddTo(Span<float> block)
    {
        var samples = recording.Samples;
        var frames = samples.Length / 2;
        // There is no frame to read, so the voice stays silent until it is stopped.
        if (frames == 0)
        {
            IsOver = isStopping;
            return;
        }
        var (leftStep, rightStep) = (StepTo(left, wantedLeft, block.Length), StepTo(right, wantedRight, block.Length));
        for (var i = 0; i < block.Length; i += 2)
        {
            var frame = (int)place;
            var part = (float)(place - frame);
            // The last frame blends into the first in a loop, otherwise into itself.
            var next = frame + 1 < frames ? frame + 1 : loop ? 0 : frame;
            block[i] += Between(samples[frame * 2], samples[next * 2], part) * left;
            block[i + 1] += Between(samples[frame * 2 + 1], samples[next * 2 + 1], part) * right;
            left += leftStep;
            right += rightStep;
            place += speed;
            if (place < frames) continue;
            // Keeps the fraction: 100.4 of 100 frames goes on at 0.4.
            if (loop) place -= frames;
            else
            {
                IsOver = true;
                return;
            }
        }
        IsOver = isStopping && left < 0.001f && right < 0.001f;
    }

    /// <summary>
    /// The change for one frame: from 0 to 1 in 128 samples it is 0.1 / 64.
    /// </summary>
    private static float StepTo(float gain, float wanted, int samples) => Math.Clamp(wanted - gain, -GainStep, GainStep) / (samples / 2);

    private static float Between(short a, short b, float part) => (a + (b - a) * part) * (1f / 32768);
}
