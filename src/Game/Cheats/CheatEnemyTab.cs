/*
 * Sets up the waves and the enemy race that the battle cheats impose. Build makes a dropdown for
 * each kind of enemy and one for the race; Load copies the current cheats into them, and Apply
 * writes them back. Until Apply runs, a choice has no effect on the battle.
 */
namespace Varrow.Game;

/// <summary>How many of each enemy come in every wave, and from where.</summary>
public sealed class CheatEnemyTab : DataView
{
    private const int Most = 9;

    private static readonly string[] Kinds = ["MELEE", "THROWER", "TANK", "CASTER", "BOSS", "GOLD"];
    /// <summary>
    /// Runs parallel to Kinds and enemySelect: Load asks for the quantity by the id at the same
    /// index. A new kind needs an entry in both arrays.
    /// </summary>
    private static readonly int[] Ids = [0, 1, 2, 3, WaveData.BOSS, WaveData.GOLD_MONSTER];

    private readonly Dropdown[] enemySelect = new Dropdown[Kinds.Length];
    private Dropdown enemyRaceSelect = null!;

    private static BattleCheats Cheats => BattleCheats.Current;

    public void Load()
    {
        for (var i = 0; i < Ids.Length; i++) enemySelect[i].Value = Cheats.CHEAT_ENEMY_WAVE?.quantityOf(Ids[i]) ?? 0;
        // The cheat counts from -1, the dropdown from 0: -1 selects OWN, 0 selects PLAIN. Apply
        // takes the 1 off again.
        enemyRaceSelect.Value = Cheats.CHEAT_ENEMY_RACE + 1;
    }

    /// <summary>Without any enemy the waves are those of the stage.</summary>
    public void Apply()
    {
        int[] counts = [.. enemySelect.Select(static row => row.Value)];
        Cheats.CHEAT_ENEMY_WAVE = counts.Sum() > 0 ? WaveData.create(counts) : null;
        Cheats.CHEAT_ENEMY_RACE = enemyRaceSelect.Value - 1;
    }

    protected override void Build()
    {
        var places = new Row(new Spot(0, 0, 1440, 120), 14).Share(Kinds.Length + 1);
        // Options run from 0 to 9, so the index of an option is also the quantity it stands for.
        string[] numbers = [.. Enumerable.Range(0, Most + 1).Select(static number => NumberText.Of(number))];
        for (var i = 0; i < Kinds.Length; i++) enemySelect[i] = Choice(places[i], Kinds[i], numbers);
        enemyRaceSelect = Choice(places[^1], "RACE", "OWN", "PLAIN", "DESERT", "HELL");
    }

    private Dropdown Choice(Spot place, string name, params string[] options)
    {
        var parts = new Column(place, 6);
        Kit.Text(Object, parts.Next(34), name, 24);
        return Kit.Dropdown(Object, parts.Next(64), options);
    }
}
