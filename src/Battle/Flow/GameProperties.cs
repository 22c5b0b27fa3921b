namespace Varrow.Battle;

/// <summary>What power-ups change in the whole battle. Each of them puts its value back when it stops.</summary>
public sealed class GameProperties
{
    private const float BreathSpeed = 0.15f;

    private double mBreathEnd;
    private float mGameSpeed = 1;
    private bool mAutoTap;
    private float mBonusDamage;
    private float mBoostGoldDrop;
    private bool mShield;
    private float mTimerBoost = 1;
    private float mUltimateSkillTimeBoost = 1;
    private float mAutoTapRatio = 1;

    private GameProperties() { }

    public static GameProperties getInstance() => World.Current.Singleton(() => new GameProperties());

    /// <summary>Multiplies all battle time.</summary>
    public float getGameSpeed() => mGameSpeed;
    public GameProperties setGameSpeed(float pGameSpeed)
    {
        mGameSpeed = pGameSpeed > 0 ? pGameSpeed : 1;
        return this;
    }

    /// <summary>
    /// The battle's step for whatever has a frame call of its own. 0 while the battle stands, so that nobody walks or flies on.
    /// </summary>
    public float getGameTimeDelta() =>
        GameManager.instance is { isTimeRunning: true } ? mGameSpeed * World.Current.Clock.Delta * (isHoldingBreath ? BreathSpeed : 1) : 0;

    private bool isHoldingBreath => World.Current.Clock.UnscaledTime < mBreathEnd;

    /// <summary>A great blow: for a blink everybody moves as in honey. A fast battle is held back no longer than another.</summary>
    public void holdBreath(float pSeconds) => mBreathEnd = World.Current.Clock.UnscaledTime + pSeconds / mGameSpeed;

    public bool isAutoTap() => mAutoTap;
    public GameProperties setAutoTap(bool pAutoTap)
    {
        mAutoTap = pAutoTap;
        return this;
    }

    public float getAutoTapRatio() => mAutoTapRatio;
    public GameProperties setAutoTapRatio(float pRatio)
    {
        mAutoTapRatio = pRatio;
        return this;
    }

    /// <summary>Added to the damage effect of all allies, in percent.</summary>
    public float getBonusDamage() => mBonusDamage;

    /// <summary>Reaches the allies on the field at once.</summary>
    public GameProperties setBonusDamage(float pBonusDamage)
    {
        if (mBonusDamage == pBonusDamage) return this;
        mBonusDamage = pBonusDamage;
        GameManager.instance?.refreshAlliesDamage();
        return this;
    }

    /// <summary>Multiplies bounties when above 1.</summary>
    public float getBoostGoldDrop() => mBoostGoldDrop;
    public GameProperties setBoostGoldDrop(float pvalue)
    {
        mBoostGoldDrop = pvalue;
        return this;
    }

    /// <summary>Allies take no damage.</summary>
    public bool isShield() => mShield;
    public GameProperties setShield(bool pShield)
    {
        mShield = pShield;
        return this;
    }

    /// <summary>The speed of the countdown.</summary>
    public float getTimerBoost() => mTimerBoost;
    public GameProperties setTimerBoost(float pBoost)
    {
        mTimerBoost = pBoost;
        return this;
    }

    public float getUltimateSkillTimeBoost() => mUltimateSkillTimeBoost;
    public GameProperties setUltimateSkillTimeBoost(float pBoost)
    {
        mUltimateSkillTimeBoost = pBoost;
        return this;
    }
}
