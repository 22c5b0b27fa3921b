namespace Varrow.Game;

/// <summary>What the cauldron has given: it lies in its slot already.</summary>
public sealed class RollArtifactPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<RollArtifactPopup> Template = new("RollArtifactPopup");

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
        window = Kit.Popup(Object, new Spot(0, -20, 900, 640));
        picture = Kit.Picture(window.Object, new Column(window.Content, 0).Next(264), 0);
        mArtifactShow = Kit.Part<ArtifactInfoShow>(window.Object, window.Content.Inset(new Margins(0, 20, 0, 0)), show => show.Side = 220);
    }

    protected override void ShowData()
    {
        var artifact = mArtifact!;
        window!.Says(artifact.rollCount > 1 ? Localization.ID.UPGRADE : Localization.ID.P_TITLE_ROLL_ARTIFACT);
        picture.Rarity = artifact.rarity;
        mArtifactShow.SetInfo(artifact.GetName(), artifact.rarity, ArtifactTexts.LinesOf(artifact.getAttributes()), ArtifactTexts.PowerOf(artifact), artifact.GetIcon());
        mArtifactShow.Reveal();
    }

    protected override void AfterShowing()
    {
        base.AfterShowing();
        UIFXManager.instance?.PlayStarFX(mArtifactShow.GetIconTransform());
    }
}
