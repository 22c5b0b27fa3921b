/*
 * Stops the particles in mParticles or places them between stored positions and a destination,
 * ending each change with WriteBack.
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

    private void MoveAll(SceneObject destination, float t)
    {
        if (!destination.Exists()) return;
        // Reckoned from the stored position at the same index, not the present one, so repeated
        // calls do not build up.
        for (var i = 0; i < mParticles.Length; i++) mParticles[i].Position = Between(mParticlesPos[i], destination, t);
        WriteBack();
    }
}
