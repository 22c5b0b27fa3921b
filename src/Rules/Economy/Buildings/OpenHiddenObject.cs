namespace Varrow.Rules;

/// <summary>The player found the gift that was hidden at a building.</summary>
public sealed class OpenHiddenObject(int pBuildingId) : GameEvent
{
    public readonly int buildingId = pBuildingId;
}
