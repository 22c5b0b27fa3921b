namespace Varrow.Rules;

/// <summary>A row of the sheet "Attributes": what an attribute is called where the language file has no word for it.</summary>
public sealed class AttributeDefinition
{
    public int id { get; init; }
    public string name { get; init; } = "";

    /// <summary>Bonus line; {0} receives the signed value.</summary>
    public string shortDesc { get; init; } = "";
}
