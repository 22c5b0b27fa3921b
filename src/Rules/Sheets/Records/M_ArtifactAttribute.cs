namespace Varrow.Rules;

/// <summary>A row of the sheet "MythicalAttributes". All rows of one <see cref="mythArtifactId"/> are one artifact.</summary>
public sealed class M_ArtifactAttribute : ArtifactAttribute
{
    public int mythArtifactId { get; init; }

    /// <summary>After the first roll.</summary>
    public float baseValue { get; init; }

    /// <summary>Added by each further roll.</summary>
    public float upgradeValue { get; init; }
    public float upgradeCost { get; init; }

    /// <summary>It never gets less than it was before.</summary>
    public float ValueAfter(int pRolls, float pBefore)
    {
        var value = Math.Max(baseValue + upgradeValue * (pRolls - 1), pBefore);
        return maximumValue > 0 ? Math.Min(value, maximumValue) : value;
    }
}
