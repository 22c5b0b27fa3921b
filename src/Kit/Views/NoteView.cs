namespace Varrow.Ui;

/// <summary>A note of the kit.</summary>
public sealed class NoteView : Component
{
    public Label Heading { get; set; } = null!;
    public Label Lines { get; set; } = null!;

    /// <summary>The heading in the first line, and a line for each thing that is missing. Nothing missing, no note.</summary>
    public string Text
    {
        set
        {
            Object.SetActive(value.Length > 0);
            var end = value.IndexOf('\n', StringComparison.Ordinal);
            Heading.Text = end < 0 ? "" : value[..end];
            Lines.Text = value[(end + 1)..];
        }
    }
}
