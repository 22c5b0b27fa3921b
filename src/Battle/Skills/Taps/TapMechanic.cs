using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// Reads the player's fingers and decides when the king strikes. Touches fill his energy; full energy pays for a special
/// attack, after which it drains. All times are battle time.
/// </summary>
public abstract partial class TapMechanic
{
    protected const int AutoPointId = 1102;

    private const float DRAIN_SECONDS = 0.5f;

    private readonly List<TapPoint> mActiveTapPoints = [];
    private readonly List<TapPoint> mAutoTapPoints = [];
    private TapPanel? mTapPanel;
    private TapPoint mLastPoint;
    private float mReleaseSecondsElapsed;
    private float mDrainSecondsElapsed;

    protected GameManager mGameManager { get; private set; } = null!;

    /// <summary>Never below 0. The last press may carry it past the maximum.</summary>
    protected float mCurrentEnergy { get; private set; }
    protected float mMaxEnergy { get; private set; }
    protected float mEnergyAddEachTap { get; private set; }
    protected float mEnergyAddPerSecond { get; private set; }

    /// <summary>Lost while idle, from this many seconds after the last release.</summary>
    protected float mEnergyReducePersecond { get; private set; }
    protected float mEnergyInactiveThreshold { get; private set; }
    protected float mSpecialDamageMultiplier { get; private set; } = 1;

    protected bool mIsDown { get; private set; }
    protected bool mDraining { get; private set; }
    protected float mTotalDrainSeconds { get; set; }

    /// <summary>The player's fingers.</summary>
    protected IReadOnlyList<TapPoint> ActivePoints => mActiveTapPoints;

    /// <summary>The points that tap by themselves.</summary>
    protected List<TapPoint> AutoPoints => mAutoTapPoints;

    /// <summary>A finger that is still down when the energy has drained, or when the battle begins anew, counts as put down then.</summary>
    protected virtual bool HoldsOn => true;

    protected GameCharacterController? King => mGameManager.getMyTower(GameCharacterType.ALLIES);

    public float getCurrentEnergy() => mCurrentEnergy;
    public bool isMaxEnergy() => !mDraining && mCurrentEnergy >= mMaxEnergy;
    public bool isOutOfEnergy() => mCurrentEnergy <= 0;

    public void setGameManager(GameManager pGameManager, TapPanel? pTapPanel) => (mGameManager, mTapPanel) = (pGameManager, pTapPanel);

    protected virtual void onPointerDown(TapPoint pPoint) => addTapEnergy();
    protected virtual void onPointerUp() { }

    /// <summary>The player or the power-up lets go, while the other holds on.</summary>
    protected virtual void onOneUp() { }

    /// <summary>Held energy grows, idle energy fades.</summary>
    protected virtual void onUpdate(float pSeconds)
    {
        if (mIsDown)
        {
            if (mEnergyAddPerSecond > 0) setEnergy(mCurrentEnergy + mEnergyAddPerSecond * pSeconds);
            return;
        }
        if (mEnergyReducePersecond <= 0) return;
        mReleaseSecondsElapsed += pSeconds;
        var fading = Math.Min(pSeconds, mReleaseSecondsElapsed - mEnergyInactiveThreshold);
        if (fading > 0 && mCurrentEnergy > 0) setEnergy(mCurrentEnergy - mEnergyReducePersecond * fading);
    }

    /// <summary>False when there was nobody to strike.</summary>
    protected abstract bool dealNormalAttack(TapPoint pPoint);
    protected abstract bool dealSpecialAttack(TapPoint pPoint);

    /// <summary>After a special attack. Until it is over, touches do nothing.</summary>
    protected virtual void drainEnergy()
    {
        clearPress();
        mTotalDrainSeconds = DRAIN_SECONDS;
        mDraining = true;
    }

    public virtual void reset()
    {
        clearPress();
        mDraining = false;
        mTotalDrainSeconds = 0;
        setEnergy(0);
    }

    /// <summary>The king has come onto the field, perhaps stronger than before.</summary>
    public virtual void updateData(GameCharacterController pKing)
    {
        var data = pKing.getData();
        mMaxEnergy = data.GetAttributeValue(IDs.ATT_KING_MAXIMUM_ENERGY);
        mEnergyAddEachTap = data.GetAttributeValue(IDs.ATT_KING_ENERGY_PER_TAP);
        mEnergyReducePersecond = -data.GetAttributeValue(IDs.ATT_KING_ENERGY_PER_INACTIVE_SECOND);
        mEnergyAddPerSecond = data.GetAttributeValue(IDs.ATT_KING_ENERGY_PER_ACTIVE_SECOND);
        mEnergyInactiveThreshold = data.GetAttributeValue(IDs.ATT_KING_INACTIVE_THRESHOLD);
        mSpecialDamageMultiplier = LogicGeneral.CalcKingSpecial(data.getHeroData());
    }

