namespace Varrow.Engine;

// What there is once in a game.
public sealed partial class World
{
    private readonly Dictionary<Type, object> singletons = [];

    /// <summary>The one object of its type in this game, made when first asked for.</summary>
    public T Singleton<T>(Func<T> make) where T : class
    {
        if (singletons.TryGetValue(typeof(T), out var found)) return (T)found;
        var made = make();
        singletons[typeof(T)] = made;
        return made;
    }

    public T? FindSingleton<T>() where T : class => (T?)singletons.GetValueOrDefault(typeof(T));
    public void SetSingleton<T>(T? value) where T : class
    {
        if (value == null) singletons.Remove(typeof(T));
        else singletons[typeof(T)] = value;
    }

    /// <summary>For components of which a game has one: a second one destroys its object.</summary>
    /// <returns>Whether this is the one.</returns>
    public bool ClaimSingleton<T>(T component) where T : Component
    {
        if (FindSingleton<T>() is { } other && other != component && other.Exists())
        {
            component.Object.Destroy();
            return false;
        }
        SetSingleton(component);
        return true;
    }

    public void LeaveSingleton<T>(T component) where T : Component
    {
        if (FindSingleton<T>() == component) SetSingleton<T>(null);
    }
}
