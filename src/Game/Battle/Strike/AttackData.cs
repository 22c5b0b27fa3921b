namespace Varrow.Game;

/// <summary>One weapon of a unit.</summary>
public sealed class AttackData
{
    public static AttackData createMelee(IHeroData pData) => new AttackData().init(true, pData);
    public static AttackData createRange(IHeroData pData) => new AttackData().init(false, pData);

    public AttackData init(bool pMelee, IHeroData pData) => throw new NotImplementedException();

    public bool isMelee() => throw new NotImplementedException();
    public bool isRange() => !isMelee();
    public float getMinAttackRange() => throw new NotImplementedException();
    public float getMaxAttackRange() => throw new NotImplementedException();

    /// <summary>Of one hit, before the unit's own buffs.</summary>
    public BigNumberAlpha getDamage() => throw new NotImplementedException();

    /// <summary>Seconds between two attacks.</summary>
    public float getAttackSpeed() => throw new NotImplementedException();

    /// <summary>The owner's level has changed since the damage was worked out.</summary>
    public bool isNeedRefresh() => throw new NotImplementedException();

    public void refreshDamage() => throw new NotImplementedException();
    public void refreshAttackSpeed() => throw new NotImplementedException();
    public void refreshAttackRange() => throw new NotImplementedException();
}
