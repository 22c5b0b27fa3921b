/*
 * Turns a building into the lines that tell its figures, each with the value at the present rank
 * and, where it grows, the gain at the next. Lines picks the figures by the type of the building
 * and reads each one twice, for now and for next. The helpers return null for a figure that should
 * not be shown, and Of drops those nulls.
 */
namespace Varrow.Game;

/// <summary>What a building gives, and how much more at its next rank.</summary>
internal static class BuildingStats
{
    /// <param name="IsNew">Comes only with the next rank.</param>
    public sealed record Line(string Text, Sprite? Icon, string Value, string Gain = "", bool IsNew = false);

    /// <summary>
    /// Yield adds a mine type to this ID, so the currency names have to follow one another in the
    /// order of the mine types.
    /// </summary>
    private static readonly Localization.ID FirstCurrencyName = Localization.ID.CURRENCY_NAME_0;

    public static List<Line> Of(BuildingData building) => [.. Lines(building).OfType<Line>()];

    private static IEnumerable<Line?> Lines(BuildingData building)
    {
        // At the highest rank next equals now, so every difference is 0 and no gain is written.
        // Below it, rank 3 is compared with rank 4.
        var (now, next) = (building.rank, building.IsMaxRank() ? building.rank : building.rank + 1);
        return building switch
        {
            BuildingCastleData castle => [Away(castle, now, next)],
            BuildingTavernData => [Number(Localization.ID.MAX_HERO_RANK, "icon_helmet", now, next)],
            BuildingMagicLabData lab => [Number(Localization.ID.MAX_ARTIFACT_SLOTS, "icon_potion", lab.GetMaxNormalSlotAtRank(now), lab.GetMaxNormalSlotAtRank(next))],
            BuildingBlacksmithData smith =>
            [
                Number(Localization.ID.MAX_BREAK_SLOTS, "icon_cracked_stone", smith.GetBreakSlotAtRank(now), smith.GetBreakSlotAtRank(next)),
                Number(Localization.ID.MAX_CRAFT_SLOTS, "icon_anvil", smith.GetCraftSlotAtRank(now), smith.GetCraftSlotAtRank(next)),
            ],
            BuildingMineData mine =>
            [
                Number(Localization.ID.MINER_NUMBER, "icon_miner", mine.GetAvailableNumberMinerAtRank(now), mine.GetAvailableNumberMinerAtRank(next)),
                .. BuildingMineData.MINE_TYPES.Select(type => Yield(mine, type, now, next)),
            ],
            _ => [],
        };
    }

    private static Line Away(BuildingCastleData castle, int now, int next)
    {
        // Unlike Number, this keeps its line when the next value is lower, and only leaves the
        // gain empty.
        var (seconds, then) = (castle.GetMaxOfflineSeconds(now), castle.GetMaxOfflineSeconds(next));
        return new Line(Localization.Get(Localization.ID.MAX_OFFLINE_TIME), Kit.FindSprite("clock_mark"), TimeHelper.FormatDHMs(seconds), then > seconds ? $"(+{TimeHelper.FormatDHMs(then - seconds)})" : "");
    }

    private static Line? Yield(BuildingMineData mine, int type, int now, int next)
    {
        // Asks about the next rank: a miner still locked there gets no line. One that opens
        // exactly there shows the next yield as its value and is marked new, as there is nothing
        // to compare it with.
        if (!mine.IsMinerUnlocked(type, next)) return null;
        var text = Utils.formatString(Localization.Get(Localization.ID.MINE_PER_HOUR), Localization.Get(FirstCurrencyName + type));
        var icon = GeneralSetting.instance.GetCurrencyIcon(type, true);
        var then = mine.GetMinedPerHour(type, next);
        return mine.IsMinerUnlocked(type, now) ? Number(text, icon, mine.GetMinedPerHour(type, now), then) : new Line(text, icon, NumberText.Of(then), IsNew: true);
    }

    private static Line? Number(Localization.ID text, string icon, int now, int next) => Number(Localization.Get(text), Kit.FindSprite(icon), now, next);

    /// <summary>What gets less is not told.</summary>
    private static Line? Number(string text, Sprite? icon, int now, int next) =>
        next < now ? null : new Line(text, icon, NumberText.Of(now), next > now ? $"(+{NumberText.Of(next - now)})" : "");
}
