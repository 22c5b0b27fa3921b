namespace Varrow.Game;

// Derived values, timed effects, shapes and skins
public abstract partial class GameCharacterController
{
    public GameCharacterController setData(CharacterData pCharacterData, bool pResetHp)
    {
        mCharacterData = pCharacterData;
        return this;
    }

    public GameCharacterController fullFillHp() => setData(mCharacterData, true);
    public void refreshHp() => throw new NotImplementedException();
    public void refreshDamage(bool pRefreshCore) => throw new NotImplementedException();
    public void refreshAtkSpeed(bool pRefreshCore) => throw new NotImplementedException();
    public void refreshAttackRange() => throw new NotImplementedException();

    /// <summary>0 without such a weapon.</summary>
    public BigNumberAlpha getDamage(bool pMelee, bool pCrit) => throw new NotImplementedException();
    public BigNumberAlpha getMainDamage() => throw new NotImplementedException();

    /// <summary>Seconds between two attacks.</summary>
    public float getAtkSpeed(bool pMelee) => throw new NotImplementedException();
    public BigNumberAlpha getMaxHp() => throw new NotImplementedException();
    public float getMoveSpeed() => throw new NotImplementedException();

    /// <summary>Null when it was refused.</summary>
    public DurationEffect? addEffect(object? pCastSource, int pId, float pDuration, float pPower) => throw new NotImplementedException();
    public void removeEffect(object? pCastSource, int pId) => throw new NotImplementedException();
    public void onEffectChange(int pId) { }
    public void clearAllFx() => mDurationEffectManager.reset();

    /// <summary>Stuns the unit; false when it was refused.</summary>
    public bool onBlocked(float pBlockSeconds) => throw new NotImplementedException();
    public bool canTransformTo(GameCharacterInfo pCharacterInfo) => throw new NotImplementedException();
    public void transformTo(GameCharacterInfo pCharacterInfo, CharacterData pCharacterData) => throw new NotImplementedException();
    public void transformAgain() => throw new NotImplementedException();
    public void refreshSkin() => throw new NotImplementedException();
    public void onSkinChanged() => refreshSkin();
    public bool doSkillManual(int pSkillIndex) => throw new NotImplementedException();
    public void resetSkillCoolDown(bool pActiveOnly) => mSkillController?.resetSkillCooldown(pActiveOnly);
    public void showPassiveBuffFx(string pSkinName) => throw new NotImplementedException();
}
