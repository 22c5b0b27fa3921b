namespace Varrow.ContentBuilder;

/// <summary>The buildings of home and what is found there.</summary>
internal static class BuildingSheets
{
    public static IEnumerable<Sheet> Make() => [GiftSheets.Gifts("BuildingRewards")];
}
