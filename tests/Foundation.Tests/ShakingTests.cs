/*
 * Checks that a shake moves only the camera's separate Shake offset, so whoever sets the camera's
 * position meanwhile is not overruled, and that offset and rotation are back at zero once it ends.
 */
using System.Numerics;

namespace Varrow.Foundation.Tests;

public class ShakingTests
{
    [Fact]
    public void A_shaken_camera_stays_free_to_follow()
    {
        using var run = new TestRun();
        var camera = run.World.Create("camera").Add<OrthoCamera>();
        var effect = ShakingEffect.create(camera);
        effect.shake(1, 10);
        effect.onManagedUpdate(0.5f);
        // A shorter shake must not cut the running one: at 0.5 + 4 × 0.1 = 0.9 the camera still
        // shakes, and only the last 0.2 passes 1.
        effect.shake(0.1f, 1);
        Assert.NotEqual(Vector2.Zero, camera.Shake);
        for (var i = 1; i <= 4; i++)
        {
            camera.Object.Position = new Vector3(i, 0, 0);
            effect.onManagedUpdate(0.1f);
            Assert.Equal(i, camera.Object.Position.X);
            Assert.NotEqual(Vector2.Zero, camera.Shake);
        }
        effect.onManagedUpdate(0.2f);
        Assert.Equal((Vector2.Zero, 0), (camera.Shake, camera.Object.Rotation));
    }
}
