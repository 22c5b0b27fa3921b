/*
 * Gives the knight an evasion effect without a time limit when he himself spawns, and adds it
 * again after an upgrade with the attribute value read anew.
 */
namespace Varrow.Game;

/// <summary>The armour dazzles: blows miss the knight.</summary>
public sealed class A4Skill10_ShinningArmor : BasePassiveSkillBehavior
{
    private const float UntilRemoved = -1;

    public override void onGameCharacterSpawnListener(GameCharacterSpawn pEvent)
    {
        if (pEvent.character == mCharacter) addEffect();
    }

    public override void onSkillUpgraded() => addEffect();

    public void addEffect() => mCharacter.addEffect(this, ID.EFFECT_EVASION, UntilRemoved, GetAttributeValue(IDs.ATT_SKILL_BLIND_CHANCE));
}
