namespace Varrow.Game;

/// <summary>A king's figures, with what the pet at his side adds.</summary>
public sealed partial class LeaderPanelStat : DataView
{
    private Rows<StatLine> mStatLines = null!;
    private LeaderData? mKing;

    /// <summary>Kings who strike while the button is held earn their energy by the second, all others by the click.</summary>
    private int EnergySource => Total(IDs.ATT_KING_ENERGY_PER_ACTIVE_SECOND) > 0 ? IDs.ATT_KING_ENERGY_PER_ACTIVE_SECOND : IDs.ATT_KING_ENERGY_PER_TAP;

    protected override bool HasData => mKing != null;

    public void setData(LeaderData king)
    {
        mKing = king;
        Refresh();
    }

    protected override void Build() => mStatLines = Kit.Rows(Object, new Spot(512, -94, 576, 644), StatLine.Template, 7);

    protected override void ShowData() => new StatSheet()
        .AddUnlessZero(IDs.ATT_KING_ATTACK_DAMAGE, LogicGeneral.CalcKingStrike(mKing!, IDs.ATT_KING_ATTACK_DAMAGE))
        .AddUnlessZero(IDs.ATT_KING_ATTACK_DAMAGE, LogicGeneral.CalcKingStrike(mKing!, IDs.ATT_BASE_RANGED_ATTACK))
        .Add(IDs.ATT_KING_MAXIMUM_ENERGY, Written(IDs.ATT_KING_MAXIMUM_ENERGY))
        .AddUnlessZero(EnergySource, Total(EnergySource))
        .Add(IDs.ATT_KING_ENERGY_PER_INACTIVE_SECOND, Written(IDs.ATT_KING_ENERGY_PER_INACTIVE_SECOND))
        .Add(IDs.ATT_KING_SPECIAL_DAMAGE_MULTIPLIER, StatSheet.Write(LogicGeneral.CalcKingSpecialStrike(mKing!)))
        .ShowIn(mStatLines);

    private float Total(int attribute) => mKing!.GetAttributeValue(attribute, true);
    private string Written(int attribute) => NumberText.Of(Total(attribute));
}
