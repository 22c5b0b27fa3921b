namespace Varrow.Game;

/// <summary>The slots of one kind, row by row. Below the row of the chosen artifact a board opens; a second click closes it.</summary>
public sealed class ArtifactGrid : DataView
{
    private const string Egg = "artifact_group_6";

    /// <summary>So many large slots fit side by side. They are large while all are empty.</summary>
    private const int MostLarge = 4;

    private Rows<ArtifactRow> mArtifactRows = null!;
    private NoteView mTxtRequirement = null!;

    /// <summary>What the empty page says, its sign, and the mythical artifact that waits for a better lab.</summary>
    private SceneObject purpose = null!, watermark = null!, egg = null!;
    private ArtifactData? mSelectedAtf;

    public bool IsMyth { get; set; }
    public ArtifactInfoBoard InfoBoard { get; private set; } = null!;

    /// <summary>Asked to fill an empty slot.</summary>
    public Action<ArtifactData>? onRoll { get; set; }

    /// <summary>The slot that is filled next; -1 when all are.</summary>
    public int firstLockSlotId => Artifacts.GetFirstLockedSlot(IsMyth)?.getId() ?? -1;

    private static ArtifactGroup Artifacts => GameData.getInstance().artifactGroup;

    /// <summary>The player's own slots.</summary>
    private List<ArtifactData> Owned => IsMyth ? Artifacts.GetMythArtifacts(false) : Artifacts.GetNormalArtifacts(false);

    public IEnumerable<ArtifactSlotDisplay> GetSlots() => mArtifactRows.Shown.SelectMany(row => row.artifactSlots).Where(slot => slot.Object.IsActive);

    public void ShowInfo(ArtifactData artifact)
    {
        mSelectedAtf = artifact == mSelectedAtf ? null : artifact;
        Refresh();
    }

    public bool IsSelected(ArtifactData? artifact) => artifact != null && artifact == mSelectedAtf;

    /// <summary>The purse tells everybody.</summary>
    public void BuyNewSlot() => Artifacts.BuySlot(IsMyth);

    protected override void Build()
    {
        var page = Object.Rect!.Size;
        watermark = Kit.Watermark(Object, new Spot(440, -214, 250, 250), IsMyth ? Egg : "icon_potion");
        // Below the last row there is room for both prices of a mythical slot.
        var margins = IsMyth ? new Margins(0, 40, 0, 70) : new Margins(0, 26);
        mArtifactRows = Kit.Rows(Object, new Spot(0, 0, page.X - 40, page.Y - 24), IsMyth ? ArtifactRow.Mythical : ArtifactRow.Normal, IsMyth ? 60 : 26, margins);
        InfoBoard = Kit.Part<ArtifactInfoBoard>(mArtifactRows.List.Content!.Object, new Spot(0, 0, 0, 0));
        egg = Kit.Icon(Object, new Spot(0, 110, 260, 260), Egg).Object;
        egg.Get<Image>()!.Alpha = 0.5f;
        mTxtRequirement = Kit.Note(Object, new Spot(0, -90, 640, 120));
        mTxtRequirement.Lines.Size = 32;
        purpose = Kit.Paragraph(Object, new Spot(0, -212, 860, 180), "", 38, Align.Center).Says(IsMyth ? Localization.ID.MYTH_ABOUT : Localization.ID.TUT_ARTIFACT_1).Object;
    }

    protected override void ShowData()
    {
        var all = FindSlots().ToList();
        var (isLocked, isNew) = (all.Count == 0, all.Count > 0 && !all.Exists(slot => slot.Data?.IsUnlock() == true));
        mTxtRequirement.Text = isLocked ? GetRequirement() : "";
        egg.SetActive(isLocked);
        purpose.SetActive(isNew);
        mArtifactRows.Show(all.Chunk(IsMyth ? ArtifactRow.MythicalCapacity : ArtifactRow.NormalCapacity), (row, slots, _) =>
        {
            row.setData(this, slots);
            row.Enlarge(isNew && all.Count <= MostLarge);
        });
        watermark.SetActive(mArtifactRows.Count == 1 && !isNew);
        foreach (var row in mArtifactRows.Shown)
        {
            if (row.artifactSlots.Find(slot => slot.Object.IsActive && IsSelected(slot.data)) is not { } chosen) continue;
            InfoBoard.setData(chosen.data!);
            InfoBoard.OpenBelow(row.Object, chosen.Object.Rect!.AnchoredPosition.X);
            return;
        }
        InfoBoard.Close();
    }

    /// <summary>When nothing is left to fill, the drops are for another roll, and its button is in sight.</summary>
    protected override void OnEnable()
    {
        if (firstLockSlotId < 0) mSelectedAtf = FindToReroll();
        base.OnEnable();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        mSelectedAtf = null;
    }

    /// <summary>The weakest, if the drops pay for it.</summary>
    private ArtifactData? FindToReroll() =>
        Owned.Where(static artifact => !artifact.SkipsWaves).MinBy(static artifact => artifact.GetRollCost()) is { } weakest && weakest.CanRoll() ? weakest : null;

    /// <summary>The player's own, then those that the lab has room for. One of these is for sale.</summary>
    private IEnumerable<(ArtifactData? Data, bool IsForSale)> FindSlots()
    {
        var owned = Owned;
        var lab = GameData.getInstance().buildingGroup.magicLabData;
        var room = IsMyth ? lab.GetMaxMythSlot() : lab.GetMaxNormalSlot();
        foreach (var slot in owned) yield return (slot, false);
        for (var i = owned.Count; i < room; i++) yield return (null, i == owned.Count && !Artifacts.IsMaxSlot(IsMyth));
    }

    /// <summary>The rank at which the lab has room for the first of them.</summary>
    private string GetRequirement()
    {
        var rank = GameData.getInstance().buildingGroup.magicLabData.GetRankOfFirstSlot(IsMyth);
        var lab = Utils.formatString(Localization.Get(Localization.ID.NAME_LEVEL_SHORT), Localization.Get(Localization.ID.P_TITLE_MAGIC_ROOM), rank);
        return Localization.Get(Localization.REQUIREMENT) + "\n" + lab;
    }
}
