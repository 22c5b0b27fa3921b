namespace Varrow.Rules;

/// <summary>The store for real money. It is closed: nothing can be bought there, and the shop shows nothing of it.</summary>
public static class IAPHelper
{
    public static bool Active => false;

    public static void Init() { }

    /// <param name="pOnPurchased">Told whether it was paid. Giving it is the caller's business.</param>
    public static void Purchase(string pPackageId, Action<bool>? pOnPurchased) => pOnPurchased?.Invoke(false);

    /// <param name="pOnRestored">Told whether earlier purchases came back.</param>
    public static void Restore(string pPackageId, Action<bool>? pOnRestored) => pOnRestored?.Invoke(false);
}
