namespace Varrow.Game;

/// <summary>One hit on its way to a unit.</summary>
public sealed class AttackInfo
{
    private Dictionary<int, float>? atts;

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
    public float GetAttribuleValue(int pId) => atts?.GetValueOrDefault(pId) ?? 0;

    public AttackInfo SetAttribuleValue(int pId, float pValue)
    {
        (atts ??= [])[pId] = pValue;
        return this;
    }

    public AttackInfo AddAttribuleValue(int pId, float pAddition) => SetAttribuleValue(pId, GetAttribuleValue(pId) + pAddition);
}
