using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Shows the background of the world that is fought in, and keeps those it has made.</summary>
public sealed class GameBackgroundManager : Component
{
    public OrthoCamera followCamera { get; set; } = null!;
    public SceneObject backgroundLayer { get; set; } = null!;
    public PrefabCollection prefabCollection { get; set; } = null!;

    public void setCurrentBackground(int pBgIndex, int pGameMode) => throw new NotImplementedException();
}
