/*
 * Runs all build steps on the three folders given and prints the faults; the exit code is 0
 * without faults, 1 with faults or too little memory, 2 for a wrong number of arguments.
 */
using Varrow.ContentBuilder;

if (args.Length != 3)
{
    Console.Error.WriteLine("Usage: ContentBuilder CONTENT-FOLDER PACKED-FOLDER CACHE-FOLDER");
    return 2;
}

// Steps run in parallel, so a lack of memory may arrive inside an AggregateException.
try
{
    var faults = new ContentBuild(args[0], args[1], args[2]).Run(ContentBuild.AllSteps);
    foreach (var fault in faults) Console.WriteLine(fault);
    return faults.Count == 0 ? 0 : 1;
}
catch (Exception e) when (e is OutOfMemoryException || e is AggregateException many && many.Flatten().InnerExceptions.Any(static inner => inner is OutOfMemoryException))
{
    Console.WriteLine("ContentBuilder: error VC000: There is not enough free memory to pack the game's content; close other programs and try again.");
    return 1;
}
