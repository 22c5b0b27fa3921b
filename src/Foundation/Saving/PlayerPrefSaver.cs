namespace Varrow.Foundation;

/// <summary>Single values in the key-value store, written to the disk, if it takes them.</summary>
public static class PlayerPrefSaver
{
    private static IKeyValueStore Store => World.Current.Services.Store;

    public static void Save(string pKey, int pValue)
    {
        Store.SetInt(pKey, pValue);
        StoreWriter.Try(Store.FlushSoon);
    }

    public static void Save(string pKey, bool pValue) => Save(pKey, pValue ? 1 : 0);

    public static void Save(string pKey, string pValue)
    {
        Store.SetString(pKey, pValue);
        StoreWriter.Try(Store.FlushSoon);
    }

    public static int LoadInt(string pKey, int pDefault) => Store.GetInt(pKey) ?? pDefault;
    public static bool LoadBool(string pKey, bool pDefault) => Store.Has(pKey) ? Store.GetInt(pKey) == 1 : pDefault;
    public static string LoadString(string pKey, string pDefault) => Store.GetString(pKey) ?? pDefault;
}
