namespace Varrow.Game;

/// <summary>A hero or a king.</summary>
public sealed class TroopController : GameCharacterController
{
    public override void onKilled(GameCharacterController? pKiller) { }
}
