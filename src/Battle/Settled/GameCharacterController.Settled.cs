/*
 * Entry points of a unit that pass a call on to its skill controller, its skill aura or the
 * floating texts, next to its attack direction and a damage text scale that subclasses may
 * override.
 */
using System.Numerics;

namespace Varrow.Battle;

public abstract partial class GameCharacterController
{
    /// <summary>
    /// Does nothing on a unit without a skill controller.
    /// </summary>
    public void resetSkillCoolDown(bool pActiveOnly) => mSkillController?.resetAllSkills(pActiveOnly);

    /// <summary>
    /// A character type without an aura is skipped, but mCharacterInfo must be set before this is
    /// called.
    /// </summary>
    public void showPassiveBuffFx(string pSkinName) => mCharacterInfo!.activeSkillAura(getCharacterType())?.onPassiveBuff(pSkinName);

    public void showGoldText(BigNumberAlpha pDamage, Vector3 pPosition) => FxUtils.showFxText<FxTextGold>(pDamage, pPosition + GoldTextOffset);

    public void showHpText(string pMessage, Vector3 pPosition) => FxUtils.showFxText<FxTextHp>(pMessage, pPosition);

    /// <summary>1 to the right, -1 to the left.</summary>
    public int getAttackDirection() => mAttackDirection;

    public virtual float calcDmgTextScale() => 1;
}
