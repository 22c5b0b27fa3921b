namespace Varrow.Game;

/// <summary>Tells what an artifact gives, and offers another roll.</summary>
public sealed class ArtifactInfoBoard : ListBoard
{
    private const float Width = 1172, Height = 160, LineHeight = 36;
    private const int UsualLines = 2;

    private Label mTxtName = null!, mTxtRarity = null!, mTxtDescription = null!, mTxtPower = null!;
    private ArtifactData? mArtifact;

    public BuyButtonTMP BtnReroll { get; private set; } = null!;

    /// <summary>Asked to roll once more.</summary>
    public Action<ArtifactData>? onRoll { get; set; }

    protected override bool HasData => mArtifact != null;

    public void setData(ArtifactData artifact)
    {
        mArtifact = artifact;
        Refresh();
    }

    protected override void Build()
    {
        var root = MakeBoard(Width, Height);
        var parts = new Row(new Spot(0, 0, Width, Height).Inset(24, 14), 16);
        BtnReroll = Captions.PriceButton(root, parts.Last(396) with { Height = 88 }, Localization.ID.REROLL, "iconBigHolyDrop");
        BtnReroll.Clicked += () => onRoll?.Invoke(mArtifact!);
        var power = new Row(parts.Last(150), 6);
        Kit.Icon(root, power.Next(48), "icon_star");
        mTxtPower = Kit.Words(root, power.Rest, "", 36);

        var texts = new Column(parts.Rest, 6);
        var head = Kit.Line(root, texts.Next(46), 14);
        mTxtName = Kit.Words(head, new Spot(0, 0, 0, 46), "", 34);
        mTxtRarity = Kit.Pill(head, 0, 0, "");
        mTxtDescription = Kit.Words(root, texts.Next(UsualLines * LineHeight), "", 27, Align.TopLeft);
        mTxtDescription.Shrinks = false;
    }

    protected override void ShowData()
    {
        var artifact = mArtifact!;
        mTxtName.Text = artifact.GetName().ToUpperInvariant();
        mTxtRarity.Text = GeneralSetting.instance.GetRarityName(artifact.rarity, true).ToUpperInvariant();
        mTxtPower.Text = ArtifactTexts.PowerOf(artifact);
        mTxtDescription.Text = ArtifactTexts.LinesOf(artifact.getAttributes());
        SetHeight(Height + LineHeight * Math.Max(0, artifact.getAttributes().Count - UsualLines));
        BtnReroll.Says(artifact.IsMyth() ? Localization.ID.UPGRADE : Localization.ID.REROLL);
        BtnReroll.SetPrice(Utils.formatUnit(artifact.GetRollCost(), 3), artifact.CanRoll());
    }
}
