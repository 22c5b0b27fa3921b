namespace Varrow.Game;

/// <summary>Whether one click on a skill is enough. It starts off in each run of the game.</summary>
public sealed class InstantUpgrade
{
    public static InstantUpgrade Instance => World.Current.Singleton(static () => new InstantUpgrade());

    public bool IsOn { get; set; }
}
