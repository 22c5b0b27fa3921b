namespace Varrow.Rules;

/// <summary>A row of the sheet "Wave".</summary>
public sealed class WaveInfo
{
    public int ID { get; init; }

    /// <summary>Enemies of each kind, divided by commas; the last number is spread at random.</summary>
    public string Units { get; init; } = "";

    /// <summary>Weight of the row.</summary>
    public int Chance { get; init; }

    public int[] quantityPerType { get; private set; } = [];

    public void init() => quantityPerType = ParserUtils.toIntArray(Units, ',');
}
