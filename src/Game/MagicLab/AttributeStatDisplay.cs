/*
 * Shows one bonus text on a rounded plate, with a gold MAX pill when the text carries the maximum
 * marker. setData stores text and position and refreshes; all else is derived from these two in
 * ShowData.
 */
namespace Varrow.Game;

/// <summary>One bonus, with a mark when it cannot grow any more.</summary>
public sealed class AttributeStatDisplay : DataView
{
    private static readonly Color mDarkColor = Color.Rgb(0xF9EACB), mLightColor = Color.Rgb(0xFFF5DE);

    private Image background = null!;
    private Label text = null!, imgMaxMark = null!;
    private string line = "";
    private int index;

    public void setData(string pLine, int pIndex)
    {
        (line, index) = (pLine, pIndex);
        Refresh();
    }

    protected override void Build()
    {
        background = Kit.Round(Object, Spot.Fill(), mDarkColor, 16);
        text = Kit.Paragraph(Object, Spot.Fill(), "", 24, Align.Left);
        imgMaxMark = Kit.Pill(Kit.Line(Object, Spot.Fill(), 0, Align.Right), 0, 0, "").Says(Localization.ID.MAX);
        Kit.PaintPill(imgMaxMark, "gold");
    }

    protected override void ShowData()
    {
        // The marker is part of the text itself: it is looked for here and cut out before the text
        // is shown.
        var isAtMaximum = line.Contains(ArtifactGroup.MAX_PREFIX, StringComparison.Ordinal);
        imgMaxMark.ShowPlate(isAtMaximum);
        // With the pill shown, the text ends 96 before the right edge instead of 12, so that it
        // doesn't run beneath it.
        text.Rect.Stretch(16, 0, isAtMaximum ? 96 : 12, 0);
        text.Text = line.Replace(ArtifactGroup.MAX_PREFIX, "", StringComparison.Ordinal);
        // Even positions are dark and odd ones light, counted line by line, so in two columns each
        // column has one colour.
        background.Tint = index % 2 == 0 ? mDarkColor : mLightColor;
    }
}
