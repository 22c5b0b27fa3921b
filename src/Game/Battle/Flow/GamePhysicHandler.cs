namespace Varrow.Game;

/// <summary>What is thrown on the battlefield flies at the speed of the battle.</summary>
public sealed class GamePhysicHandler : PhysicHandler
{
    public override void FixedUpdate(float step) => UpdatePhysic(GameProperties.getInstance().getGameSpeed());
}
