using System.Reflection;

namespace Varrow.ContentBuilder;

/// <summary>Checks the data sheets against their record classes and packs them scrambled.</summary>
public sealed class SheetStep : BuildStep
{
    private const string Folder = "sheets/";

    public override string Name => "sheets";
    public override string FaultCode => "VC030";
    public override string[] Inputs => [Folder];
    public override IEnumerable<Assembly> Code => [typeof(SheetStep).Assembly, typeof(GameEncryption).Assembly];

    public override void Run(StepContext context)
    {
        var all = new SheetSet(SheetList.Make());
        var found = all.Sheets.Where(sheet => context.Need($"{Folder}{sheet.Name}.json") != null).ToList();
        foreach (var sheet in found) sheet.Read(context, context.Find($"{Folder}{sheet.Name}.json")!);
        foreach (var file in context.Files)
            if (file.Path.EndsWith(".json", StringComparison.Ordinal) && !all.Knows(file.Name))
                context.Report(file, 0, "No record class belongs to this sheet. List it with the sheets of its area.");
        // What refers to a row that could not be read would only be reported twice.
        if (context.Faults.Count > 0) return;

        var encryption = new GameEncryption(ScrambleKeys.Sheets);
        foreach (var sheet in found)
        {
            sheet.Check(context, all);
            context.WriteText($"Data/{sheet.Name}", encryption.encryptValue(sheet.ToJson()));
        }
    }
}
