namespace Varrow.Desktop;

/// <summary>Adds up all that sounds. The game tells it of changes, the device's thread asks it for samples.</summary>
/// <param name="isLimited">Otherwise peaks stay as they are, to be measured.</param>
internal sealed class Mixer(bool isLimited = true)
{
    public const int Rate = 44100;

    private const int BlockLength = 128;        // samples of both sides: 1.5 ms
    private const float VolumeStep = 0.03f;     // for each block
    private const float BackgroundVolume = 0.25f;

    private readonly Lock access = new();
    private readonly MixerVoice[] voices = new MixerVoice[48];
    private readonly float[] block = new float[BlockLength];
    private readonly PeakLimiter limiter = new(BlockLength);
    private int count;
    private int given = BlockLength;            // samples of the block that the device has already
    private float volume = 1;

    /// <summary>Everything fades out, stands still, and later goes on where it was.</summary>
    public bool IsPaused { get; set; }

    /// <summary>Another window has the player's ear.</summary>
    public bool IsInBackground { get; set; }

    public void Start(SoundChange change, Recording recording)
    {
        lock (access)
        {
            if (count < voices.Length) voices[count++] = new MixerVoice(change, recording);
        }
    }

    public void Change(SoundChange change)
    {
        lock (access)
        {
            foreach (ref var voice in voices.AsSpan(0, count))
            {
                if (voice.Number != change.Voice) continue;
                if (change.Action == SoundAction.Stop) voice.Stop();
                else voice.Adjust(change);
                return;
            }
        }
    }

    /// <summary>The next samples, left and right in turn.</summary>
    public void Fill(Span<float> output)
    {
        lock (access)
        {
            while (output.Length > 0)
            {
                if (given == BlockLength) MixBlock();
                var part = Math.Min(output.Length, BlockLength - given);
                block.AsSpan(given, part).CopyTo(output);
                output = output[part..];
                given += part;
            }
        }
    }

    private void MixBlock()
    {
        given = 0;
        Array.Clear(block);
        var before = volume;
        var wanted = IsPaused ? 0 : IsInBackground ? BackgroundVolume : 1;
        volume += Math.Clamp(wanted - volume, -VolumeStep, VolumeStep);
        if (before + volume > 0) AddVoices();
        if (before + volume < 2) Scale(before, volume);
        if (isLimited) limiter.Process(block);
    }

    private void AddVoices()
    {
        for (var i = count - 1; i >= 0; i--)
        {
            voices[i].AddTo(block);
            if (voices[i].IsOver) voices[i] = voices[--count];
        }
    }

    private void Scale(float from, float to)
    {
        for (var i = 0; i < BlockLength; i++) block[i] *= from + (to - from) * i / BlockLength;
    }
}
