namespace Varrow.Game;

/// <summary>Settled names that nothing reads: what developers switch stands in <see cref="DevSetting"/>.</summary>
public static class GameConfig
{
    public const bool ENCRYPT = true;
    public const bool RELEASE = true;
    public const bool LOG_ENABLE = false;
    public const bool CHARACTER_DEBUG_ENABLE = false;
    public const bool TUTORIAL_SKIP = false;

    public static bool isRelease => RELEASE;
    public static bool isLogEnable => LOG_ENABLE;
    public static bool isCharacterDebugEnable => CHARACTER_DEBUG_ENABLE;
    public static bool isTutorialSkip => TUTORIAL_SKIP;
}
