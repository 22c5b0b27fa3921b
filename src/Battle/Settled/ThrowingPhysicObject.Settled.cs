/*
 * Measures how high the object is above groundPosY; negative below it.
 */
namespace Varrow.Battle;

public sealed partial class ThrowingPhysicObject
{
    public float currentHeight => objTransform.Position.Y - groundPosY;
}
