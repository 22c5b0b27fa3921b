namespace Varrow.AutoPlay;

/// <summary>Holy drops become artifacts: the cheapest roll first, and mythical ones when the others are full. Of each roll the better artifact stays.</summary>
public sealed class Laboratory(Ledger ledger) : Place(ledger)
{
    /// <summary>Closer to the highest quality there is little to win. From below, the next one is always much larger.</summary>
    private const float NearlyFull = 0.78f;

    /// <summary>Once the purse has held more drops than this, the player can save for a mythical artifact.</summary>
    private const int EnoughForMyths = 25_000;

    /// <summary>From this quality on any much larger artifact is welcome, whatever it helps: it leads to better ones.</summary>
    private const float Small = 2000, MuchLarger = 1.2f;

    private BigNumberAlpha most;

    private static ArtifactGroup Artifacts => Data.artifactGroup;

    /// <summary>What must come in for another roll. Nobody waits for the price of a mythical artifact: several journeys pay it.</summary>
    public static float CheapestRoll => FindSmall()?.GetRollCost() ?? 0;

    /// <summary>One more roll of each normal artifact.</summary>
    public static float PriceOfAll => Artifacts.GetNormalArtifacts(true).Sum(slot => slot.GetRollCost());

    public override void Look(Visit visit)
    {
        if (!Data.buildingGroup.magicLabData.IsUnlocked()) return;
        while (Ledger.Book("artifact slots", () => Artifacts.BuySlot(false)) != null) visit.Started++;
        if (Ledger.Book("mythical slots", () => Artifacts.BuySlot(true)) != null) visit.Started++;
        most = BigNumberAlpha.Max(most, Purse.GetValue(IDs.CURRENCY_HOLYDROP));
        while (FindNext() is { } slot && slot.CanRoll())
        {
            Roll(slot);
            visit.Started++;
        }
    }

    private ArtifactData? FindNext() => (most > EnoughForMyths ? Artifacts.GetFirstLockedSlot(true) : null)
        ?? FindSmall() ?? Cheapest(Artifacts.GetMythArtifacts(true)) ?? Cheapest(Artifacts.GetNormalArtifacts(true).Where(slot => !slot.SkipsWaves));

    /// <summary>An empty slot, or an artifact that can still grow.</summary>
    private static ArtifactData? FindSmall() =>
        Cheapest(Artifacts.GetNormalArtifacts(false).Where(slot => slot == Artifacts.GetFirstLockedSlot(false) || slot.IsUnlock() && !slot.SkipsWaves && slot.qualityPower < Artifacts.GetQPCap() * NearlyFull));

    private static ArtifactData? Cheapest(IEnumerable<ArtifactData> slots) => slots.MinBy(slot => slot.GetRollCost());

    private void Roll(ArtifactData slot)
    {
        var (isNew, before) = (!slot.IsUnlock(), slot.qualityPower);
        if (Ledger.Book("artifacts", slot.Roll) is not { } result) throw new InvalidOperationException("A roll that could be paid gave nothing.");
        var grows = before > Small && result.newQP > before * MuchLarger;
        if (isNew || slot.IsMyth() || grows || Worth(slot, result.newAttributes, result.newQP) > Worth(slot, slot.getAttributes(), before)) slot.ApplyRollResult(result);
        else slot.LeaveRollResult();
    }

    /// <summary>Of all artifacts, with these attributes in one slot.</summary>
    public static double Worth(ArtifactData slot, List<Varrow.Rules.Attribute> attributes, float quality)
    {
        var all = Artifacts.GetNormalArtifacts(true).Where(other => other != slot).SelectMany(other => other.getAttributes()).Concat(attributes).ToLookup(attribute => attribute.id, attribute => attribute.value);
        var some = Sum(IDs.ATT_ARTIFACT_MELEE_DAMAGE) + Sum(IDs.ATT_ARTIFACT_RANGED_DAMAGE) + Sum(IDs.ATT_ARTIFACT_PHYSICAL_DAMAGE) + Sum(IDs.ATT_ARTIFACT_MAGICAL_DAMAGE);
        return Math.Log(100 + Sum(IDs.ATT_ARTIFACT_ATTACK_PERCENTAGE) + Sum(IDs.ATT_ARTIFACT_HERO_DAMAGE) + some / 2)
            + 0.4 * Math.Log(100 + Sum(IDs.ATT_ARTIFACT_KING_DAMAGE))
            + 0.8 * Math.Log(100 + Sum(IDs.ATT_ARTIFACT_GOLD_PERCENTAGE)) + 0.4 * Math.Log(100 + Sum(IDs.ATT_ARTIFACT_HP_PERCENTAGE))
            + 0.3 * Sum(IDs.ATT_ARTIFACT_PRESTIGE_REWARD) / 100 + 0.5 * Math.Log(100 + Artifacts.GetTotalQP() - slot.qualityPower + quality);

        float Sum(int id) => all[id].Sum();
    }
}
