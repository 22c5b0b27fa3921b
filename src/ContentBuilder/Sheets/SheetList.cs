namespace Varrow.ContentBuilder;

/// <summary>Every data sheet with its rules, area by area. A sheet that is listed must be in content/sheets.</summary>
internal static class SheetList
{
    public static IReadOnlyList<Sheet> Make() =>
    [
        .. CommonSheets.Make(),
        .. BattleSheets.Make(),
        .. HeroSheets.Make(),
        .. KingSheets.Make(),
        .. SkinSheets.Make(),
        .. ArtifactSheets.Make(),
        .. GiftSheets.Make(),
        .. BuildingSheets.Make(),
        .. ShopSheets.Make(),
        .. PowerUpSheets.Make(),
        .. DailySheets.Make(),
        .. CasinoSheets.Make(),
        .. GoalSheets.Make(),
    ];
}
