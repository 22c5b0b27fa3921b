using System.Globalization;
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>How a scene is pictured.</summary>
internal sealed record ShotOptions
{
    public Vector2 Size { get; private init; } = new(1920, 1080);

    /// <summary>Null for the moment when the scene is at its best.</summary>
    public float? Seconds { get; private init; }
    public string Language { get; private init; } = Localization.defaultLanguage;

    /// <summary>More than one are numbered, so that motion can be judged.</summary>
    public int Pictures { get; private init; } = 1;

    /// <summary>Where the mouse is, in pixels of the picture from its upper left corner.</summary>
    public Vector2? Pointer { get; private init; }

    /// <summary>Its button is held down there.</summary>
    public bool IsPressed { get; private init; }

    /// <returns>Null if something cannot be understood.</returns>
    public static ShotOptions? Read(string[] words)
    {
        if (words.Length % 2 != 0) return null;
        var options = new ShotOptions();
        foreach (var pair in words.Chunk(2))
            if (options.With(pair[0], pair[1]) is { } next) options = next;
            else return null;
        return options;
    }

    private ShotOptions? With(string name, string value) => name switch
    {
        "--size" when ReadPair(value, 'x') is { } size => this with { Size = size },
        "--at" when float.TryParse(value, CultureInfo.InvariantCulture, out var seconds) => this with { Seconds = seconds },
        "--language" when Localization.languageDict.ContainsKey(value) => this with { Language = value },
        "--series" when int.TryParse(value, out var pictures) => this with { Pictures = pictures },
        "--point" or "--press" when ReadPair(value, ',') is { } place => this with { Pointer = place, IsPressed = name == "--press" },
        _ => null,
    };

    private static Vector2? ReadPair(string text, char between) =>
        text.Split(between) is [var first, var second] && int.TryParse(first, out var x) && int.TryParse(second, out var y) ? new Vector2(x, y) : null;
}
