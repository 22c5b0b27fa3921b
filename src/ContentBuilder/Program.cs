using Varrow.ContentBuilder;

if (args.Length != 3)
{
    Console.Error.WriteLine("Usage: ContentBuilder CONTENT-FOLDER PACKED-FOLDER CACHE-FOLDER");
    return 2;
}
var faults = new ContentBuild(args[0], args[1], args[2]).Run(ContentBuild.AllSteps);
foreach (var fault in faults) Console.WriteLine(fault);
return faults.Count == 0 ? 0 : 1;
