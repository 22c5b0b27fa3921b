/*
 * Holds the game modes and the prestige flag as two children in the save tree, and passes focus
 * changes on to the mode manager.
 */
namespace Varrow.Rules;

/// <summary>The game modes, and whether the prestige is open.</summary>
public sealed class GamePlayGroup : DataGroup
{
    public const int ID_GAME_MODE_MANAGER = 0;
    public const int ID_PRESTIGE_UNLOCKED = 1;

    private readonly BoolData mPrestigeUnlocked;

    public GamePlayGroup(int id) : base(id)
    {
        GameModeManager = addData(new GameModeManager(ID_GAME_MODE_MANAGER));
        mPrestigeUnlocked = addData(new BoolData(ID_PRESTIGE_UNLOCKED));
    }

    public GameModeManager GameModeManager { get; }
    public bool prestigeUnlocked => mPrestigeUnlocked.getValue();

    /// <summary>Of the normal mode.</summary>
    public int HighestStage => GameModeManager.NormalGame.highestStage;

    /// <summary>
    /// Sets the flag only; GameData.UnlockFeature calls this and then raises the event that tells
    /// the others.
    /// </summary>
    public void UnlockPrestigeFeature() => mPrestigeUnlocked.setValue(true);
    public void onApplicationFocus(bool pFocus) => GameModeManager.onApplicationFocus(pFocus);
}
