namespace Varrow.Rules;

// Prices and draws. A roll is paid and counted at once; the artifact changes only when the result is applied.
public sealed partial class ArtifactData
{
    private const float RollSpread = 0.05f;
    private const float RerollGrowth = 1.5f;
    private const float RerollCost = 0.5f;
    private const float RerollCostGrowth = 1.25f;

    /// <summary>Holy drops, in whole ones.</summary>
    public float GetRollCost() => IsMyth() ? GetMythRollCost() : GetNormalRollCost(qualityPower);

    public float GetMythRollCost() =>
        IsUnlock() ? Constants.ARTIFACT_MYTH_UPGRADE_COST + Constants.ARTIFACT_MYTH_UPGRADE_COST_PER_LEVEL * rollCount : Constants.ARTIFACT_MYTH_ROLL_COST;

    /// <summary>A filled slot costs by its quality power, an empty one by the number of filled ones.</summary>
    public float GetNormalRollCost(float pQP)
    {
        if (IsUnlock())
            return MathF.Round(pQP * RerollCost * MathF.Pow(RerollCostGrowth, Math.Max(0, pQP - Constants.QP_MILESTONE) / Constants.QP_GROWSTEP));
        var filled = artifacts.CountUsedSlot(false);
        return filled switch
        {
            0 => Constants.ARTIFACT_ROLL_COST,
            <= 10 => 100f * filled,
            <= 19 => 1000f * filled - 9000,
            <= 29 => 10000f * filled - 190000,
            _ => 100000f * filled - 2900000,
        };
    }

    public bool CanRoll() => GameData.getInstance().currencyGroup.canPayHoly(GetRollCost());

    /// <summary>Null when it cannot be paid, or when there is no mythical artifact left.</summary>
    public RollResult? Roll()
    {
        var result = IsMyth() ? RollMythcal(-1) : RollNormal(getForcedAttributes());
        if (result != null) mOpenRoll.Set(result);
        return result;
    }

    private RollResult? RollNormal(List<int> pForced) => RollNormal(Math.Min(pForced.Count - 1, IDs.RARITY_LEGENDARY), pForced);

    /// <summary>A new artifact of a normal slot, with one attribute of each rarity up to its own.</summary>
    /// <param name="pTargetRarity">-1 draws one.</param>
    /// <param name="pPreSelectedAtts">Attributes to be given instead of drawn ones.</param>
    private RollResult? RollNormal(int pTargetRarity, List<int> pPreSelectedAtts)
    {
        var price = GetRollCost();
        if (!GameData.getInstance().currencyGroup.payHoly(price)) return null;

        var rarities = GameData.getInstance().rarities.GetRaritiesExceptMythical();
        if (pTargetRarity == IDs.RARITY_NULL)
            pTargetRarity = rarities[LogicGeneral.CalcRandomWithChances([.. rarities.Select(rarity => (float)rarity.rollArtifactChance)])].id;
        var bonus = rarities.Find(rarity => rarity.id == pTargetRarity)?.qualityPowerBonus ?? 0;

        var luck = World.Current.Random.Float(1 - RollSpread, 1 + RollSpread);
        var quality = luck * (IsUnlock() ? qualityPower * RerollGrowth : price) * (1 + Math.Max(bonus, 0) / 100f);
        if (quality > artifacts.GetQPCap()) quality = luck * artifacts.GetQPCap();
        var share = quality / (pTargetRarity + 1);

        var attributes = new List<Attribute>();
        if (pPreSelectedAtts.Count > 0)
            foreach (var id in pPreSelectedAtts) take(GenerateAttributeWithAtt(id, share, attributes, []));
        else
            foreach (var rarity in rarities)
                if (rarity.id <= pTargetRarity) take(GenerateAttribute(rarity.id, share, attributes, []));
        AddRollCount();
        return new RollResult(pTargetRarity, quality, attributes);

        void take(Attribute? drawn)
        {
            if (drawn != null) attributes.Add(drawn);
        }
    }

