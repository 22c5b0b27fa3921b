namespace Varrow.Rules;

/// <summary>Comes after the <see cref="BuildingRankUpEvent"/> of its first rank.</summary>
public sealed class BuildingUnlockedEvent(int pId) : GameEvent
{
    public readonly int id = pId;
}
