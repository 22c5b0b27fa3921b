namespace Varrow.Game;

/// <summary>What the cauldron has given: it lies in its slot already.</summary>
public sealed class RollArtifactPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<RollArtifactPopup> Template = new("RollArtifactPopup");

    private static readonly Color Ground = Color.Rgb(0xFFF4DC), Ray = Color.Rgb(0xFFE7CB);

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
        window = Kit.Popup(Object, new Spot(0, -20, 900, 630));
        var inside = window.Spot.Inset(new Margins(29, 36, 29, 30));
        var rays = Kit.Area(window.Object, inside, "Rays").Object;
        rays.SiblingIndex = 1;
        rays.Add<ClipArea>();
        Kit.Area(rays, Spot.Fill()).Object.Add<Rays>(r => (r.Tint, r.Light) = (Ground, Ray));
        mArtifactShow = Kit.Part<ArtifactInfoShow>(window.Object, window.Content, show => show.Side = 220);
    }

    protected override void ShowData()
    {
        var artifact = mArtifact!;
        window!.Says(artifact.rollCount > 1 ? Localization.ID.UPGRADE : Localization.ID.P_TITLE_ROLL_ARTIFACT);
        mArtifactShow.SetInfo(artifact.GetName(), artifact.rarity, ArtifactTexts.LinesOf(artifact.getAttributes()), ArtifactTexts.PowerOf(artifact), artifact.GetIcon());
        mArtifactShow.Reveal();
    }

    protected override void AfterShowing()
    {
        base.AfterShowing();
        UIFXManager.instance?.PlayStarFX(mArtifactShow.GetIconTransform());
    }
}
