// Kills a program again and again while it saves, and opens its store each time.
// Usage: dotnet run --project tools/StoreKillTest -- [kills, 1000 when left out]
using System.Diagnostics;
using System.Globalization;

const string Key = "count";

if (args is ["save", var path])
{
    var store = new FileStore(path);
    for (var count = (store.GetInt(Key) ?? 0) + 1; ; count++)
    {
        store.SetInt(Key, count);
        store.FlushSoon();
        store.SetString("ballast", new string((char)('a' + count % 26), 50_000));
        store.Flush();
        Console.WriteLine(count);
    }
}

var kills = args.Length > 0 ? int.Parse(args[0], CultureInfo.InvariantCulture) : 1000;
var folder = Directory.CreateTempSubdirectory("varrow-kill").FullName;
var file = Path.Combine(folder, "save");
var random = new Random(1);
var saved = 0;
for (var kill = 1; kill <= kills; kill++)
{
    using var child = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["save", file]) { RedirectStandardOutput = true })!;
    if (child.StandardOutput.ReadLine() is { } first) saved = int.Parse(first, CultureInfo.InvariantCulture);
    await Task.Delay(random.Next(20));
    child.Kill();
    // Lines end with a line break: one that does not was cut off.
    var rest = child.StandardOutput.ReadToEnd();
    var lines = rest[..(rest.LastIndexOf('\n') + 1)].Split('\n', StringSplitOptions.RemoveEmptyEntries);
    if (lines.Length > 0) saved = int.Parse(lines[^1], CultureInfo.InvariantCulture);
    child.WaitForExit();

    // The write after the last reported one may have been finished.
    var found = new FileStore(file).GetInt(Key);
    if (found == saved || found == saved + 1) continue;
    Console.WriteLine($"Kill {kill}: {saved} was saved but {found} found. The files are in {folder}.");
    return 1;
}
Directory.Delete(folder, recursive: true);
Console.WriteLine($"{kills} kills, {saved} saves: the store always opened with the last or the last but one.");
return 0;
