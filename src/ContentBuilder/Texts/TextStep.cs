/*
 * Checks the texts of each language and packs them as a plain list of strings. The keys are
 * dropped: a text is known by its place, which is that of its key in Localization.idString. Run
 * takes the default language first, and its placeholders become the model for Read to compare the
 * others with. Files of unknown languages are reported at the end.
 */
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Varrow.ContentBuilder;

/// <summary>Packs the texts of each language in the order of their ids.</summary>
public sealed partial class TextStep : BuildStep
{
    private const string Folder = "texts/";
    private static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    public override string Name => "texts";
    public override string FaultCode => "VC020";
    public override string[] Inputs => [Folder];
    public override IEnumerable<Assembly> Code => [typeof(TextStep).Assembly, typeof(Localization).Assembly];

    public override void Run(StepContext context)
    {
        // Every language fills the same placeholders as the first one.
        Dictionary<string, string>? model = null;
        // True sorts after false, so descending order puts the default language first.
        foreach (var (language, packed) in Localization.languageDict.OrderByDescending(l => l.Key == Localization.defaultLanguage))
        {
            var file = context.Need($"{Folder}{language}.json");
            if (file == null) continue;
            var texts = Read(context, file, model);
            // Stays null while the first file is read, which is therefore compared with nothing.
            model ??= texts;
            // A missing text leaves an empty string, since a gap would shift those after it: with
            // B missing, A, B, C become "a", "", "c".
            context.WriteText($"Data/{packed}", JsonSerializer.Serialize(Localization.idString.Select(key => texts.GetValueOrDefault(key, "")), Readable));
        }
        foreach (var file in context.Files)
            if (file.Path.EndsWith(".json", StringComparison.Ordinal) && !Localization.languageDict.ContainsKey(file.Name))
                context.Report(file, 0, $"The game does not know the language \"{file.Name}\".");
    }

    private static Dictionary<string, string> Read(StepContext context, ContentFile file, Dictionary<string, string>? model)
    {
        var texts = new Dictionary<string, string>();
        try
        {
            foreach (var (key, json, line) in JsonItems.Read(file.Bytes, JsonTokenType.StartObject))
            {
                // A value that is no string, such as 12 or null, counts as empty and is reported
                // as such below.
                var text = JsonSerializer.Deserialize<JsonElement>(json.Span) is { ValueKind: JsonValueKind.String } value ? value.GetString()! : "";
                // The first text is kept; the second is still checked.
                if (!texts.TryAdd(key, text)) context.Report(file, line, $"{key} stands here twice.");
                // At most one fault of this chain is reported for a text. Braces are tested before
                // placeholders are compared.
                if (!Enum.TryParse<Localization.ID>(key, out var id) || id == Localization.ID.NONE) context.Report(file, line, $"The game has no text {key}.");
                else if (string.IsNullOrWhiteSpace(text)) context.Report(file, line, $"{key} is empty.");
                else if (!CanBeFilled(text)) context.Report(file, line, $"{key} has a brace that belongs to no placeholder.");
                else if (model != null && model.TryGetValue(key, out var other) && Placeholders(text) != Placeholders(other))
                    context.Report(file, line, $"{key} has the placeholders \"{Placeholders(text)}\", in {Localization.defaultLanguage} \"{Placeholders(other)}\".");
            }
        }
        catch (JsonException e)
        {
            context.Report(file, e);
            // Leaves before the search for missing keys, which would report the keys of a file
            // that could not be read.
            return texts;
        }
        foreach (var key in Localization.idString)
            if (!texts.ContainsKey(key)) context.Report(file, 0, $"{key} is missing.");
        return texts;
    }

    private static bool CanBeFilled(string text)
    {
        try
        {
            // Throws for what string.Format could not fill, such as "{0" or "{name}"; "{0}" and a
            // doubled brace pass.
            CompositeFormat.Parse(text);
            return true;
        }
        catch (FormatException) { return false; }
    }

    /// <summary>
    /// Sorted and without repeats, so a language may change the order: "{1} of {0}" and "{0}: {1},
    /// {0}" both give "{0} {1}".
    /// </summary>
    private static string Placeholders(string text) => string.Join(' ', Placeholder().Matches(text).Select(m => m.Value).Distinct().Order());

    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Placeholder();
}
