namespace Varrow.Battle;

/// <summary>What tells the view of one unit from that of another. The rest comes from its figure.</summary>
/// <param name="Figure">The name of its drawing with its animations.</param>
public sealed record UnitLook(string Figure)
{
    /// <summary>Its projectiles: that of plain attacks first, then those of its skills. A unit without any hits at once, also from afar.</summary>
    public Template<ProjectileBulletController>[] Bullets { get; init; } = [];

    /// <summary>Adds an attack of its own kind to a unit that strikes at once.</summary>
    public Action<SceneObject>? Attack { get; init; }

    public bool HasSkills { get; init; }

    /// <summary>Draws a trail behind it when it does.</summary>
    public bool Leaps { get; init; }
    public float BarSize { get; init; } = 1;

    /// <summary>It pays out by itself when it bursts.</summary>
    public bool PaysByItself { get; init; }
}
