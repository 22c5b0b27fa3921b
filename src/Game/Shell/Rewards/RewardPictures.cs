namespace Varrow.Game;

public static class RewardPictures
{
    /// <summary>The reward's icon; for features and kings, which have none, a picture of them.</summary>
    public static Sprite? GetPicture(this RewardInfo reward) => reward.type switch
    {
        IDs.REWARD_TYPE_UNLOCK_FEATURE => Kit.FindSprite("feature_" + NumberText.Of(reward.id)),
        IDs.REWARD_TYPE_LEADER => Kit.FindSprite("leader_0" + NumberText.Of(reward.id + 1)),
        _ => reward.icon,
    };
}
