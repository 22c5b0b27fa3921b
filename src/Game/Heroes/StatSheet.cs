namespace Varrow.Game;

/// <summary>The lines of a list of figures, in their order.</summary>
public sealed class StatSheet
{
    /// <summary>As many as can be seen at once: a shorter list is filled up with blank lines.</summary>
    private const int LeastLines = 10;

    private readonly List<(string Label, string Value, bool IsTitle)> lines = [];

    public StatSheet AddTitle(Localization.ID text) => Add(Localization.Get(text), "", true);

    /// <param name="attribute">Whose name stands before the value.</param>
    public StatSheet Add(int attribute, string value) => Add(LocalizationGetter.GetCached("ATTRIBUTE_NAME_" + NumberText.Of(attribute)), value, false);

    /// <summary>Leaves out what is 0.</summary>
    public StatSheet AddUnlessZero(int attribute, BigNumberAlpha value) => value == BigNumberAlpha.Zero ? this : Add(attribute, value.ToString());
    public StatSheet AddUnlessZero(int attribute, float value) => value == 0 ? this : Add(attribute, Write(value));

    /// <summary>Small figures keep their decimals: kings begin with strikes of 3 and of 3.4.</summary>
    public static string Write(BigNumberAlpha value) => value < 1000 ? value.GetString(false) : value.GetKKKString();

    public void ShowIn(Rows<StatLine> list)
    {
        while (lines.Count < LeastLines) Add("", "", false);
        // The first line counts as the first, not as none.
        list.Show(lines, static (view, line, i) => view.setData(i + 1, line.Label, line.Value, line.IsTitle));
    }

    private StatSheet Add(string label, string value, bool isTitle)
    {
        lines.Add((label, value, isTitle));
        return this;
    }
}
