namespace Varrow.Game;

/// <summary>What a way of playing remembers between battles, and the rules in which the ways differ.</summary>
public abstract partial class GameModeData(int id) : DataGroup(id);
