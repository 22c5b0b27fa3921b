/*
 * Holds a rolled candidate apart from its slot, with the texts and icon to show it, until
 * ApplyRollResult copies its values into the slot or it is left.
 */
using System.Text;

namespace Varrow.Rules;

public sealed partial class ArtifactData
{
    /// <summary>An artifact that the player may take or leave.</summary>
    public sealed class RollResult(int pNewRarity, float pNewQP, List<Attribute> pNewAttributes)
    {
        public readonly int newRarity = pNewRarity;
        public readonly float newQP = pNewQP;
        /// <summary>
        /// Order matters: the last attribute gives the name and, for normal artifacts, the icon.
        /// </summary>
        public readonly List<Attribute> newAttributes = pNewAttributes;

        public string GetName() => nameOf(newAttributes);

        public Sprite? GetIcon()
        {
            // Without attributes there is no icon, even for a mythical result, whose group
            // otherwise needs no lookup.
            if (newAttributes is not [.., var last]) return null;
            var group = newRarity == IDs.RARITY_MYTHICAL ? IDs.AG_MYTHICAL : artifacts.GetN_ArtifactAttribute(last.id)?.group;
            return group is { } icon ? GeneralSetting.instance.GetArtifactIcon(icon, false) : null;
        }

        /// <summary>A line with its line break for each attribute.</summary>
        public string GetBonusDescription()
        {
            var text = new StringBuilder();
            foreach (var attribute in newAttributes) text.Append(attribute.GetLocalizedBonusDesc(1, true)).Append('\n');
            return text.ToString();
        }
    }
}
