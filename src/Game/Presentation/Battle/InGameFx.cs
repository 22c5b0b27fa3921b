/*
 * Gives battlefield effects a common base whose start and stop calls do nothing; only deactivate
 * can be overridden.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>An effect on the battlefield.</summary>
public class InGameFx : Component
{
    public void startFx(Vector3 pPosition, int pZOrder, float pDuration) { }
    public void startFxAtTargetPosition(GameCharacterController pTarget, int pZOrder, float pDuration, bool pFollow, int pZindexDeviation) { }
    public virtual void deactivate() { }
}
