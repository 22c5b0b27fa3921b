namespace Varrow.Battle;

// What the rules ask of the battle.
public sealed partial class GameManager : IBattlefield
{
    CharacterData? IBattlefield.GetLivingHero(int heroId) => getHero(heroId) is { } hero && hero.getCharacterState().isAlive() ? hero.getData() : null;
    PowerUpEffect IBattlefield.CreateEffect(PowerUpData powerUp) => PowerUpRoster.Of(powerUp);
}
