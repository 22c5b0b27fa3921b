/*
 * Reads the command line of the workbench and starts the command it names. The switch tries its
 * cases from the top; a case is taken only if both the words and the options in its guard fit, and
 * whatever fits none ends at the usage text. TryTake takes options with a text value out of the
 * rest, and TryReadNumbers reads what remains as pairs of name and number. The exit code is 2 for
 * a command line that was not understood, and otherwise what the command returns.
 */
using System.Globalization;
using Varrow.Synth;
using Varrow.Workbench;

// Printed when no case fits. A new command needs a line here and a case below, and a new option
// with a number also has to be added to the known names in TryReadNumbers.
const string Usage = """
    list                                                      names every scene
    shot NAME OUT.png [--size 1920x1080] [--at SECONDS]       saves what it looks like at its best, or after that time;
                      [--language spanish] [--series 8]       in another language; so many pictures 0.1 s apart
                      [--point 640,360] [--press 640,360]     with the mouse there, or its button held down
    sheets FOLDER [NAME] [--height 324]                       pictures every screen, or those whose names begin so,
                                                              in all languages and four window sizes
    play --minutes 60 --seed 1 [--taps 3] [--home 30]         plays without a window, and prints a line a minute; goes home from a stage
    save FOLDER --minutes 60 [--seed 1] [--taps 3]            does the same, and saves the game there: see --data of the game
    live --days 60 --player ordinary|keen|light --seed 1      comes every day for weeks, and prints a line a day;
                      [--king queen|prince|princess]          lets that one lead from the journey after he joined;
                      [--save FOLDER]                         leaves the game there in the end
    play --interface --seed 1 [--taps 1]                      follows the lessons with the mouse, into the second run,
                      [--journeys 4]                          or further, and prints minutes, waves and bosses of each journey
    film FOLDER --minutes 30 --seed 1 [--taps 1] [--pause 60] the same, with a picture of every so many seconds, and of lessons
    fuzz --clicks 100000 --seed 1 [--save FOLDER]             clicks without looking, also in the game that live has left there,
                                                              and finds dead ends and what is paid by mistake
    crowd [--seed 1]                                          measures how far the figures of fights cover each other
    endure --hours 24 --seed 1                                plays as no player would, and watches the memory
    bench [home]                                              measures drawing, a frame's cost, the art of a fight, the tower and the start,
                                                              or the tower alone
    listen fight|home OUT.wav [--seed 1]                      records a minute of the game, and measures it;
                      [--stage 20] [--speed 2]                of a fight on that stage, as fast as boots make it
    sounds [NAME]                                             measures all sounds, or those whose names begin so
    """;

