/*
 * Builds the battle's object tree under one root in the current world. The camera comes first,
 * because the effects, the camera follower and the backgrounds are handed it. The countdown from
 * pScreen and the tap panel are made next and held in locals, until the game manager's template is
 * created and its callback passes them on together with the helpers it adds to the same object.
 */
using System.Numerics;

namespace Varrow.Battle;

/// <summary>The battlefield with its camera, and the part of the screen that belongs to it.</summary>
public static class BattleScene
{
    /// <param name="pScreen">Builds what is shown around the field, and returns its countdown.</param>
    public static void Build(Func<SceneObject, GameTimerController> pScreen)
    {
        var world = World.Current;
        var root = world.Create("Battle");
        var eye = world.Create("MainCamera", root);
        // CameraFollower writes only x, so it keeps the y and z given here.
        eye.LocalPosition = new Vector3(0, 0, -10);
        var camera = eye.Add<OrthoCamera>();
        InGameFxManager.create(root, camera);
        // Runs before the game manager below is created, so pScreen cannot rely on it.
        var clock = pScreen(root);
        var touch = TapPanel.create(root);
        new Template<GameManager>("GameManager", (item, manager) =>
        {
            manager.cameraFollower = item.Add<CameraFollower>(follower => follower.viewCamera = camera);
            manager.poolsManager = item.Add<PoolsManager>(pools =>
            {
                pools.battleView = world.Create("Units", item);
                pools.prefabCollection = PrefabCollection.instance;
            });
            manager.gameBackgroundManager = item.Add<GameBackgroundManager>(backgrounds =>
            {
                backgrounds.followCamera = camera;
                backgrounds.backgroundLayer = world.Create("Background", item);
                backgrounds.prefabCollection = PrefabCollection.instance;
            });
            manager.tapController = world.Create("Taps", item).Add<TapController>(taps => (taps.tapPanel, taps.tapMechanics) = (touch, TapTemplates.All()));
            manager.gameTimerController = clock;
        }).Create(root);
        world.Create("Gifts", root).Add<GiftManager>();
    }
}
