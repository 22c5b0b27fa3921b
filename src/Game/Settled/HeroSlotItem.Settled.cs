/*
 * Hands out the slot's hero data, which may be null.
 */
namespace Varrow.Game;

public sealed partial class HeroSlotItem
{
    public IHeroData? getData() => mHeroData;
}
