/*
 * Builds one line of rich text from an equipment's stock, with a coloured count for each rarity
 * from uncommon to legendary.
 */
using System.Text;

namespace Varrow.Rules;

public sealed partial class EquipmentData
{
    /// <summary>The copies of each rarity above common, in the colours of the rarities.</summary>
    public string GetDisplayStockNumber()
    {
        var text = new StringBuilder();
        for (var rarity = IDs.RARITY_UNCOMMON; rarity <= IDs.RARITY_LEGENDARY; rarity++)
        {
            // Legendary takes the last arm, since the loop lets no higher rarity through.
            var color = rarity switch
            {
                IDs.RARITY_UNCOMMON => "28F794FF",
                IDs.RARITY_RARE => "2189FEFF",
                IDs.RARITY_EPIC => "D658FFFF",
                _ => "FF7200FF",
            };
            // The text is empty only before the first entry, so a bar stands between entries and
            // not at the ends. Stocks of 4, 0, 2 and 1 show as 4|0|2|1, the zero included.
            text.Append(text.Length > 0 ? "|" : "").Append("<color=#").Append(color).Append('>').Append(NumberText.Of(GetStockNumber(rarity))).Append("</color>");
        }
        return text.ToString();
    }
}
