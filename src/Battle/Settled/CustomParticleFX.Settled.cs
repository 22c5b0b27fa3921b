/*
 * Zeroes the velocity of the particles in mParticles, then calls WriteBack.
 */
using System.Numerics;

namespace Varrow.Battle;

public sealed partial class CustomParticleFX
{
    public void StopMovement()
    {
        GetEmitsPosition();
        foreach (ref var particle in mParticles.AsSpan()) particle.Velocity = Vector2.Zero;
        WriteBack();
    }
}
