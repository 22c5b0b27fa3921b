namespace Varrow.Game;

/// <summary>A short piece for the stage: who plays in it, and when the curtain falls.</summary>
internal sealed record Sketch(float Seconds, params Role[] Roles);

/// <summary>An actor and what he does, one thing after the other.</summary>
/// <param name="X">Where he waits at first, from the middle of the stage; beyond 800 nobody sees him.</param>
/// <param name="Height">Over the planks.</param>
internal sealed record Role(string Figure, float X, float Scale, float Height, params Move[] Moves);

/// <param name="At">Seconds after the curtain has opened.</param>
/// <param name="Animation">Goes on while he walks; else it plays once, and he stands.</param>
/// <param name="To">Where he walks.</param>
/// <param name="Seconds">How long he needs; 0 puts him there at once.</param>
internal readonly record struct Move(float At, string Animation, float? To = null, float Seconds = 0);
