/*
 * Finds pooled items in either list and removes them for good.
 */
namespace Varrow.Foundation;

public sealed partial class CustomPool<T>
{
    public void Destroy(T pItem)
    {
        // The item leaves both lists before its object is destroyed, so neither keeps a dead
        // entry.
        activeList.Remove(pItem);
        inactiveList.Remove(pItem);
        pItem.Object.Destroy();
    }

    public T? FindFromActive(T t) => activeList.Find(item => item == t);

    public T? FindFromInactive(T t) => inactiveList.Find(item => item == t);

    public T? GetFromActive(int pIndex) => pIndex >= 0 && pIndex < activeList.Count ? activeList[pIndex] : null;
}
