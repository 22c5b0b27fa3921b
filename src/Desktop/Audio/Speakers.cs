using System.Runtime.InteropServices;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>Lets the player hear the game. On a machine without a sound device the game is silent, and nothing else changes.</summary>
internal sealed unsafe class Speakers : IDisposable
{
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void FillCallback(float* samples, uint frames);

    private const float CenterLoss = 0.6875f;       // the library plays what comes from the middle at this volume

    /// <summary>For a sound server that is gone and never answers.</summary>
    private static readonly TimeSpan LongestClosing = TimeSpan.FromSeconds(2);

    private readonly World world;
    private readonly ContentPack content;
    private readonly Mixer mixer = new();
    private readonly Dictionary<string, Recording> effects = [];
    private readonly FillCallback fill;
    private readonly Task<bool> opening;

    public Speakers(World world)
    {
        this.world = world;
        content = world.Services.Content;
        fill = (samples, frames) => mixer.Fill(new Span<float>(samples, (int)frames * 2));
        world.Life.Noticed += OnNotice;
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);     // before the window, which opens meanwhile and sets its own
        opening = Task.Run(Open);
    }

    private bool IsSilent => opening.IsCompleted && !opening.Result;

    /// <summary>Call it after each frame of the game.</summary>
    public void Play()
    {
        if (IsSilent) return;
        foreach (var change in world.Sounds.Changes)
        {
            if (change.Action == SoundAction.Start) mixer.Start(change, Find(change.Clip, change.Version));
            else mixer.Change(change);
        }
    }

    public void Dispose()
    {
        world.Life.Noticed -= OnNotice;
        CloseInTime(Close);
    }

    internal static void CloseInTime(Action close) => Task.Run(close).Wait(LongestClosing);

    private void Close()
    {
        if (opening.Result) Raylib.CloseAudioDevice();
        GC.KeepAlive(fill);
    }

    private bool Open()
    {
        AlsaMessages.Silence();
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return false;
        foreach (var clip in content.Sounds.Where(clip => !clip.IsMusic))
            for (var version = 0; version < clip.Versions; version++) Find(clip, version);
        var stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(fill));
        Raylib.SetAudioStreamVolume(stream, 1 / CenterLoss);
        Raylib.PlayAudioStream(stream);
        return true;
    }

    /// <summary>Effects stay in memory. Music is too large for that and is unpacked when it is wanted.</summary>
    private Recording Find(SoundClipInfo clip, int version)
    {
        var path = content.SoundPath(clip, version);
        if (clip.IsMusic) return Recording.Load(path);
        lock (effects)
        {
            if (!effects.TryGetValue(path, out var recording)) effects.Add(path, recording = Recording.Load(path));
            return recording;
        }
    }

    private void OnNotice(AppNotice notice) => (mixer.IsPaused, mixer.IsInBackground) = (world.Life.IsPaused, !world.Life.HasFocus);
}
