using System.Collections;
using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// Everything that is heard goes through here. Effects share two fixed banks of sources, music crosses between two of its
/// own. Battle sounds are heard only while the interface shows the battle.
/// </summary>
public sealed partial class SoundManager : Component, IUpdate
{
    public const int TOTAL_UI_SOURCE = 5;
    public const int TOTAL_BATTLE_SOURCE = 10;

    private const float SHORTEST_REPEAT = 0.06f;        // seconds; sooner, the same sound only gets louder
    private const float MAX_PAN = 0.4f;
    private const float HIT_PITCH_RANGE = 0.02f;

    private readonly Dictionary<string, Sound> cachedSounds = [];
    private readonly List<AudioSource> mSFXUISources = [];
    private readonly List<AudioSource> mSFXBattleSources = [];
    private readonly RandomSource random = new(1);      // apart from the game's: what is heard decides nothing
    private bool mEnableSFX;
    private bool mInitialziedSFX;

    public static SoundManager instance => World.Current.FindSingleton<SoundManager>() ?? Create();

    /// <summary>Effects and music, each with ids of its own.</summary>
    public List<Sound> SFXClips { get; private set; } = [];
    public List<Sound> musicClips { get; private set; } = [];

    public static bool ActiveBattleSound => IShell.Current?.InBattle == true;

    private static SoundManager Create()
    {
        var made = World.Current.Create("SoundManager");
        World.Current.Scenes.KeepAcrossLoads(made);
        return made.Add<SoundManager>();
    }

    protected override void OnCreate()
    {
        if (!World.ClaimSingleton(this)) return;
        SFXClips = ReadClips(isMusic: false);
        musicClips = ReadClips(isMusic: true);
        mEnableMusic = FreeData.EnableMusic;
        mEnableSFX = FreeData.EnableSFX;
        FreeData.onEnableMusic += OnEnableMusic;
        FreeData.onEnableSFX += OnEnableSFX;
        mMusicSource = new MusicTrack(AddSource("Music", mute: !mEnableMusic));
        leavingMusic = new MusicTrack(AddSource("Music", mute: !mEnableMusic));
    }

    protected override void OnEnable()
    {
        if (!mInitialziedSFX) StartRoutine(AddBanks());
    }

    protected override void OnDestroy()
    {
        if (World.FindSingleton<SoundManager>() != this) return;
        World.SetSingleton<SoundManager>(null);
        FreeData.onEnableMusic -= OnEnableMusic;
        FreeData.onEnableSFX -= OnEnableSFX;
    }

    /// <summary>One source per frame. Until all stand, effects are dropped.</summary>
    private IEnumerator AddBanks()
    {
        yield return null;
        while (mSFXUISources.Count < TOTAL_UI_SOURCE)
        {
            mSFXUISources.Add(AddSource("Sfx_UI", mute: !mEnableSFX));
            yield return null;
        }
        while (mSFXBattleSources.Count < TOTAL_BATTLE_SOURCE)
        {
            mSFXBattleSources.Add(AddSource("Sfx_Battle", mute: !mEnableSFX));
            yield return null;
        }
        mInitialziedSFX = true;
    }

    private AudioSource AddSource(string name, bool mute) =>
        World.Create(name, Object).Add<AudioSource>(source => source.Mute = mute);

    private List<Sound> ReadClips(bool isMusic) =>
        [.. World.Services.Content.Sounds.Where(clip => clip.IsMusic == isMusic).Select(clip => new Sound(clip)).Order()];

    public Sound? GetSound(int id, bool isMusic)
    {
        foreach (var sound in isMusic ? musicClips : SFXClips)
            if (sound.id == id) return sound;
        return null;
    }

    public Sound? GetSound(string fileName, bool isMusic)
    {
        foreach (var sound in isMusic ? musicClips : SFXClips)
            if (sound.fileName == fileName) return sound;
        return null;
    }

