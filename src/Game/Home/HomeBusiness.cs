namespace Varrow.Game;

/// <summary>What waits at home and can be done at once: a load to take, somebody or something to make better, a building to raise.</summary>
internal static class HomeBusiness
{
    private static GameData Data => GameData.getInstance();

    /// <summary>The drops pay for a new artifact or, when all slots are full, for another roll of whichever the player likes.</summary>
    private static bool CanRoll => Data.artifactGroup.GetFirstLockedSlot(false)?.CanRoll() ?? Data.artifactGroup.GetNormalArtifacts(true).TrueForAll(static slot => slot.CanRoll());

    /// <summary>The drops of the last journey pay for some roll. They call until the first stage of the next one is won.</summary>
    public static bool HasDropsToSpend => Data.gamePlayGroup.GameModeManager.NormalGame.CurrentStageData.CurrentStage == 1 && IsOpen(Data.buildingGroup.magicLabData)
        && Data.artifactGroup.GetNormalArtifacts(false).Exists(static slot => !slot.SkipsWaves && slot.CanRoll());

    public static bool CallsHome => Data.buildingGroup.GetBuildings().Exists(Calls);

    /// <summary>Worth breaking off a fight for. The rest can wait until the player comes by.</summary>
    public static bool Calls(BuildingData building) => building switch
    {
        BuildingMagicLabData => HasDropsToSpend,
        BuildingMineData or BuildingTavernData => IsInside(building),
        _ => false,
    };

    public static bool IsAt(BuildingData building) => building.CanUpgrade() || IsInside(building);

    /// <summary>Behind the door of the floor, where its own button leads.</summary>
    public static bool IsInside(BuildingData building) => IsOpen(building) && building switch
    {
        BuildingCastleData => Data.leadersGroup.GetLeaders().Exists(static king => king.CanImprovePet()),
        BuildingTavernData => Data.heroesGroup.GetHeroes(false, false).Exists(static hero => hero.CanImprove()),
        BuildingMagicLabData => HasDropsToSpend || CanRoll,
        BuildingBlacksmithData smithy => smithy.CanCraftSomething(),
        BuildingMineData mine => BuildingMineData.MINE_TYPES.Any(mine.CanCollect),
        _ => false,
    };

    private static bool IsOpen(BuildingData building) => building.IsUnlocked() && !building.isUpgrading;
}
