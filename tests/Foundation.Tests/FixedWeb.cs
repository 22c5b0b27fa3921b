/*
 * Plays the web for tests: each request is recorded and answered at once with the status and text
 * given to the constructor.
 */
namespace Varrow.Foundation.Tests;

/// <summary>Answers everything alike, and remembers what it was asked.</summary>
internal sealed class FixedWeb(long status, string text) : IWebClient
{
    public List<string> Addresses { get; } = [];
    public List<KeyValuePair<string, string>> Form { get; } = [];

    /// <summary>
    /// A Get is recorded like a Post with an empty form.
    /// </summary>
    public WebTransfer Get(string address) => Post(address, []);

    public WebTransfer Post(string address, IReadOnlyList<KeyValuePair<string, string>> form)
    {
        Addresses.Add(address);
        Form.AddRange(form);
        var transfer = new WebTransfer();
        // Status 0 stands for no answer at all, so the transfer fails.
        if (status == 0) transfer.Fail("no route");
        else transfer.Answer(status, text);
        return transfer;
    }
}
