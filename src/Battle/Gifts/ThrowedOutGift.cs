using System.Numerics;

namespace Varrow.Battle;

/// <summary>One piece of a reward on the battlefield. It is paid once, when it has been picked up.</summary>
public sealed class ThrowedOutGift : Component
{
    private const float SecondsBeforeTouch = 0.5f, SecondsOnField = 28;
    private const float HeightOfDrop = 12;
    private const float CoinSize = 0.46f, OtherSize = 0.75f;        // units

    /// <summary>What leaves the view on the left is out of reach early: the company marches to the right.</summary>
    private const float LeftMargin = 4;

    public static readonly Template<ThrowedOutGift> Template = new("Gift", static (item, gift) => gift.mRenderer = item.Add<SpriteRenderer>());

    private SpriteRenderer mRenderer = null!;
    private ThrowingPhysicObject? mThrowPhysic;
    private int mIndex, mRun;
    private double mTouchableFrom;
    private float mAutoCollectStopWatch;

    public RewardInfo? Reward { get; private set; }
    public bool collected { get; private set; }

    /// <summary>For show: the player had it before it fell. Only what an artifact adds to it is still to come.</summary>
    public bool isPaid { get; set; }

    /// <summary>By touch: not in the first moment, so that everybody sees what fell.</summary>
    public bool canBePickedUp => World.Clock.Time >= mTouchableFrom;

    /// <summary>Gold belongs to the run in which it fell, and may still fly when the next one has begun.</summary>
    private bool IsOfOldRun => Reward is { type: IDs.REWARD_TYPE_CURRENCY, id: IDs.CURRENCY_GOLD } && mRun != CurrentRun;
    private static int CurrentRun => GameData.getInstance().playTrackingGroup.PrestigateCount;

    /// <param name="pIndex">Within its throw: even ones go to the left.</param>
    public void Init(RewardInfo pReward, int pIndex)
    {
        mRun = CurrentRun;
        collected = false;
        isPaid = false;
        Reward = pReward;
        mIndex = pIndex;
        mAutoCollectStopWatch = 0;
        mRenderer.Sprite = pReward.icon;
        var size = pReward.type == IDs.REWARD_TYPE_CURRENCY ? CoinSize : OtherSize;
        Object.LocalScale = mRenderer.Sprite == null ? Vector2.One : new Vector2(size / mRenderer.LocalBounds.Size.Y);
    }

    /// <param name="pHeight">Above the line on which it lands.</param>
    public void ThrowUp(float pHeight)
    {
        var speed = new Vector2(MathUtils.random(0.5f, 2.5f) * (mIndex % 2 == 0 ? -1 : 1), MathUtils.random(7f, 10f));
        Fly(pHeight, speed, 3, 0);
        PlayDrop();
    }

    public void DropToGround(Vector2 pDropToPosition)
    {
        Object.Position = new Vector3(pDropToPosition.X, pDropToPosition.Y + HeightOfDrop, 0);
        Fly(HeightOfDrop, new Vector2(MathUtils.random(-5, 4), -HeightOfDrop), 5, MathUtils.random(0f, 1f));
    }

    /// <summary>Whether it comes by itself now. Asked once at every fixed step.</summary>
    public bool CanPickUp()
    {
        if (CheckOutsideView() && mThrowPhysic is { stopped: true }) return true;
        mAutoCollectStopWatch += Clock.FixedStep;
        return mAutoCollectStopWatch >= SecondsOnField;
    }

    public bool CheckOutsideView()
    {
        if (GameManager.instance?.cameraFollower is not { } camera) return true;
        var x = Object.Position.X;
        return x < camera.getLeftEdgeX() + LeftMargin || x > camera.getRightEdgeX();
    }

    /// <param name="pManual">By the player's hand, for which an artifact may pay more.</param>
    /// <param name="pImmediately">Without the flight to the purse.</param>
    public void PickUp(bool pManual, bool pImmediately)
    {
        if (collected || Reward is not { } reward) return;
        collected = true;
        mThrowPhysic?.Stop();
        var bar = pImmediately ? null : IPurse.Current;
        if (reward.type == IDs.REWARD_TYPE_CURRENCY)
        {
            var mode = GameData.getInstance().CurrentGameMode();
            var bonus = pManual && reward.id == mode.getBaseCurrencyId() ? mode.getArtifactValue(IDs.ATT_ARTIFACT_MANUAL_COLLECT_BONUS) : 0;
            if (isPaid) reward.bigAmount *= bonus / 100;
            else reward.SetBonus(bonus);
            // A piece that is worth nothing does not call for a display of its own.
            if (bar == null || isPaid && !bar.IsCurrencyShown(reward.id)) Pay();
            else bar.MoveToCurrencyIcon(reward.id, Object, Pay);
            return;

            void Pay()
            {
                Vanish();
                if ((!isPaid || bonus > 0) && !IsOfOldRun) LogicGeneral.CollectReward(reward);
            }
        }

        var given = LogicGeneral.CollectReward(reward);
        if (given?.type != IDs.REWARD_TYPE_HERO_EQUIPMENT) Vanish();
        else if (bar == null) ShowOff();
        else bar.MoveToUpperCenter(Object, ShowOff);

        void ShowOff()
        {
            Vanish();
            IPurse.Current?.ShowRewardFX(given, null);
        }
    }

    protected override void OnEnable() => mTouchableFrom = World.Clock.Time + SecondsBeforeTouch;

    protected override void OnDisable()
    {
        if (Object.IsActive) return;        // all of the battle is hidden
        mThrowPhysic?.Stop();
        mThrowPhysic = null;
    }

    /// <summary>The battlefield may be gone when the piece arrives.</summary>
    private void Vanish()
    {
        if (Object.Exists()) Object.SetActive(false);
    }

    private void Fly(float height, Vector2 speed, int bounces, float delay)
    {
        mThrowPhysic = new ThrowingPhysicObject(Object, height, speed, new Vector2(0, ThrowingPhysicObject.ACCELERATOR_GRAVITY), bounces,
            MathUtils.random(0.1f, 0.9f), 0.5f, pEnableRotation: false)
        { onHitGround = PlayDrop };
        mThrowPhysic.Start(Object.Position.AsVector2(), delay);
        mRenderer.Order = ZOrderController.calcZOrder(mThrowPhysic.groundPosY);
    }

    private void PlayDrop() => SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_RESOURCE_DROP, true, false, Object.Position.AsVector2());
}
