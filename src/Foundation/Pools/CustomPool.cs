using System.Numerics;

namespace Varrow.Foundation;

/// <summary>Rows of an interface, made of one template under one parent. A refresh releases all and spawns one per row.</summary>
public sealed partial class CustomPool<T> where T : Component
{
    /// <summary>Where a spawned item goes among its siblings.</summary>
    public enum Push { None, First, Last }

    public readonly List<T> activeList = [];
    public readonly List<T> inactiveList = [];
    public readonly SceneObject parent;
    public readonly string name;

    public Action<T>? onSpawn;
    public Push siblingPosition;

    /// <summary>The most items shown at once; 0 for no limit. Beyond it the one shown longest is released.</summary>
    public int maxAtOnce;

    private readonly Template template;

    public CustomPool(Template pTemplate, int pInitialCount, SceneObject? pParent, string pPoolName = "")
    {
        template = pTemplate;
        name = pPoolName.Length > 0 ? pPoolName : pTemplate.Name;
        parent = pParent ?? World.Current.Create($"Pool_{name}");
        inactiveList.Prepare(pTemplate, parent, pInitialCount, pTemplate.Name);
    }

    /// <summary>A pool around an object that is already placed; more are made of its template.</summary>
    /// <param name="pBuildIn">The object itself becomes an item.</param>
    public CustomPool(T pPlaced, int pInitialCount, SceneObject? pParent, bool pBuildIn, string pPoolName = "")
        : this(pPlaced.Object.Template ?? throw new ArgumentException($"{pPlaced.Object} was not made of a template."), pInitialCount, pParent, pPoolName)
    {
        if (!pBuildIn) return;
        inactiveList.Add(pPlaced);
        pPlaced.Object.SetParent(parent);
        pPlaced.Object.MoveToFront();
        pPlaced.SetActive(false);
    }

    public T Spawn() => Spawn(Vector3.Zero, false);

    public T Spawn(Vector3 position, bool pIsWorldPosition)
    {
        if (inactiveList.Count == 0) inactiveList.Add(template.Create(parent, name).Get<T>()!);
        var item = inactiveList[0];
        if (pIsWorldPosition) item.Object.Position = position;
        else item.Object.LocalPosition = position;
        if (maxAtOnce > 0 && activeList.Count >= maxAtOnce) Release(activeList[0]);
        Active(item, true);
        onSpawn?.Invoke(item);
        if (siblingPosition == Push.First) item.Object.MoveToBack();
        else if (siblingPosition == Push.Last) item.Object.MoveToFront();
        return item;
    }

    /// <summary>Hides a shown item; anything else is left alone.</summary>
    public T Release(T pItem)
    {
        Active(pItem, false);
        return pItem;
    }

    /// <summary>Shows a hidden item or hides a shown one.</summary>
    public void Active(T pItem, bool pValue)
    {
        var (from, to) = pValue ? (inactiveList, activeList) : (activeList, inactiveList);
        if (!from.Remove(pItem)) return;
        to.Add(pItem);
        pItem.Object.BeginNewLife();
        pItem.SetActive(pValue);
    }

    public void ReleaseAll()
    {
        while (activeList.Count > 0) Release(activeList[0]);
    }

    /// <summary>Takes back what others have hidden.</summary>
    public void RelocateInactive()
    {
        for (var i = activeList.Count - 1; i >= 0; i--)
            if (!activeList[i].IsActive()) Release(activeList[i]);
    }
}
