using System.Collections;

namespace Varrow.Game;

/// <summary>Reveals what the player was given, one after the other. It cannot be closed before the last one is out.</summary>
public sealed partial class RewardsPopup : MyVarrowBasePanel
{
    private const float RevealSeconds = 0.3f, RestSeconds = 0.5f, AlignStep = 0.05f, PulseSeconds = 0.3f;

    private List<RewardInfo> mRewards = [];
    private string source = "";
    private CustomPool<RewardDisplay>? mRewardsPool;
    private Routine? mReveal;
    private bool mShowing;

    protected override bool HasData => mRewards.Count > 0;

    /// <summary>They have been granted already.</summary>
    /// <param name="from">Said below them, where the player has done nothing that explains them.</param>
    public void SetRewards(List<RewardInfo> rewards, string from = "")
    {
        (mRewards, source) = (rewards, from);
        ReplaceEquipmentSetByEquipments(rewards);
        Refresh();
    }

    /// <summary>In place of a hero's set come the pieces of it.</summary>
    public static void ReplaceEquipmentSetByEquipments(List<RewardInfo> rewards)
    {
        for (var i = 0; i < rewards.Count; i++)
        {
            var set = rewards[i];
            if (set.type != IDs.REWARD_TYPE_EQUIPMENT_SETS) continue;
            rewards.RemoveAt(i);
            var gears = GameData.getInstance().heroesGroup.getHero(set.id)?.GetAllGears() ?? [];
            foreach (var gear in gears) rewards.Insert(i, new RewardInfo(IDs.REWARD_TYPE_HERO_EQUIPMENT, gear.getId(), set.baseAmount, set.rarity));
            i += gears.Count - 1;
        }
    }

    public void PlayFX(RewardInfo reward, SceneObject target)
    {
        var effects = UIFXManager.instance;
        if (reward.type == IDs.REWARD_TYPE_CURRENCY) effects?.PlayCurrencyFX(reward.id, reward.bigAmount ?? new BigNumberAlpha(reward.amount), target, null, false);
        else effects?.PlayStarFX(target);
        LeanFX.instance.BubbleHeavy(target, PulseSeconds);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_REWARD, false);
    }

    /// <summary>What comes while others are revealed waits for its turn.</summary>
    protected override void ShowData()
    {
        if (!mShowing) Reveal();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (this.Exists()) mRewardsPool?.ReleaseAll();
        mShowing = false;
        KeepOpen(false);
        // New ones may have come while it was on its way out: then it opens again.
        if (!StaysShown) mRewards = [];
    }

    /// <summary>Only the newest pass may unlock the popup.</summary>
    private void Reveal()
    {
        mReveal?.Stop();
        mReveal = StartRoutine(IEShowRewards(mRewards));
    }

    /// <summary>The button is grey until it answers.</summary>
    private void KeepOpen(bool value)
    {
        Lock(value);
        btnBack!.LooksEnabled = !value;
    }

    private IEnumerator IEShowRewards(List<RewardInfo> rewards)
    {
        mRewardsPool ??= new CustomPool<RewardDisplay>(CellTemplate, 3, mContainer.Object);
        mRewardsPool.ReleaseAll();
        KeepOpen(true);
        mShowing = true;
        MakeRoom(rewards.Count);
        newcomer.Text = source.Length == 0 && rewards is [{ type: IDs.REWARD_TYPE_HERO or IDs.REWARD_TYPE_LEADER } alone] ? alone.GetName() : source;
        for (var i = 0; i < rewards.Count; i++)
        {
            var reward = rewards[i];
            var cell = mRewardsPool.Spawn();
            cell.Object.MoveToFront();
            cell.Init(reward);
            if (i == 0)
            {
                mAlignment.Align();
                PlayFX(reward, cell.Object);
            }
            else
            {
                mAlignment.tweenTime = i * AlignStep;
                mAlignment.AlignByTweener(() => PlayFX(reward, cell.Object));
            }
            yield return Wait.RealSeconds(RevealSeconds);
        }
        mShowing = false;
        // More has come meanwhile.
        if (mRewards != rewards) Reveal();
        yield return Wait.RealSeconds(RestSeconds);
        if (!IsSought(btnBack!)) yield return Wait.RealSeconds(RestSeconds);        // he may still click what the popup has covered
        KeepOpen(false);
    }
}
