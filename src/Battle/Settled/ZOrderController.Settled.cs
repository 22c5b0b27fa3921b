/*
 * Turns a z order into a y by negating it and dividing by OrdersPerUnit.
 */
namespace Varrow.Battle;

public sealed partial class ZOrderController
{
    public static float calcYfromZ(int pZ) => -(float)pZ / OrdersPerUnit;
}
