/*
 * Ties a power-up's id to its definition. SecondsRemain is fixed at 0, so IsRunning is false, and
 * the unlock, update and stop methods change nothing.
 */
namespace Varrow.Game;

/// <summary>An effect on the battle for as long as its time runs.</summary>
public sealed class PowerUpData(int pId, PowerUpDefinition pBaseData) : ConsumableItemData(pId, pBaseData)
{
    private const int ID_UNLOCKED = 11, ID_SECONDS_REMAIN = 12;

    private readonly PowerUpDefinition mBaseData = pBaseData;

    public new PowerUpDefinition baseData => mBaseData;
    public Action? onUnlocked { get; set; }
    public Action? onUsed { get; set; }
    public bool Unlocked => false;
    public float SecondsRemain => 0;

    /// <summary>
    /// Passes on the id and the definition but not the callbacks, which start as null on the new
    /// object.
    /// </summary>
    public PowerUpData clone() => new(getId(), mBaseData);
    public bool IsRunning() => SecondsRemain > 0;
    public void Unlock(bool pSentEvent) { }
    public void onManagedUpdated(float pSecondsElapsed) { }
    public void stopRunning(bool pClearTime) { }
    public override List<RewardInfo> ClamRewards() => [];
}
