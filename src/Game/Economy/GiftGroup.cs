namespace Varrow.Game;

/// <summary>Has no gifts yet.</summary>
public sealed class GiftGroup(int id) : DataGroup(id)
{
    public RewardInfo? RandomizeBountyGift() => null;
}
