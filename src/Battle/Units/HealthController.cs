namespace Varrow.Battle;

/// <summary>A unit's hit points, and the bar that shows them.</summary>
public sealed class HealthController : Component
{
    public const float BLINK_INTERVAL_SECONDS = 0.2f;
    public const float BLINK_THRESHOLD = 0.1f;

    /// <summary>A hit that takes this share of the full hit points staggers.</summary>
    private const float HeavyHitPercentage = 5;

    private GameCharacterController mCharacter = null!;
    private BigNumberAlpha mHp;
    private BigNumberAlpha mMaxHp;
    private bool mOutOfHp;
    private bool mBlink;
    private bool mLostHp;
    private float mHpPercentage;
    private float mBlinkSecondsElapsed;

    /// <summary>The bar of the unit's present view.</summary>
    public HpProgress? hpProgress { get; set; }

    public HealthController init(GameCharacterController pCharacter)
    {
        mCharacter = pCharacter;
        return this;
    }

    /// <summary>A lethal hit leaves it as it was: ask <see cref="isOutOfHp"/>.</summary>
    public BigNumberAlpha getHp() => mHp;
    public BigNumberAlpha getMaxHp() => mMaxHp;

    /// <summary>0 to 100.</summary>
    public float getHpPercentage() => mHpPercentage;
    public bool isOutOfHp() => mOutOfHp;
    public bool isLostHp() => mLostHp;

    public void setHp(BigNumberAlpha pHp)
    {
        mLostHp = pHp < mMaxHp;
        mHp = mLostHp ? BigNumberAlpha.Max(pHp, BigNumberAlpha.Zero) : mMaxHp;
        mHpPercentage = mLostHp ? (mHp / mMaxHp).readableValue * 100 : 100;
        hpProgress?.setPercentage(mHpPercentage);

        var isLow = mHp <= mMaxHp * BLINK_THRESHOLD;
        if (isLow != mBlink) mBlinkSecondsElapsed = 0;
        mBlink = isLow;
        mOutOfHp = !mHp.HasValue();
        if (mOutOfHp) hideBar();
        else setProgressVisible(true);
        if (!mBlink) hpProgress?.setProgressVisible(true);      // a blink may have left it hidden
    }

    /// <summary>True for a heavy hit that the unit survives.</summary>
    public bool subtractHp(BigNumberAlpha pDamage)
    {
        if (mHp <= pDamage)
        {
            mHpPercentage = 0;
            mOutOfHp = true;
            hideBar();
            return false;
        }
        if (!pDamage.HasValue()) return false;
        setHp(mHp - pDamage);
        return pDamage * 100 >= mMaxHp * HeavyHitPercentage;
    }

    public void addHp(BigNumberAlpha pHp, bool pShowEffect)
    {
        setHp(mHp + pHp);
        if (pShowEffect) mCharacter.showHpText(pHp, mCharacter.calcDmgTextPosition());
    }

    public void addHpQuantity(BigNumberAlpha pQuantity) => addHp(pQuantity, true);

    /// <summary>Of the full hit points.</summary>
    public void addHpPercentage(BigNumberAlpha pPercentage) => addHp(LogicGeneral.calcPercentage(mMaxHp, pPercentage), true);

    public void healQuantity(BigNumberAlpha pQuantity)
    {
        addHpQuantity(pQuantity);
        tellHealed();
    }

    public void healPercentage(BigNumberAlpha pPercentage)
    {
        addHpPercentage(pPercentage);
        tellHealed();
    }

    /// <summary>New full hit points.</summary>
    /// <param name="pAddToCurrent">The unit keeps what it has lost; otherwise it is healed.</param>
    public void resetData(BigNumberAlpha pMaxHp, bool pAddToCurrent)
    {
        var gain = BigNumberAlpha.Max(pMaxHp - mMaxHp, BigNumberAlpha.Zero);
        pAddToCurrent &= mMaxHp.HasValue();
        mMaxHp = pMaxHp;
        if (pAddToCurrent) addHp(gain, false);
        else setHp(pMaxHp);
    }

    /// <summary>Draws the bar anew.</summary>
    public void refresh() => setHp(mHp);

    public void onManagedUpdate(float pSecondsElapsed)
    {
        if (!mBlink || hpProgress == null) return;
        mBlinkSecondsElapsed += pSecondsElapsed;
        if (mBlinkSecondsElapsed < BLINK_INTERVAL_SECONDS) return;
        mBlinkSecondsElapsed -= BLINK_INTERVAL_SECONDS;
        hpProgress.setProgressVisible(!hpProgress.isProgressVisible());
    }

    public void updateHpProgressColor(GameCharacterType pCharType) =>
        hpProgress?.setHpProgressColor(Utils.hexToColor(pCharType == GameCharacterType.ALLIES ? "00ff00" : "ed4032"));

    /// <summary>The whole bar.</summary>
    public void setProgressVisible(bool pVisible) => hpProgress?.Object.SetActive(pVisible);

    private void hideBar()
    {
        mBlink = false;
        setProgressVisible(false);
    }

    private void tellHealed()
    {
        if (mCharacter.getCharacterType() == GameCharacterType.ALLIES) TGame.raiseEvent(new CharacterHealEvent());
    }
}
