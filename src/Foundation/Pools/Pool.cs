namespace Varrow.Foundation;

/// <summary>Objects kept for reuse; the one freed last comes back first. It grows on demand and never shrinks.</summary>
public sealed class Pool<T>(Pool<T>.CreateNewObject pNewObject) where T : class
{
    public delegate T CreateNewObject(Pool<T> pPool);

    private readonly List<T> mCacheList = [];
    private readonly List<T> mAliveList = [];
    private readonly CreateNewObject mNewObject = pNewObject;
    private Action<Pool<T>, T>? mOnObtain;
    private Action<Pool<T>, T>? mOnFree;

    public static Pool<T> create(CreateNewObject pNewObject) => new(pNewObject);

    public Pool<T> setOnObtainListener(Action<Pool<T>, T>? pListener)
    {
        mOnObtain = pListener;
        return this;
    }

    public Pool<T> setOnFreeListener(Action<Pool<T>, T>? pListener)
    {
        mOnFree = pListener;
        return this;
    }

    public T obtain()
    {
        T item;
        if (mCacheList.Count == 0) item = mNewObject(this);
        else
        {
            item = mCacheList[^1];
            mCacheList.RemoveAt(mCacheList.Count - 1);
        }
        mAliveList.Add(item);
        (item as Component)?.Object.BeginNewLife();
        mOnObtain?.Invoke(this, item);
        return item;
    }

    /// <summary>False, and nothing happens, for an object that is not in use.</summary>
    public bool free(T pItem)
    {
        if (!mAliveList.Remove(pItem)) return false;
        store(pItem);
        return true;
    }

    /// <summary>Frees the youngest first, until none is in use. Hooks may free others themselves.</summary>
    public void freeAll()
    {
        while (mAliveList.Count > 0)
        {
            var item = mAliveList[^1];
            mAliveList.RemoveAt(mAliveList.Count - 1);
            store(item);
        }
    }

    /// <summary>Makes objects in advance.</summary>
    public Pool<T> createCache(int pQuantity)
    {
        var made = new T[pQuantity];
        for (var i = 0; i < pQuantity; i++) made[i] = obtain();
        foreach (var item in made) free(item);
        return this;
    }

    public List<T> getAlives() => mAliveList;
    public List<T> getCache() => mCacheList;
    public int getCacheTotal() => mCacheList.Count;

    private void store(T pItem)
    {
        mCacheList.Add(pItem);
        (pItem as Component)?.Object.BeginNewLife();
        mOnFree?.Invoke(this, pItem);
    }
}
