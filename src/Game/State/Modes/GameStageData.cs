namespace Varrow.Game;

/// <summary>Stage and wave of a mode.</summary>
public sealed class GameStageData(int id) : DataGroup(id);
