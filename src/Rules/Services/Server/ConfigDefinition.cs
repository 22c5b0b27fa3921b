namespace Varrow.Rules;

/// <summary>One entry of the server's configuration.</summary>
public sealed record ConfigDefinition
{
    public string key { get; init; } = "";
    public string value1 { get; init; } = "";
    public string value2 { get; init; } = "";
    public string valueType { get; init; } = "";
}
