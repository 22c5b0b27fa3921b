/*
 * Posts without form fields by handing null and no inbound encryption to the fuller Post.
 */
namespace Varrow.Foundation;

public sealed partial class WebRequest
{
    public void Post(string pUrl, Action<RequestResult>? pOnResponsed, bool pEncryptOut, bool pPlainText = false) =>
        Post(pUrl, null, pOnResponsed, false, pEncryptOut, pPlainText);
}
