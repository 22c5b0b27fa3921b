namespace Varrow.Tests;

internal static class WornArtifact
{
    /// <summary>Fills the first slot of the magic lab. The purse is as it was.</summary>
    public static void WearArtifact(this GameData data, params (int Id, float Value)[] attributes)
    {
        var slot = data.artifactGroup.GetNormalArtifacts(false)[0];
        data.buildingGroup.magicLabData.rank = 1;
        data.currencyGroup.addHoly(slot.GetRollCost());
        slot.Roll();
        slot.ApplyRollResult(new ArtifactData.RollResult(IDs.RARITY_RARE, 100, [.. attributes.Select(a => new Attribute(a.Id, a.Value))]));
    }
}
