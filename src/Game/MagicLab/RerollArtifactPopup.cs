namespace Varrow.Game;

/// <summary>The old artifact or the new one? Only the player's own click gives the old one away. However else the popup closes, the ticked side stays.</summary>
public sealed class RerollArtifactPopup : MyVarrowBasePanel
{
    /// <summary>For so long after a good find nobody can roll it away: he may not have seen it yet.</summary>
    private const float SecondsForGoodFind = 1.5f;

    public static readonly PanelTemplate<RerollArtifactPopup> Template = new("RerollArtifactPopup");

    private ArtifactChoice mOldArtifact = null!, mNewArtifact = null!;
    private ArtifactData? mArtifact;

    /// <summary>Null when the roll has found nothing that could still grow.</summary>
    private ArtifactData.RollResult? mRollResult;

    /// <summary>Never without a <see cref="mRollResult"/>.</summary>
    private bool mSelectNew;

    /// <summary>Runs while REROLL is grey after a good find.</summary>
    private DelayedCall? rest;

    public BuyButtonTMP BtnReroll { get; private set; } = null!;
    public ExtButton BtnKeep { get; private set; } = null!;
    public ExtButton BtnTake { get; private set; } = null!;

    /// <summary>It leaves as it was clicked: the choice is settled then.</summary>
    protected override bool HasData => mArtifact != null && StaysShown;

    private bool IsGoodFind => mRollResult?.newRarity >= Math.Max(IDs.RARITY_RARE, mArtifact!.rarity);

    /// <summary>Rolls at once, unless an earlier roll still waits for its answer.</summary>
    public void Init(ArtifactData artifact)
    {
        (mArtifact, mRollResult) = (artifact, artifact.openRoll);
        if (mRollResult == null) Reroll();
        else ShowNew();
    }

    /// <summary>A side is settled before the next roll: that starts from what the player has kept.</summary>
    public void Reroll()
    {
        Settle();
        if (mArtifact!.Roll() is { newAttributes.Count: > 0 } found) mRollResult = found;
        ShowNew();
    }

    public void HightLight(bool isNew)
    {
        mSelectNew = isNew && mRollResult != null;
        Refresh();
    }

    protected override void Build()
    {
        onlyButtonsClose = true;
        window = Kit.Popup(Object, new Spot(0, -41, 1120, 840), hasClose: false).Says(Localization.ID.P_TITLE_REROLL_ARTIFACT);
        var root = window.Object;
        mOldArtifact = Kit.Part<ArtifactChoice>(root, new Spot(-262, 54, 500, 496));
        LocalizedLabel.Put(mOldArtifact.Name, Localization.ID.OLD);
        mOldArtifact.Button.Clicked += () => HightLight(false);
        mNewArtifact = Kit.Part<ArtifactChoice>(root, new Spot(262, 54, 500, 496));
        LocalizedLabel.Put(mNewArtifact.Name, Localization.ID.NEW);
        Kit.PaintPill(mNewArtifact.Name, "orange");
        mNewArtifact.Button.Clicked += () => HightLight(true);

        BtnKeep = Kit.Button(root, new Spot(-361, -310, 290, 104)).Says(Localization.ID.KEEP_OLD);
        BtnKeep.Clicked += () => Choose(false);
        BtnReroll = Kit.TwoLineButton(root, new Spot(0, -310, 400, 160), "", "iconBigHolyDrop", "", ButtonColor.Green);
        BtnReroll.Clicked += Reroll;
        BtnTake = Kit.Button(root, new Spot(361, -310, 290, 104)).Says(Localization.ID.TAKE_NEW);
        BtnTake.Clicked += () => Choose(true);
        // The old artifact is something to lose, too.
        BtnReroll.Costs = BtnTake.Costs = mNewArtifact.Button.Costs = true;
        Watch<CurrencyChangeEvent>();
    }

    protected override void ShowData()
    {
        var artifact = mArtifact!;
        var old = new ArtifactData.RollResult(artifact.rarity, artifact.qualityPower, artifact.getAttributes());
        var found = mRollResult ?? old;
        mOldArtifact.Show(old, null, !mSelectNew);
        mNewArtifact.Show(found, old, mSelectNew);
        BtnTake.enabledExt = mRollResult != null;
        // The chosen side is settled before the next roll, and that costs by its power.
        var price = artifact.GetNormalRollCost(mSelectNew ? found.newQP : old.newQP);
        var isResting = rest is { IsOver: false };
        BtnReroll.Says(mSelectNew ? Localization.ID.REROLL_NEW : Localization.ID.REROLL_OLD);
        BtnReroll.SetPrice(ArtifactTexts.PriceOf(price), !isResting && GameData.getInstance().currencyGroup.canPayHoly(price));
    }

    protected override void BeforeHiding()
    {
        base.BeforeHiding();
        Settle();
    }

    private void ShowNew()
    {
        rest?.Cancel();
        rest = IsGoodFind ? World.Delayed.After(SecondsForGoodFind, Refresh, unscaled: true) : null;
        Refresh();
        mNewArtifact.Flip();
        BtnTake.RestUntilSeen();
    }

    private void Choose(bool isNew)
    {
        HightLight(isNew);
        Close();
    }

    private void Settle()
    {
        if (mSelectNew) mArtifact?.ApplyRollResult(mRollResult);
        else mArtifact?.LeaveRollResult();
        (mRollResult, mSelectNew) = (null, false);
    }
}
