namespace Varrow.Rules;

public partial class RewardInfo
{
    public void SetId(int pId) => mId = pId;

    /// <summary>The frame of its rarity.</summary>
    public Sprite? rarityBoxBg => Art.GetRarityBoxBg(mRarity);
}
