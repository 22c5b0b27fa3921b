namespace Varrow.Rules;

/// <summary>A building that must have a rank before another can grow.</summary>
public sealed record BuildingRequirement(BuildingData building, int levelRequired)
{
    public bool IsMet => building.rank >= levelRequired;
}
