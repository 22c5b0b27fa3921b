/*
 * Shows a tile with its power, and name, rarity and description in a column below. SetInfo writes
 * everything at once and is enough for a still picture. Reveal marks the content as new and
 * refreshes, whereupon ShowData starts a routine that takes the description apart and puts it back
 * line by line. SetInfo therefore has to come before Reveal.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>An artifact in full: its picture with its power, and below them its name and what it gives.</summary>
public sealed class ArtifactInfoShow : DataView
{
    private const float SecondsPerLine = 0.1f;

    private TileView tile = null!;
    /// <summary>
    /// Set by Reveal and cleared by the next ShowData, so one Reveal plays once and later refreshes
    /// leave the text alone.
    /// </summary>
    private bool isNew;
    private Label mTxtPower = null!, mTxtName = null!, mTxtRarity = null!, mTxtDescription = null!;

    /// <summary>Of the picture.</summary>
    public float Side { get; set; }

    /// <summary>Where to celebrate.</summary>
    public SceneObject GetIconTransform() => tile.Object;

    public void SetInfo(string pName, int pRarity, string pDescription, string pPower, Sprite? pIcon)
    {
        tile.Show(pIcon, pRarity);
        mTxtPower.Text = $"<color=#{KitColors.Yellow.ToHex()}>{Symbol.STAR}</color> {pPower}";
        mTxtName.Text = pName.ToUpperInvariant();
        mTxtRarity.ShowRarity(pRarity);
        mTxtDescription.Text = pDescription;
    }

    /// <summary>The tile drops in, then line after line appears: at once, or when the artifact comes up.</summary>
    public void Reveal()
    {
        isNew = true;
        Refresh();
    }

    /// <summary>
    /// Side is read here, so it has to be set in the initializer given to Kit.Part. Above 200 the
    /// power and name get larger type: a side of 156 gives 38 and 36.
    /// </summary>
    protected override void Build()
    {
        var places = new Column(new Spot(0, 0, Object.Rect!.Width, Object.Rect.Height), 6);
        var picture = places.Next(Side + 24);
        tile = Kit.Tile(Object, 0, picture.Y + 12, Side, 0, "");
        tile.Button.Interactable = false;
        mTxtPower = Kit.Pill(tile.Face.Object, 0, -Side / 2 + 6, "", Side > 200 ? 50 : 38);
        mTxtName = Kit.Words(Object, places.Next(44), "", Side > 200 ? 42 : 36, Align.Center);
        mTxtRarity = Kit.Pill(Kit.Line(Object, places.Next(38), 0, Align.Center), 0, 0, "");
        mTxtDescription = Kit.Words(Object, places.Rest, "", 26, Align.Top);
    }

    protected override void ShowData()
    {
        if (isNew) StartRoutine(RevealLines());
        isNew = false;
    }

    private IEnumerator RevealLines()
    {
        // The full text is kept here before the label is emptied; the label is its only source.
        // Three lines are complete after about 0.3 seconds.
        var lines = mTxtDescription.Text.Split('\n');
        mTxtDescription.Text = "";
        KitMotion.Grow(tile.Object);
        foreach (var line in lines)
        {
            yield return Wait.RealSeconds(SecondsPerLine);
            // The break goes in front of a line, and only when text already stands there, so none
            // is left at the end.
            mTxtDescription.Text += (mTxtDescription.Text.Length > 0 ? "\n" : "") + line;
        }
    }
}
