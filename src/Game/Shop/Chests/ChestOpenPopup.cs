using System.Collections;
using System.Numerics;

namespace Varrow.Game;

/// <summary>
/// Opens a chest: each click brings out the next reward, and a click that comes early wins time. What it shows has been
/// given already. With more chests of the kind the next one follows at once.
/// </summary>
public sealed partial class ChestOpenPopup : MyVarrowBasePanel
{
    /// <summary>An opening that shows nothing by then can be begun anew.</summary>
    private const float FailSafeSeconds = 1;
    private const float CascadeStep = 0.09f, HurriedScale = 1.6f;
    private const int MostAtFullSize = 8;

    private readonly List<RewardDisplayFromChest> cells = [];
    private RewardDisplayFromChest? mAnimatedReward;
    private List<RewardInfo> mRewards = [];
    private ChestData? mNext;
    private int mChestType = -1;
    private bool mProcessing, mFirstOpen, mCanSkip, mLastTap;

    /// <summary>Counts the openings: what an older one still tells is not heard.</summary>
    private int opening;

    /// <summary>More of the kind wait to be opened.</summary>
    private bool HasNext => mRewards.Count == 0 && mNext?.OpenableCount > 0;

    /// <param name="pChestData">They have been granted.</param>
    /// <param name="pNext">Where more of the kind come from.</param>
    public void Init(List<RewardInfo> pChestData, int pChestType, ChestData? pNext = null)
    {
        mRewards = [.. pChestData];
        RewardsPopup.ReplaceEquipmentSetByEquipments(mRewards);
        (mChestType, mNext) = (pChestType, pNext);
        opening++;
        mAnimatedReward = null;
        mFirstOpen = true;
        mProcessing = mCanSkip = mLastTap = false;
        foreach (var cell in cells) cell.Object.Destroy();
        cells.Clear();
        UIControlHUD.instance?.CurrencyUpdateHUD.DisableAutoDisplayUpdate();
        Refresh();
    }

    public void OnBtnOpen_Pressed()
    {
        if (mProcessing && !mCanSkip) return;
        mProcessing = false;
        PutAside();
        if (mRewards.Count > 0) OpenNext();
        else if (mLastTap) Close();
        else mLastTap = true;
        Refresh();
    }

    protected override void ShowData()
    {
        Lock(mRewards.Count > 0);
        btnSkip.SetActive(mRewards.Count > 0 && !mFirstOpen);
        btnNext.SetActive(HasNext);
        if (HasNext) btnNext.label!.Text = $"{Localization.Get(Localization.ID.NEXT).ToUpperInvariant()} x{NumberText.Of(mNext!.OpenableCount)}";
        if (!mFirstOpen) return;
        mChestModel.SetType(mChestType);
        mChestModel.timeScale = 1;
        mChestModel.Stand();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        opening++;
        mLastTap = mProcessing = false;
    }

    private void OpenNext()
    {
        var token = ++opening;
        (mProcessing, mCanSkip, mLastTap) = (true, false, false);
        World.Delayed.After(FailSafeSeconds, () => { if (token == opening) mCanSkip = true; }, unscaled: true, owner: Object);
        if (mFirstOpen) mChestModel.Open(null, Reveal);
        else mChestModel.Cont(null, Reveal);
        mFirstOpen = false;

        void Reveal()
        {
            if (token != opening || mRewards.Count == 0) return;
            mCanSkip = true;
            mAnimatedReward = TakeOut(ShownPlace);
            World.Delayed.After(RewardDisplayFromChest.LifeTime, () => { if (token == opening) mProcessing = false; }, unscaled: true, owner: Object);
            Refresh();
        }
    }

    /// <summary>The first of those that are left flies out.</summary>
    private RewardDisplayFromChest TakeOut(Vector2 to)
    {
        var reward = mRewards[0];
        mRewards.RemoveAt(0);
        var cell = RewardDisplayFromChest.Template.Create(Object);
        cells.Add(cell);
        cell.Init(reward);
        cell.Appear(ChestMouth, to);
        Celebrate(reward, cell);
        return cell;
    }

    /// <summary>The one before the player joins the row.</summary>
    private void PutAside()
    {
        if (mAnimatedReward is not { } cell) return;
        mAnimatedReward = null;
        cell.Object.SetParent(mRewardAlignment.Object);
        cell.Join();
        mRewardAlignment.Object.LocalScale = new Vector2(Math.Min(1, (float)MostAtFullSize / cells.Count));
        mRewardAlignment.AlignByTweener(null);
    }

    /// <summary>All that are left come out together.</summary>
    private void BtnSkip_Pressed()
    {
        opening++;
        mProcessing = true;
        mCanSkip = false;
        StartRoutine(Cascade());
    }

    private IEnumerator Cascade()
    {
        mChestModel.Cont(null, null);
        PutAside();
        while (mRewards.Count > 0)
        {
            mAnimatedReward = TakeOut(ShownPlace);
            yield return Wait.RealSeconds(CascadeStep);
            if (mRewards.Count > 0) PutAside();
        }
        mProcessing = false;
        Refresh();
    }

    /// <summary>Faster than the first one: by now the player knows how a chest opens.</summary>
    private void BtnNext_Pressed()
    {
        if (!HasNext || mNext!.Claim() is not { } rewards) return;
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_OPEN_CHEST, false);
        Init(rewards, mChestType, mNext);
        OnBtnOpen_Pressed();
        mChestModel.timeScale = HurriedScale;
    }
}
