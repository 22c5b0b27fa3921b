namespace Varrow.Game;

/// <summary>
/// Name and bonuses of a gear piece, and beside them what a better one adds that could be put on. Below them stands one that the
/// hero may not wear yet, and what he lacks.
/// </summary>
public sealed class GearInfoBoard : DataView
{
    private const float Height = 132, LinesY = -17, WaitingHeight = 52, WaitingY = -78;

    private BoardView board = null!;
    private Label mTxtItemsName = null!, mTxtItemsRarity = null!, mTxtBonus = null!, gains = null!, waiting = null!;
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
        board = Kit.Board(Object, new Spot(0, 0, 576, Height));
        var head = new Row(new Spot(0, 35, 524, 38), 12);
        mTxtItemsRarity = Kit.Pill(Kit.Line(Object, head.Last(170), 0, Align.Right), 0, 0, "");
        mTxtItemsName = Kit.Words(Object, head.Rest, "", 32);
        var lines = new Row(new Spot(0, LinesY, 524, 62), 12);
        gains = Kit.Words(Object, lines.Last(100), "", 26, Align.Right);
        mTxtBonus = Kit.Words(Object, lines.Rest, "", 26);
        waiting = Kit.Paragraph(Object, new Spot(0, 0, 524, WaitingHeight), "", 22);
    }

    protected override void ShowData()
    {
        mTxtItemsName.Text = gear!.GetName();
        mTxtItemsRarity.ShowRarity(gear.GetCurrentRarity());
        mTxtBonus.Text = gear.GetBonusDescription(true, false);
        if (mTxtBonus.Text.Length == 0 && gear.CanUpToNextRarity()) mTxtBonus.Text = Localization.Get(Localization.ID.GEAR_IS_READY);
        gains.Text = gear.CanUpToNextRarity() ? WriteGains() : "";
        ShowWaiting(gear.GetWaitingRarity());
    }

    /// <summary>Below the bonuses, for which the board grows, or in their place when there are none.</summary>
    private void ShowWaiting(int rarity)
    {
        var waits = rarity != IDs.RARITY_NULL;
        waiting.Text = waits ? Utils.formatString(Localization.Get(Localization.ID.GEAR_WAITS), GeneralSetting.instance.GetRarityName(rarity, false), gear!.GetWearRequirementMessage(rarity)) : "";
        var isBelow = waits && mTxtBonus.Text.Length > 0;
        waiting.Rect.SetY(isBelow ? WaitingY : LinesY);
        var growth = isBelow ? waiting.TextSize.Y : 0;
        board.Object.Rect!.Height = Height + growth;
        board.Object.Rect.SetY(-growth / 2);
    }

    /// <summary>A line for each of the worn bonuses.</summary>
    private string WriteGains() => string.Join('\n', gear!.getAttributes().Select(worn => GearTexts.GainOf(gear, worn.id, gear.GetHighestRarity(true))));
}
