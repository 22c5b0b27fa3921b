/*
 * The part of a unit that takes hits, loses hit points, dies and shows the floating texts for it.
 * Attacks come in through getHit with an AttackInfo, and damage over time through lostHp. Both can
 * lack a killer, so null has to be handled down to onDeath. The maximum hit points and the timed
 * effects belong to the same class and are shared with its other half.
 */
using System.Numerics;

namespace Varrow.Game;

// Hits, death and bounty
public abstract partial class GameCharacterController
{
    public bool canReceiveDamage() => throw new NotImplementedException();
    /// <summary>
    /// pIgnoreEvasion false leaves the unit its chance to evade, which is what BaseAttackController
    /// passes. A hit with pInfo.reflected set must not be sent back, or two reflecting units would
    /// return it to each other without end.
    /// </summary>
    public virtual void getHit(AttackInfo pInfo, bool pIgnoreEvasion) => throw new NotImplementedException();

    /// <summary>A hit that cannot be evaded, of damage over time.</summary>
    public void lostHp(GameCharacterController? pKiller, BigNumberAlpha pHp) => throw new NotImplementedException();

    /// <summary>What the unit sends back; null for nothing.</summary>
    public BigNumberAlpha? calcReflectDamage(BigNumberAlpha pReceivedDamage) => throw new NotImplementedException();
    public BigNumberAlpha calcAbsorbDamage(BigNumberAlpha pDamage, bool pMoreDamage) => throw new NotImplementedException();
    /// <summary>
    /// Hands its result back through the caller's own variable, so keep a copy if the full damage
    /// is needed afterwards.
    /// </summary>
    public void calcAbsorbDamage(ref BigNumberAlpha pDamage) => throw new NotImplementedException();
    public float getArmor() => throw new NotImplementedException();
    public float getResistance() => throw new NotImplementedException();
    public virtual Vector3 calcDmgTextPosition() => throw new NotImplementedException();
    /// <summary>
    /// A factor, where 1 leaves the text at its normal size; subclasses may override it.
    /// </summary>
    public virtual float calcDmgTextScale() => 1;
    public virtual void blinkRed() => throw new NotImplementedException();
    /// <summary>
    /// pKiller is null when nobody dealt the damage. Subclasses react to a kill in onKilled, as
    /// EnemyController does, since this method is not virtual.
    /// </summary>
    public void onDeath(GameCharacterController? pKiller) => throw new NotImplementedException();
    public void collectBounty() => throw new NotImplementedException();

    public void showDamageText(string pMessage, Vector3 pPosition) => throw new NotImplementedException();
    public void showDamageText(BigNumberAlpha pDamage, Vector3 pPosition) => throw new NotImplementedException();
    public void showCritDamageText(BigNumberAlpha pDamage, Vector3 pPosition) => throw new NotImplementedException();
    public void showGoldText(string pMessage, Vector3 pPosition) => throw new NotImplementedException();
    public void showGoldText(BigNumberAlpha pDamage, Vector3 pPosition) => throw new NotImplementedException();
    public void showHpText(string pMessage, Vector3 pPosition) => throw new NotImplementedException();
    public void showHpText(BigNumberAlpha pDamage, Vector3 pPosition) => throw new NotImplementedException();
}
