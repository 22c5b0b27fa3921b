namespace Varrow.Rules;

/// <summary>A row of the sheet "Enemies".</summary>
public sealed class EnemyDataHelper
{
    public int ID { get; init; }
    public string Name { get; init; } = "";

    /// <summary><see cref="IDs.E_TYPE_NORMAL"/> or <see cref="IDs.E_TYPE_BOSS"/>.</summary>
    public int Type { get; init; }

    /// <summary>Base values; only id and value of each count.</summary>
    public List<AttributeParse> Attributes { get; init; } = [];
}
