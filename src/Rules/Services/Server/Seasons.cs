namespace Varrow.Rules;

/// <summary>The dates of the yearly events, as a server would send them.</summary>
internal static class Seasons
{
    /// <summary>Of this year and of both beside it: some begin in one and end in the next.</summary>
    public static ConfigDefinition[] Around(int year)
    {
        var seasons = ParserUtils.readSheet<SeasonDefinition>("Data/Seasons");
        return [.. from y in Enumerable.Range(year - 1, 3) from season in seasons select DateOf(season, y)];
    }

    private static ConfigDefinition DateOf(SeasonDefinition season, int year)
    {
        var start = season.month == 0 ? EasterSunday(year).AddDays(season.day) : new DateTime(year, season.month, season.day);
        return new ConfigDefinition
        {
            key = $"{EventCalendar.NameOf(season.eventId)}_{NumberText.Of(year)}",
            value1 = LocalServer.Format(start),
            value2 = LocalServer.Format(start.AddDays(season.days)),
            valueType = EventCalendar.ValueType,
        };
    }

    /// <summary>The first Sunday after the first full moon of spring, by the rule for all years.</summary>
    private static DateTime EasterSunday(int year)
    {
        var century = year / 100;
        var correction = century - century / 4 - (century - (century + 8) / 25 + 1) / 3;
        var moon = (19 * (year % 19) + correction + 15) % 30;
        var weekday = (32 + 2 * (century % 4) + 2 * (year % 100 / 4) - moon - year % 4) % 7;
        var shift = (year % 19 + 11 * moon + 22 * weekday) / 451;
        return new DateTime(year, 3, 22).AddDays(moon + weekday - 7 * shift);
    }
}
