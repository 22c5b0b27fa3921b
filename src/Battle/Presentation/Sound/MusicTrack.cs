namespace Varrow.Battle;

/// <summary>A source of music that fades in and out. Fades run on scaled time.</summary>
internal sealed class MusicTrack
{
    /// <summary>5 dB: at home a tune has only clicks beside it, in a fight all the blows.</summary>
    private const float FightLevel = 0.56f;

    private Tween? fading;
    private float level = 1;
    private float gain = 1;

    public MusicTrack(AudioSource source)
    {
        Source = source;
        source.Loop = true;
    }

    public AudioSource Source { get; }

    public bool Holds(SoundClipInfo? clip) => Source.Clip == clip && Source.IsPlaying;

    /// <summary>From the beginning of the clip.</summary>
    public void Play(float fadeSeconds = 0)
    {
        fading?.Cancel();
        if (fadeSeconds > 0) Fade(0, 1, fadeSeconds);
        else SetLevel(1);
        Source.Pitch = 1;
        Source.Play();
    }

    /// <summary>Fades out, and keeps its place.</summary>
    public void Rest(float fadeSeconds)
    {
        fading?.Cancel();
        Fade(level, 0, fadeSeconds).OnComplete(() => Source.Pitch = 0);
    }

    /// <summary>From where it came to rest.</summary>
    public void GoOn(float fadeSeconds)
    {
        fading?.Cancel();
        Source.Pitch = 1;
        Fade(level, 1, fadeSeconds);
    }

    public void Stop(float fadeSeconds = 0)
    {
        fading?.Cancel();
        if (fadeSeconds > 0 && Source.IsPlaying) Fade(level, 0, fadeSeconds).OnComplete(Source.Stop);
        else Source.Stop();
    }

    /// <summary>Everything that lowers music besides its own fade.</summary>
    public void Mix(float value)
    {
        gain = value;
        SetLevel(level);
    }

    private Tween Fade(float from, float to, float seconds)
    {
        SetLevel(from);
        return fading = Source.World.Tweens.Value(from, to, seconds, SetLevel, Source.Object);
    }

    private void SetLevel(float value)
    {
        level = value;
        Source.Volume = level * gain * (Source.Clip?.Id == SoundIDs.MUSIC_BG_CASTLE ? 1 : FightLevel);
    }
}
