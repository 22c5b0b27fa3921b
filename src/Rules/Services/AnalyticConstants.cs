namespace Varrow.Rules;

/// <summary>The names of what the game would count. {0} is filled in by <see cref="Of"/>.</summary>
public static class AnalyticConstants
{
    public const string PASS_STAGE = "pass_stage_{0}", FIRST_DAY_PASS_STAGE = "first_day_pass_stage_{0}";
    public const string PASS_MILESTONE = "pass_milestone_{0}", FIRST_DAY_PASS_MILESTONE = "first_day_pass_milestone_{0}";
    public const string PASS_DUNGEON_FLOOR = "pass_dungeon_floor_{0}";
    public const string PRESTIGE = "prestige";

    /// <summary>Filled with a name from <see cref="TutorialName"/>.</summary>
    public const string FINISH_TUTORIAL = "finished_tutorial_{0}";

    /// <summary>With one parameter, <see cref="PARAM_TOTAL"/>, of 1.</summary>
    public const string COMPLETE_DAYLY_QUEST = "complete_daily_quest";
    public const string PARAM_TOTAL = "total";

    // Filled with the default name of a chest or power-up.
    public const string USE_FREE_CHEST = "use_free_chest_{0}", PURCHASE_CHEST = "purchase_chest_{0}", USE_POWER_UP = "use_power_up_{0}";

    /// <summary>Filled with the reward's tracking name.</summary>
    public const string ADS_SHOWED_FROM_COURIER_R = "ads_showed_from_courier_has_reward_{0}";

    public const string ADS_WATCHED_FROM_OFFLINE_POPUP = "ads_watched_from_offline_popup";
    public const string ADS_WATCHED_FROM_FREE_GEM = "ads_watched_from_free_gem", ADS_WATCHED_FROM_FREE_CHEST = "ads_watched_from_free_chest";
    public const string ADS_WATCHED_FROM_BUILDING_INFO = "ads_watched_from_building_info", ADS_WATCHED_FROM_BUILDING = "ads_watched_from_upgrade_building";

    public static string Of(string name, int value) => Fill(name, NumberText.Of(value));

    /// <param name="value">In lower case, with "_" for blanks.</param>
    public static string Of(string name, string value) => Fill(name, value.ToLowerInvariant().Replace(' ', '_'));

    /// <summary>Empty for a lesson that is not counted.</summary>
    public static string TutorialName(int id) => id switch
    {
        10 => "tap",
        20 => "upgrade_hero",
        30 => "rank_up_hero",
        40 => "building",
        50 => "powerup",
        60 => "prestige",
        70 => "artifact",
        80 => "equip_item",
        90 => "blacksmith",
        100 => "evole_item",
        110 => "evole_hero",
        120 => "dungeon",
        _ => "",
    };

    private static string Fill(string name, string value) => name.Replace("{0}", value, StringComparison.Ordinal);
}
