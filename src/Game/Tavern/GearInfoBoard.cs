namespace Varrow.Game;

/// <summary>Name and bonuses of a gear piece, and beside them what a better one adds that could be put on.</summary>
public sealed class GearInfoBoard : DataView
{
    private BoardView board = null!;
    private Label mTxtItemsName = null!, mTxtItemsRarity = null!, mTxtBonus = null!, gains = null!;
    private EquipmentData? gear;

    protected override bool HasData => gear != null;

    public void setData(EquipmentData pGear, float pointerX)
    {
        gear = pGear;
        board.PointerX = pointerX;
        Refresh();
    }

    protected override void Build()
    {
        var place = new Spot(0, 0, 576, 164);
        board = Kit.Board(Object, place);
        var head = new Row(new Spot(0, 42, 524, 38), 12);
        mTxtItemsRarity = Kit.Pill(Kit.Line(Object, head.Last(170), 0, Align.Right), 0, 0, "");
        mTxtItemsName = Kit.Words(Object, head.Rest, "", 32);
        var lines = new Row(new Spot(0, -28, 524, 76), 12);
        gains = Kit.Words(Object, lines.Last(100), "", 26, Align.Right);
        gains.Tint = KitColors.Gain;
        mTxtBonus = Kit.Words(Object, lines.Rest, "", 26);
    }

    protected override void ShowData()
    {
        mTxtItemsName.Text = gear!.GetName();
        mTxtItemsRarity.ShowRarity(gear.GetCurrentRarity());
        mTxtBonus.Text = gear.GetBonusDescription(true, false);
        gains.Text = gear.CanUpToNextRarity() ? WriteGains() : "";
    }

    /// <summary>A line for each of the worn bonuses: like them in percent.</summary>
    private string WriteGains()
    {
        var better = gear!.ConvertAttributes(gear.GetHighestRarity(true));
        return string.Join('\n', gear.getAttributes().Select(worn => $"(+{NumberText.Of((better.Find(next => next.id == worn.id)?.value ?? 0) - worn.value)}%)"));
    }
}
