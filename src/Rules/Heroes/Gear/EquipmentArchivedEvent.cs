namespace Varrow.Rules;

/// <summary>The player has gained copies of a gear piece.</summary>
public sealed class EquipmentArchivedEvent(int pId, int pRarity, int pNumber) : GameEvent
{
    public readonly int id = pId;
    public readonly int number = pNumber;
    public readonly int rarity = pRarity;
}
