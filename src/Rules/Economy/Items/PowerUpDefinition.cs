namespace Varrow.Rules;

/// <summary>A row of the sheet "PowerUps".</summary>
public sealed class PowerUpDefinition : ConsumableItemDefinition
{
    /// <summary>The mode whose battle offers it.</summary>
    public int gameMode { get; init; }
}
