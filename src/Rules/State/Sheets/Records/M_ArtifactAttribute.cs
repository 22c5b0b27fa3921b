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
}
