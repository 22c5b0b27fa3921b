using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Lets the player strike with the king's power.</summary>
public class TapController : Component
{
    public void init(GameManager pGameManager) { }
    public void resetTap() { }
}
