using System.Numerics;

namespace Varrow.Battle;

/// <summary>Whoever stands lower is drawn in front.</summary>
public sealed partial class ZOrderController : Component
{
    private const int OrdersPerUnit = 1000;

    private GameCharacterController mCharacter = null!;
    private int mCurrentZOder;
    private Vector3 mDeviation;

    public void init(GameCharacterController pCharacter) => mCharacter = pCharacter;

    /// <summary>Added to the unit's place before the order is worked out.</summary>
    public ZOrderController setDeviation(Vector3 pDeviation)
    {
        mDeviation = pDeviation;
        return this;
    }

    /// <summary>True when the order was applied: it has changed, or it is forced onto a new view.</summary>
    public bool updateZ(bool pForce)
    {
        var order = calcZOrder(mCharacter.getFigurePosition().Y + mDeviation.Y);
        if (order == mCurrentZOder && !pForce) return false;
        mCurrentZOder = order;
        var view = mCharacter.getGameCharacterInfo();
        view.setZOrder(order);
        view.getSkillAura()?.sortZOrder(order);
        return true;
    }

    public int getCurrentZOrder() => mCurrentZOder;

    public static int calcZOrder(Vector3 pPosition) => calcZOrder(pPosition.Y);
    public static int calcZOrder(float pY) => -MathUtils.floorToInt(pY * OrdersPerUnit);
    public static int calcZOrder(SceneObject pTransform) => calcZOrder(pTransform.Position);
}
