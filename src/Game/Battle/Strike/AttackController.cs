/*
 * Base of a unit's attack logic, from the choice of a target to the hit. Subclasses supply
 * releaseDamage, the step where an AttackInfo becomes a direct hit or a bullet. setInfo has to run
 * first, because it supplies the unit that getCharacter and the subclasses read. The current enemy
 * is not stored apart: it is read from the current tactics, and no tactics means no enemy.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Chooses a unit's target, brings the unit into reach, keeps the rhythm of its attacks and deals their hits.</summary>
public abstract class AttackController : Component
{
    /// <summary>
    /// Assigned by setInfo. The null! only quiets the compiler: a read before that call gives null
    /// although the type says otherwise.
    /// </summary>
    protected GameCharacterController mCharacter { get; private set; } = null!;

    /// <summary>
    /// An override has to call this base method, because the setter of mCharacter is private and a
    /// subclass cannot assign it.
    /// </summary>
    public virtual void setInfo(GameCharacterController pCharacter, CritAttackController pCritAttackController) => mCharacter = pCharacter;
    public virtual void init(GameManager pGameManager, AnimationController pAnimationController) { }
    /// <summary>
    /// transformTo calls this after the new shape is set but before setData passes on the new
    /// weapons, so an override must not count on those weapons yet.
    /// </summary>
    public virtual void resetGame() { }
    public virtual void startAttackAnimation(GameCharacterController pCharacter, AttackTactics pCurrentAttackTactics, Action pDealDamage, Action<string, string> pAnimEvent) => throw new NotImplementedException();
    public virtual bool isSwapTargetEachAttack() => false;
    /// <summary>
    /// The tactics may be null. BaseAttackController then deals no hit, since its null-conditional
    /// call does nothing.
    /// </summary>
    public abstract void releaseDamage(AttackInfo pInfo, AttackTactics? pAttackTactics);

    /// <summary>
    /// Receives the description whose weapons the unit fights with. setData calls it with pResetHp
    /// false too, so while a unit is transformed this description can differ from the unit's own.
    /// </summary>
    public AttackController setCharacterData(CharacterData? pData) => this;
    public void onManagedUpdate(float pSecondsElapsed) { }

    public CharacterData? getData() => throw new NotImplementedException();
    public GameCharacterController getCharacter() => mCharacter;
    public AttackTactics? getCurrentAttackTactics() => null;
    /// <summary>
    /// Worked out on each call, so it cannot disagree with the tactics. Callers must be ready for
    /// null.
    /// </summary>
    public GameCharacterController? getCurrentEnemy() => getCurrentAttackTactics()?.target;
    public AttackData? getMainAttackData() => throw new NotImplementedException();
    public AttackData? getWidestRangeWeapon() => throw new NotImplementedException();
    public int getEnemyCounterTotal() => throw new NotImplementedException();
    public GameCharacterController? getNearestCounter() => throw new NotImplementedException();

    public void findTarget() => throw new NotImplementedException();
    public AttackTactics? findAttackTactics(GameCharacterController pEnemy) => throw new NotImplementedException();
    public Vector3 getPositionToAttack(GameCharacterController pTarget, AttackData pAttackData) => throw new NotImplementedException();
    public bool canMoveTo(Vector3 pNextPosition) => throw new NotImplementedException();
    public bool isTargetInAttackRange(AttackData pWeapon, GameCharacterController pTarget, bool pIgnoreInsideMinRange) => throw new NotImplementedException();
    public bool isTargetInAttackRange(Vector2 pMinMaxRange, GameCharacterController pTarget, bool pIgnoreInsideMinRange) => throw new NotImplementedException();
    public bool isTargetInAttackRange(Vector2 pFrom, Vector2 pMinMaxRange, GameCharacterController pTarget, bool pIgnoreInsideMinRange) => throw new NotImplementedException();
    public void releaseTarget() => throw new NotImplementedException();
    public void dealDamage() => throw new NotImplementedException();
    public void dealDamage(AttackTactics? pAttackTactics) => throw new NotImplementedException();
    public DamageInfo calcReleaseDamage(AttackData pWeapon, bool pCalcCrit, bool pForceCrit) => throw new NotImplementedException();

    public AttackController setHighPiorityTarget(GameCharacterController? pTarget) => this;
    public void setAttractTarget(GameCharacterController? pTarget) => throw new NotImplementedException();
    public void addCounter(GameCharacterController pEnemy) => throw new NotImplementedException();
    public void removeCounter(GameCharacterController? pEnemy) => throw new NotImplementedException();
    public void clearCounterList() => throw new NotImplementedException();

    /// <summary>The unit is stunned or sleeps.</summary>
    public void onBlocked() { }
}
