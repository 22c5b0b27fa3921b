/*
 * Rewrites label texts in the case that formatType selects. Format runs whenever the component is
 * enabled and takes the first label found, if there is one; FormatAllChilren takes them all and
 * logs each. The result replaces the label's text, so the former case is lost, and a text set
 * later stays as it is until the next call.
 */
namespace Varrow.Ui;

/// <summary>Changes the case of the texts on and below its object.</summary>
public sealed class TextFormat : Component
{
    public enum FormatType { UPPERCASE = 0, lowercase = 1, CapitalizeEachWord = 2, Sentence_case = 3 }

    public FormatType formatType;

    /// <summary>The first text.</summary>
    public void Format()
    {
        if (Object.FindComponentInChildren<Label>() is { } label) label.Text = Convert(label.Text);
    }

    public void FormatAllChilren()
    {
        foreach (var label in Object.FindComponentsInChildren<Label>())
        {
            label.Text = Convert(label.Text);
            var kind = formatType switch
            {
                FormatType.UPPERCASE => "uppercase",
                FormatType.lowercase => "lower",
                FormatType.CapitalizeEachWord => "capitalized",
                _ => "sentence",
            };
            PlatformLog.Info($"{label.Object.Name} to {kind}");
        }
    }

    protected override void OnEnable() => Format();

    /// <summary>
    /// Upper and lower case do not depend on the device's language. A value outside the enum gives
    /// sentence case.
    /// </summary>
    private string Convert(string text) => formatType switch
    {
        FormatType.UPPERCASE => text.ToUpperInvariant(),
        FormatType.lowercase => text.ToLowerInvariant(),
        FormatType.CapitalizeEachWord => text.ToCapitalizeEachWord(),
        _ => text.ToSentenceCase(),
    };
}
