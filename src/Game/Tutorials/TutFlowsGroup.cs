namespace Varrow.Game;

/// <summary>Remembers no tutorial yet.</summary>
public sealed class TutFlowsGroup(int id) : DataGroup(id);
