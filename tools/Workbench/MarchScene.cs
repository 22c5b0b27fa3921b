/*
 * Builds one scene, "drawing/march": four layers of background that pass at different speeds
 * behind six running figures. Each layer is a parent with three equal tiles side by side, and only
 * the parent is moved, by one tile's width over and over.
 */
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>A company on the march before moving tiles: no line may show between them.</summary>
public sealed class MarchScene : SceneSet
{
    private const float TileWidth = 19.2f, Speed = 3, GroundY = -2.6f;

    // From the back to the front: how high it hangs, and how fast it passes.
    private static readonly (string Sprite, float Y, float Pace)[] Layers =
        [("bg_plain_1_sky", 2.2f, 0), ("bg_plain_2_far", 2.2f, 0.2f), ("bg_plain_3_near", 2.1f, 0.5f), ("bg_plain_4_ground", 0, 1)];

    private static readonly string[] Company = ["king", "knight", "lion", "witch", "musketeer", "dryad"];

    public MarchScene()
    {
        Add("drawing/march", March);
    }

    private static void March(World world)
    {
        var content = world.Services.Content;
        // The place in Layers decides what covers what: the orders run from -4 for the sky to -1
        // for the ground, all behind the figures with 0 and 1.
        for (var i = 0; i < Layers.Length; i++)
        {
            var (sprite, y, pace) = Layers[i];
            var layer = world.Create(sprite);
            layer.LocalPosition = new Vector3(0, y, 0);
            for (var tile = -1; tile <= 1; tile++)
            {
                var part = world.Create("tile", layer);
                part.LocalPosition = new Vector3(tile * TileWidth, 0, 0);
                part.Add<SpriteRenderer>(s => (s.Sprite, s.Order) = (content.FindSprite(sprite), i - Layers.Length));
            }
            // After exactly one tile's width the picture is the same as at the start, so the jump
            // back does not show. The ground takes 19.2 / 3 = 6.4 s, the near layer 12.8 s. The
            // sky has pace 0 and gets no tween, which would divide by zero.
            if (pace > 0) world.Tweens.Value(0, -TileWidth, TileWidth / (Speed * pace), x => layer.LocalPosition = new Vector3(x, y, 0), layer).With(Easing.Linear).Forever();
        }
        for (var i = 0; i < Company.Length; i++)
        {
            var figure = world.Create(Company[i]);
            // The figures stand 2.2 apart from x = 4 to -7. Every second one stands 0.8 lower and
            // is drawn in front of the others.
            figure.LocalPosition = new Vector3(4 - i * 2.2f, GroundY - i % 2 * 0.8f, 0);
            figure.Add<Skeleton>(s => (s.Data, s.StartingAnimation, s.Order) = (content.FindFigure(Company[i]), "run", i % 2));
        }
    }
}
