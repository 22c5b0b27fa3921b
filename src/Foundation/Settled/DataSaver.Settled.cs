/*
 * Gives read access to the encryption in use, possibly null.
 */
namespace Varrow.Foundation;

public abstract partial class DataSaver
{
    public IDataEncryption? getDataEncryption() => mDataEncryption;
}
