/*
 * Refreshes a unit's strength when a level-up event names its own character. It listens from
 * onItemObtain to onItemFree, so the two must stay paired.
 */
namespace Varrow.Battle;

/// <summary>A hero or a king. What the player levels up meanwhile grows stronger at once.</summary>
public sealed class TroopController : GameCharacterController
{
    public override void onItemObtain()
    {
        base.onItemObtain();
        TGame.addListener<CharacterLevelUpEvent>(onHpNotifyUpgrade, this);
    }

    public override void onItemFree()
    {
        base.onItemFree();
        TGame.removeListener<CharacterLevelUpEvent>(onHpNotifyUpgrade);
    }

    public override void onKilled(GameCharacterController? pKiller) { }

    private void onHpNotifyUpgrade(CharacterLevelUpEvent pEvent)
    {
        var own = getData().getHeroData();
        // Id and hero type must both match, and a unit that is no longer alive is left as it is.
        if (!getCharacterState().isAlive() || pEvent.character.getId() != own.getId() || pEvent.character.getHeroType() != own.getHeroType()) return;
        refreshStrength();
    }
}
