/*
 * Fetches a text with a GET request and hands it to one listener. Sending marks the task as
 * loading and starts a coroutine, which waits for the transfer, decrypts the answer if an
 * encryption was given, sets the final state and calls the listener. The loading state is what
 * refuses a second request.
 */
using System.Collections;

namespace Varrow.Foundation;

/// <summary>Gets a text from an address, one request at a time.</summary>
public sealed partial class FetchTask(TGame pTGame)
{
    /// <param name="pResult">Empty when it failed.</param>
    public delegate void OnHandleResult(string pResult);

    public const int LOADING = 1;
    public const int SUCCESSED = 2;
    public const int NETWORK_ERROR = 3;

    private readonly TGame mTGame = pTGame;
    /// <summary>
    /// 0 until the first request.
    /// </summary>
    private int mState;
    private string mAddress = "";
    private string mData = "";
    private IDataEncryption? mDataEncryption;
    private OnHandleResult? mHandleResultListener;

    public static FetchTask create(TGame pTGame, OnHandleResult? pHandlerResult, IDataEncryption? pEncryption) =>
        new(pTGame) { mHandleResultListener = pHandlerResult, mDataEncryption = pEncryption };

    public FetchTask setAddress(string pAddress)
    {
        mAddress = pAddress;
        return this;
    }

    public bool isLoading() => mState == LOADING;

    /// <summary>False, and nothing is sent, while a request is under way.</summary>
    public bool sendData(string pData)
    {
        if (isLoading()) return false;
        mData = pData;
        mState = LOADING;
        mTGame.startCoroutine(waitFor(mTGame.World.Services.Web.Get(formatAddress())));
        return true;
    }

    /// <summary>
    /// Encrypts before escaping, since the encrypted text must also fit into a query. Without data
    /// the address goes out bare.
    /// </summary>
    private string formatAddress() =>
        mData.Length == 0 ? mAddress : $"{mAddress}?data={Uri.EscapeDataString(mDataEncryption?.encryptValue(mData) ?? mData)}";

    private IEnumerator waitFor(WebTransfer pTransfer)
    {
        while (!pTransfer.IsDone) yield return null;
        var text = pTransfer.HasSucceeded ? pTransfer.Text : "";
        if (mDataEncryption != null) text = mDataEncryption.decryptValue(text);
        // An empty answer counts as a failure even if the transfer succeeded. The state is set
        // before the listener runs, so the listener may send again.
        mState = text.Length > 0 ? SUCCESSED : NETWORK_ERROR;
        mHandleResultListener?.Invoke(text);
    }
}
