/*
 * Keeps ints and bools in the preference store, bools as 1 or 0, and requests a flush after each
 * save.
 */
namespace Varrow.Foundation;

public static partial class PlayerPrefSaver
{
    public static void Save(string pKey, int pValue)
    {
        Store.SetInt(pKey, pValue);
        StoreWriter.Try(Store.FlushSoon);
    }

    public static void Save(string pKey, bool pValue) => Save(pKey, pValue ? 1 : 0);

    public static int LoadInt(string pKey, int pDefault) => Store.GetInt(pKey) ?? pDefault;

    /// <summary>
    /// The default serves only a missing key; a stored number other than 1 reads as false.
    /// </summary>
    public static bool LoadBool(string pKey, bool pDefault) => Store.Has(pKey) ? Store.GetInt(pKey) == 1 : pDefault;
}
