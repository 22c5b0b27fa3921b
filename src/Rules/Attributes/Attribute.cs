namespace Varrow.Rules;

/// <summary>A stat bonus with the words that the player reads.</summary>
public sealed partial class Attribute(int pId, float pValue, int pUnlock = 0, float pIncrease = 0, float pMax = 0)
    : BaseAttribute(pId, pValue, pUnlock, pIncrease, pMax)
{
    private const string NameKey = "ATTRIBUTE_NAME_", BonusKey = "ATTRIBUTE_BONUS_";

    private LocalizationGetter? attLocalizedName;
    private LocalizationGetter? attLocalizedBonusDesc;

    public Attribute() : this(-1, 0) { }

    /// <summary>Empty when the language has no word for it, as in <see cref="LocalizedBonusDescriptionText"/>.</summary>
    public string LocalizedNameText => (attLocalizedName ??= new LocalizationGetter(NameKey + NumberText.Of(id))).Get();
    public string LocalizedBonusDescriptionText => (attLocalizedBonusDesc ??= new LocalizationGetter(BonusKey + NumberText.Of(id))).Get();
    public string DefaultName => AttributesCollection.instance.Get(id)?.name ?? "";

    public string GetName()
    {
        var name = LocalizedNameText;
        return name.Length > 0 ? name : DefaultName;
    }

    /// <summary>One line: the signed value in the words of the language.</summary>
    /// <param name="pFormatUnit">Short form with a unit, without decimals below 1000.</param>
    public string GetLocalizedBonusDesc(int pLevel, bool pFormatUnit) =>
        GetLocalizedBonusDesc(ValueText(pLevel, pFormatUnit), GetValue(pLevel) < 0);

    /// <param name="pNegative">The value text has its own minus sign.</param>
    public string GetLocalizedBonusDesc(string pValue, bool pNegative)
    {
        var format = LocalizedBonusDescriptionText;
        return BonusLine(format, format.Length > 0 ? "" : LocalizedNameText, pValue, pNegative);
    }

    private string ValueText(int level, bool formatUnit)
    {
        var value = GetValue(level);
        return formatUnit ? Utils.formatUnit(value, 3) : NumberText.Of(value);
    }

    private string BonusLine(string format, string name, string value, bool negative)
    {
        var signed = negative ? value : "+" + value;
        if (format.Length > 0) return Utils.formatString(format, signed);
        return name.Length > 0 ? $"{name} {signed}" : $"Att {NumberText.Of(id)} has value {signed}";
    }
}
