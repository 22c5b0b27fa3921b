namespace Varrow.Game;

public partial class TutorialController
{
    /// <summary>Stops the game's whole time.</summary>
    public static void Pause(bool pPaused) => World.Current.Clock.TimeScale = pPaused ? 0 : 1;
}
