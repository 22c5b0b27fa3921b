/*
 * Adds fixed numbers to Constants. As constants they are copied into the code that uses them at
 * compile time, so a changed value reaches another assembly only when that is built again.
 */
namespace Varrow.Rules;

// They tune nothing: the game has other ways for these.
public static partial class Constants
{
    public const int BASE_EVOLE_ITEM_COST = 5;
    public const int ENEMY_WORLD_GROWTH_BREAK = 40;
    /// <summary>
    /// Without the suffix, 1.3 would be a double, which does not convert to a float constant.
    /// </summary>
    public const float GOLD_GROWTH = 1.3f;
    public const float WORLD_GOLD_GROWTH = 5f;
    public const int MAX_ALLIES_SLOT = 1;
    public const int ALLIES_GROWTH_RATE = 150;
    public const float CAMERA_TRACE_RATIO = 0.3f;
    public const int BASE_RESET_STAGE = 0;
    public const int ARTIFACT_SLOT_COST = 50;
    public const int CHEST_ADS_COOLDOWN = 60;
    public const int ROULETTE_FREE_COOLDOWN = 86400;
    public const int DAILY_EVENT_CURRENCY_BOSS = 100;
    public const int DAILY_EVENT_CURRENCY_GIFT = 100;
}
