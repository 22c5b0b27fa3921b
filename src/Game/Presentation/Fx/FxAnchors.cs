using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Places on the bodies of all units, worked out from their pictures, so that a new look needs no list.</summary>
public static class FxAnchors
{
    private static readonly string[] Heroes = ["dryad", "musketeer", "witch", "knight", "lion", "duelist", "cannoneer", "hunter"];
    private static readonly string[] Kings = ["king", "queen", "prince", "princess"];
    private static readonly string[] Enemies =
    [
        "imp", "egg_thrower", "pot_walker", "pepper_mage", "ogre", "beach_lizard", "meerkat", "sand_crab", "sun_genie", "cobra",
        "pillow_imp", "slipper_thrower", "bed_walker", "lullaby_ghost", "baron_yawn",
    ];
    private const int GoldMonster = 99;

    /// <summary>Drawing units in a unit of the world.</summary>
    private const float DrawingUnits = 200;

    /// <param name="share">Of the unit's height: 0 at its feet, 1 at the top of its head.</param>
    /// <param name="above">Units to add.</param>
    /// <param name="grows">Larger on large units.</param>
    public static void Add(SceneObject item, float share, float above = 0, bool grows = false) => item.Add<InGameFxPosition>(places =>
    {
        places.heroesPosition = Array.ConvertAll(Heroes, name => Find(Heroes, name));
        places.kingsPosition = Array.ConvertAll(Kings, name => Find(Kings, name));
        places.enemiesPosition = [.. Array.ConvertAll(Enemies, name => Find(Enemies, name)), At(GoldMonster, "gold_monster")];

        FxPosition Find(string[] names, string name) => At(Array.IndexOf(names, name), name);

        FxPosition At(int id, string name)
        {
            const float usualHeight = 1.9f;
            var height = HeightOf(name);
            return new FxPosition(id, new Vector2(0, height * share + above)) { scale = new Vector2(grows ? height / usualHeight : 1) };
        }
    });

    private static float HeightOf(string figure) =>
        World.Current.Services.Content.FindFigure(figure) is { Bones.Length: > 0 } data ? (data.Bones[0].Pivot.Y - data.Frame.Min.Y) / DrawingUnits : 2;
}
