namespace Varrow.Battle;

/// <summary>What the battle is doing. Its time stands in HOME and PAUSE.</summary>
public static class GAME_STATE
{
    public const int HOME = 0;
    public const int RUNNING = 1;
    public const int PAUSE = 2;
    public const int WIN = 3;
    public const int LOST = 4;
    public const int PRESTIGE = 5;
    public const int SWITCH_GAME_MODE = 6;
    public const int RESET = 7;
}
