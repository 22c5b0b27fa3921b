using System.Collections;

namespace Varrow.Foundation;

/// <summary>Runs stepwise routines that belong to no object and go on across scenes.</summary>
public static partial class CoroutineUtil
{
    public static Routine StartCoroutine(IEnumerator pRoutine) => World.Current.Routines.Start(pRoutine);
}
