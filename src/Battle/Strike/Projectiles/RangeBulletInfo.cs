using System.Numerics;

namespace Varrow.Battle;

/// <summary>One shot: units per second, seconds, and the height of the ground where it is aimed.</summary>
public readonly record struct RangeBulletInfo(Vector3 startPosition, Vector3 velocity, float gravity, float moveTime, float roadHitY);
