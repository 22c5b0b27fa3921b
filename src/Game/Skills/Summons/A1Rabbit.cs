namespace Varrow.Game;

/// <summary>A decoy on the player's side.</summary>
public class A1Rabbit : GameCharacterController
{
    public override void onKilled(GameCharacterController? pKiller) { }
}
