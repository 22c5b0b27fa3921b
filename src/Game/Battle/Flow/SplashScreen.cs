using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The first thing to be seen: a banner and a loading bar, until the home scene stands.</summary>
public sealed class SplashScreen : Component
{
    public SceneObject? gameBanner { get; set; }
    public RectArea? loadingHub { get; set; }
    public RectArea? loadingBar { get; set; }
    public Label? txtLoadingProgress { get; set; }
}
