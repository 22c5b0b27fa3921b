namespace Varrow.Rules;

/// <summary>When a seasonal event runs, by the server's clock.</summary>
/// <param name="eventId">One of the EVENT_ ids.</param>
public sealed record EventDate(int eventId, DateTime start, DateTime end);
