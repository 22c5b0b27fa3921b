/*
 * Keeps an effect's places by unit id, in one list for each of three hero types.
 * InGameFx.startFxAtTargetPosition asks it, and on null uses the unit's figure position at normal
 * scale.
 */
namespace Varrow.Battle;

/// <summary>The places of an effect on units of all sizes.</summary>
public sealed class InGameFxPosition : Component
{
    public IReadOnlyList<FxPosition> heroesPosition { get; set; } = [];
    public IReadOnlyList<FxPosition> kingsPosition { get; set; } = [];
    public IReadOnlyList<FxPosition> enemiesPosition { get; set; } = [];

    /// <summary>Null when the unit has no entry.</summary>
    public FxPosition? getPosition(GameCharacterController pTarget)
    {
        var record = pTarget.getData().getHeroData();
        var entries = record.getHeroType() switch
        {
            HeroType.CHAR_HERO => heroesPosition,
            HeroType.CHAR_KING => kingsPosition,
            HeroType.CHAR_MONSTER => enemiesPosition,
            _ => [],
        };
        var id = record.getId();
        // The first match wins, so a later entry with the same id is not reached.
        for (var i = 0; i < entries.Count; i++)
            if (entries[i].heroId == id) return entries[i];
        return null;
    }
}
