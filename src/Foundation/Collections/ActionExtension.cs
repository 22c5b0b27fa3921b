namespace Varrow.Foundation;

/// <summary>Calls back only when somebody listens.</summary>
public static class ActionExtension
{
    public static void Raise(this Action? callback) => callback?.Invoke();
    public static void Raise<T>(this Action<T>? callback, T a) => callback?.Invoke(a);
    public static void Raise<T1, T2>(this Action<T1, T2>? callback, T1 a, T2 b) => callback?.Invoke(a, b);
}
