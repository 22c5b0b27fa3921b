using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;

namespace Varrow.Battle;

/// <summary>One hit on its way to a unit.</summary>
public struct AttackInfo
{
    private Extras atts;

    /// <summary>Null for damage that nobody deals.</summary>
    public GameCharacterController? killer;
    public BigNumberAlpha damage;
    public bool crit;
    public bool fromSkill;

    /// <summary>Sent back by whom it was meant for. It is never sent back again.</summary>
    public bool reflected;
    public AttackData? weapon;

    /// <summary>Called with the unit that took the hit and survived.</summary>
    public Action<GameCharacterController>? hitTargetAction;

    /// <summary>One of the extras of an attack in <see cref="ID"/>; 0 when it has none.</summary>
    public readonly float GetAttribuleValue(int pId) => atts[pId];

    [UnscopedRef]
    public ref AttackInfo SetAttribuleValue(int pId, float pValue)
    {
        atts[pId] = pValue;
        return ref this;
    }

    [UnscopedRef]
    public ref AttackInfo AddAttribuleValue(int pId, float pAddition) => ref SetAttribuleValue(pId, atts[pId] + pAddition);

    /// <param name="chance">In percent.</param>
    [UnscopedRef]
    public ref AttackInfo AddStun(float chance, float seconds) =>
        ref AddAttribuleValue(ID.ATK_ATT_STUN_CHANCE, chance).AddAttribuleValue(ID.ATK_ATT_STUN_DURATION, seconds);

    [InlineArray(ID.ATK_ATT_STUN_DURATION + 1)]
    private struct Extras
    {
        private float first;
    }
}
