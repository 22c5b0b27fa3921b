namespace Varrow.Game;

/// <summary>Name and bonuses of a gear piece. While something better lies in the chest, what that gives stands beside them.</summary>
public sealed class GearInfoBoard : DataView
{
    private BoardView board = null!;
    private Label mTxtItemsName = null!, mTxtItemsRarity = null!, mTxtBonus = null!, better = null!;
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
        var lines = new Row(new Spot(0, -28, 524, 76), 12).Share(2);
        mTxtBonus = Kit.Words(Object, lines[0], "", 26);
        better = Kit.Words(Object, lines[1], "", 26, Align.Right);
        better.Tint = KitColors.Gain;
    }

    protected override void ShowData()
    {
        mTxtItemsName.Text = gear!.GetName();
        mTxtItemsRarity.Text = GeneralSetting.instance.GetRarityName(gear.GetCurrentRarity(), true).ToUpperInvariant();
        mTxtBonus.Text = gear.GetBonusDescription(true, false);
        better.Text = gear.CanUpToNextRarity() ? gear.GetBonusInfos(gear.GetHighestRarity(true)).TrimEnd() : "";
    }
}
