namespace Varrow.Battle;

/// <summary>Strengthens the owner's whole side for as long as he lives.</summary>
/// <param name="pEffect">What everybody gets.</param>
/// <param name="pAttribute">How much of it.</param>
public abstract class LeaderSkillBehavior(int pEffect, int pAttribute) : LastingSkillBehavior
{
    /// <summary>Those who were on the field before the owner get it when he comes.</summary>
    public override void onGameCharacterSpawnListener(GameCharacterSpawn pEvent)
    {
        if (pEvent.character == mCharacter) takeHold();
        else if (pEvent.character.getCharacterType() == mCharacter.getCharacterType()) addEffect(pEvent.character);
    }

    public override void onDeath()
    {
        foreach (var ally in mCharacter.getMySideArmy()) ally.removeEffect(this, pEffect);
        mCharacter.getMyTower()?.removeEffect(this, pEffect);
    }

    public void addEffect(GameCharacterController pCharacter)
    {
        if (mCharacter.getCharacterState().isAlive()) pCharacter.addEffect(this, pEffect, UntilRemoved, GetAttributeValue(pAttribute));
    }

    protected override void takeHold()
    {
        foreach (var ally in mCharacter.getMySideArmy()) addEffect(ally);
    }
}
