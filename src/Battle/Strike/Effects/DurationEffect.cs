namespace Varrow.Battle;

/// <summary>Something that changes a unit for a while. Most are plain numbers that the unit sums by id.</summary>
public partial class DurationEffect(int pId)
{
    /// <summary>
    /// Seconds that the sum of many frames may leave over. What falls on the very end of something that lasts a while must not
    /// depend on the screen: it never counts.
    /// </summary>
    public const float Rounding = 0.001f;

    /// <summary>In place of its seconds.</summary>
    public const float UntilRemoved = -1;

    protected readonly int mId = pId;

    /// <summary>0 for not running; below 0 until it is stopped.</summary>
    protected float mSecondsRemain;
    protected float mEffectPower;
    private InGameFx? mFx;
    private int mFxLife;

    /// <summary>While the player is at home, nothing is marked.</summary>
    private bool mIsMarked;

    public bool isActive() => mSecondsRemain != 0;
    public int getId() => mId;
    public float getEffectValue() => isActive() ? mEffectPower : 0;

    /// <summary>What shows it on the unit. One that its pool has taken back meanwhile shows something else by now.</summary>
    public DurationEffect setFx(InGameFx? pFx)
    {
        if (mFx.Exists() && mFx.Object.Life == mFxLife) mFx.deactivate();
        mFx = pFx;
        mFxLife = pFx?.Object.Life ?? 0;
        return this;
    }

    /// <summary>Shows it on the unit, once somebody looks.</summary>
    public void mark(GameCharacterController pCharacter)
    {
        if (mIsMarked || InGameFxManager.getInstance() is not { IsActive: true }) return;
        mIsMarked = true;
        FxUtils.showFxOfEffect(this, pCharacter);
    }

    public DurationEffect startEffect(float pDuration, float pPower)
    {
        mSecondsRemain = pDuration;
        mEffectPower = pPower;
        mIsMarked = false;
        onSkillStart();
        return this;
    }

    public virtual void onManagedUpdate(float pSecondsElapsed)
    {
        if (mSecondsRemain <= 0) return;
        mSecondsRemain -= pSecondsElapsed;
        if (mSecondsRemain <= Rounding) onEffectFinished();
    }

    public virtual void onSkillStart() { }

    public virtual void onEffectFinished()
    {
        mSecondsRemain = 0;
        setFx(null);
    }

    public virtual void stopEffect() => onEffectFinished();
}
