namespace Varrow.Engine;

/// <summary>Sends requests. It never blocks; the game looks at the transfer once per frame.</summary>
public interface IWebClient
{
    WebTransfer Get(string address);

    /// <summary>An ordinary URL-encoded form.</summary>
    WebTransfer Post(string address, IReadOnlyList<KeyValuePair<string, string>> form);
}

/// <summary>A request on its way. <see cref="IsDone"/> turns true last, whatever thread sets it.</summary>
public sealed class WebTransfer
{
    private volatile bool isDone;

    public bool IsDone => isDone;

    /// <summary>The HTTP status; 0 when no answer came.</summary>
    public long Status { get; private set; }
    public string Text { get; private set; } = "";

    /// <summary>Why no answer came; null when one did.</summary>
    public string? Error { get; private set; }

    /// <summary>An answer of status 200 has come.</summary>
    public bool HasSucceeded => isDone && Error == null && Status == 200;

    public void Answer(long status, string text)
    {
        Status = status;
        Text = text;
        isDone = true;
    }

    public void Fail(string error)
    {
        Error = error;
        isDone = true;
    }
}

/// <summary>No network.</summary>
public sealed class NoWeb : IWebClient
{
    public WebTransfer Get(string address) => Failed();
    public WebTransfer Post(string address, IReadOnlyList<KeyValuePair<string, string>> form) => Failed();

    private static WebTransfer Failed()
    {
        var transfer = new WebTransfer();
        transfer.Fail("offline");
        return transfer;
    }
}
