using System.Text;

namespace Varrow.Rules;

/// <summary>The bonuses of a gear piece or an artifact, one under the other.</summary>
public static class BonusList
{
    private const string IncreaseColor = "<color=#009438FF>";

    /// <param name="showLocked">Also what the level has not unlocked.</param>
    public static string Of(List<Attribute> attributes, int level, bool showLocked, bool showIncrease, bool formatUnit)
    {
        var text = new StringBuilder();
        foreach (var attribute in attributes)
        {
            if (!showLocked && level < attribute.unlock) continue;
            if (text.Length > 0) text.Append('\n');
            text.Append(attribute.GetLocalizedBonusDesc(level, formatUnit));
            if (!showIncrease) continue;
            var increase = NumberText.Of(attribute.increase);
            if (attribute.increase > 0) text.Append(IncreaseColor).Append("(+").Append(increase).Append(")</color>");
            if (attribute.increase < 0) text.Append('(').Append(IncreaseColor).Append(increase).Append(")</color>");
        }
        return text.ToString();
    }
}
