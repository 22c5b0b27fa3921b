using System.Globalization;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Currencies, power-ups, frames and buildings.</summary>
public sealed partial class GeneralSetting
{
    private const int FrameWithoutRarity = 6;

    /// <summary>What the pictures of the currencies 0 to 12 are called after "iconBig" and "iconSmall", and how the game calls them.</summary>
    private static readonly (string Icon, string Name)[] Currencies =
    [
        ("Gold", "Gold"), ("Gem", "Gem"), ("HolyDrop", "Holydrop"), ("Crystal", "Crystal"), ("PetFood", "Food"), ("Wood", "Brick"), ("", ""),
        ("Firecracker", "Firecracker"), ("Heart", "Heart"), ("Egg", "Egg"), ("Mask", "Mask"), ("Pine", "Pine"), ("Gold2", "Dungeon Gold"),
    ];

    private static readonly string[] Buildings = ["", "Throne", "Tavern", "BlackSmith", "Magic", "Mine"];

    /// <summary>Null for real money.</summary>
    public Sprite? GetCurrencyIcon(int pId, bool pBig) => NameOf(Currencies, pId).Icon is { Length: > 0 } icon ? find((pBig ? "iconBig" : "iconSmall") + icon) : null;
    public string GetCurrencyName(int pId) => NameOf(Currencies, pId).Name ?? "";

    public Sprite? GetPowerUpIcon(int pId) => find(string.Create(CultureInfo.InvariantCulture, $"power_up_{pId}"));
    public Sprite? GetCommonIcon(string pName) => find(pName);
    public Sprite? GetBuildingIcon(int pId) => NameOf(Buildings, pId) is { Length: > 0 } name ? find("iconBuilding" + name) : null;
    public Sprite? GetBuildingThumb(int pId) => NameOf(Buildings, pId) is { Length: > 0 } name ? find("iconRoomInf" + name) : null;

    /// <summary>The frame of a tile; a neutral one for what has no rarity.</summary>
    public Sprite? GetRarityBoxBg(int pRarity) => find(string.Create(CultureInfo.InvariantCulture, $"iconItemBase{(pRarity < 0 ? FrameWithoutRarity : pRarity):00}"));

    private static T? NameOf<T>(T[] pNames, int pId) => pId >= 0 && pId < pNames.Length ? pNames[pId] : default;
}
