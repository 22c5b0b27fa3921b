/*
 * Declares the sheets for kings and pets. Each king must have the common attributes and, depending
 * on its id, those its way of fighting needs, checked through Lacking and Value from
 * AttributeRules. Pets point to their king by leaderId.
 */
using static Varrow.ContentBuilder.AttributeRules;

namespace Varrow.ContentBuilder;

/// <summary>Kings and their pets.</summary>
internal static class KingSheets
{
    /// <summary>
    /// Ids must run from 0 to 3 for kings and from 0 to 11 for pets.
    /// </summary>
    private const int Kings = 4, Pets = 12;

    /// <summary>
    /// Lacking wants values above 0, so the loss of energy when idle, which must be below 0, has a
    /// rule of its own. Value gives 0 for a missing attribute, so leaving it out fails there too.
    /// Pets may also fill unlock, increase and max.
    /// </summary>
    public static IEnumerable<Sheet> Make() =>
    [
        new Sheet<LeaderDefinition>("Kings", k => k.id).Exactly(Enumerable.Range(0, Kings))
            .Attributes(k => k.Attributes).Says("LEADER_NAME_")
            .Needs(k => k.Attributes, IDs.ATT_BASE_HP, IDs.ATT_BASE_MOVE_SPD, IDs.ATT_BASE_LEVEL_UP_COST)
            .Needs(k => k.Attributes, IDs.ATT_KING_ATTACK_DAMAGE, IDs.ATT_KING_MAXIMUM_ENERGY, IDs.ATT_KING_SPECIAL_DAMAGE_MULTIPLIER)
            .Rule((k, _) => k.id switch
            {
                IDs.LEADER_QUEEN => Lacking(k.Attributes, IDs.ATT_KING_ENERGY_PER_ACTIVE_SECOND, IDs.ATT_KING_EFFECT_LIVE_TIME, IDs.ATT_KING_ATTACK_PER_SECOND),
                IDs.LEADER_PRINCE => Lacking(k.Attributes, IDs.ATT_KING_ENERGY_PER_ACTIVE_SECOND, IDs.ATT_KING_ATTACK_PER_SECOND),
                IDs.LEADER_PRINCESS => Lacking(k.Attributes, IDs.ATT_KING_EFFECT_LIVE_TIME, IDs.ATT_KING_EFFECT_MOVE_SPEED,
                    IDs.ATT_KING_SPECIAL_ATTACK_PER_SECOND, IDs.ATT_KING_SPECIAL_FULL_DAMAGE_AOE),
                _ => null,
            })
            .Rule("Who fights with held energy must lose it when idle.", k => k.id is not (IDs.LEADER_QUEEN or IDs.LEADER_PRINCE) || Value(k.Attributes, IDs.ATT_KING_ENERGY_PER_INACTIVE_SECOND) < 0),

        new Sheet<PetDefinition>("Pets", p => p.id).Exactly(Enumerable.Range(0, Pets))
            .Attributes(p => p.Attributes, nameof(AttributeParse.unlock), nameof(AttributeParse.increase), nameof(AttributeParse.max)).Refers("leaderId", "Kings", p => p.leaderId)
            .Says("PET_NAME_").Says(p => p.Attributes.Select(a => $"ATTRIBUTE_BONUS_{a.id}"))
            .Between("totalPieces", 1, 1000, p => p.totalPieces),
    ];
}
