using Varrow.ContentBuilder;

if (args.Length != 3)
{
    Console.Error.WriteLine("Usage: ContentBuilder CONTENT-FOLDER PACKED-FOLDER CACHE-FOLDER");
    return 2;
}

// Said at once, as all that would follow from it only confuses.
var ending = new Lock();
AppDomain.CurrentDomain.FirstChanceException += (_, thrown) =>
{
    if (thrown.Exception is not OutOfMemoryException) return;
    lock (ending)
    {
        Console.WriteLine("ContentBuilder: error VC000: There is not enough free memory to pack the game's content; close other programs and try again.");
        Environment.Exit(1);
    }
};

var faults = new ContentBuild(args[0], args[1], args[2]).Run(ContentBuild.AllSteps);
foreach (var fault in faults) Console.WriteLine(fault);
return faults.Count == 0 ? 0 : 1;
