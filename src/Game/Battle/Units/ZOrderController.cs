/*
 * Turns a unit's height in the world into a drawing order and back, with a thousand steps to one
 * unit of height.
 */
using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Whoever stands lower is drawn in front.</summary>
public sealed class ZOrderController : Component
{
    public void init(GameCharacterController pCharacter) => throw new NotImplementedException();
    public ZOrderController setDeviation(Vector3 pDeviation) => throw new NotImplementedException();

    /// <summary>True when the order was applied.</summary>
    public bool updateZ(bool pForce) => throw new NotImplementedException();
    public int getCurrentZOrder() => throw new NotImplementedException();

    public static int calcZOrder(Vector3 pPosition) => calcZOrder(pPosition.Y);
    /// <summary>
    /// The minus sign puts lower units in front: y 1.5 gives -1500, and y -0.25 gives 250. Heights
    /// within the same thousandth share an order.
    /// </summary>
    public static int calcZOrder(float pY) => -MathUtils.floorToInt(pY * 1000);
    public static int calcZOrder(SceneObject pTransform) => calcZOrder(pTransform.Position);
    /// <summary>
    /// Undoes calcZOrder up to the rounding: -1500 gives 1.5 again.
    /// </summary>
    public static float calcYfromZ(int pZ) => pZ / -1000f;
}
