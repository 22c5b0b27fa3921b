/*
 * Builds a figure row and a heading plate in the same place and shows one of them, so that a
 * single row can turn from either kind into the other. What to show is kept in fields by setData.
 */
namespace Varrow.Game;

/// <summary>A figure with its name, or a heading.</summary>
public sealed class StatLine : DataView
{
    private const float Width = 576, Height = 58;

    public static readonly ViewTemplate<StatLine> Template = new("StatLine", Width, Height);

    private StatView stat = null!;
    private Label heading = null!;
    private int index;
    private string label = "", value = "";
    private bool isTitle;

    public void setData(int pIndex, string pLabel, string pValue, bool pIsTitle)
    {
        (index, label, value, isTitle) = (pIndex, pLabel, pValue, pIsTitle);
        // Called after the fields are stored, because ShowData reads the fields and not the
        // arguments.
        Refresh();
    }

    protected override void Build()
    {
        var place = new Spot(0, 0, Width, Height);
        stat = Kit.Stat(Object, place, 0, "");
        heading = Kit.StatHeading(Object, place, "");
    }

    protected override void ShowData()
    {
        stat.SetActive(!isTitle);
        heading.ShowPlate(isTitle);
        // Both forms are filled whichever is visible, so no text of an earlier line stays behind
        // in the hidden one.
        stat.Index = index;
        (stat.Text.Text, stat.Value.Text) = (label, value);
        heading.Text = label.ToUpperInvariant();
    }
}
