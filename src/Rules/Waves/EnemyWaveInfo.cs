namespace Varrow.Rules;

/// <summary>How many enemies of one kind come in a wave.</summary>
public readonly record struct EnemyWaveInfo(int enemyId, int quantity);