    /// <summary>While the power-up taps for the player.</summary>
    protected virtual void onAutoTapUpdated(float pSeconds) { }

    public void onManagedUpdate(float pSeconds)
    {
        if (mDraining) drain(pSeconds);
        if (!mDraining)
        {
            if (GameProperties.getInstance().isAutoTap()) onAutoTapUpdated(pSeconds);
            else if (mAutoTapPoints.Count > 0) releaseAuto();
            onUpdate(pSeconds);
        }
        var before = mActiveTapPoints.Count;
        collectTapPoint(true);
        if (before > 0 && mActiveTapPoints.Count == 0) letGo();
        else if (HoldsOn && !mIsDown) press();
    }

    public void handlePointerDown()
    {
        collectTapPoint(false);
        press();
    }

    protected void pressAuto(Vector2 pPosition)
    {
        mAutoTapPoints.Add(new TapPoint(AutoPointId, pPosition));
        hold();
        onPointerDown(mAutoTapPoints[0]);
    }

    protected void releaseAuto()
    {
        mAutoTapPoints.Clear();
        letGo();
    }

    public void tapAt(Vector2 pScreenPoint)
    {
        if (mDraining || mIsDown) return;
        onPointerDown(new TapPoint(0, getTouchPosition(pScreenPoint)));
        onPointerUp();
    }

    public void handlePointerUp()
    {
        mActiveTapPoints.Clear();
        mAutoTapPoints.Clear();
        mReleaseSecondsElapsed = 0;
        mIsDown = false;
        if (!mDraining) onPointerUp();
    }

    /// <param name="pAny">Else only those that were put down now, each of them once.</param>
    public void collectTapPoint(bool pAny)
    {
        mActiveTapPoints.Clear();
        if (mTapPanel == null) return;
        var touches = World.Current.Input.Touches;
        for (var i = 0; i < touches.Count; i++)
            if (pAny ? mTapPanel.isHeld(touches[i].Id) : mTapPanel.takeNew(touches[i].Id))
                mActiveTapPoints.Add(new TapPoint(touches[i].Id, getTouchPosition(touches[i].Position)));
    }

    /// <summary>The finger of that number, or another one in its place. Where none is left, the last place counts on.</summary>
    public TapPoint getActivePointById(int pId)
    {
        if (!find(mActiveTapPoints, pId, ref mLastPoint) && !find(mAutoTapPoints, pId, ref mLastPoint) && mActiveTapPoints.Count > 0) mLastPoint = mActiveTapPoints[0];
        return mLastPoint;

        static bool find(List<TapPoint> points, int id, ref TapPoint found)
        {
            foreach (var point in points)
            {
                if (point.id != id) continue;
                found = point;
                return true;
            }
            return false;
        }
    }

    public Vector2 getTouchPosition(Vector2 pScreenPoint) => mGameManager.cameraFollower.viewCamera.ScreenToWorld(pScreenPoint);

    public void setEnergy(float pEnergy)
    {
        mCurrentEnergy = Math.Max(pEnergy, 0);
        TGame.raiseEvent(new TapEnergyChangeEvent(mMaxEnergy > 0 ? Math.Clamp(mCurrentEnergy * 100 / mMaxEnergy, 0, 100) : 0));
    }

    protected void addTapEnergy()
    {
        if (mEnergyAddEachTap > 0) setEnergy(mCurrentEnergy + mEnergyAddEachTap);
    }

    private void press()
    {
        if (mDraining || mActiveTapPoints.Count == 0) return;
        hold();
        // A special attack empties the list on the way.
        for (var i = 0; i < mActiveTapPoints.Count; i++) onPointerDown(mActiveTapPoints[i]);
    }

    private void hold()
    {
        mReleaseSecondsElapsed = 0;
        mIsDown = true;
    }

    private void letGo()
    {
        if (mActiveTapPoints.Count + mAutoTapPoints.Count == 0) handlePointerUp();
        else onOneUp();
    }

    private void drain(float seconds)
    {
        mDrainSecondsElapsed += seconds;
        var share = Math.Min(mDrainSecondsElapsed / mTotalDrainSeconds, 1);
        mDraining = share < 1;
        setEnergy(mMaxEnergy * (1 - share));
    }

    private void clearPress()
    {
        mActiveTapPoints.Clear();
        mAutoTapPoints.Clear();
        mDrainSecondsElapsed = 0;
        mIsDown = false;
    }
}
