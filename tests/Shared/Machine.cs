using System.Globalization;

namespace Varrow.Tests;

/// <summary>A machine whose clock can be wrong, with the server that knows the time. Its counter starts anew with each run.</summary>
internal sealed class Machine : IRealTime, IWebClient
{
    private static readonly DateTime Start = new(2026, 3, 1, 0, 0, 0, DateTimeKind.Utc);

    private double runStarted;

    public double Seconds { get; set; }
    public double ClockError { get; set; }
    public TimeSpan SinceStart => TimeSpan.FromSeconds(Seconds - runStarted);
    public DateTime Utc => Start.AddSeconds(Seconds + ClockError);
    public void Restart() => runStarted = Seconds;

    public WebTransfer Get(string address)
    {
        var transfer = new WebTransfer();
        transfer.Answer(200, Start.AddSeconds(Seconds).ToString("o", CultureInfo.InvariantCulture));
        return transfer;
    }

    public WebTransfer Post(string address, IReadOnlyList<KeyValuePair<string, string>> form) => throw new NotSupportedException();
}
