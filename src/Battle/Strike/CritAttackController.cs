/*
 * Asks the unit's data to roll the crit chance for each attack; without data, no attack is
 * critical.
 */
namespace Varrow.Battle;

/// <summary>Rolls a unit's critical hits.</summary>
public sealed class CritAttackController : Component
{
    private CharacterData? mCharacterData;

    public CritAttackController setCharacterData(CharacterData? pCharacterData)
    {
        mCharacterData = pCharacterData;
        return this;
    }

    public bool onAttack(GameCharacterController pCharacter) => mCharacterData?.rollCritChance() == true;
}
