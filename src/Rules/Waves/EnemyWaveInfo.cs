namespace Varrow.Rules;

/// <summary>So many enemies of one kind.</summary>
public readonly record struct EnemyWaveInfo(int enemyId, int quantity);
