namespace Varrow.Rules;

/// <summary>A prize with its chance, for the list of odds.</summary>
public sealed class RouletteReward(int pType, int pId, int pAmount, int pRarity, float pRatio) : RewardInfo(pType, pId, pAmount, pRarity)
{
    public float ratio { get; set; } = pRatio;
}
