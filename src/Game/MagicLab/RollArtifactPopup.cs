using System.Numerics;

namespace Varrow.Game;

/// <summary>What the cauldron has given: it lies in its slot already.</summary>
public sealed class RollArtifactPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<RollArtifactPopup> Template = new("RollArtifactPopup");

    private const float Width = 900, LeastHeight = 488, LineHeight = 34;
    private const int MostLines = 5;

    private SceneObject body = null!;
    private PictureView picture = null!;
    private ArtifactInfoShow mArtifactShow = null!;
    private ArtifactData? mArtifact;

    protected override bool HasData => mArtifact != null;

    public void Roll(ArtifactData slot)
    {
        mArtifact = slot;
        slot.ApplyRollResult(slot.Roll());
        Refresh();
    }

    protected override void Build()
    {
        window = Kit.Popup(Object, new Spot(0, -20, Width, HeightFor(MostLines)));
        body = Kit.Area(window.Object, Spot.Fill()).Object;
        picture = Kit.Picture(body, new Column(window.Content, 0).Next(264), 0);
        mArtifactShow = Kit.Part<ArtifactInfoShow>(body, window.Content.Inset(new Margins(0, 20, 0, 0)), show => show.Side = 220);
    }

    protected override void ShowData()
    {
        var artifact = mArtifact!;
        // As high as its lines need.
        var height = HeightFor(artifact.getAttributes().Count);
        window!.Resize(new Vector2(Width, height));
        body.Rect!.AnchoredPosition = new Vector2(0, (height - HeightFor(MostLines)) / 2);
        window.Says(artifact.rollCount > 1 ? Localization.ID.UPGRADE : Localization.ID.P_TITLE_ROLL_ARTIFACT);
        picture.Rarity = artifact.rarity;
        mArtifactShow.SetInfo(artifact.GetName(), artifact.rarity, ArtifactTexts.LinesOf(artifact.getAttributes()), ArtifactTexts.PowerOf(artifact), artifact.GetIcon());
        mArtifactShow.Reveal();
    }

    protected override void AfterShowing()
    {
        base.AfterShowing();
        UIFXManager.instance?.PlayStarFX(mArtifactShow.GetIconTransform());
    }

    private static float HeightFor(int lines) => LeastHeight + Math.Min(lines, MostLines) * LineHeight;
}
