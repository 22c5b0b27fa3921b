namespace Varrow.Battle;

/// <summary>Whoever strikes at the dryad strikes more slowly for a while, also after a miss.</summary>
public sealed class A1Skill11_EntanglingVines : BasePassiveSkillBehavior
{
    public override void onGetHit(AttackInfo pInfo, bool pBlocked)
    {
        if (mCharacter.getCharacterState().isAlive())
            pInfo.killer?.addEffect(this, ID.EFFECT_ATTACK_SPEED, getSkillDuration(), GetAttributeValue(IDs.ATT_SKILL_SLOW_ATTACKER));
    }
}
