namespace Varrow.Game;

/// <summary>What a power-up would do now, in the player's words.</summary>
internal static class PowerUpWords
{
    /// <summary>The gold bag tells what it holds now.</summary>
    public static string Describe(PowerUpData powerUp)
    {
        var power = powerUp.GetBuffPower();
        var strength = powerUp.getId() == IDs.POWER_UPS_GOLD_BAG && GameManager.instance is { } battle
            ? LogicGeneral.calcPercentage(battle.calcCurrentWaveGold(), power).GetKKKString()
            : NumberText.Of(power);
        return Utils.formatString(powerUp.GetDescription(), strength, GetTime(powerUp));
    }

    /// <summary>By how much its flag will count longer. In boots that grows while they run out: it is told in seconds all the time.</summary>
    private static string GetTime(PowerUpData powerUp)
    {
        var duration = powerUp.GetDuration();
        if (powerUp.getId() == IDs.POWER_UPS_SPEED) return Captions.Duration(MathF.Round(powerUp.GetSecondsInBoots(duration)));
        var seconds = GameData.getInstance().CurrentGameMode().getPlayerSeconds(duration, powerUp.SecondsRemain);
        return seconds == duration ? Captions.Duration(duration) : Captions.Seconds(MathF.Round(seconds));
    }
}
