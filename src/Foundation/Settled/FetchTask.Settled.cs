/*
 * Sets a task's data and encryption through calls that return the task for chaining, and reports
 * its state.
 */
namespace Varrow.Foundation;

public sealed partial class FetchTask
{
    public FetchTask setData(string pData)
    {
        mData = pData;
        return this;
    }

    public FetchTask setEncryptionMethod(IDataEncryption? pEncryption)
    {
        mDataEncryption = pEncryption;
        return this;
    }

    public int getState() => mState;
}
