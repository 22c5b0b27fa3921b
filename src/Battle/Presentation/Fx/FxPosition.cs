using System.Numerics;

namespace Varrow.Battle;

/// <summary>Where an effect sits on a kind of unit.</summary>
/// <param name="heroId">The id of the hero, king or enemy.</param>
/// <param name="position">From the unit's feet, for a unit that looks to the right.</param>
public record FxPosition(int heroId, Vector2 position)
{
    /// <summary>For a unit that looks to the left.</summary>
    public Vector2 scale { get; init; } = Vector2.One;
}
