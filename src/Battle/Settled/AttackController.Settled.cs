namespace Varrow.Battle;

public abstract partial class AttackController
{
    // Those who attack this unit
    public int getEnemyCounterTotal() => mEnemiesCounterList.Count;

    /// <summary>Of two equally near, the first one counts, or else the later.</summary>
    public GameCharacterController? getNearestCounter()
    {
        if (mEnemiesCounterList.Count == 0) return null;
        var nearest = mEnemiesCounterList[0];
        if (mEnemiesCounterList.Count == 1) return nearest;
        var least = nearest.getDistanceToTarget(mCharacter);
        for (var i = mEnemiesCounterList.Count - 1; i > 0; i--)
        {
            var distance = mEnemiesCounterList[i].getDistanceToTarget(mCharacter);
            if (distance < least) (nearest, least) = (mEnemiesCounterList[i], distance);
        }
        return nearest;
    }
}
