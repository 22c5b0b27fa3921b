using System.Numerics;

namespace Varrow.Battle;

/// <summary>A finger on the battlefield.</summary>
/// <param name="id">The touch's, or a fixed one for a point that taps by itself.</param>
/// <param name="position">In the world.</param>
public readonly record struct TapPoint(int id, Vector2 position);
