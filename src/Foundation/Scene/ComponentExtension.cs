using System.Numerics;

namespace Varrow.Foundation;

/// <summary>Operations on components, and lists of them used as pools: an item is free while its object is switched off.</summary>
public static partial class ComponentExtension
{
    /// <summary>Switches the component's object. A missing one is reported and nothing else happens.</summary>
    public static void SetActive(this Component? component, bool value)
    {
        if (component.Exists()) component.Object.SetActive(value);
        else ReportMissing(component);
    }

    /// <summary>The object's own switch; false, with a line in the log, for a missing one.</summary>
    public static bool IsActive(this Component? component)
    {
        if (component.Exists()) return component.Object.IsActive;
        ReportMissing(component);
        return false;
    }

    public static void SetParent(this Component component, SceneObject? parent) => component.Object.SetParent(parent);

    /// <summary>In the object itself or below it, depth first, also in inactive ones.</summary>
    public static T? FindComponentInChildren<T>(this SceneObject item) where T : class => item.GetBelow<T>(includeInactive: true);

    public static List<T> FindComponentsInChildren<T>(this SceneObject item) where T : class
    {
        var found = new List<T>();
        item.GetAllBelow(found, includeInactive: true);
        return found;
    }

    /// <summary>The first free item below the parent, still switched off; a new one when none is free.</summary>
    public static T Obtain<T>(this List<T> pool, Template template, SceneObject parent, string name = "") where T : Component =>
        pool.TakeFree(parent) ?? pool.Grow(template, parent, name);

    /// <summary>The same for a list that has an item; more are made of the first one's template.</summary>
    public static T Obtain<T>(this List<T> pool, SceneObject parent, string name = "") where T : Component =>
        pool.TakeFree(parent) ?? pool.Grow(TemplateOf(pool), parent, name.Length > 0 ? name : $"{pool[0].Object.Name}_{pool.Count + 1}");

    /// <summary>Never makes more than <paramref name="max"/> items: then the one that was handed out first comes again, as it is.</summary>
    public static T Obtain<T>(this List<T> pool, SceneObject pParent, int max, string pName = "") where T : Component
    {
        if (pool.TakeFree(pParent) is { } free)
        {
            free.Object.LocalScale = Vector2.One;
            pool.Remove(free);
            pool.Add(free);
            return free;
        }
        if (max >= 2 && pool.Count < max) return pool.Grow(TemplateOf(pool), pParent, pName);
        var oldest = pool[0];
        pool.RemoveAt(0);
        pool.Add(oldest);
        return oldest;
    }

    /// <summary>Switches every item off.</summary>
    public static void Free<T>(this List<T> pool) where T : Component
    {
        foreach (var item in pool) item.SetActive(false);
    }

    public static void Free<T>(this List<T> pool, SceneObject parent) where T : Component
    {
        foreach (var item in pool) item.SetParent(parent);
        pool.Free();
    }

    /// <summary>Makes items in advance.</summary>
    public static void Prepare<T>(this List<T> pool, Template template, SceneObject parent, int count, string name = "") where T : Component
    {
        for (var i = 0; i < count; i++) pool.Grow(template, parent, name).SetActive(false);
    }

    private static T? TakeFree<T>(this List<T> pool, SceneObject parent) where T : Component
    {
        foreach (var item in pool)
        {
            if (item.IsActive()) continue;
            item.SetParent(parent);
            item.Object.LocalPosition = Vector3.Zero;
            return item;
        }
        return null;
    }

    private static T Grow<T>(this List<T> pool, Template template, SceneObject parent, string name) where T : Component
    {
        var item = template.Create(parent, name.Length > 0 ? name : null).Get<T>()!;
        pool.Add(item);
        return item;
    }

    private static Template TemplateOf<T>(List<T> pool) where T : Component =>
        pool[0].Object.Template ?? throw new InvalidOperationException($"{pool[0].Object} was not made of a template.");

    private static void ReportMissing(Component? component) =>
        PlatformLog.Error(component == null ? "A component is missing." : $"{component.GetType().Name} is destroyed.");
}
