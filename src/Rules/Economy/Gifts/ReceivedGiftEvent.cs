namespace Varrow.Rules;

/// <summary>A gift code was redeemed.</summary>
public sealed class ReceivedGiftEvent(RewardInfo pReward) : GameEvent
{
    public readonly RewardInfo reward = pReward;
}
