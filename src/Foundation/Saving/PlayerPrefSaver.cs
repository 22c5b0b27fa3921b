namespace Varrow.Foundation;

/// <summary>Single values in the key-value store, written to the disk, if it takes them.</summary>
public static partial class PlayerPrefSaver
{
    private static IKeyValueStore Store => World.Current.Services.Store;

    public static void Save(string pKey, string pValue)
    {
        Store.SetString(pKey, pValue);
        StoreWriter.Try(Store.FlushSoon);
    }

    public static string LoadString(string pKey, string pDefault) => Store.GetString(pKey) ?? pDefault;
}
