/*
 * Pairs an enemy id with a quantity, compared by value.
 */
namespace Varrow.Game;

public readonly record struct EnemyWaveInfo(int enemyId, int quantity);
