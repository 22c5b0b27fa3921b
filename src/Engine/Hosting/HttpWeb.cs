/*
 * Starts each request on a pool thread and returns its transfer at once, to be polled until the
 * task stores an answer or an error.
 */
namespace Varrow.Engine;

/// <summary>Requests over the network, carried by the system's threads.</summary>
public sealed class HttpWeb : IWebClient, IDisposable
{
    private const int LargestAnswer = 4 << 20;

    /// <summary>
    /// Passing either limit, 15 seconds or 4 &lt;&lt; 20 = 4,194,304 bytes, throws and so ends as a
    /// failed transfer.
    /// </summary>
    private readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(15), MaxResponseContentBufferSize = LargestAnswer };

    public WebTransfer Get(string address) => Start(() => client.GetAsync(address));

    public WebTransfer Post(string address, IReadOnlyList<KeyValuePair<string, string>> form) =>
        Start(() => client.PostAsync(address, new FormUrlEncodedContent(form)));

    public void Dispose() => client.Dispose();

    /// <summary>
    /// Takes a delegate so that even a malformed address throws inside the try; a 404 still counts
    /// as an answer.
    /// </summary>
    private static WebTransfer Start(Func<Task<HttpResponseMessage>> send)
    {
        var transfer = new WebTransfer();
        _ = Task.Run(async () =>
        {
            try
            {
                using var answer = await send();
                transfer.Answer((long)answer.StatusCode, await answer.Content.ReadAsStringAsync());
            }
            // Whatever goes wrong out there is an answer that did not come.
            catch (Exception e) { transfer.Fail(e.Message); }
        });
        return transfer;
    }
}
