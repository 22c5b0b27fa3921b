namespace Varrow.Rules;

public sealed partial class Attribute
{
    public string DefaultBonusDesc => AttributesCollection.instance.Get(id)?.shortDesc ?? "";

    /// <summary>The same in the words of the attribute sheet.</summary>
    public string GetBonusDesc(int pLevel, bool pFormatUnit) => GetBonusDesc(ValueText(pLevel, pFormatUnit), GetValue(pLevel) < 0);

    public string GetBonusDesc(string pValue, bool pNegative) => BonusLine(DefaultBonusDesc, DefaultName, pValue, pNegative);
}
