/*
 * Hands out the effect's container and places the effect by moving it.
 */
using System.Numerics;

namespace Varrow.Battle;

public partial class CustomFX
{
    public SceneObject transform => mContainer;

    public void SetPosition(Vector3 pPosition) => mContainer.Position = pPosition;
}
