/*
 * Invokes a two-argument callback, doing nothing when it is null.
 */
namespace Varrow.Foundation;

public static partial class ActionExtension
{
    public static void Raise<T1, T2>(this Action<T1, T2>? callback, T1 a, T2 b) => callback?.Invoke(a, b);
}
