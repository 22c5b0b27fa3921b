namespace Varrow.Game;

/// <summary>A gift code was redeemed.</summary>
public sealed class ReceivedGiftEvent(RewardInfo pReward) : GameEvent
{
    public readonly RewardInfo reward = pReward;
}
