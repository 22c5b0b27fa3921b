namespace Varrow.Rules;

/// <summary>A row of the sheet "Seasons": an event that comes every year.</summary>
public sealed class SeasonDefinition
{
    /// <summary>One of the EVENT_ ids.</summary>
    public int eventId { get; init; }

    /// <summary>0: the day counts from Easter Sunday.</summary>
    public int month { get; init; }
    public int day { get; init; }

    /// <summary>How many days it lasts.</summary>
    public int days { get; init; }
}
