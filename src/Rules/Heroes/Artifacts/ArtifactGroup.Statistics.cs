namespace Varrow.Rules;

// The totals as the player reads them.
public sealed partial class ArtifactGroup
{
    /// <summary>Opens a line whose bonus cannot grow any more.</summary>
    public const string MAX_PREFIX = "_MAX_";

    /// <summary>The lines of the normal artifacts by attribute group, in the order of the groups.</summary>
    public SortedDictionary<int, List<string>> GetNorBonusesDescription()
    {
        var lines = new SortedDictionary<int, List<string>>();
        foreach (var (id, sum) in totalsOf(GetNormalArtifacts(true)))
        {
            if (GetN_ArtifactAttribute(id) is not { } row) continue;
            if (!lines.TryGetValue(row.group, out var group)) lines[row.group] = group = [];
            group.Add(lineOf(row, sum));
        }
        return lines;
    }

    public List<string> GetMythBonusesDescription()
    {
        var lines = new List<string>();
        foreach (var (id, sum) in totalsOf(GetMythArtifacts(true)))
            if (GetM_ArtifactAttribute(id) is { } row) lines.Add(lineOf(row, sum));
        return lines;
    }

    /// <summary>In the order in which the attributes are first met.</summary>
    private static IEnumerable<(int Id, float Sum)> totalsOf(List<ArtifactData> pSlots) =>
        pSlots.SelectMany(slot => slot.getAttributes()).GroupBy(attribute => attribute.id).Select(same => (same.Key, same.Sum(attribute => attribute.value)));

    private static string lineOf(ArtifactAttribute pRow, float pSum)
    {
        var isAtMaximum = pRow.maximumValue > 0 && pSum >= pRow.maximumValue;
        var value = (pSum < 0 ? "" : "+") + Utils.formatUnit(pSum, 3);
        var format = pRow.attLocalizedBonusDesc;
        return (isAtMaximum ? MAX_PREFIX : "") + (format.Length > 0 ? Utils.formatString(format, value) : $"{value} {pRow.attLocalizedName}");
    }
}
