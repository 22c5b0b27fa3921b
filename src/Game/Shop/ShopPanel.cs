namespace Varrow.Game;

/// <summary>The shop. Its doors are still closed.</summary>
public sealed class ShopPanel : MyVarrowBasePanel
{
    public enum ShopTab { Bundle, Chest, Gem, Flash }
}
