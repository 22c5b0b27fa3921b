/*
 * Strengthens the allies that are alive when the power-up starts, then listens for spawns so that
 * later ones get the same effect. Stop takes it off those alive at that moment and ends the
 * listening. Subclasses override Strengthen and Weaken for steps per ally.
 */
namespace Varrow.Battle;

/// <summary>Puts an effect on every ally until its time is over, also on those who come later.</summary>
internal abstract class AllyPowerUp(PowerUpData powerUp, int effect) : PowerUpEffect(powerUp)
{
    public override void Start()
    {
        foreach (var ally in Allies()) Strengthen(ally);
        TGame.addListener<GameCharacterSpawn>(onCharacterSpawn);
    }

    public override void Stop()
    {
        foreach (var ally in Allies()) Weaken(ally);
        TGame.removeListener<GameCharacterSpawn>(onCharacterSpawn);
    }

    /// <summary>
    /// The effect has no end of its own, so Weaken has to remove it with the same power-up and id.
    /// </summary>
    protected virtual void Strengthen(GameCharacterController ally) => ally.addEffect(PowerUp, effect, DurationEffect.UntilRemoved, 1);
    protected virtual void Weaken(GameCharacterController ally) => ally.removeEffect(PowerUp, effect);

    private void onCharacterSpawn(GameCharacterSpawn pEvent)
    {
        if (PowerUp.IsRunning() && pEvent.character.getCharacterType() == GameCharacterType.ALLIES) Strengthen(pEvent.character);
    }

    /// <summary>A copy of the list, the king last.</summary>
    private static List<GameCharacterController> Allies()
    {
        if (GameManager.instance is not { } battle) return [];
        List<GameCharacterController> all = [.. battle.getAliveTroops()];
        // The king may already be among the troops; the test keeps him from being strengthened
        // twice.
        if (battle.getMyTower(GameCharacterType.ALLIES) is { } king && !all.Contains(king)) all.Add(king);
        return all;
    }
}
