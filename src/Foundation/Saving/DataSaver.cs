/*
 * Scrambles keys as well as texts before a subclass stores them; without an encryption both pass
 * through as they are.
 */
namespace Varrow.Foundation;

/// <summary>Takes keys and texts of the saved tree, scrambled on their way in and out.</summary>
public abstract partial class DataSaver
{
    private IDataEncryption? mDataEncryption;

    public DataSaver setDataEncryption(IDataEncryption? pDataEncryption)
    {
        // Belongs before the first read or write, as keys scrambled another way are not found
        // again.
        mDataEncryption = pDataEncryption;
        return this;
    }

    public void setString(string pKey, string pContent) => setStringValue(encrypt(pKey), encrypt(pContent));
    /// <summary>
    /// The default is scrambled too, so that one decrypt serves whatever getStringValue returns.
    /// </summary>
    public string getString(string pKey, string pDefault) => decrypt(getStringValue(encrypt(pKey), encrypt(pDefault)));

    public string encrypt(string pText) => mDataEncryption?.encryptValue(pText) ?? pText;
    public string decrypt(string pText) => mDataEncryption?.decryptValue(pText) ?? pText;

    public abstract void setStringValue(string pKey, string pContent);
    public abstract string getStringValue(string pKey, string pDefault);
    public abstract void commit();
}
