/*
 * Spawns a wave's units type by type, in the order of WaveData.SORT.
 */
namespace Varrow.Battle;

public static class WaveSpawning
{
    /// <param name="pEnemyList">Holds the wave's units afterwards, in the order of their coming.</param>
    public static void spawn(this WaveData pWave, GameManager pGameManager, List<GameCharacterController> pEnemyList, bool pForceBoss)
    {
        pEnemyList.Clear();
        var position = 0;
        foreach (var id in WaveData.SORT)
        {
            var quantity = pWave.quantityOf(id);
            for (var i = 0; i < quantity; i++)
                if (pGameManager.spawnEnemy(id, pForceBoss, position + i) is { } enemy) pEnemyList.Add(enemy);
            // Advances by the planned quantity, so a unit that failed to spawn leaves its position
            // empty: quantities 2 and 3 use positions 0 to 1 and 2 to 4.
            position += quantity;
        }
    }
}
