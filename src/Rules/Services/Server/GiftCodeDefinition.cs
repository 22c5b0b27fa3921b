namespace Varrow.Rules;

/// <summary>A row of the sheet "GiftCodes".</summary>
public sealed class GiftCodeDefinition : RewardDefinition
{
    /// <summary>In capitals. Players may write it as they like.</summary>
    public string code { get; init; } = "";

    /// <summary>MM/dd/yyyy HH:mm; empty for a code that stays good.</summary>
    public string expires { get; init; } = "";
}
