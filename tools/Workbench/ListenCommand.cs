/*
 * Plays the game without a player at the keys for three minutes and keeps the last one as sound.
 * Run steps the game and the simulated player frame by frame and records three tracks alongside:
 * everything through the limiter for the file, and music and effects apart, without it, for the
 * figures. It also notes when each effect starts. Tell then compares each of these starts with the
 * music around it, using Part to cut out pieces and Middle to sum them up. At home, Visitor
 * chooses what the player clicks.
 */
using System.Numerics;
using Raylib_cs;
using Varrow.AutoPlay;
using Varrow.Desktop;
using Varrow.Synth;

namespace Varrow.Workbench;

/// <summary>Records a minute of the game, and measures what its player hears: peaks, how far the music lies below the rest, and how often each sound is heard.</summary>
internal static class ListenCommand
{
    private const float Step = 1 / 60f, StrikesPerSecond = 3, ClicksPerSecond = 0.7f;
    private const int Seconds = 60, SecondsBefore = 120, SecondsToArrive = 20;
    private const double Ceiling = 0.89;        // from here on the limiter turns everything down

    /// <summary>What is heard of a sound at once, and of the music around it.</summary>
    private const double Moment = 0.4, Phrase = 3;

    /// <param name="stage">Where a strong company fights; 0: two minutes after the start.</param>
    /// <param name="speed">Of the fight, as boots make it.</param>
    public static int Run(bool atHome, string file, int seed, int stage, float speed)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        var content = GameProgram.OpenContent();
        using var game = new Playthrough(content, seed);
        var player = new Player(game) { TapsPerSecond = atHome ? ClicksPerSecond : StrikesPerSecond, Target = atHome ? new Visitor(game, seed).Choose : null };
        SoundTrack all = new(content, Seconds, static _ => true, isLimited: true);
        SoundTrack music = new(content, Seconds, static clip => clip.IsMusic, isLimited: false), effects = new(content, Seconds, static clip => !clip.IsMusic, isLimited: false);
        var starts = new List<(SoundClipInfo Clip, double At)>();
        // Negative frames are the lead-in: from -7200 to -1 is two minutes, and frames 0 to 3599
        // are the minute that counts. The change of place comes at frame -1200, so that 20 seconds
        // are left for it to settle.
        for (var frame = -SecondsBefore * 60; frame < Seconds * 60; frame++)
        {
            if (frame == -SecondsToArrive * 60)
            {
                if (stage > 0) BattleScenes.Fight(stage, stage, hasBoss: false);
                if (atHome) GoHome(game);
                GameProperties.getInstance().setGameSpeed(speed);
            }
            game.Frame(Step);
            if (game.Battle != null) player.Play(Step);     // not during the splash
            foreach (var track in new[] { all, music, effects })
            {
                // The tracks record during the lead-in as well, so they are rewound just before
                // frame 0 is recorded, which puts frame 0 at the start of the minute.
                if (frame == 0) track.Rewind();
                track.Record(game.World, Step);
            }
            if (frame < 0) continue;
            // The times count from frame 0, as in the rewound tracks: a sound that starts in frame
            // 90 is noted at 1.5 s.
            foreach (var change in game.World.Sounds.Changes)
                if (change is { Action: SoundAction.Start, Clip.IsMusic: false }) starts.Add((change.Clip, frame * Step));
        }
        File.WriteAllBytes(file, AudioFile.PackWave(all.ToAudio()));
        Tell(music.ToAudio(), effects.ToAudio(), starts);
        return 0;
    }

    /// <summary>Everything is open there, and can be paid.</summary>
    private static void GoHome(Playthrough game)
    {
        // Goes through all ids from the shop to the mythical artifacts, both included, so it
        // relies on the order of these numbers. Features and money are given before the change of
        // scene.
        for (var feature = IDs.FEATURE_SHOP; feature <= IDs.FEATURE_MYTHICAL_ARTIFACT; feature++) game.Data.UnlockFeature(feature);
        game.Data.currencyGroup.addGem(5000);
        game.Data.currencyGroup.addBrick(5000);
        game.Data.currencyGroup.addCrystal(5000);
        GameBattleInit.instance!.backToHomeScene();
    }

    private static void Tell(Audio music, Audio effects, List<(SoundClipInfo Clip, double At)> starts)
    {
        // Music and effects are added up without the limiter, so that the peak and the share above
        // Ceiling show what the limiter would have to deal with. A level of 0.89 is about -1 dB.
        var sum = Part(music, 0, Seconds);
        sum.Mix(effects, 1);
        var limited = Enumerable.Range(0, sum.Length).Count(i => sum.Level(i) > Ceiling) / (double)sum.Length;
        Console.WriteLine(FormattableString.Invariant($"{Loudness.Integrated(sum):0.0} LUFS, of this the music {Loudness.Integrated(music):0.0}; peak {Audio.Decibels(sum.Peak()):0.0} dB, {limited:0.00%} of the time at the limiter"));
        // The music is measured over 3 s centred on the 0.4 s of the sound: for a start at 10 s,
        // the sound from 10 to 10.4 and the music from 8.7 to 11.7.
        var above = starts.ConvertAll(start => (start.Clip, Decibels: Loudness.Momentary(Part(effects, start.At, Moment)) - Loudness.Integrated(Part(music, start.At + (Moment - Phrase) / 2, Phrase))));
        Console.WriteLine(FormattableString.Invariant($"the music lies {Middle(above):0.0} dB below what sounds"));
        foreach (var same in above.GroupBy(start => start.Clip).OrderByDescending(same => same.Count()))
        {
            var times = starts.Where(start => start.Clip == same.Key).Select(start => start.At).ToList();
            // It is enough to try the seconds that begin with a start, as a fullest second can be
            // moved to begin with one. Starts at 0, 0.5, 0.9 and 1.2 give 3.
            var most = times.Max(time => times.Count(other => other >= time && other < time + 1));
            Console.WriteLine(FormattableString.Invariant($"{same.Count(),5} times, {most,2} in a second  {same.Key.Name} ({same.Key.Kind}, {same.Key.Versions} versions), {Middle(same):0.0} dB above the music"));
        }
    }

    /// <summary>
    /// The median, so that a few extreme sounds hardly move it. Of an even number it takes the
    /// upper middle one, the third of four; of none it gives 0.
    /// </summary>
    private static double Middle(IEnumerable<(SoundClipInfo Clip, double Decibels)> sounds) =>
        sounds.Select(sound => sound.Decibels).Order().ToList() is { Count: > 0 } sorted ? sorted[sorted.Count / 2] : 0;

    /// <summary>
    /// Cuts a piece out by mixing the whole in, shifted back by its starting sample. The start is
    /// clamped so that the piece lies within the recording: 0.4 s from 59.9 becomes 59.6 to 60.
    /// </summary>
    private static Audio Part(Audio whole, double from, double seconds)
    {
        var part = new Audio((int)(seconds * Audio.Rate));
        var at = (int)(Math.Clamp(from, 0, Seconds - seconds) * Audio.Rate);
        part.Add(part.Left, whole.Left, -at, 1);
        part.Add(part.Right, whole.Right, -at, 1);
        return part;
    }

    /// <summary>Somebody who looks at everything at home, and buys what he can.</summary>
    private sealed class Visitor(Playthrough game, int seed)
    {
        private readonly Random random = new(seed);
        private readonly Mouse mouse = new(game);
        private readonly List<Button> buttons = [];

        /// <summary>
        /// Returns the place of a random button, or null if there is none to click. The list is
        /// reused, so it has to be emptied first.
        /// </summary>
        public Vector2? Choose()
        {
            buttons.Clear();
            foreach (var scene in game.World.Scenes.Loaded)
                foreach (var root in scene.Roots) root.GetAllBelow(buttons, includeInactive: false);
            // In the settings only the way back is left, so that the visitor can leave them but
            // changes nothing there.
            buttons.RemoveAll(button => LeadsToFight(button) || !mouse.CanClick(button) || (button.Object.GetAbove<SettingPanel>() is { } settings && button != settings.btnBack));
            return buttons.Count == 0 ? null : mouse.PlaceOf(buttons[random.Next(buttons.Count)]);
        }

        /// <summary>
        /// A fight would take the visitor away from home while home is being recorded. For a button
        /// outside a DungeonLevelShow the second comparison is with null, and fails.
        /// </summary>
        private static bool LeadsToFight(Button button) =>
            button == UIControlHUD.instance!.BtnBattle || button == button.Object.GetAbove<DungeonLevelShow>()?.BtnEnter;
    }
}
