namespace Varrow.Battle;

/// <summary>The enemies have beaten the player's king.</summary>
public sealed class KingFallenEvent : GameEvent;
