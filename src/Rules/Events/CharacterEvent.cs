namespace Varrow.Rules;

/// <summary>Something about a hero, a king or an enemy.</summary>
public abstract class CharacterEvent(IHeroData character) : GameEvent
{
    public readonly IHeroData character = character;
}
