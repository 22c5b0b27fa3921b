/*
 * Keeps the battle-wide values that other code reads: game speed, auto tap, damage and gold
 * bonuses, shield and time boosts. They live in one object that getInstance looks up through
 * World.Current. Each setter returns the same object, so calls can be chained. The setter of the
 * speed replaces bad input, while the others store what they are given. getGameTimeDelta joins the
 * speed with the frame time and gives 0 in the states HOME and PAUSE; without a GameManager
 * neither state matches, so time runs on.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Values of the battle that power-ups switch on and off.</summary>
public sealed class GameProperties
{
    private float mGameSpeed = 1;
    private bool mAutoTap;
    private float mBonusDamage;
    private float mBoostGoldDrop;
    private bool mShield;
    /// <summary>
    /// The boosts and the ratio start at 1 and the two bonuses at 0.
    /// </summary>
    private float mTimerBoost = 1;
    private float mUltimateSkillTimeBoost = 1;
    private float mAutoTapRatio = 1;

    public static GameProperties getInstance() => World.Current.Singleton(static () => new GameProperties());

    public float getGameSpeed() => mGameSpeed;
    public GameProperties setGameSpeed(float pGameSpeed)
    {
        // Zero, a negative number or NaN becomes 1, so the speed stays above 0: 2 stays 2, while 0
        // and -3 give 1. Battle time therefore can't be halted from here; that takes the game
        // state.
        mGameSpeed = pGameSpeed > 0 ? pGameSpeed : 1;
        return this;
    }

    /// <summary>
    /// The battle's part of this frame, for everything with an update of its own: 0 while the battle is paused or not
    /// shown as running.
    /// </summary>
    public float getGameTimeDelta() =>
        GameManager.instance?.getGameState() is GAME_STATE.HOME or GAME_STATE.PAUSE ? 0 : mGameSpeed * World.Current.Clock.Delta;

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

    public float getBonusDamage() => mBonusDamage;
    public GameProperties setBonusDamage(float pBonusDamage)
    {
        mBonusDamage = pBonusDamage;
        return this;
    }

    public float getBoostGoldDrop() => mBoostGoldDrop;
    public GameProperties setBoostGoldDrop(float pvalue)
    {
        mBoostGoldDrop = pvalue;
        return this;
    }

    public bool isShield() => mShield;
    public GameProperties setShield(bool pShield)
    {
        mShield = pShield;
        return this;
    }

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
