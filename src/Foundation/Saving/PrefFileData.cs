namespace Varrow.Foundation;

/// <summary>Keeps a saver's content in the game's key-value store.</summary>
public sealed class PrefFileData : IFileData
{
    private readonly IKeyValueStore store = World.Current.Services.Store;

    public void saveContent(string pKey, string pContent) => store.SetString(pKey, pContent);
    public string loadContent(string pKey, string pDefault) => store.GetString(pKey) ?? pDefault;
    public void commit() => store.FlushSoon();
}
