using System.Reflection;

namespace Varrow.ContentBuilder;

/// <summary>
/// One kind of content and how it is packed. A step runs again only when one of its files or its code has changed, so it
/// must use nothing but what its context hands out. To add one, list it in <see cref="ContentBuild.AllSteps"/>.
/// </summary>
public abstract class BuildStep
{
    /// <summary>A short word, used for the step's place in the cache.</summary>
    public abstract string Name { get; }

    /// <summary>Stands in fault lines, such as "VC001".</summary>
    public abstract string FaultCode { get; }

    /// <summary>What the step reads: folders ("texts/") and files ("fonts/round.json") below the content folder.</summary>
    public abstract string[] Inputs { get; }

    /// <summary>Code on which the result depends. Name the game's assembly when its record classes are checked.</summary>
    public virtual IEnumerable<Assembly> Code => [typeof(BuildStep).Assembly];

    /// <summary>Writes the packed files. After a reported fault go on and look for more; nothing is kept then.</summary>
    public abstract void Run(StepContext context);
}
