/*
 * Sends a form and turns whatever comes back into one RequestResult. Post builds the form and
 * address and starts the transfer; once that is done, HandlePost sorts out network failures and
 * fatal error pages, and Read decrypts and parses the rest. Failures along this path are written
 * into the result, so the callback has to look at its error member.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Varrow.Foundation;

/// <summary>Posts forms to the game server and reads its answers. Callbacks come in a later frame, on the game's thread.</summary>
/// <param name="pWeb">Carries the requests; the network when it is null.</param>
public sealed partial class WebRequest(IDataEncryption pDataEncryption, IWebClient? pWeb = null)
{
    private const string MetaTag = "<meta charset=\"utf-8\">";
    private const string FatalError = "Fatal error";

    /// <summary>Members that come twice would only be noticed by whoever reads them.</summary>
    private static readonly JsonDocumentOptions Strict = new() { AllowDuplicateProperties = false };

    private readonly IDataEncryption encryption = pDataEncryption;

    /// <summary>The step at which the handling of an answer stopped.</summary>
    public enum BreakPoint
    {
        None = 0,
        NetworkError = 1,
        FaltalError = 2,
        DecriptionError = 3,
        JsonParseError = 4,
    }

    public sealed record RequestKeyValue(string key, string value);

    public sealed class RequestResult
    {
        public string text = "";
        public string errorMessage = "";
        public bool error;
        public BreakPoint breakPoint;
    }

    /// <param name="pPlainText">The answer is a text of its own, not JSON.</param>
    public void Post(string pUrl, List<RequestKeyValue>? pKeyValueList, Action<RequestResult>? pOnResponsed, bool pEncryptIn, bool pEncryptOut, bool pPlainText = false)
    {
        // A null list sends an empty form. With pEncryptIn the names are encrypted as well as the
        // values.
        var form = new List<KeyValuePair<string, string>>();
        foreach (var (key, value) in pKeyValueList ?? [])
            form.Add(pEncryptIn ? new(encryption.encryptValue(key), encryption.encryptValue(value)) : new(key, value));
        // The two flags tell which directions are encrypted: plain in and encrypted out ends in
        // /0/1.
        var address = $"{pUrl}/{(pEncryptIn ? 1 : 0)}/{(pEncryptOut ? 1 : 0)}";
        var transfer = (pWeb ?? World.Current.Services.Web).Post(address, form);
        WaitUtil.Start(() => HandlePost(address, transfer, pOnResponsed, pEncryptOut, pPlainText), () => transfer.IsDone);
    }

    private void HandlePost(string pAddress, WebTransfer pTransfer, Action<RequestResult>? pOnResponsed, bool pEncryptOut, bool pPlainText)
    {
        // The tag is removed before decryption and parsing, as it belongs to neither the encrypted
        // text nor the JSON.
        var result = new RequestResult { text = pTransfer.Text.Replace(MetaTag, "", StringComparison.Ordinal).Trim() };
        if (!pTransfer.HasSucceeded)
        {
            Fail(result, BreakPoint.NetworkError, $"ERROR: {pTransfer.Status}\n{pTransfer.Error}");
            PlatformLog.Error(result.errorMessage);
        }
        else if (result.text.Contains(FatalError, StringComparison.Ordinal)) Fail(result, BreakPoint.FaltalError, result.text);
        else Read(result, pAddress, pEncryptOut, pPlainText);
        pOnResponsed?.Invoke(result);
    }

    private void Read(RequestResult pResult, string pAddress, bool pEncryptOut, bool pPlainText)
    {
        try
        {
            if (pEncryptOut)
            {
                // Set ahead of the step, so that the catch below knows which step threw; None
                // again once all have passed.
                pResult.breakPoint = BreakPoint.DecriptionError;
                pResult.text = encryption.decryptValue(pResult.text);
            }
            // Caught below. For a plain, unencrypted answer no step has been noted yet, so it is
            // reported as JsonParseError.
            if (pResult.text.Length == 0) throw new InvalidDataException("The answer is empty.");
            if (!pPlainText)
            {
                pResult.breakPoint = BreakPoint.JsonParseError;
                var node = JsonNode.Parse(pResult.text, documentOptions: Strict);
                // An error told by the server itself leaves breakPoint at None, which sets it
                // apart from a failure in handling the answer.
                pResult.error = node.GetString("result", "") == "error";
                // Joins the message of the root with that of its first member or item:
                // {"data":{"message":"B"}} gives B. Where either has none, it adds nothing.
                pResult.errorMessage = node.GetString("message", "") + FirstOf(node).GetString("message", "");
            }
            pResult.breakPoint = BreakPoint.None;
        }
        catch (Exception e) when (e is JsonException or InvalidDataException)
        {
            Fail(pResult, pResult.breakPoint == BreakPoint.None ? BreakPoint.JsonParseError : pResult.breakPoint, e.Message);
            PlatformLog.Error($"{pAddress}\n{e.Message}");
        }
    }

    /// <summary>
    /// Depends on the order in the text: only the first member or item is looked at. An empty or
    /// simple node gives null, which GetString turns into its default.
    /// </summary>
    private static JsonNode? FirstOf(JsonNode? pNode) => pNode switch
    {
        JsonObject { Count: > 0 } members => members.GetAt(0).Value,
        JsonArray { Count: > 0 } items => items[0],
        _ => null,
    };

    /// <summary>
    /// Leaves the text as it is, so the callback can still see what had arrived.
    /// </summary>
    private static void Fail(RequestResult pResult, BreakPoint pBreakPoint, string pMessage)
    {
        pResult.error = true;
        pResult.breakPoint = pBreakPoint;
        pResult.errorMessage = pMessage;
    }
}
