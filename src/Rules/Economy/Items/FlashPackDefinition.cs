namespace Varrow.Rules;

/// <summary>A row of the sheet "FlashPacks".</summary>
public sealed class FlashPackDefinition : PackDefinition
{
    /// <summary>One pack of each slot is on offer at a time.</summary>
    public int slot { get; init; }

    /// <summary>Not used: the packs of a slot are equally likely.</summary>
    public int rate { get; init; }
}
