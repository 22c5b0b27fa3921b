/*
 * Lists scenes together with the number of seconds after which each is worth looking at. The table
 * groups names that share a time, All flattens it into pairs in the order of the table, and
 * BestTimeOf searches those pairs for one name. A scene that is missing here can still exist, such
 * as "dungeon/won-last".
 */
namespace Varrow.Workbench;

/// <summary>The scenes that show the whole game, and when each is at its best.</summary>
internal static class GameScreens
{
    /// <summary>
    /// Names are parted by a single space, and a second space would make an empty name. They must
    /// match the names of the scenes letter for letter, with whatever follows a colon as part of
    /// the name. The time has to outlast the scene's own delays, which is why the dungeon fight,
    /// reached through home and the choice of heroes, stands apart with 14 seconds.
    /// </summary>
    private static readonly (float Seconds, string Names)[] Groups =
    [
        (3, "pick/first message message/picture message/three message/error hint"),
        (12, "stage:1/1/0 stage:12/8/1 fight:12 fight:30/20/3 fight:30 fight:75/50/2 fight:75/60 fight:200/130/3 fight:200/180"),
        (8, "game/late pick/king pick/hero pick/nobody upgrade upgrade/late upgrade/skills upgrade/skill upgrade/skill-missing"),
        (9, "prestige prestige/far prestige/early prestige/lab-closed offline offline/video courier/caught milestone:24 rewards rewards/many"),
        (8, "powerups powerups/buy powerups/gold powerups/running"),
        (9, "home/roof home/castle home/tavern home/lab home/smithy home/mine home/mine/loads home/lab/locked home/tavern/built"),
        (9, "home/castle/info home/tavern/info/built home/smithy/info/max home/mine/info home/lab/info/locked"),
        (8, "tavern/gear tavern/better-gear tavern/rank tavern/rank-missing tavern/rank-highest tavern/rank-up tavern/skills tavern/skill tavern/skins tavern/skin-to-earn tavern/stats tavern/first tavern/locked"),
        (8, "smithy smithy/news smithy/empty smithy/too-little smithy/result smithy/break smithy/locked smithy/gear smithy/gear-missing"),
        (8, "castle/pets castle/pet castle/pet-fed castle/pet-hungry castle/pet-locked castle/pet-skins castle/skins castle/stats castle/locked castle/early"),
        (8, "lab lab/first lab/roll lab/reroll lab/mythical lab/mythical-locked lab/totals lab/totals-end"),
        (8, "goals goals/achievements goals/milestones checkin checkin/last wheels wheels/odds"),
        (8, "shop/chests shop/gems shop/bundles shop/flash shop/chest-info shop/chest-opening"),
        (8, "shop/event shop/event-gems shop/event-news-1 shop/event-news-2 shop/event-news-3 shop/event-news-4 shop/event-news-5 shop/flash-market"),
        (9, "gate gate/open gate/info dungeon dungeon/tickets dungeon/rules dungeon/won dungeon/lost"),
        (14, "dungeon/fight"),
        (8, "settings settings/off settings/credits settings/language settings/code settings/code-wrong settings/cloud settings/cloud-full"),
    ];

    /// <summary>
    /// Evaluated anew on each call. A name listed in two groups would come out twice, and the
    /// lookup below would take the earlier time.
    /// </summary>
    public static IEnumerable<(string Name, float Seconds)> All() =>
        from theirs in Groups
        from name in theirs.Names.Split(' ')
        select (name, theirs.Seconds);

    /// <summary>Null for a scene that is none of them.</summary>
    public static float? BestTimeOf(string scene) => All().Where(screen => screen.Name == scene).Select(static screen => (float?)screen.Seconds).FirstOrDefault();
}
