namespace Varrow.Engine;

/// <summary>
/// A place from which one sound at a time can be heard. Starting another one ends the first; so does switching the object
/// off. Volume, pan and pitch may be changed while it plays. Sounds run on while the time scale is 0.
/// </summary>
public sealed class AudioSource : Component
{
    private int voice;

    public SoundClipInfo? Clip { get; set; }
    public bool Loop { get; set; }

    /// <summary>A muted source plays on unheard.</summary>
    public bool Mute { get; set; }

    /// <summary>0 to 1.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>-1 left, 1 right.</summary>
    public float Pan { get; set; }

    /// <summary>Speed: 1 as recorded.</summary>
    public float Pitch { get; set; } = 1;

    public bool IsPlaying => voice != 0 && World.Sounds.IsPlaying(voice);

    /// <summary>Plays the clip from its beginning.</summary>
    public void Play(int version = 0)
    {
        Stop();
        if (Clip != null && IsRunning) voice = World.Sounds.Start(this, Clip, version);
    }

    public void Stop()
    {
        if (voice != 0) World.Sounds.Stop(voice);
        voice = 0;
    }

    protected internal override void OnDisable() => Stop();
}
