/*
 * Builds the Localization class at compile time from the additional files whose path ends in
 * english.json. Initialize pairs each such file with the root namespace, and Write reads it line
 * by line, not as JSON. A line that fits adds an enum member and a constant; one that does not
 * becomes a compile error at its place, and the rest is still generated.
 */
using System.Security;
using System.Text;
using System.Text.RegularExpressions;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Varrow.TextIds;

/// <summary>Names every text of the file it is given: as <c>Localization.ID</c> and as plain numbers, both in the order of the lines.</summary>
[Generator]
public sealed class TextIdGenerator : IIncrementalGenerator
{
    private static readonly DiagnosticDescriptor Fault = new("VC021", "Text without an id", "{0}", "Texts", DiagnosticSeverity.Error, true);
    /// <summary>
    /// The whole line must fit, with the comma optional. OK_2 with the text Say \"hi\" passes
    /// because a backslash takes the next character along; the backslashes stay in the captured
    /// text.
    /// </summary>
    private static readonly Regex Entry = new("""^\s*"([A-Z][A-Z0-9_]*)"\s*:\s*"((?:[^"\\]|\\.)*)",?\s*$""");
    private static readonly Regex Frame = new(@"^\s*[{}]?\s*$");

    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var files = context.AdditionalTextsProvider.Where(file => file.Path.EndsWith("english.json", StringComparison.Ordinal));
        var space = context.AnalyzerConfigOptionsProvider.Select((options, _) => options.GlobalOptions.TryGetValue("build_property.RootNamespace", out var name) ? name : "Varrow");
        context.RegisterSourceOutput(files.Combine(space), (output, input) => Write(output, input.Left, input.Right));
    }

    private static void Write(SourceProductionContext output, AdditionalText file, string space)
    {
        var ids = new StringBuilder();
        var numbers = new StringBuilder();
        // NONE is taken from the start because the enum declares it itself, as -1.
        var names = new HashSet<string> { "NONE" };
        foreach (var line in file.GetText(output.CancellationToken)!.Lines)
        {
            var text = line.ToString();
            if (Frame.IsMatch(text)) continue;
            var entry = Entry.Match(text);
            var name = entry.Groups[1].Value;
            if (!entry.Success) Report(line, "A line holds one text: \"NAME_IN_CAPITALS\": \"What the player reads\",");
            else if (!names.Add(name)) Report(line, $"The name {name} is already taken.");
            else
            {
                // Members carry no value, so they count up from NONE: the first text gets 0, the
                // second 1, and moving a line changes the numbers after it. Escaping keeps a < or
                // & in a text from breaking the XML comment.
                ids.AppendLine($"        /// <summary>{SecurityElement.Escape(entry.Groups[2].Value)}</summary>").AppendLine($"        {name},");
                numbers.AppendLine($"    public const int {name} = (int)ID.{name};");
            }
        }
        output.AddSource("Localization.ID", $$"""
            namespace {{space}};

            public static partial class Localization
            {
                /// <summary>Every text of the game, in the order of the packed language files.</summary>
                public enum ID
                {
                    NONE = -1,

            {{ids}}    }

                // The same ids as plain numbers, for callers that compute with them or pass them on as such.
            {{numbers}}}
            """);

        // Both line and column count from zero here, and the span runs over the whole line.
        void Report(TextLine line, string what) =>
            output.ReportDiagnostic(Diagnostic.Create(Fault, Location.Create(file.Path, line.Span, new(new(line.LineNumber, 0), new(line.LineNumber, line.Span.Length))), what));
    }
}
