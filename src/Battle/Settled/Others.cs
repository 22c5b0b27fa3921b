/*
 * Gives callers read access to the state of effects, bullets, skills, taps and thrown objects,
 * along with a few short operations on them. The classes do not work together here: each member
 * uses only its own class.
 */
using System.Numerics;

namespace Varrow.Battle;

// Classes of which only a member or two have no caller.

public partial class CustomFX
{
    public SceneObject transform => mContainer;

    /// <summary>
    /// Moves the same object that transform hands out.
    /// </summary>
    public void SetPosition(Vector3 pPosition) => mContainer.Position = pPosition;
}

public partial class DurationEffect
{
    public float getSecondsRemain() => mSecondsRemain;

    /// <summary>
    /// Power is cleared along with the time, so neither outlasts the other.
    /// </summary>
    public void reset() => mSecondsRemain = mEffectPower = 0;
}

public partial class InGameFx
{
    public void deactivate(float pDelay) => free(pDelay);
}

public sealed partial class ProjectileBulletController
{
    /// <summary>
    /// May be null, unlike the owner.
    /// </summary>
    public GameCharacterController? getIntendTarget() => mIntendTarget;

    public GameCharacterController getOwner() => mOwer;

    public int getTotalTargetHit() => mTotalTargetHit;
}

public abstract partial class SkillBehavior
{
    public GameCharacterController getCharacter() => mCharacter;

    public AnimationController getAnimationController() => mAnimController;
}

public abstract partial class SkillController
{
    public GameCharacterController? getCharacter() => mCharacter;
}

public abstract partial class TapMechanic
{
    public float getSpecialDamageMultiplier() => mSpecialDamageMultiplier;
}

public abstract partial class TapMechanicController
{
    /// <summary>What effects of the tap hang on.</summary>
    public SceneObject getEffectParent() => Object;
}

public sealed partial class ThrowingPhysicObject
{
    /// <summary>
    /// Negative below the ground line: a y of 5 over a ground of 2 gives 3, a y of 1 gives -1.
    /// </summary>
    public float currentHeight => objTransform.Position.Y - groundPosY;
}

public sealed partial class ZOrderController
{
    /// <summary>
    /// The cast comes before the division, so an order that is no multiple of OrdersPerUnit keeps
    /// its fraction.
    /// </summary>
    public static float calcYfromZ(int pZ) => -(float)pZ / OrdersPerUnit;
}