    /// <summary>Draws an attribute that the artifact does not have yet; from a lower rarity when this one gives nothing more.</summary>
    /// <param name="pRarity">-1 for all rarities together.</param>
    /// <param name="pIgnoreList">Attributes found to be at their maximum.</param>
    private static Attribute? GenerateAttribute(int pRarity, float pQPValue, List<Attribute> pSelectedList, List<int> pIgnoreList)
    {
        do
        {
            var pool = artifacts.GetRollableN_Attributes(pRarity);
            pool.RemoveAll(row => pIgnoreList.Contains(row.attId) || ContainAtt(pSelectedList, row.attId));
            while (pool.Random(out var index) is { } row)
            {
                var value = valueFor(row, pQPValue);
                if (row.maximumValue <= 0 || value >= 1) return new Attribute(row.attId, value);
                pIgnoreList.Add(row.attId);
                pool.RemoveAt(index);
            }
        }
        while (--pRarity >= IDs.RARITY_COMMON);
        return null;
    }

    /// <summary>Gives this attribute, or draws one instead when it is at its maximum.</summary>
    private static Attribute? GenerateAttributeWithAtt(int pAttId, float pQPValue, List<Attribute> pSelectedList, List<int> pIgnoreList)
    {
        if (artifacts.GetN_ArtifactAttribute(pAttId) is not { } row) return null;
        var value = valueFor(row, pQPValue);
        if (row.maximumValue <= 0 || value > 1) return new Attribute(pAttId, value);
        if (value is > 0 and < 1)
        {
            Debug.Log("Ignore " + NumberText.Of(pAttId));
            pIgnoreList.Add(pAttId);
            return GenerateAttribute(row.rarity, pQPValue, pSelectedList, pIgnoreList);
        }
        return row.rarity > IDs.RARITY_COMMON ? GenerateAttribute(row.rarity - 1, pQPValue, pSelectedList, pIgnoreList) : null;
    }

    /// <summary>What the quality power buys, within what the maximum over all artifacts leaves.</summary>
    private static float valueFor(N_ArtfiactAttribute pRow, float pQPValue)
    {
        var value = pQPValue / pRow.cost;
        return pRow.maximumValue <= 0 ? value : Math.Min(value, pRow.maximumValue - artifacts.GetTotalN_AttributeValue(pRow.attId));
    }

    private static bool ContainAtt(List<Attribute> pList, int pId) => pList.Exists(attribute => attribute.id == pId);

    /// <summary>The first roll gives an artifact that no other slot holds; every further one strengthens it.</summary>
    /// <param name="pGroup">Which one; -1 for any.</param>
    private RollResult? RollMythcal(int pGroup)
    {
        var candidates = IsUnlock() ? [] : artifacts.GetFreeM_Attributes();
        if (!IsUnlock() && candidates.Count == 0) return null;
        if (!GameData.getInstance().currencyGroup.payHoly(GetRollCost())) return null;

        AddRollCount();
        var chosen = mythicalId ?? (pGroup != -1 ? pGroup : candidates.Select(row => row.mythArtifactId).Distinct().ToList().Random(out _));
        return new RollResult(IDs.RARITY_MYTHICAL, 0, growMythical(chosen));
    }

    /// <summary>Which mythical artifact the slot holds.</summary>
    private int? mythicalId => artifacts.GetM_ArtifactAttribute(mAttributeIds.getValueAt(0))?.mythArtifactId;

    /// <summary>What all its rolls have made of it.</summary>
    private List<Attribute> growMythical(int pId) =>
        artifacts.GetM_Attributes(pId).ConvertAll(row => new Attribute(row.attId, row.ValueAfter(rollCount, GetAttributeValue(row.attId, false))));

    /// <summary>The very first rolls are the same for every player, so that they are good ones.</summary>
    private List<int> getForcedAttributes()
    {
        Func<StarterArtifact, bool>? list = (getId(), rollCount) switch
        {
            (0, 0) => row => row.firstRoll,
            (0, 1) => row => row.firstReroll,
            (1, 0) => row => row.secondRoll,
            _ => null,
        };
        return list == null ? [] : [.. artifacts.GetStarterArtifacts().Where(list).Select(row => row.attId)];
    }

    private void AddRollCount()
    {
        mRollCount.addValue(1);
        TGame.raiseEvent(new RollArtifactEvent(IsMyth()));
    }
}
