namespace Varrow.Rules;

/// <summary>Gear was broken up. Place by place the lists tell of one stack.</summary>
public sealed class EquipmentBrokenEvent(List<int> pGearIds, List<int> pGearRarities, List<int> pBreakNumbers) : GameEvent
{
    public readonly List<int> gearIds = pGearIds;
    public readonly List<int> gearRarities = pGearRarities;
    public readonly List<int> breakNumbers = pBreakNumbers;
}
