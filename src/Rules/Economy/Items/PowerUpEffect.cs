namespace Varrow.Rules;

/// <summary>What one power-up does to the battle. This one does nothing.</summary>
public class PowerUpEffect(PowerUpData powerUp)
{
    /// <summary>What the purchase screen shows as its strength.</summary>
    public virtual float Power => 0;

    protected PowerUpData PowerUp => powerUp;
    protected static GameModeData Mode => GameData.getInstance().CurrentGameMode();

    /// <summary>Called at each use, also while it lasts, and when its time goes on after a rest.</summary>
    public virtual void Start() { }

    /// <summary>One frame of the battle.</summary>
    /// <returns>What it takes of the time that is left.</returns>
    public virtual float Pass(float seconds) => seconds;

    /// <summary>Puts back what <see cref="Start"/> changed for a time.</summary>
    public virtual void Stop() { }

    protected float Value(int attribute) => powerUp.GetAttributeValue(attribute);
}
