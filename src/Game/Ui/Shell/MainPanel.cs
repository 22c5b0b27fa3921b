using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The root of the interface. The player is either at home or in battle.</summary>
public class MainPanel : Component
{
    public const int MODE_HOME = 0, MODE_BATTLE = 1;

    private int mUIMode = -1;

    public static MainPanel? instance => World.Current.FindSingleton<MainPanel>();

    public bool InHome => mUIMode == MODE_HOME;
    public bool InBattle => mUIMode == MODE_BATTLE;

    public void setUIMode(int mode) => mUIMode = mode;

    protected override void OnCreate() => World.SetSingleton(this);

    protected override void OnDestroy()
    {
        if (instance == this) World.SetSingleton<MainPanel>(null);
    }
}
