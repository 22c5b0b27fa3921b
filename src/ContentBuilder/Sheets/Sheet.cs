/*
 * Reads a JSON list into typed rows, checks them and packs them as compact JSON. Chained calls
 * such as Rule, Refers and Exactly first store what must hold; nothing is tested until Check. Read
 * has to run for the sheets before the first Check, because rules look up ids of other sheets
 * through the SheetSet. Faults go to the context and stop neither Check nor ToJson, so the caller
 * decides what becomes of the result.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Varrow.ContentBuilder;

/// <summary>A data sheet: its record class and what must hold for its rows.</summary>
internal abstract class Sheet(string name)
{
    public string Name => name;

    /// <summary>Ids of the rows, once read.</summary>
    public abstract IReadOnlyCollection<int> Ids { get; }

    public abstract void Read(StepContext context, ContentFile file);
    public abstract void Check(StepContext context, SheetSet all);
    public abstract string ToJson();
}

/// <summary>
/// Without an id function Ids stays empty and repeated rows are not noticed. Exactly and the Says
/// that takes beginnings need one.
/// </summary>
internal sealed class Sheet<T>(string name, Func<T, int>? id = null) : Sheet(name) where T : class
{
    /// <summary>
    /// An unknown or doubled property, or null where the record class allows none, throws a
    /// JsonException, which Read turns into a fault of that row.
    /// </summary>
    private static readonly JsonSerializerOptions Strict = new()
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        AllowDuplicateProperties = false,
        RespectNullableAnnotations = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters = { new IdNames.ForInt(), new IdNames.ForFloat() },
    };

    /// <summary>
    /// Properties without a setter can be computed again from the others, so they are left out, as
    /// are nulls.
    /// </summary>
    private static readonly JsonSerializerOptions Packed = new()
    {
        IgnoreReadOnlyProperties = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly List<Func<T, SheetSet, string?>> rules = [];
    private readonly List<Func<IReadOnlyList<T>, SheetSet, string?>> sheetRules = [];
    /// <summary>
    /// The line is kept so that Check can still point at the row.
    /// </summary>
    private readonly List<(T Row, int Line)> rows = [];
    private readonly HashSet<int> ids = [];
    private IEnumerable<int> neededIds = [];
    /// <summary>
    /// Tells an empty list of wanted ids, which forbids any row, from no call of Exactly at all.
    /// </summary>
    private bool onlyNeeded;
    private ContentFile? source;

    public override IReadOnlyCollection<int> Ids => ids;
    public IEnumerable<T> Rows => rows.Select(r => r.Row);

    /// <summary>There is exactly one row for each of these ids.</summary>
    public Sheet<T> Exactly(IEnumerable<int> wanted)
    {
        // Kept as it is and walked again for each row in Check, so it must give the same ids each
        // time.
        neededIds = wanted;
        onlyNeeded = true;
        return this;
    }

    public Sheet<T> Rule(string message, Func<T, bool> holds) => Rule((row, _) => holds(row) ? null : message);

    /// <param name="fault">What is wrong with a row, or null.</param>
    public Sheet<T> Rule(Func<T, SheetSet, string?> fault)
    {
        rules.Add(fault);
        return this;
    }

    /// <summary>The same for all rows at once.</summary>
    public Sheet<T> Whole(Func<IReadOnlyList<T>, string?> fault) => Whole((rows, _) => fault(rows));

    private Sheet<T> Whole(Func<IReadOnlyList<T>, SheetSet, string?> fault)
    {
        sheetRules.Add(fault);
        return this;
    }

    /// <summary>Each of these numbers is above the one before, and the first above 0.</summary>
    public Sheet<T> Rising(string message, Func<IReadOnlyList<T>, IEnumerable<float>> numbers) =>
        Whole(rows => numbers(rows).Prepend(0).Zip(numbers(rows), (before, next) => before < next).All(rises => rises) ? null : message);

    /// <summary>A number of each row is the id of a row elsewhere.</summary>
    public Sheet<T> Refers(string field, string sheet, Func<T, int> to) =>
        Rule((row, all) => all.Has(sheet, to(row)) ? null : $"{field} {to(row)} is no row of {sheet}.");

    /// <summary>The rows belong to rows elsewhere, and none there goes without.</summary>
    public Sheet<T> Fills(string field, string sheet, Func<T, int> to) => Refers(field, sheet, to).Whole((rows, all) =>
        all.Ids(sheet).Except(rows.Select(to)).Cast<int?>().FirstOrDefault() is { } empty ? $"Row {empty} of {sheet} has nothing here." : null);

    /// <summary>The player reads texts of each row, which begin so and end with its id.</summary>
    public Sheet<T> Says(params string[] beginnings) => Says(row => beginnings.Select(text => text + id!(row)));

    /// <summary>The player reads these texts.</summary>
    public Sheet<T> Says(Func<T, IEnumerable<string>> texts) =>
        Rule((row, _) => texts(row).FirstOrDefault(text => !Localization.idString.Contains(text)) is { } missing ? $"There is no text {missing}." : null);

    /// <summary>
    /// Both ends are allowed: between 0 and 1, 1 passes and 1.5 is reported. NaN fails both
    /// comparisons and is reported too.
    /// </summary>
    public Sheet<T> Between(string field, float least, float most, Func<T, float> number) =>
        Rule((row, _) => number(row) >= least && number(row) <= most ? null : $"{field} is {number(row)}; it must lie between {least} and {most}.");

    /// <summary>
    /// Rows are deserialized one by one, so a bad one is reported and the rest are still read. If
    /// the list itself is broken, JsonItems throws before it hands out any item, and the sheet
    /// stays without rows.
    /// </summary>
    public override void Read(StepContext context, ContentFile file)
    {
        source = file;
        try
        {
            foreach (var item in JsonItems.Read(file.Bytes, JsonTokenType.StartArray))
            {
                try
                {
                    var row = JsonSerializer.Deserialize<T>(item.Json.Span, Strict) ?? throw new JsonException("This row is null.");
                    rows.Add((row, item.Line));
                    // Add answers false for an id seen before. The second row is reported but
                    // stays in the list.
                    if (id != null && !ids.Add(id(row))) context.Report(file, item.Line, $"There is another row with the id {id(row)}.");
                }
                catch (JsonException e)
                {
                    context.Report(file, e, item.Line);
                }
            }
        }
        catch (JsonException e)
        {
            context.Report(file, e);
        }
    }

    public override void Check(StepContext context, SheetSet all)
    {
        foreach (var (row, line) in rows)
            foreach (var rule in rules)
                if (rule(row, all) is { } fault) context.Report(source!, line, fault);
        if (onlyNeeded)
        {
            // With 1, 2 and 3 wanted and 1, 2 and 4 read, 3 is reported for the whole file, having
            // no line, and 4 on its own line below.
            foreach (var missing in neededIds.Except(ids)) context.Report(source!, 0, $"The row with the id {missing} is missing.");
            foreach (var (row, line) in rows)
                if (!neededIds.Contains(id!(row))) context.Report(source!, line, $"There can be no row with the id {id(row)}.");
        }
        var records = Rows.ToList();
        // Rules for the whole sheet are not asked about an empty one, so they may count on a first
        // row.
        if (records.Count == 0) context.Report(source!, 0, "This sheet has no rows.");
        else
            foreach (var rule in sheetRules)
                if (rule(records, all) is { } fault) context.Report(source!, 0, fault);
    }

    public override string ToJson() => JsonSerializer.Serialize(Rows, Packed);
}

/// <summary>All sheets, for rules that look into others.</summary>
internal sealed class SheetSet(IReadOnlyList<Sheet> sheets)
{
    /// <summary>
    /// Throws when two sheets have the same name.
    /// </summary>
    private readonly Dictionary<string, Sheet> byName = sheets.ToDictionary(s => s.Name);

    public IReadOnlyList<Sheet> Sheets => sheets;
    public bool Knows(string sheet) => byName.ContainsKey(sheet);
    /// <summary>
    /// An unknown name throws here, and so in Has; ask Knows first when the name comes from a file.
    /// </summary>
    public IReadOnlyCollection<int> Ids(string sheet) => byName[sheet].Ids;
    public bool Has(string sheet, int id) => Ids(sheet).Contains(id);
    /// <summary>
    /// T must be the very record class with which the sheet was made, or the cast throws.
    /// </summary>
    public IEnumerable<T> Rows<T>(string sheet) where T : class => ((Sheet<T>)byName[sheet]).Rows;
}
