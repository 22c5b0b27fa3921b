using System.Numerics;

namespace Varrow.Battle;

/// <summary>
/// Sends a courier over the field from time to time. It flies back and forth until it is caught or gives up; whoever catches it
/// gets its gift, some of them after a short show. What it brings is drawn when it sets out, and counted when it is given.
/// Whoever calls it in between gives it something more to carry, and takes nothing from its own round.
/// </summary>
public sealed partial class CourierController : Component
{
    private const float LeastWait = 10, Reach = 1.75f, PuffSeconds = 0.6f;
    private const int Pieces = 8, PiecesAfterShow = 16;

    private Courier mCourier = null!;
    /// <summary>Off while the player is asked.</summary>
    private bool mActiveCourier = true;
    private bool mHasCourier = true;

    /// <summary>What it carries: drawn from the sheet, given to it by somebody, or both.</summary>
    private GiftData? mGift;
    private RewardInfo? mNextGift;
    private DelayedCall? mCourierWaiter;

    private bool IsWaiting => mCourierWaiter is { IsOver: false };

    private static CameraFollower Camera => GameManager.instance!.cameraFollower;
    private static bool CanShowVideo => AdsHelper.instance.IsVideoRewardedAdReady(RewardedAdNetwork.None);

    public void WaitCourier(float pWaitTime)
    {
        var shortened = LogicGeneral.calcBuffValue(pWaitTime, -GameData.getInstance().CurrentGameMode().getArtifactValue(IDs.ATT_ARTIFACT_FAIRY_COOLDOWN));
        mCourierWaiter?.Cancel();
        mCourierWaiter = World.Delayed.After(Math.Max(shortened, LeastWait), () => ActiveCourier(false, null), owner: Object);
    }

    /// <param name="pAlwaysShow">Also when there is nothing for it to carry.</param>
    /// <param name="pNextGift">Null: it brings something of its own.</param>
    public void ActiveCourier(bool pAlwaysShow, RewardInfo? pNextGift)
    {
        if (!mHasCourier) return;
        if (pNextGift != null) mNextGift = pNextGift;
        else if (IsLeaving)
        {
            // A called visit ends just when its own round is due.
            WaitCourier(LeastWait);
            return;
        }
        else
        {
            mCourierWaiter?.Cancel();
            mGift = GameData.getInstance().giftGroup.RandomizeCourierGift(CanShowVideo);
            if (mGift == null && !pAlwaysShow)
            {
                WaitCourier(Constants.COURIER_INTERVAL);
                return;
            }
        }
        SetOut();
    }

    /// <summary>At once, with this gift. One that was not caught before is added to it.</summary>
    /// <returns>False when no courier comes here, nobody is there to catch it, or it is just leaving.</returns>
    public bool ActiveCourierForcefully(RewardInfo pReward)
    {
        if (!mHasCourier || IsLeaving || IShell.Current is not { InBattle: true }) return false;
        if (mNextGift is { bigAmount: { } waiting } && mNextGift.id == pReward.id) pReward.bigAmount += waiting;
        ActiveCourier(true, pReward);
        return true;
    }

    public void Active(bool pValue)
    {
        mHasCourier = pValue;
        if (!pValue) CourierMoveout();
        else if (mCourierState == 0 && !IsWaiting) WaitCourier(Constants.COURIER_INTERVAL);
    }

    protected override void OnCreate()
    {
        mCourier = Courier.Template.Create(Object);
        mCourier.SetSortingOrder(0);
    }

    protected override void OnStart() => GameManager.instance!.tapController.tapPanel!.onPointerDown += OnPress;

    private void OnPress(PointerEvent pointer)
    {
        if (!IsFlying || TransitionFXController.Instance is { Transiting: true }) return;
        var distance = Camera.viewCamera.ScreenToWorld(pointer.Position) - mCourier.Object.ToWorld.Translation;
        if (MathF.Abs(distance.X) >= Reach || MathF.Abs(distance.Y) >= Reach) return;
        mCourierState = COURIER_STATE_HIT;
        mCourier.Hit(CourierMoveout);
        InGameFxManager.getInstance()?.obtainFx<FxA7Smoke>()?.startFx(mCourier.Object.Position, mCourier.animation.Order - 1, PuffSeconds);
        CheckReward();
    }

    private void CheckReward()
    {
        if (mNextGift != null) SpawnReward(mNextGift, false);
        // While a boss is fought there is no time for a question.
        if (mGift is { baseData.hasAd: true } && GameManager.instance!.isFightingBoss()) mGift = GameData.getInstance().giftGroup.RandomizeCourierGift(false);
        if (mGift != null)
        {
            var reward = new RewardInfo(mGift.baseData);
            if (mGift.baseData.hasAd) OfferShow(mGift, reward.PrePickReward());
            else
            {
                mGift.CountSpawn();
                SpawnReward(reward, false);
            }
        }
        TGame.raiseEvent(new CourierCatchedEvent());
    }

    private void OfferShow(GiftData row, RewardInfo reward)
    {
        mActiveCourier = false;
        FirebaseManager.LogEvent("ads_showed_from_courier_has_reward_" + reward.GetTrackName());
        IShell.Current?.ShowWatchAdPopup(reward, wantsIt =>
        {
            mActiveCourier = true;
            if (wantsIt) AdsHelper.instance.ShowVideoRewardedAd(isWatched =>
            {
                if (!isWatched) return;
                row.CountSpawn();
                SpawnReward(reward, true);
                FirebaseManager.LogEvent("ads_watched_from_courier_has_reward_" + reward.GetTrackName());
            }, RewardedAdNetwork.None);
        });
    }

    private void SpawnReward(RewardInfo pRewardInfo, bool pHasHad)
    {
        var pieces = pRewardInfo.type != IDs.REWARD_TYPE_CURRENCY ? 1 : pHasHad ? PiecesAfterShow : Pieces;
        GiftManager.instance.ThrowUp(pRewardInfo, new Vector3(mCourier.spawnEggPoint, 0), pieces);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_BATTLE_GENERAL_OPEN_GIFT, false);
    }
}
