/*
 * Answers a unit's calls about skills as if it had none: the count is 0, the lookup gives null,
 * and the hooks return false and leave their ref arguments as they came. Only init, refreshEquip
 * and onManagedUpdate can be overridden.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The skills of one unit.</summary>
public class SkillController : Component
{
    public virtual void init(GameManager pGameManager, AnimationController pAnimationController) { }
    /// <summary>
    /// Returns the controller itself so that the setters can be chained; the argument is not kept.
    /// </summary>
    public SkillController setSkillAura(SkillAura? pSkillAura) => this;
    public SkillController setCharacter(GameCharacterController pCharacter) => this;
    public int getTotalSkill() => 0;
    public SkillBehavior? getSkillByIndex(int pIndex) => null;
    public virtual void refreshEquip(CharacterData pCharacterData) { }
    public virtual void onManagedUpdate(float pSecondsElapsed) { }
    public void onGetHit(AttackInfo pInfo, bool pBlocked) { }
    public void onDeath() { }
    public void resetGame() { }
    public bool doSkillManual(int pSkillIndex) => false;
    public void resetSkillCooldown(bool pActiveOnly) { }
    public float getEffectValue(int pId) => 0;
    public bool onAttack(AttackTactics pAttackTactics) => false;
    public void onCalcReleaseDamage(AttackTactics pAttackTactics, bool pCrit, ref BigNumberAlpha pDamage) { }
    public bool onReleaseDamage(ref AttackInfo pInfo, AttackTactics pAttackTactics) => false;
}
