namespace Varrow.ContentBuilder;

/// <summary>Rules for the attribute lists inside rows.</summary>
internal static class AttributeRules
{
    /// <summary>Beyond this a value is a slip of the pen, not balance.</summary>
    private const float Largest = 1e6f;

    /// <summary>A second price and a second currency belong to an event; all other attributes stand once for each level from which they count.</summary>
    private static readonly int[] Repeatable = [IDs.ATT_UNLOCK_CONDITION_VALUE, IDs.ATT_CURRENCY_TYPE];

    /// <param name="counting">The fields that are read here besides id and value.</param>
    public static Sheet<T> Attributes<T>(this Sheet<T> sheet, Func<T, List<AttributeParse>> list, params string[] counting) where T : class => sheet
        .Rule((row, _) => list(row).Find(a => !IdNames.IsAttribute(a.id)) is { } wrong ? $"There is no attribute {wrong.id}." : null)
        .Rule((row, _) => list(row).Find(a => !float.IsFinite(a.value) || MathF.Abs(a.value) > Largest) is { } wrong ? $"{IdNames.OfAttribute(wrong.id)} has the value {wrong.value}." : null)
        .Rule((row, _) => list(row).GroupBy(a => (a.id, a.unlock)).FirstOrDefault(g => g.Count() > 1 && !Repeatable.Contains(g.Key.id)) is { } twice
            ? $"{IdNames.OfAttribute(twice.Key.id)} stands here twice." : null)
        .Rule((row, _) => list(row).SelectMany(Extras).Except(counting).FirstOrDefault() is { } idle ? $"The attributes of this sheet have no \"{idle}\"." : null);

    /// <summary>Each row must have these attributes above 0.</summary>
    public static Sheet<T> Needs<T>(this Sheet<T> sheet, Func<T, List<AttributeParse>> list, params int[] attributes) where T : class =>
        sheet.Rule((row, _) => Lacking(list(row), attributes));

    /// <summary>A weapon without reach or rhythm would never strike, or without end.</summary>
    public static Sheet<T> Weapons<T>(this Sheet<T> sheet, Func<T, List<AttributeParse>> list) where T : class => sheet
        .Rule((row, _) => Value(list(row), IDs.ATT_BASE_MELEE_ATTACK) > 0 ? Lacking(list(row), IDs.ATT_BASE_MELEE_RANGE, IDs.ATT_BASE_MELEE_ATTACK_SPD) : null)
        .Rule((row, _) => Value(list(row), IDs.ATT_BASE_RANGED_ATTACK) > 0 ? Lacking(list(row), IDs.ATT_BASE_MAXIMUM_RANGE, IDs.ATT_BASE_RANGED_ATTACK_SPD) : null);

    public static string? Lacking(List<AttributeParse> list, params int[] attributes)
    {
        foreach (var id in attributes)
            if (!(Value(list, id) > 0)) return $"{IdNames.OfAttribute(id)} must be above 0.";
        return null;
    }

    private static IEnumerable<string> Extras(AttributeParse attribute)
    {
        if (attribute.unlock != 0) yield return nameof(attribute.unlock);
        if (attribute.increase != 0) yield return nameof(attribute.increase);
        if (attribute.max != 0) yield return nameof(attribute.max);
        if (attribute.values != null) yield return nameof(attribute.values);
        if (attribute.valueString.Length > 0) yield return nameof(attribute.valueString);
    }

    public static float Value(List<AttributeParse> list, int id) => list.Find(a => a.id == id)?.value ?? 0;
}
