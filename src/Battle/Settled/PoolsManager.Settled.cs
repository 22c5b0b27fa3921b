namespace Varrow.Battle;

public sealed partial class PoolsManager
{
    public int getTotalEnemiesAlives() => mAliveEnemies.Count;

    public int getTotalTroopsAlives() => mAliveTroops.Count;

    /// <summary>Who stands furthest to the right; decoys do not count.</summary>
    public GameCharacterController? getFarestAllies() => mAliveTroops.Where(static troop => troop is not A1Rabbit).MaxBy(static troop => troop.Object.Position.X);

    /// <summary>Who stands furthest to the left.</summary>
    public GameCharacterController? getFarestEnemy() => mAliveEnemies.MinBy(static enemy => enemy.Object.Position.X);
}
