namespace Varrow.Game;

/// <summary>His whole side strikes harder while the lion lives.</summary>
public sealed class A5Skill10_PackLeader : BasePassiveSkillBehavior
{
    private const float UntilRemoved = -1;

    /// <summary>Those who were on the field before him get it when he comes.</summary>
    public override void onGameCharacterSpawnListener(GameCharacterSpawn pEvent)
    {
        if (pEvent.character == mCharacter) leadAll();
        else if (pEvent.character.getCharacterType() == mCharacter.getCharacterType()) addEffect(pEvent.character);
    }

    public override void onSkillUpgraded() => leadAll();

    public override void onDeath()
    {
        foreach (var ally in mCharacter.getMySideArmy()) ally.removeEffect(this, ID.EFFECT_BUFF_DAMAGE);
        mCharacter.getMyTower()?.removeEffect(this, ID.EFFECT_BUFF_DAMAGE);
    }

    public void addEffect(GameCharacterController pCharacter)
    {
        if (mCharacter.getCharacterState().isAlive()) pCharacter.addEffect(this, ID.EFFECT_BUFF_DAMAGE, UntilRemoved, GetAttributeValue(IDs.ATT_SKILL_ALLIES_ATTACK));
    }

    private void leadAll()
    {
        foreach (var ally in mCharacter.getMySideArmy()) addEffect(ally);
    }
}
