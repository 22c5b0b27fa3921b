/*
 * Declares the sheet of power-ups and ties each id to the attribute that carries its effect.
 * EffectsOfPowerUps is the link: Make looks up the id there and asks Lacking whether that
 * attribute is above 0.
 */
using static Varrow.ContentBuilder.AttributeRules;

namespace Varrow.ContentBuilder;

/// <summary>What helps in battle for a while.</summary>
internal static class PowerUpSheets
{
    /// <summary>The attribute that gives each its strength.</summary>
    private static readonly Dictionary<int, int> EffectsOfPowerUps = new()
    {
        [IDs.POWER_UPS_SPEED] = IDs.ATT_POWER_UPS_SPEED_BONUS,
        [IDs.POWER_UPS_GOLD_BAG] = IDs.ATT_POWER_UPS_WAVE_GOLD_MULTIPLIER,
        [IDs.POWER_UPS_AUTO_TAP] = IDs.ATT_POWER_UPS_TAP_PER_SECOND,
        [IDs.POWER_UPS_DAMAGE_BOOST] = IDs.ATT_POWER_UPS_DAMAGE_BOOST,
        [IDs.POWER_UPS_FREEZE_TIME] = IDs.ATT_POWER_UPS_FREEZE_TIME,
        [IDs.POWER_UPS_DOUBLE_GOLD] = IDs.ATT_POWER_UPS_GOLD_MULTIPLIER,
        [IDs.POWER_UPS_FAST_COOLDOWN] = IDs.ATT_POWER_UPS_FAST_COOLDOWN,
    };

    /// <summary>
    /// An id without an entry in EffectsOfPowerUps passes the effect rule unchecked, so a new
    /// power-up needs an entry there and, if it lies beyond the last, a wider id range. The gold
    /// bag is the one that needs no duration. Freezing time is bound to the dungeon mode; the
    /// others may have any mode in the range.
    /// </summary>
    public static IEnumerable<Sheet> Make() =>
    [
        new Sheet<PowerUpDefinition>("PowerUps", p => p.id)
            .Attributes(p => p.Attributes).Between("id", IDs.POWER_UPS_SPEED, IDs.POWER_UPS_FAST_COOLDOWN, p => p.id)
            .Says("POWER_UP_NAME_", "POWER_UP_DESCRIPTION_")
            .Between("gameMode", IDs.MODE_NORMAL, IDs.MODE_DUNGEON, p => p.gameMode)
            .Rule("A power-up needs a name and a price in gems.", p => p is { defaultName.Length: > 0, defaultPrice: >= 1, currencyId: IDs.CURRENCY_GEM })
            .Rule((p, _) => EffectsOfPowerUps.TryGetValue(p.id, out var effect) ? Lacking(p.Attributes, effect) : null)
            .Rule((p, _) => p.id == IDs.POWER_UPS_GOLD_BAG ? null : Lacking(p.Attributes, IDs.ATT_POWER_UPS_DURATION))
            .Rule("Only the dungeon has a clock to freeze.", p => p.id != IDs.POWER_UPS_FREEZE_TIME || p.gameMode == IDs.MODE_DUNGEON),
    ];
}
