/*
 * Lists the rewards of one wheel with the chance of each, which is its ratio divided by the sum of
 * the ratios in the same rank.
 */
namespace Varrow.Game;

/// <summary>The odds of one wheel.</summary>
public sealed class RouletteRatiosUIGroup : DataView
{
    private Label mTxtGroup = null!;
    private int mRank;

    /// <summary>
    /// Ranks start at 1, so 0 means that Init has not run yet.
    /// </summary>
    protected override bool HasData => mRank > 0;

    /// <summary>
    /// Call it once for each view: the reward rows are added to the object here, and no earlier
    /// ones are taken away. Refresh then writes the heading through ShowData.
    /// </summary>
    public void Init(int pRank)
    {
        mRank = pRank;
        var rewards = GameData.getInstance().casinoGroup.GetRewards(pRank);
        var sum = rewards.Sum(row => row.ratio);
        var lines = new Column(Object.Rect!.Size is var size ? new Spot(0, -16, size.X - 40, size.Y - 52) : default, 8);
        foreach (var row in rewards) ShowReward(row, lines.Next(64), row.ratio / sum);
        Refresh();
    }

    protected override void Build()
    {
        Kit.Field(Object, Spot.Fill());
        mTxtGroup = Kit.NameOn(Object, new Spot(0, 35, 264, Object.Rect!.Size.Y), IDs.RARITY_EPIC, "");
        mTxtGroup.Size = 30;
    }

    protected override void ShowData() => mTxtGroup.Text = Utils.formatString(Localization.Get(Localization.ROUND), NumberText.Of(mRank));

    private void ShowReward(CasinoRewardDefinition row, Spot line, float chance)
    {
        var reward = row.GetReward();
        var parts = new Row(line, 14);
        Kit.Tile(Object, parts.Next(64), 0, "").Show(reward.icon, row.GetFrame());
        Kit.Words(Object, parts.Rest, NumberText.Of(reward.amount), 28);
        // The chance comes in as a part of 1 and is written as a percentage with at most two
        // decimals: 0.12346 becomes 12.35.
        Kit.Words(Object, parts.Rest, $"({NumberText.Of(MathF.Round(chance * 100, 2))}%)", 28, Align.Right).Tint = KitColors.Secondary;
    }
}
