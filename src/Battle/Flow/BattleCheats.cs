namespace Varrow.Battle;

/// <summary>What developers force upon the battle. Nothing, unless they ask for it.</summary>
public sealed class BattleCheats
{
    private BattleCheats() { }

    public static BattleCheats Current => World.Current.Singleton(static () => new BattleCheats());

    /// <summary>Comes instead of every wave.</summary>
    public WaveData? CHEAT_ENEMY_WAVE { get; set; }

    /// <summary>Of all enemies but the gold monster; -1 for those of the stage.</summary>
    public int CHEAT_ENEMY_RACE { get; set; } = -1;
}
