namespace Varrow.Foundation;

/// <summary>A fact that others may want to know. Derived classes carry it in public fields.</summary>
public abstract class GameEvent;
