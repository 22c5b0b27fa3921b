namespace Varrow.Rules;

/// <summary>The blacksmith has crafted a gear piece.</summary>
public sealed class EquipmentCraftedEvent(BuildingBlacksmithData.CraftResult pResult) : GameEvent
{
    public readonly BuildingBlacksmithData.CraftResult result = pResult;
}
