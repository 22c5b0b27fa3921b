namespace Varrow.Foundation;

/// <summary>Packs of content that come beside the game's own.</summary>
public sealed class AssetBundleManager : Component
{
    public List<ContentPack> mLoadingAssetBundles { get; } = [];
    public List<ContentPack> mLoadedAssetBundles { get; } = [];
}
