namespace Varrow.Rules;

/// <summary>The store for real money. It is closed.</summary>
public static class IAPHelper
{
    public static void Init() { }
}
