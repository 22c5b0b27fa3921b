namespace Varrow.Rules;

/// <summary>The store for real money. It is closed: nothing can be bought there, and the shop shows nothing of it.</summary>
public static partial class IAPHelper
{
    public static bool Active => false;

    public static void Init() { }
}
