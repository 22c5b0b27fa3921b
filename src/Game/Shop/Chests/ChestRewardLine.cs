/*
 * Draws one line of a chest's reward list: an icon, and a text with the least and the greatest
 * amount. Init keeps the values and the row's index and calls Refresh, which leads to ShowData.
 */
namespace Varrow.Game;

/// <summary>One kind of thing that a chest gives, and how much of it.</summary>
public sealed class ChestRewardLine : DataView
{
    private const float Width = 596, Height = 68;

    public static readonly ViewTemplate<ChestRewardLine> Template = new("ChestRewardLine", Width, Height);

    private RowView row = null!;
    private Image mImgIcon = null!;
    private Label mTxtRight = null!;
    private (int Type, int Id, int Min, int Max) reward;

    /// <param name="pId">-1 for one at random.</param>
    public void Init(int pType, int pId, int pMin, int pMax, int pIndex)
    {
        (reward, row.Index) = ((pType, pId, pMin, pMax), pIndex);
        Refresh();
    }

    protected override void Build()
    {
        row = Kit.ListRow(Object, Spot.Fill(), 0);
        var places = new Row(new Spot(0, 0, Width - 36, Height), 18);
        mImgIcon = Kit.Icon(row.Object, places.Next(58).Inset(0, 5), "");
        mTxtRight = Kit.Words(row.Object, places.Rest, "", 30);
    }

    protected override void ShowData()
    {
        // Both ends of the range go through Foresee, but icon, type and id are taken from the
        // lower one; the upper one gives only its amount.
        var least = new RewardInfo(reward.Type, reward.Id, reward.Min).Foresee();
        var most = new RewardInfo(reward.Type, reward.Id, reward.Max).Foresee();
        mImgIcon.SetIcon(least.icon);
        mTxtRight.Text = RewardText.Of(least.type, least.id, least.amount, most.amount);
    }
}
