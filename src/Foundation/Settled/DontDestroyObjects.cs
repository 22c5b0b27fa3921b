using System.Collections;

namespace Varrow.Foundation;

/// <summary>A holder of objects that shall survive scene loads. One that is empty after its first frame goes.</summary>
public sealed class DontDestroyObjects : Component
{
    protected override void OnStart() => StartRoutine(Decide());

    private IEnumerator Decide()
    {
        yield return null;
        if (Object.Children.Count > 0) World.Scenes.KeepAcrossLoads(Object);
        else Object.Destroy();
    }
}
