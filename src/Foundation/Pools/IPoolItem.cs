namespace Varrow.Foundation;

/// <summary>Something kept in a pool, told by the pool's owner when it comes and goes.</summary>
public interface IPoolItem
{
    void onItemObtain();
    void onItemFree();
}