    /// <param name="at">Where in the battle it sounds; the middle when it comes from nowhere.</param>
    public void PlaySFX(int id, bool inBattle, bool loop = false, Vector2? at = null)
    {
        if (!inBattle || ActiveBattleSound) PlaySFX(GetSound(id, false), inBattle, loop, at);
    }

    public void PlaySFX(string fileName, bool inBattle, bool loop = false, Vector2? at = null)
    {
        if (inBattle && !ActiveBattleSound) return;
        if (!cachedSounds.TryGetValue(fileName, out var sound))
        {
            sound = GetSound(fileName, false);
            if (sound != null) cachedSounds.Add(fileName, sound);
        }
        PlaySFX(sound, inBattle, loop, at);
    }

    public void PlaySFX(Sound? sound, bool inBattle, bool loop = false, Vector2? at = null)
    {
        if (!mInitialziedSFX || !mEnableSFX || sound?.clip is not { } clip) return;
        var now = World.Clock.UnscaledTime;
        if (!loop && (now - sound.LastPlayed < SHORTEST_REPEAT || sound.IsWornOut(now))) return;
        if (GetSFXSource(clip, inBattle, sound.limitNumber) is not { } source) return;
        sound.NotePlay(now);
        source.Volume = 1;
        source.Loop = loop;
        source.Clip = clip;
        source.Pan = at is { } place ? PanAt(place) : 0;
        source.Pitch = clip.Kind == SoundKinds.Hit ? random.Float(1 - HIT_PITCH_RANGE, 1 + HIT_PITCH_RANGE) : 1;
        source.Play(sound.NextVersion(random));
    }

    public void StopSFX(int id, bool inBattle) => StopSFX(GetSound(id, false), inBattle);

    public void StopSFX(Sound? sound, bool inBattle)
    {
        if (sound?.clip == null) return;
        foreach (var source in BankOf(inBattle))
        {
            if (source.Clip != sound.clip) continue;
            source.Stop();
            source.Clip = null;
        }
    }

    public void StopAllBattleSFXs()
    {
        if (!mInitialziedSFX) return;
        foreach (var source in mSFXBattleSources) source.Stop();
    }

    /// <summary>
    /// The source to play a clip on: at the clip's limit the one that took it longest ago, else a free one. In a full bank
    /// the least important sound gives way, the oldest of several; null when all others matter more.
    /// </summary>
    public AudioSource? GetSFXSource(SoundClipInfo clip, bool inBattle, int limit)
    {
        var bank = BankOf(inBattle);
        var count = 0;
        for (var i = bank.Count - 1; i >= 0; i--)
        {
            if (!bank[i].IsPlaying) bank[i].Clip = null;
            if (bank[i].Clip == clip && ++count >= limit) return Take(bank, i);
        }
        var chosen = 0;
        for (var i = 0; i < bank.Count; i++)
        {
            if (!bank[i].IsPlaying) return Take(bank, i);
            if (SoundKinds.Weight(bank[i]) < SoundKinds.Weight(bank[chosen])) chosen = i;
        }
        return SoundKinds.Weight(bank[chosen]) <= SoundKinds.Weight(clip) ? Take(bank, chosen) : null;
    }

    /// <summary>A bank is kept in order: what was taken last stands at the end.</summary>
    private static AudioSource Take(List<AudioSource> bank, int index)
    {
        var source = bank[index];
        bank.RemoveAt(index);
        bank.Add(source);
        return source;
    }

    private List<AudioSource> BankOf(bool inBattle) => inBattle ? mSFXBattleSources : mSFXUISources;

    private float PanAt(Vector2 place) =>
        World.Cameras.Of(0) is { } camera ? Math.Clamp(camera.WorldToViewport(place).X * 2 - 1, -1, 1) * MAX_PAN : 0;

    /// <summary>What already plays is not stopped, only muted.</summary>
    public void OnEnableSFX(bool on)
    {
        mEnableSFX = on;
        foreach (var source in mSFXUISources) source.Mute = !on;
        foreach (var source in mSFXBattleSources) source.Mute = !on;
    }
}
