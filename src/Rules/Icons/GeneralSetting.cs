namespace Varrow.Rules;

/// <summary>Finds the picture, the figure, the colour and the name of a thing. What has no picture is reported and shows none.</summary>
public sealed partial class GeneralSetting
{
    private const int FirstRarityName = (int)Localization.ID.RARITY_NAME_0;

    /// <summary>From common to mythical.</summary>
    private static readonly string[] RarityColors = ["B5C8DEFF", "28F794FF", "2189FEFF", "D658FFFF", "FF7200FF", "FF005AFF"];

    private static readonly string[] CurrencyNames = ["", "Gem", "Holydrop", "Crystal", "Food", "Brick", "", "Firecracker", "Heart", "Egg", "Mask", "Pine", ""];

    private GeneralSetting() { }

    public static GeneralSetting instance => World.Current.Singleton(static () => new GeneralSetting());

    /// <summary>For pictures of what cannot be had now.</summary>
    public Material greyMat { get; } = new() { Grey = 1 };

    /// <summary>What figures in the interface wear, but while one is highlighted: then the colour of its kind fills it.</summary>
    public Material skeletonGraphicMat { get; } = new();
    public Material skeletonFillableMat_building { get; } = new();
    public Material skeletonFillableMat_hero { get; } = new();

    public Color availableTextColor { get; } = Color.White;
    public Color unavailableTextColor { get; } = Color.Rgb(0xED4032);

    /// <param name="pColored">In the colour of the rarity.</param>
    public string GetRarityName(int pRarity, bool pColored)
    {
        if (pRarity < 0 || pRarity >= RarityColors.Length) return "";
        var name = Localization.Get(FirstRarityName + pRarity);
        return pColored ? $"<color=#{RarityColors[pRarity]}>{name}</color>" : name;
    }

    /// <summary>Clear for a rarity that there is not.</summary>
    public Color GetRarityColor(int pRarity) =>
        pRarity >= 0 && pRarity < RarityColors.Length ? Utils.hexToColor(RarityColors[pRarity]) : missing<Color>(pRarity);

    /// <summary>Empty for what is shown by its picture alone.</summary>
    public string GetCurrencyName(int pId) => pId >= 0 && pId < CurrencyNames.Length ? CurrencyNames[pId] : "";

    public SkeletonData? GetHeroAnimationAsset(int pId) => figure(FigureNames.Heroes, pId);
    public SkeletonData? GetLeaderAnimationAsset(int pId) => figure(FigureNames.Kings, pId);
    public SkeletonData? GetPetAnimationAsset(int pId) => figure(FigureNames.Pets, pId);

    private static SkeletonData? figure(IReadOnlyList<string> names, int id) =>
        id >= 0 && id < names.Count ? World.Current.Services.Content.FindFigure(names[id]) : missing<SkeletonData>(id);

    private static T? missing<T>(int index)
    {
        Debug.LogError($"Index {index} {typeof(T).Name} is invalid!");
        return default;
    }
}
