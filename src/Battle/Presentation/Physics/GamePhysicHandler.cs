namespace Varrow.Battle;

/// <summary>Moves thrown things at the battle's speed.</summary>
public sealed class GamePhysicHandler : PhysicHandler
{
    public override void FixedUpdate(float step) => UpdatePhysic(GameProperties.getInstance().getGameSpeed());
}
