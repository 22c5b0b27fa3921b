/*
 * Chooses a floor, pays the ticket, starts the dungeon and lets the session play until home is
 * open again, adding up the seconds of both waits. A lost new floor is remembered with the ranks
 * of that time, and Choose reads both on the next trip.
 */
namespace Varrow.AutoPlay;

/// <summary>One floor for a ticket: a new one, or the last again until the heroes have grown.</summary>
public sealed class DungeonTrip
{
    private const float LongestFloor = 1800;

    private int floorLost = -1, ranksAtLoss;

    private static GameData Data => GameData.getInstance();
    private static int Ranks => Data.heroesGroup.getUnlockedHeroes().Sum(hero => hero.rank);

    /// <returns>The seconds that it took.</returns>
    public float Go(Session session, Visit visit)
    {
        if (Choose() is not { } floor || !Data.arenaGroup.PayTicket(IDs.MODE_DUNGEON, 1)) return 0;
        var wasCompleted = floor.IsCompleted;
        var dungeon = Data.gamePlayGroup.GameModeManager.getGame<DungeonGameMode>()!;
        dungeon.DungeonData = floor;
        GameBattleInit.instance!.startGame(dungeon);
        var time = session.PlayUntil(() => Data.CurrentGameMode() == dungeon, "The dungeon");
        time += session.PlayUntil(() => Data.CurrentGameMode() != dungeon && MainPanel.instance!.InHome, $"The end of floor {floor.getId() + 1}", LongestFloor);
        if (floor.IsCompleted) visit.Collected++;
        if (!wasCompleted && !floor.IsCompleted) (floorLost, ranksAtLoss) = (floor.getId(), Ranks);
        return time;
    }

    private DungeonData? Choose()
    {
        if (!Data.arenaGroup.CanPayTicket(IDs.MODE_DUNGEON, 1)) return null;
        var floors = Data.arenaGroup.GetDungeonLevels();
        var next = floors.Find(floor => !floor.IsCompleted);
        // If 10 heroes are unlocked and the floor was lost at 40 ranks in all, it is tried again
        // from 50. Until then the last completed floor is chosen, or null if there is none.
        return next != null && (next.getId() != floorLost || Ranks >= ranksAtLoss + Data.heroesGroup.getTotalHeroUnlocked()) ? next : floors.FindLast(floor => floor.IsCompleted);
    }
}
