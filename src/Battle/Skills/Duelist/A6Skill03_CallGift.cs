namespace Varrow.Battle;

/// <summary>Calls the courier, who brings a share of what the present wave is worth. Where none comes, it falls from the sky.</summary>
public sealed class A6Skill03_CallGift : BaseSkillBehavior
{
    private const int Pieces = 20;

    private bool mHasGift;
    private (int Stage, int Wave) mLastWave;
    private BigNumberAlpha mGift;

    protected override string getSkillAnimation() => "skill3";

    public override bool hasTarget()
    {
        calcGiftReward();
        return mHasGift;
    }

    /// <summary>Once for each wave; never less than one coin.</summary>
    public void calcGiftReward()
    {
        var at = GameData.getInstance().CurrentGameMode().CurrentStageData;
        var wave = (at.CurrentStage, at.CurrentWave);
        if (wave == mLastWave) return;
        mLastWave = wave;
        var percentage = GetAttributeValue(IDs.ATT_SKILL_GOLD_WAVE_DROP_MULTIPLIER) + (mCharacter.getSkillController()!.getSkill<A6Skill05_LavishGift>()?.getGoldBonus() ?? 0);
        mGift = BigNumberAlpha.Max(LogicGeneral.calcPercentage(mCharacter.getGameManager().calcCurrentWaveGold(), percentage), 1);
        mHasGift = true;
    }

    protected override void onCast()
    {
        if (!mHasGift) return;
        var currency = GameData.getInstance().CurrentGameMode().getBaseCurrencyId();
        var reward = new RewardInfo(IDs.REWARD_TYPE_CURRENCY, currency, mGift, 0);
        if (GiftManager.instance.Courier?.ActiveCourierForcefully(reward) != true) GiftManager.instance.Drop(reward, Pieces);
    }
}
