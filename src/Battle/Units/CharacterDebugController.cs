/*
 * Gives a debugger a readable summary of a unit. The attribute on the abstract class makes the
 * debugger build this proxy around the unit and evaluate its properties. They ask the unit, its
 * data and its controllers anew at each look and keep no copy, so they need a unit whose
 * controllers are already set up.
 */
using System.Diagnostics;
using System.Numerics;

namespace Varrow.Battle;

[DebuggerTypeProxy(typeof(CharacterDebugController))]
public abstract partial class GameCharacterController;

/// <summary>What a debugger shows of a unit, in place of its fields. It takes no part in the battle.</summary>
internal sealed class CharacterDebugController(GameCharacterController target)
{
    /// <summary>
    /// Indexed by the CHARACTER_STATE value, so the order must follow the constants: 5 reads
    /// "STORE". A state numbered 9 without a name here would make characterState throw.
    /// </summary>
    public static readonly string[] states = ["IDLE", "MOVE", "ATTACK", "DIE", "BLOCK", "STORE", "SKILL", "RETREAT", "WIN"];

    public string characterState => states[target.getCharacterState().getCurrentState()];
    public GameCharacterType characterType => target.getCharacterType();
    public int level => target.getData().getHeroData().getLevel();
    public BigNumberAlpha hp => target.getHealthController().getHp();
    public BigNumberAlpha maxhp => target.getMaxHp();
    public AttackData? meleeWeapon => target.getData().getMeleeAttack();
    public AttackData? rangeWeapon => target.getData().getRangeAttack();
    /// <summary>
    /// Null while the attack controller has no tactics chosen.
    /// </summary>
    public AttackData? currentWeaponType => target.getAttackController().getCurrentAttackTactics()?.weapon;
    public float moveSpeed => target.getMoveSpeed();
    public float armor => target.getArmor();
    public float resistance => target.getResistance();
    /// <summary>
    /// Counts effects alone. Defence rolls the evasion of the gear separately, so a unit can evade
    /// while this shows 0.
    /// </summary>
    public float evasion => valueOf(ID.EFFECT_EVASION);
    public float blockPercentage => valueOf(ID.EFFECT_BLOCK_DAMAGE_PERCENTAGE);
    public float stunChance => valueOf(ID.EFFECT_STUN_CHANCE);
    public Vector2 velocity => target.getMovementController().getVelocity();
    public Vector3 standingPoint => target.getStandingPosition();
    public string counter => target.getAttackController().toCounterList();
    /// <summary>
    /// Asked as if by the other side, so in the base check the side test passes and only readiness,
    /// view and state decide.
    /// </summary>
    public bool canBeTarget => target.canBeTarget(target.getCharacterType().Opponent());
    public GameCharacterController? mTarget => target.getAttackController().getCurrentEnemy();
    public bool insideGameView => target.isInsideGameView();
    public int currentZOrder => target.getCurrentZOrder();
    public IReadOnlyList<EffectInfo> effect => target.getDurationEffectManager().getEffectList();
    public SkillController? skills => target.getSkillController();

    private float valueOf(int effectId) => target.getDurationEffectManager().getEffectValue(effectId);
}
