namespace Varrow.Game;

/// <summary>The old artifact or the new one? Whatever way the popup closes, the chosen side stays.</summary>
public sealed class RerollArtifactPopup : MyVarrowBasePanel
{
    public static readonly PanelTemplate<RerollArtifactPopup> Template = new("RerollArtifactPopup");

    private ArtifactChoice mOldArtifact = null!, mNewArtifact = null!;
    private ArtifactData? mArtifact;

    /// <summary>Null when the roll has found nothing that could still grow.</summary>
    private ArtifactData.RollResult? mRollResult;
    private bool mSelectNew;

    private bool TakesNew => mSelectNew && mRollResult != null;

    public BuyButtonTMP BtnReroll { get; private set; } = null!;
    public ExtButton BtnConfirm { get; private set; } = null!;

    /// <summary>It leaves as it was clicked: the choice is settled then.</summary>
    protected override bool HasData => mArtifact != null && StaysShown;

    /// <summary>Rolls at once, unless an earlier roll still waits for its answer.</summary>
    public void Init(ArtifactData artifact)
    {
        (mArtifact, mRollResult) = (artifact, artifact.openRoll);
        if (mRollResult == null) Reroll();
        else HightLight(!IsBetterKept());
    }

    /// <summary>A side is settled before the next roll: that starts from what the player has kept.</summary>
    public void Reroll()
    {
        Settle();
        if (mArtifact!.Roll() is { newAttributes.Count: > 0 } found) mRollResult = found;
        HightLight(!IsBetterKept());
        mNewArtifact.Flip();
    }

    public void HightLight(bool isNew)
    {
        mSelectNew = isNew;
        Refresh();
    }

    protected override void Build()
    {
        onlyButtonsClose = true;
        window = Kit.Popup(Object, new Spot(0, -16, 1120, 790)).Says(Localization.ID.P_TITLE_REROLL_ARTIFACT);
        var root = window.Object;
        mOldArtifact = Kit.Part<ArtifactChoice>(root, new Spot(-262, 54, 500, 496));
        LocalizedLabel.Put(mOldArtifact.Name, Localization.ID.OLD);
        mOldArtifact.Button.Clicked += () => HightLight(false);
        mNewArtifact = Kit.Part<ArtifactChoice>(root, new Spot(262, 54, 500, 496));
        LocalizedLabel.Put(mNewArtifact.Name, Localization.ID.NEW);
        Kit.PaintPill(mNewArtifact.Name, "orange");
        mNewArtifact.Button.Clicked += () => HightLight(true);
        BtnReroll = Captions.PriceButton(root, new Spot(-267, -284, 470, 104), Localization.ID.REROLL, "iconBigHolyDrop");
        BtnReroll.Clicked += Reroll;
        BtnConfirm = Kit.Button(root, new Spot(267, -284, 470, 104));
        BtnConfirm.Clicked += Close;
        Watch<CurrencyChangeEvent>();
    }

    protected override void ShowData()
    {
        var artifact = mArtifact!;
        var old = new ArtifactData.RollResult(artifact.rarity, artifact.qualityPower, artifact.getAttributes());
        var found = mRollResult ?? old;
        mOldArtifact.Show(old, null, !mSelectNew);
        mNewArtifact.Show(found, old, mSelectNew);
        BtnConfirm.Says(TakesNew ? Localization.ID.TAKE_NEW : Localization.ID.KEEP_OLD);
        // The chosen side is settled before the next roll, and that costs by its power.
        var price = artifact.GetNormalRollCost(mSelectNew ? found.newQP : old.newQP);
        BtnReroll.SetPrice(ArtifactTexts.PriceOf(price), GameData.getInstance().currencyGroup.canPayHoly(price));
    }

    protected override void BeforeHiding()
    {
        base.BeforeHiding();
        Settle();
    }

    /// <summary>More stars are no gain when the new artifact is less rare, or skips no waves any more: only the player's own click gives such an old one away.</summary>
    private bool IsBetterKept() => mRollResult is { } found && (found.newRarity < mArtifact!.rarity || (mArtifact.SkipsWaves && !found.SkipsWaves));

    private void Settle()
    {
        if (TakesNew) mArtifact?.ApplyRollResult(mRollResult);
        else mArtifact?.LeaveRollResult();
        mRollResult = null;
    }
}
