namespace Varrow.Rules;

/// <summary>The player pressed a hero's skill.</summary>
public sealed class CharacterUseSkillEvent : GameEvent;
