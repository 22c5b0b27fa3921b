namespace Varrow.Rules;

/// <summary>What the rules ask of the battle. There is none while no battle is loaded.</summary>
public interface IBattlefield
{
    static IBattlefield? Current => World.Current.FindSingleton<IBattlefield>();

    static float OfLivingHero(int heroId, int attributeId) => Current?.GetLivingHero(heroId)?.GetAttributeValue(attributeId) ?? 0;

    /// <summary>Of the wave that is fought.</summary>
    BigNumberAlpha calcCurrentWaveGold();

    /// <summary>Null while the hero is dead or not there.</summary>
    CharacterData? GetLivingHero(int heroId);

    PowerUpEffect CreateEffect(PowerUpData powerUp);
}
