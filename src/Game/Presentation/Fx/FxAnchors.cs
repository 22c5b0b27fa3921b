using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Places on the bodies of all units, worked out from their pictures, so that a new unit needs no list.</summary>
internal static class FxAnchors
{
    private const float UsualHeight = 1.9f;

    /// <param name="share">Of the unit's height: 0 at its feet, 1 at the top of its head.</param>
    /// <param name="above">Units to add.</param>
    /// <param name="grows">Larger on large units.</param>
    public static void Add(SceneObject item, float share, float above = 0, bool grows = false) => item.Add<InGameFxPosition>(places =>
    {
        // Scales count for units that look to the left. Heroes look to the right, and letters on them should still be readable.
        places.heroesPosition = List(UnitTemplates.HeroLooks, -1);
        places.kingsPosition = List(UnitTemplates.KingLooks, -1);
        places.enemiesPosition = [.. List(UnitTemplates.EnemyLooks, 1), At(IDs.ENEMIES_99, "gold_monster", 1)];

        FxPosition[] List(UnitLook[] looks, int side) => [.. looks.Select((look, id) => At(id, look.Figure, side))];

        FxPosition At(int id, string figure, int side)
        {
            var height = UnitShape.Of(World.Current.Services.Content.FindFigure(figure)).Drawn.Max.Y;
            var size = grows ? height / UsualHeight : 1;
            return new FxPosition(id, new Vector2(0, height * share + above)) { scale = new Vector2(size * side, size) };
        }
    });
}
