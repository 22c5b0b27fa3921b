/*
 * Lays a negative damage buff without a time limit on the opposing side. Enemies already present
 * get it when the owner spawns or the skill is upgraded, later ones at their own spawn event.
 */
namespace Varrow.Battle;

/// <summary>Nobody has the heart to strike with full strength while the duelist lives.</summary>
public sealed class A6Skill09_Cuteness : LastingSkillBehavior
{
    public override void onGameCharacterSpawnListener(GameCharacterSpawn pEvent)
    {
        if (pEvent.character == mCharacter) takeHold();
        else dealEffect(pEvent.character);
    }

    public override void onDeath()
    {
        // The effect never runs out by itself, so it has to be taken off here.
        foreach (var enemy in mCharacter.getOpponentArmy()) enemy.removeEffect(this, ID.EFFECT_BUFF_DAMAGE);
    }

    public void dealEffect(GameCharacterController pTarget)
    {
        if (mCharacter.getCharacterState().isAlive() && pTarget.getCharacterType() != mCharacter.getCharacterType())
            pTarget.addEffect(this, ID.EFFECT_BUFF_DAMAGE, UntilRemoved, -GetAttributeValue(IDs.ATT_SKILL_ALL_ENEMY_DAMAGE_DOWN));
    }

    protected override void takeHold()
    {
        foreach (var enemy in mCharacter.getOpponentArmy()) dealEffect(enemy);
    }
}
