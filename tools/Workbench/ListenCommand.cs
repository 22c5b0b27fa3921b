using Varrow.AutoPlay;
using Varrow.Desktop;
using Varrow.Synth;

namespace Varrow.Workbench;

/// <summary>Records a minute of the game, and measures what its player hears: peaks, the music below the rest, and what is repeated most.</summary>
internal static class ListenCommand
{
    private const float Step = 1 / 60f;
    private const int Seconds = 60, SecondsBefore = 240;
    private const int MostNames = 8;
    private const double Ceiling = 0.89;        // from here on the limiter turns everything down

    /// <param name="atHome">Otherwise in a fight, some minutes after the start.</param>
    public static int Run(bool atHome, string file, int seed)
    {
        var content = GameProgram.OpenContent();
        using var game = new Playthrough(content, seed);
        var player = new Player(game) { TapsPerSecond = atHome ? 0.5f : 3 };
        SoundTrack all = new(content, Seconds, static _ => true), music = new(content, Seconds, static clip => clip.IsMusic), effects = new(content, Seconds, static clip => !clip.IsMusic);
        var starts = new Dictionary<SoundClipInfo, int>();
        for (var frame = -SecondsBefore * 60; frame < Seconds * 60; frame++)
        {
            if (frame == -600 && atHome) GameBattleInit.instance!.backToHomeScene();
            game.Frame(Step);
            player.Play(Step);
            foreach (var track in new[] { all, music, effects })
            {
                if (frame == 0) track.Rewind();
                track.Record(game.World, Step);
            }
            if (frame < 0) continue;
            foreach (var change in game.World.Sounds.Changes)
                if (change.Action == SoundAction.Start) starts[change.Clip] = starts.GetValueOrDefault(change.Clip) + 1;
        }
        File.WriteAllBytes(file, AudioFile.PackWave(all.ToAudio()));
        Tell(all.ToAudio(), music.ToAudio(), effects.ToAudio());
        foreach (var (clip, count) in starts.OrderByDescending(static start => start.Value).Take(MostNames)) Console.WriteLine($"{count,5} times  {clip.Name} ({clip.Kind}, {clip.Versions} versions)");
        return 0;
    }

    private static void Tell(Audio all, Audio music, Audio effects)
    {
        var sum = new Audio(all.Length);
        sum.Mix(music, 1);
        sum.Mix(effects, 1);
        var limited = Enumerable.Range(0, sum.Length).Count(i => sum.Level(i) > Ceiling) / (double)sum.Length;
        var (tune, blows) = (Loudness.Integrated(music), LoudnessOfBlows(effects));
        Console.WriteLine(FormattableString.Invariant($"peak {Audio.Decibels(all.Peak()):0.0} dB, {limited:0.00%} of the time at the limiter"));
        Console.WriteLine(FormattableString.Invariant($"music {tune:0.0} LUFS, blows {blows:0.0}: the music lies {blows - tune:0.0} dB below"));
    }

    /// <summary>Of the loudest one in an ordinary second.</summary>
    private static double LoudnessOfBlows(Audio effects)
    {
        var seconds = new List<double>();
        for (var start = 0; start + Audio.Rate <= effects.Length; start += Audio.Rate)
        {
            var second = new Audio(Audio.Rate);
            second.Add(second.Left, effects.Left, -start, 1);
            second.Add(second.Right, effects.Right, -start, 1);
            if (second.Peak() > 0) seconds.Add(Loudness.Momentary(second));
        }
        return seconds.Count == 0 ? double.NegativeInfinity : seconds.Order().ElementAt(seconds.Count / 2);
    }
}
