using System.Numerics;

namespace Varrow.Game;

/// <summary>
/// Opens a chest: each click brings out the next reward, and a click that comes early wins time. What it shows has been
/// given already.
/// </summary>
public sealed partial class ChestOpenPopup : MyVarrowBasePanel
{
    /// <summary>An opening that shows nothing by then can be begun anew.</summary>
    private const float FailSafeSeconds = 1;
    private const int MostAtFullSize = 8;

    private readonly List<RewardDisplayFromChest> cells = [];
    private RewardDisplayFromChest? mAnimatedReward;
    private List<RewardInfo> mRewards = [];
    private int mChestType = -1;
    private bool mProcessing, mFirstOpen, mCanSkip, mLastTap;

    /// <summary>Counts the openings: what an older one still tells is not heard.</summary>
    private int opening;

    /// <param name="pChestData">They have been granted.</param>
    public void Init(List<RewardInfo> pChestData, int pChestType)
    {
        mRewards = [.. pChestData];
        RewardsPopup.ReplaceEquipmentSetByEquipments(mRewards);
        mChestType = pChestType;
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
        if (!mFirstOpen) return;
        mChestModel.SetType(mChestType);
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
            mAnimatedReward = TakeOut();
            World.Delayed.After(RewardDisplayFromChest.LifeTime, () => { if (token == opening) mProcessing = false; }, unscaled: true, owner: Object);
            Refresh();
        }
    }

    /// <summary>The first of those that are left flies out.</summary>
    private RewardDisplayFromChest TakeOut()
    {
        var reward = mRewards[0];
        mRewards.RemoveAt(0);
        var cell = RewardDisplayFromChest.Template.Create(Object);
        cells.Add(cell);
        cell.Init(reward);
        cell.Appear(ChestMouth, ShownPlace);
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
}
