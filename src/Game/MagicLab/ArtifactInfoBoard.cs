/*
 * Builds a board with name and attributes beside rarity, power and a priced button. setData stores
 * the artifact and refreshes, and ShowData writes the texts and fits the height to them. A click
 * on the button only passes the current artifact to onRoll, so the owner decides what a roll
 * means.
 */
namespace Varrow.Game;

/// <summary>Tells what an artifact gives, and offers another roll.</summary>
public sealed class ArtifactInfoBoard : ListBoard
{
    private const float Width = 1172, Height = 160, UsualHeight = 72;

    private Label mTxtName = null!, mTxtRarity = null!, mTxtDescription = null!, mTxtPower = null!;
    private ArtifactData? mArtifact;

    public BuyButtonTMP BtnReroll { get; private set; } = null!;

    /// <summary>Asked to roll once more.</summary>
    public Action<ArtifactData>? onRoll { get; set; }

    /// <summary>
    /// ShowData and the button's handler use mArtifact without a null check, so setData has to come
    /// before either.
    /// </summary>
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
        var marks = new Column(parts.Last(170).Inset(0, 12), 12);
        mTxtRarity = Kit.Pill(Kit.Line(root, marks.Next(38), 0, Align.Center), 0, 0, "");
        var power = Kit.Line(root, marks.Next(48), 6, Align.Center);
        Kit.Icon(power, new Spot(0, 0, 48, 48), "icon_star");
        mTxtPower = Kit.Words(power, new Spot(0, 0, 0, 48), "", 36);

        var texts = new Column(parts.Rest, 6);
        mTxtName = Kit.Words(root, texts.Next(46), "", 34);
        mTxtDescription = Kit.Paragraph(root, texts.Next(UsualHeight), "", 27);
        mTxtDescription.Shrinks = false;
    }

    protected override void ShowData()
    {
        var artifact = mArtifact!;
        mTxtName.Text = artifact.GetName().ToUpperInvariant();
        mTxtRarity.ShowRarity(artifact.rarity);
        mTxtPower.Text = ArtifactTexts.PowerOf(artifact);
        mTxtDescription.Text = ArtifactTexts.LinesOf(artifact.getAttributes());
        // Measured after the text is set, since the height follows from it. Text 100 high makes
        // the board 160 + 28 = 188; text of 72 or less leaves it at 160.
        SetHeight(Height + Math.Max(0, mTxtDescription.TextSize.Y - UsualHeight));
        // The same button serves both kinds: for a mythical artifact it reads as an upgrade,
        // otherwise as another roll.
        BtnReroll.Says(artifact.IsMyth() ? Localization.ID.UPGRADE : Localization.ID.REROLL);
        BtnReroll.SetPrice(ArtifactTexts.PriceOf(artifact.GetRollCost()), artifact.CanRoll());
    }
}
