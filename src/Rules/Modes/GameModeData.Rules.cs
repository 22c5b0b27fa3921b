namespace Varrow.Rules;

// The rules of a mode.
public abstract partial class GameModeData
{
    /// <summary>Hero slots that the player may fill.</summary>
    public abstract int getTotalHeroCanEquip();
    public abstract bool isOfflineGoldEnable();

    /// <summary>Whether the bonuses of artifacts count.</summary>
    public abstract bool isArtifactEnable();

    /// <summary>Whether the control bar shows the goals.</summary>
    public abstract bool showObjective();
    public abstract bool isPowerUpEnable();
    public abstract bool isPrestigeEnable();

    /// <summary>The last stage; 0 or less for no end.</summary>
    public abstract int getMaxGameModeStage();
    public abstract int getEnemyLevelPerStage();

    /// <summary>Seconds that a battle may last; 0 or less for no limit.</summary>
    public abstract int getGameModeDuration();

    /// <summary>Level of the enemies on the first stage.</summary>
    public abstract int getStartingEnemyLevel();

    /// <summary>Step n stands for level 10 n - 9.</summary>
    public abstract int getStartingHeroLevel();

    /// <summary>Step n stands for level 10 n - 9.</summary>
    public abstract int getStartingKingLevel();

    /// <summary>The wave to spawn; null leaves the choice to the wave table.</summary>
    public abstract WaveData? getWaveData();

    /// <summary>What kills pay and upgrades in battle cost.</summary>
    public abstract int getBaseCurrencyId();

    /// <summary>Prepares the saved state for a battle of this mode.</summary>
    public abstract void startGame();

    /// <summary>Restores the saved state when the player leaves the mode.</summary>
    public abstract void endGame();

    /// <summary>One of the MODE_ ids.</summary>
    public abstract int getGameId();

    /// <summary>Cap on the offline seconds that are paid.</summary>
    public abstract int getMaxOfflineSeconds();

    /// <summary>Percent that a battle rule gives; 0 where it is not in force.</summary>
    public virtual float getRuleValue(int pId) => 0;
}
