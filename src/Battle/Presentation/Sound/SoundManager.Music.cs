namespace Varrow.Battle;

public sealed partial class SoundManager
{
    private const float FADE_IN = 3, FADE_OUT = 1;      // seconds of scaled time

    private readonly MusicDucking ducking = new();
    private MusicTrack mMusicSource = null!, leavingMusic = null!;
    private bool mEnableMusic;

    public void PlayMusic(int id, bool fade) => PlayMusic(GetSound(id, true), fade);

    /// <summary>With a fade, the piece that plays goes while the new one comes. The one that went last goes on where it was.</summary>
    public void PlayMusic(Sound? sound, bool fade)
    {
        if (sound == null) return;
        if (fade && mMusicSource.Source.IsPlaying)
        {
            (mMusicSource, leavingMusic) = (leavingMusic, mMusicSource);
            leavingMusic.Rest(FADE_IN);
            if (mMusicSource.Holds(sound.clip))
            {
                mMusicSource.GoOn(FADE_IN);
                return;
            }
        }
        mMusicSource.Stop();
        mMusicSource.Source.Clip = sound.clip;
        if (mEnableMusic) mMusicSource.Play(fade ? FADE_IN : 0);
    }

    /// <summary>Switching music on plays the last piece from its beginning.</summary>
    public void OnEnableMusic(bool on)
    {
        if (on == mEnableMusic) return;
        mEnableMusic = on;
        leavingMusic.Stop();
        mMusicSource.Stop();
        leavingMusic.Source.Mute = mMusicSource.Source.Mute = !on;
        if (on) mMusicSource.Play();
    }

    public void Update(float delta)
    {
        var depth = Math.Max(DuckingOf(mSFXUISources), DuckingOf(mSFXBattleSources));
        var gain = ducking.Step(depth, World.Clock.UnscaledDelta);
        mMusicSource.Mix(gain);
        leavingMusic.Mix(gain);
    }

    private static float DuckingOf(List<AudioSource> bank)
    {
        var depth = 0f;
        foreach (var source in bank)
            if (source.Clip is { } clip && source.IsPlaying) depth = Math.Max(depth, SoundKinds.Ducking(clip));
        return depth;
    }
}
