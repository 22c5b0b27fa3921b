namespace Varrow.Rules;

/// <summary>An attribute as a sheet gives it. Which fields count depends on the sheet.</summary>
public sealed class AttributeParse
{
    public int id { get; init; }
    public float value { get; init; }
    public float[]? values { get; init; }
    public string valueString { get; init; } = "";

    /// <summary>Level from which it counts.</summary>
    public int unlock { get; init; }

    /// <summary>Added per level above the unlock level.</summary>
    public float increase { get; init; }

    /// <summary>Cap on the added part; 0 for none.</summary>
    public float max { get; init; }
}
