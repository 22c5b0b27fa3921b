namespace Varrow.Rules;

public static partial class IAPHelper
{
    /// <param name="pOnPurchased">Told whether it was paid. Giving it is the caller's business.</param>
    public static void Purchase(string pPackageId, Action<bool>? pOnPurchased) => pOnPurchased?.Invoke(false);

    /// <param name="pOnRestored">Told whether earlier purchases came back.</param>
    public static void Restore(string pPackageId, Action<bool>? pOnRestored) => pOnRestored?.Invoke(false);
}
