using System.Numerics;

namespace Varrow.Game;

/// <summary>What lies behind the tower: the sky with its clouds, the meadow, and the earth around the mine.</summary>
public sealed class TowerScenery : Component, IUpdate
{
    /// <summary>The whole way from the sky to the earth, with the floors between.</summary>
    public const float Height = 5360, SkyAbove = 140;

    /// <summary>As much as a window can show that is four times as wide as high.</summary>
    private const float Width = 4400;

    private const float FarthestCloud = 2300, PieceWidth = 560;

    /// <summary>From the upper left corner of the whole, and the size; 0: as drawn.</summary>
    private static readonly (string Name, Spot Place)[] Pictures =
    [
        ("tower_sky", new(960, 1848, Width, 4496)),
        ("tower_sun", new(1500, 180, 640, 640)),
        ("tower_earth", new(960, 4880, Width, 1560)),
        ("tower_earth_left", new(-40, 4725, 0, 0)), ("tower_earth_right", new(1960, 4725, 0, 0)), ("tower_earth_below", new(962, 5145, 0, 0)),
        ("tower_meadow_left", new(-40, 3766, 0, 0)), ("tower_meadow_right", new(1960, 3766, 0, 0)),
    ];

    private readonly List<RectArea> clouds = [];

    public static void Create(SceneObject content) => Kit.Area(content, Spot.Fill(), "Scenery").Object.Add<TowerScenery>();

    /// <summary>A place that is counted like those of the pictures.</summary>
    public static Spot At(float x, float y, float width = 0, float height = 0) => new(x - FloorPlan.Width / 2, Height / 2 - y, width, height);

    /// <summary>The wind blows to the right, stronger in some heights; behind the castle the clouds begin anew.</summary>
    public void Update(float delta)
    {
        for (var i = 0; i < clouds.Count; i++)
        {
            var at = clouds[i].AnchoredPosition;
            at.X += World.Clock.UnscaledDelta * (4 + i % 3 * 3);
            clouds[i].AnchoredPosition = at.X > FarthestCloud ? at with { X = -FarthestCloud } : at;
        }
    }

    protected override void OnCreate()
    {
        AddPlain(0x3FA9F2, -2400);
        AddPlain(0x3E2C58, 7660);
        foreach (var (name, place) in Pictures)
        {
            Show(name, place);
            if (name == "tower_sun") AddClouds();
            if (name.EndsWith("_left")) Continue(name, place, -PieceWidth);
            if (name.EndsWith("_right")) Continue(name, place, PieceWidth);
        }
    }

    /// <summary>Wide windows see more to the sides: first the piece's reflection, so that no seam shows, then the piece again.</summary>
    private void Continue(string name, Spot place, float step)
    {
        Show(name, place with { X = place.X + step }).LocalScale = new Vector2(-1, 1);
        Show(name, place with { X = place.X + 2 * step });
    }

    private SceneObject Show(string name, Spot place)
    {
        var picture = Kit.Icon(Object, At(place.X, place.Y, place.Width, place.Height), name);
        picture.KeepsAspect = false;
        if (place.Width == 0) picture.SetNativeSize();
        return picture.Object;
    }

    /// <summary>Narrow windows see farther up and down than anything is drawn.</summary>
    private void AddPlain(uint color, float y) =>
        Kit.Area(Object, At(FloorPlan.Width / 2, y, Width, 4010)).Object.Add<Image>(i => (i.Tint, i.CatchesTouches) = (Color.Rgb(color), false));

    private void AddClouds()
    {
        const int count = 57;
        for (var i = 0; i < count; i++)
        {
            var cloud = Kit.Icon(Object, At(FloorPlan.Width / 2 - FarthestCloud + i * 2843 % (2 * FarthestCloud), 130 + i * 56), $"cloud_{i % 3 + 1}");
            cloud.SetNativeSize();
            clouds.Add(cloud.Rect);
        }
    }
}
