namespace Varrow.Battle;

/// <summary>Shows the background of the world that is fought in, and keeps those it has made.</summary>
public sealed class GameBackgroundManager : Component
{
    private readonly List<BackgroundController> mUsedBackgrounds = [];
    private readonly List<BackgroundController> mUsedBossBackgrounds = [];
    private BackgroundController? mCurrentBackground;

    public OrthoCamera followCamera { get; set; } = null!;

    /// <summary>The parent of all backgrounds.</summary>
    public SceneObject backgroundLayer { get; set; } = null!;
    public PrefabCollection prefabCollection { get; set; } = null!;

    /// <param name="pBgIndex">The world. Other modes than the normal one have the dungeon's background.</param>
    public void setCurrentBackground(int pBgIndex, int pGameMode)
    {
        var isNormal = pGameMode == IDs.MODE_NORMAL;
        var index = isNormal ? pBgIndex : 0;
        var made = isNormal ? mUsedBackgrounds : mUsedBossBackgrounds;
        var templates = isNormal ? prefabCollection.backgrounds : prefabCollection.dungeonBackgrounds;
        var next = made.Find(background => background.getIndex() == index);
        if (next == null && index >= 0 && index < templates.Count)
        {
            next = templates[index].Create(backgroundLayer);
            next.setIndex(index);
            next.setFollowCamera(followCamera);
            made.Add(next);
        }
        if (next == mCurrentBackground) return;
        mCurrentBackground?.SetActive(false);
        mCurrentBackground = next;
        next?.SetActive(true);
    }
}
