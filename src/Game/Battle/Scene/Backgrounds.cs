using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The worlds as layers, from the sky to the ground under the units' feet.</summary>
public static class Backgrounds
{
    /// <summary>Behind every unit: their orders lie within some ten thousands.</summary>
    private const int FarthestOrder = -1_000_000;

    /// <summary>A layer's picture, its height over the ground, and how fast it passes.</summary>
    private readonly record struct Layer(string Sprite, float Y, float Speed);

    public static Template<BackgroundController> Plain { get; } = Outdoors("plain");
    public static Template<BackgroundController> Desert { get; } = Outdoors("desert");
    public static Template<BackgroundController> Hell { get; } = Outdoors("hell");

    public static Template<BackgroundController> Dungeon { get; } = Make("dungeon",
        new("bg_dungeon_1_far", 0, 0.3f), new("bg_dungeon_2_near", 0, 0.6f), new("bg_dungeon_3_ground", 0, 1));

    /// <summary>By the number of the world.</summary>
    public static Template<BackgroundController>[] Worlds => [Plain, Desert, Hell];

    private static Template<BackgroundController> Outdoors(string world) => Make(world,
        new($"bg_{world}_1_sky", 2.2f, 0), new($"bg_{world}_2_far", 2.2f, 0.2f), new($"bg_{world}_3_near", 2.1f, 0.5f), new($"bg_{world}_4_ground", 0, 1));

    private static Template<BackgroundController> Make(string world, params Layer[] layers) => new($"Background_{world}", (item, background) =>
    {
        var content = World.Current.Services.Content;
        background.layers = new BackgroundLayerController[layers.Length];
        for (var i = 0; i < layers.Length; i++)
        {
            var place = World.Current.Create(layers[i].Sprite, item);
            place.LocalPosition = new Vector3(0, layers[i].Y, 0);
            World.Current.Create("Tile", place).Add<SpriteRenderer>(s => (s.Sprite, s.Order) = (content.FindSprite(layers[i].Sprite), FarthestOrder + i));
            background.layers[i] = place.Add<BackgroundLayerController>(layer => layer.velocityX = layers[i].Speed);
        }
    });
}
