/*
 * Rolls an artifact slot and shows what came out. Roll does the whole change to the data first and
 * refreshes afterwards; ShowData only reads the slot, so further refreshes don't roll again. The
 * window is built at its greatest height and then fitted to the number of attributes.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>What the cauldron has given: it lies in its slot already.</summary>
public sealed class RollArtifactPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<RollArtifactPopup> Template = new("RollArtifactPopup");

    private const float Width = 800, LeastHeight = 572, LineHeight = 34;
    private const int MostLines = 5;

    private RectArea place = null!;
    private PictureView picture = null!;
    private ArtifactInfoShow mArtifactShow = null!;
    private ArtifactData? mArtifact;

    protected override bool HasData => mArtifact != null;

    public void Roll(ArtifactData slot)
    {
        mArtifact = slot;
        // The result is applied at once, with no question to the player, so closing the popup
        // can't undo it.
        slot.ApplyRollResult(slot.Roll());
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -20, Width, HeightFor(MostLines)));
        place = Kit.Area(window.Object, window.Content);
        picture = Kit.Picture(place.Object, Spot.Fill(), 0);
        mArtifactShow = Kit.Part<ArtifactInfoShow>(place.Object, window.Content.Inside.Inset(new Margins(24, 56, 24, 0)), show => show.Side = 220);
        var contents = mArtifactShow.Object.Rect!;
        // Hung from the top edge, 56 below it, so that the contents keep their place when the
        // window's height changes.
        contents.Place(new Vector2(0.5f, 1), new Vector2(0, -56), contents.Size);
    }

    protected override void ShowData()
    {
        var artifact = mArtifact!;
        // As high as its lines need.
        window!.Resize(new Vector2(Width, HeightFor(artifact.getAttributes().Count)));
        // The content area has moved with the resize, so the place has to be laid over it again,
        // after Resize.
        window.Content.ApplyTo(place);
        window.Says(artifact.rollCount > 1 ? Localization.ID.UPGRADE : Localization.ID.P_TITLE_ROLL_ARTIFACT);
        picture.Rarity = artifact.rarity;
        mArtifactShow.SetInfo(artifact.GetName(), artifact.rarity, ArtifactTexts.LinesOf(artifact.getAttributes()), ArtifactTexts.PowerOf(artifact), artifact.GetIcon());
        mArtifactShow.Reveal();
    }

    protected override void AfterShowing()
    {
        base.AfterShowing();
        // Needs the icon's transform, so it waits until the popup is shown; without a UIFXManager
        // there are no stars.
        UIFXManager.instance?.PlayStarFX(mArtifactShow.GetIconTransform());
    }

    /// <summary>
    /// 3 lines give 572 + 3 * 34 = 674. From 5 lines on it stays at 742, however many there are.
    /// </summary>
    private static float HeightFor(int lines) => LeastHeight + Math.Min(lines, MostLines) * LineHeight;
}
