using System.Numerics;

namespace Varrow.Battle;

public sealed partial class ZOrderController
{
    /// <summary>Added to the unit's place before the order is worked out.</summary>
    public ZOrderController setDeviation(Vector3 pDeviation)
    {
        mDeviation = pDeviation;
        return this;
    }

    public static float calcYfromZ(int pZ) => -(float)pZ / OrdersPerUnit;
}