switch (args)
{
    case ["list"]:
        // The names after which something must follow come last, and end in ":...".
        foreach (var name in SceneSet.FindAll().Keys.Concat(SceneSet.FindWide())) Console.WriteLine(name);
        return 0;
    case ["shot", var name, var file, .. var rest] when ShotOptions.Read(rest) is { } options:
        // An unknown scene is reported before any screen is started.
        if (SceneSet.Find(name) is not { } build)
        {
            Console.Error.WriteLine($"There is no scene \"{name}\": see list.");
            return 1;
        }
        // The screen lives until the picture is taken: it is disposed of after Take has given its
        // result.
        using (VirtualScreen.StartIfNone()) return Shot.Take(name, build, file, options);
    // Options come in pairs, so an odd count means that a name stands first. "sheets out lab
    // --height 200" leaves three words: "lab" is the name and the other two are read as numbers.
    // Without a name the empty text stands for every screen.
    case ["sheets", var folder, .. var rest] when TryReadNumbers(rest[(rest.Length % 2)..], out var numbers):
        using (VirtualScreen.StartIfNone()) return ContactSheets.Take(folder, rest.Length % 2 == 0 ? "" : rest[0], (int)numbers.GetValueOrDefault("--height", 324));
    // The texts must be taken out before the numbers are read, as TryReadNumbers refuses names it
    // does not know, such as --player.
    case ["live", .. var rest] when TryTake(ref rest, "--player", out var player) && TryTake(ref rest, "--king", out var king) && TryTake(ref rest, "--save", out var folder) && TryReadNumbers(rest, out var numbers):
        return LiveCommand.Run((int)numbers.GetValueOrDefault("--days", 60), player ?? "ordinary", king ?? "king", (int)numbers.GetValueOrDefault("--seed", 1), folder);
    // Has to stand before the plain "play", and --interface has to follow directly. If its numbers
    // cannot be read, the plain case refuses --interface as well, and the usage is printed.
    case ["play", "--interface", .. var rest] when TryReadNumbers(rest, out var numbers):
        return InterfaceCommand.Play((int)numbers.GetValueOrDefault("--journeys", 2), (int)numbers.GetValueOrDefault("--seed", 1), numbers.GetValueOrDefault("--taps"));
    case ["film", var folder, .. var rest] when TryReadNumbers(rest, out var numbers):
        using (VirtualScreen.StartIfNone())
            return InterfaceCommand.Film(folder, (int)numbers.GetValueOrDefault("--minutes", 30), (int)numbers.GetValueOrDefault("--seed", 1),
                numbers.GetValueOrDefault("--taps", 1), numbers.GetValueOrDefault("--pause", 60));
    // Without --taps or --home these are 0, and the player then never goes home.
    case ["play", .. var rest] when TryReadNumbers(rest, out var numbers):
        return PlayCommand.Run((int)numbers.GetValueOrDefault("--minutes", 60), (int)numbers.GetValueOrDefault("--seed", 1), numbers.GetValueOrDefault("--taps"), (int)numbers.GetValueOrDefault("--home"));
    // The same run as "play", but with a folder. The stage for going home is not passed on, so it
    // stays at 0.
    case ["save", var folder, .. var rest] when TryReadNumbers(rest, out var numbers):
        return PlayCommand.Run((int)numbers.GetValueOrDefault("--minutes", 60), (int)numbers.GetValueOrDefault("--seed", 1), numbers.GetValueOrDefault("--taps"), folder: folder);
    case ["fuzz", .. var rest] when TryTake(ref rest, "--save", out var folder) && TryReadNumbers(rest, out var numbers):
        return InterfaceCommand.Fuzz((int)numbers.GetValueOrDefault("--clicks", 100_000), (int)numbers.GetValueOrDefault("--seed", 1), folder);
    case ["crowd", .. var rest] when TryReadNumbers(rest, out var numbers):
        return CrowdCommand.Run((int)numbers.GetValueOrDefault("--seed", 1));
    case ["endure", .. var rest] when TryReadNumbers(rest, out var numbers):
        return EnduranceCommand.Run((int)numbers.GetValueOrDefault("--hours", 24), (int)numbers.GetValueOrDefault("--seed", 1));
    case ["bench", "home"]:
        // Turns the yes or no of the benchmark into an exit code.
        return HomeBenchmark.Run() ? 0 : 1;
    case ["bench"]:
        using (VirtualScreen.StartIfNone()) return Benchmarks.Run();
    // Both words share one case, so the place is read again from args[1]. Without --stage it is 0,
    // and the fight is the one reached by playing from the start.
    case ["listen", "fight" or "home", var file, .. var rest] when TryReadNumbers(rest, out var numbers):
        return ListenCommand.Run(args[1] == "home", file, (int)numbers.GetValueOrDefault("--seed", 1), (int)numbers.GetValueOrDefault("--stage"), numbers.GetValueOrDefault("--speed", 1));
    // At most one name. Without one, the empty beginning fits all sounds. The folder "content" is
    // looked for from the current directory.
    case ["sounds", .. var names] when names.Length < 2:
        foreach (var line in SoundReport.Write(SoundBook.Read("content"), names.FirstOrDefault(""))) Console.WriteLine(line);
        return 0;
    default:
        Console.Error.WriteLine(Usage);
        return 2;
}

// Takes one option out of the others.
static bool TryTake(ref string[] options, string name, out string? value)
{
    // From "--days 5 --king queen", taking --king gives "queen" and leaves "--days 5". A missing
    // option is no failure: the value is null and the caller chooses a default. It fails only if
    // the name is the last word, with no value after it. Only the first occurrence is taken.
    var at = Array.IndexOf(options, name);
    value = at < 0 ? null : options.ElementAtOrDefault(at + 1);
    if (at >= 0) options = [.. options[..at], .. options.Skip(at + 2)];
    return at < 0 || value != null;
}

// Reads pairs of name and number. No options at all succeed with an empty table, so that every
// default applies; an unknown name, a value that is no number or a word left over fails. Of an
// option given twice the last one counts.
static bool TryReadNumbers(string[] options, out Dictionary<string, float> numbers)
{
    // One list for all commands: each picks the names it needs from the table.
    string[] known = ["--minutes", "--seed", "--taps", "--home", "--clicks", "--hours", "--days", "--pause", "--height", "--stage", "--speed", "--journeys"];
    numbers = [];
    for (var i = 0; i + 1 < options.Length; i += 2)
    {
        // Numbers are written with a point in every language of the system. Callers that want a
        // whole number cut the rest off, so --seed 1.9 is 1.
        if (!known.Contains(options[i]) || !float.TryParse(options[i + 1], CultureInfo.InvariantCulture, out var value)) return false;
        numbers[options[i]] = value;
    }
    return options.Length % 2 == 0;
}
