namespace Varrow.Battle;

/// <summary>A passive skill that takes hold when its owner comes onto the field, and anew with every level.</summary>
public abstract class LastingSkillBehavior : BasePassiveSkillBehavior
{
    protected abstract void takeHold();

    public override void onGameCharacterSpawnListener(GameCharacterSpawn pEvent)
    {
        if (pEvent.character == mCharacter) takeHold();
    }

    public override void onSkillUpgraded() => takeHold();
}
