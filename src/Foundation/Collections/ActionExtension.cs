namespace Varrow.Foundation;

/// <summary>Calls back only when somebody listens.</summary>
public static partial class ActionExtension
{
    public static void Raise(this Action? callback) => callback?.Invoke();
    public static void Raise<T>(this Action<T>? callback, T a) => callback?.Invoke(a);
}
