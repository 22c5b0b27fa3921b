/*
 * Draws one bonus group: a plate with icon and name at the left, and its lines in two columns
 * beside it. Init stores the lines and the group number and refreshes; ShowData then sets the
 * height by the number of lines and hands each text to an AttributeStatDisplay. Those line views
 * are made on demand and reused, so a shorter list only hides the surplus.
 */
namespace Varrow.Game;

/// <summary>One group of bonuses: its name on a plate, and beside it two columns of lines.</summary>
public sealed class AttributeGroupDisplay : DataView
{
    private const float Width = 1146, PlateWidth = 266, LineWidth = 425, LineHeight = 60, Gap = 6, Border = 15, LeastHeight = 110;
    private const int Columns = 2;

    private static readonly Color Plum = Color.Rgb(0xA57BF0), Pink = Color.Rgb(0xFF6F94);

    public static readonly ViewTemplate<AttributeGroupDisplay> Template = new("AttributeGroupDisplay", Width, LeastHeight);

    /// <summary>
    /// Indexed by group number, so the order has to match the group ids; a number beyond the end
    /// throws.
    /// </summary>
    private static readonly Localization.ID[] Names =
        [Localization.ID.GLOBAL, Localization.ID.ATTACK, Localization.ID.KING, Localization.ID.DEFENSE, Localization.ID.BONUS, Localization.ID.POWERUP, Localization.ID.MYTHICAL];

    private readonly List<AttributeStatDisplay> mAttributeLines = [];
    private Image plate = null!, mImgGroupIcon = null!;
    private Label mTxtGroupName = null!;
    private List<string> lines = [];
    private int group;

    public void Init(List<string> pLines, int pGroup)
    {
        (lines, group) = (pLines, pGroup);
        Refresh();
    }

    protected override void Build()
    {
        Kit.Field(Object, Spot.Fill());
        var frame = Kit.Round(Object, Spot.Fill(), KitColors.Ink, 20);
        // The right margin is what remains of the width, 1146 - 8 - 266 = 872, which leaves the
        // frame 266 wide at any height.
        frame.Rect.Stretch(8, 8, Width - 8 - PlateWidth, 8);
        plate = Kit.Round(frame.Object, Spot.Fill(4), Plum, 16);
        var parts = new Row(new Spot(0, 0, PlateWidth - 20, 72), 8);
        mImgGroupIcon = Kit.Icon(plate.Object, parts.Next(66), "");
        mTxtGroupName = Kit.Text(plate.Object, parts.Rest, "", 27, Align.Left);
    }

    protected override void ShowData()
    {
        mTxtGroupName.Text = Localization.Get(Names[group]).ToUpperInvariant();
        mImgGroupIcon.SetIcon(GeneralSetting.instance.GetArtifactIcon(group, true));
        plate.Tint = group == IDs.AG_MYTHICAL ? Pink : Plum;

        // Rounds up: 5 lines give (5 + 1) / 2 = 3 rows, 3 * 66 - 6 = 192 high, and the view
        // becomes 222. One line would need only 90, so LeastHeight applies.
        var rows = (lines.Count + Columns - 1) / Columns;
        var height = rows * (LineHeight + Gap) - Gap;
        Object.Rect!.Height = Math.Max(LeastHeight, height + 2 * Border);
        while (mAttributeLines.Count < lines.Count) mAttributeLines.Add(Kit.Part<AttributeStatDisplay>(Object, new Spot(0, 0, LineWidth, LineHeight)));
        // Middle of the upper left cell, measured from the middle of the view. X is 573 - 10 -
        // 637.5 - 6 = -80.5, so the second column, 431 further on, ends 10 before the right edge.
        var first = new Spot(Width / 2 - 10 - LineWidth * 1.5f - Gap, (height - LineHeight) / 2, LineWidth, LineHeight);
        for (var i = 0; i < mAttributeLines.Count; i++)
        {
            mAttributeLines[i].SetActive(i < lines.Count);
            if (i >= lines.Count) continue;
            first.Cell(i, Columns, LineWidth + Gap, LineHeight + Gap).ApplyTo(mAttributeLines[i].Object.Rect!);
            mAttributeLines[i].setData(lines[i], i);
        }
    }
}
