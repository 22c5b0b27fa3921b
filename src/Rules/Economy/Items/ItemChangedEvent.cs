namespace Varrow.Rules;

/// <summary>The player has more or fewer of a thing, or comes closer to a free one.</summary>
public sealed class ItemChangedEvent(ConsumableItemData pItem) : GameEvent
{
    public readonly ConsumableItemData item = pItem;
}
