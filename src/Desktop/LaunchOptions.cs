using System.Globalization;

namespace Varrow.Desktop;

/// <summary>What the command line asks for. Without arguments the game is played.</summary>
internal sealed record LaunchOptions
{
    /// <summary>Runs for this long, closes, and reports failure when nothing was drawn.</summary>
    public float? TestSeconds { get; init; }

    /// <summary>Where a test run saves its last picture.</summary>
    public string? Picture { get; init; }

    /// <summary>Where the game is saved, instead of the user's own data folder.</summary>
    public string? DataFolder { get; init; }

    /// <summary>Address of a game server; without one the game asks nobody.</summary>
    public string? Server { get; init; }

    /// <summary>For developers: the panel of cheats, and the full log.</summary>
    public bool HasCheats { get; init; }

    /// <summary>Somebody plays who sees no terminal. A test has nobody who would close a window.</summary>
    public bool HasPlayerToTell => TestSeconds == null && Console.IsErrorRedirected;

    public static LaunchOptions Parse(string[] arguments)
    {
        var options = new LaunchOptions();
        for (var i = 0; i < arguments.Length; i++)
        {
            var (name, value) = (arguments[i], arguments.ElementAtOrDefault(i + 1));
            if (name == "--cheats")
            {
                options = options with { HasCheats = true };
                continue;
            }
            options = name switch
            {
                "--test" when float.TryParse(value, CultureInfo.InvariantCulture, out var seconds) => options with { TestSeconds = seconds },
                "--picture" when value != null => options with { Picture = value },
                "--server" when value != null => options with { Server = value },
                "--data" when value != null => options with { DataFolder = value },
                _ => throw new ArgumentException($"\"{string.Join(' ', arguments[i..])}\" is not understood. The game takes --cheats, --data FOLDER, --server ADDRESS, --test SECONDS and --picture FILE."),
            };
            i++;
        }
        return options;
    }
}
