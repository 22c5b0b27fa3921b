using System.Numerics;

namespace Varrow.Battle;

/// <summary>The worlds as layers, from the sky to the ground under the units' feet.</summary>
public static class Backgrounds
{
    /// <summary>Behind every unit: their orders lie within some ten thousands.</summary>
    private const int FarthestOrder = -1_000_000;

    /// <summary>By how much skies and grounds outgrow their drawings, for windows of any height.</summary>
    private const float Beyond = 40;

    /// <summary>A layer's picture, its height over the ground, how fast it passes, and whether it goes on upwards (1) or downwards (-1).</summary>
    private readonly record struct Layer(string Sprite, float Y, float Speed, int Grows = 0);

    public static Template<BackgroundController> Plain { get; } = Outdoors("plain");
    public static Template<BackgroundController> Desert { get; } = Outdoors("desert");
    public static Template<BackgroundController> Hell { get; } = Outdoors("hell");

    public static Template<BackgroundController> Dungeon { get; } = Make("dungeon",
        new("bg_dungeon_1_far", 2.2f, 0.3f, 1), new("bg_dungeon_2_near", 2.2f, 0.6f, 1), new("bg_dungeon_3_ground", 0, 1, -1));

    /// <summary>By the number of the world.</summary>
    public static Template<BackgroundController>[] Worlds => [Plain, Desert, Hell];

    private static Template<BackgroundController> Outdoors(string world) => Make(world,
        new($"bg_{world}_1_sky", 2.2f, 0, 1), new($"bg_{world}_2_far", 2.2f, 0.2f), new($"bg_{world}_3_near", 2.1f, 0.5f), new($"bg_{world}_4_ground", 0, 1, -1));

    private static Template<BackgroundController> Make(string world, params Layer[] layers) => new($"Background_{world}", (item, background) =>
    {
        var content = World.Current.Services.Content;
        background.layers = new BackgroundLayerController[layers.Length];
        for (var i = 0; i < layers.Length; i++)
        {
            var (picture, y, speed, grows) = layers[i];
            var place = World.Current.Create(picture, item);
            place.LocalPosition = new Vector3(0, y + grows * Beyond / 2, 0);
            var tile = World.Current.Create("Tile", place).Add<SpriteRenderer>(s => (s.Sprite, s.Order) = (content.FindSprite(picture), FarthestOrder + i));
            if (grows != 0) tile.SlicedSize = tile.LocalBounds.Size + new Vector2(0, Beyond);
            background.layers[i] = place.Add<BackgroundLayerController>(layer => layer.velocityX = speed);
        }
    });
}
