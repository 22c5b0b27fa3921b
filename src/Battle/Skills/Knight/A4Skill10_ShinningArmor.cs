namespace Varrow.Battle;

/// <summary>The armour dazzles: blows miss the knight.</summary>
public sealed class A4Skill10_ShinningArmor : LastingSkillBehavior
{
    public void addEffect() => mCharacter.addEffect(this, ID.EFFECT_EVASION, UntilRemoved, GetAttributeValue(IDs.ATT_SKILL_BLIND_CHANCE));

    protected override void takeHold() => addEffect();
}
