/*
 * Tests for attributes by id and builds the text that lists their bonuses, one line for each.
 */
using System.Text;

namespace Varrow.Rules;

public partial class UpgradableData
{
    public bool ContainAttribute(int pId) => mAttributes?.Exists(attribute => attribute.id == pId) ?? false;

    private string describe(int pLevel, bool pCheckLevelCondition, bool pShowIncrease)
    {
        var text = new StringBuilder();
        foreach (var attribute in getAttributes())
        {
            // An attribute shows from its unlock level on: with unlock 5, level 4 skips it and
            // level 5 lists it.
            if (pCheckLevelCondition && pLevel < attribute.unlock) continue;
            text.Append(attribute.GetLocalizedBonusDesc(pLevel, false));
            // Only the plus sign is added here, so an increase of 2 shows as "(+2)"; 0 shows
            // nothing.
            if (pShowIncrease && attribute.increase != 0) text.Append(attribute.increase > 0 ? "(+" : "(").Append(NumberText.Of(attribute.increase)).Append(')');
            text.Append('\n');
        }
        return text.ToString();
    }
}
