namespace Varrow.Game;

/// <summary>A fairy that attaches itself to a unit of the player's side.</summary>
public class A13GuardFairy : GameCharacterController
{
    public override void onKilled(GameCharacterController? pKiller) { }
}
