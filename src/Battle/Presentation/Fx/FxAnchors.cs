using System.Numerics;

namespace Varrow.Battle;

/// <summary>Where a unit wears an effect.</summary>
internal enum FxSpot
{
    Feet,

    /// <summary>Its middle.</summary>
    Body,

    /// <summary>The top of its head.</summary>
    Head,

    /// <summary>Clear of its hit points, and of their size.</summary>
    AboveBar,
}

/// <summary>Places on the bodies of all units, worked out from their pictures, so that a new unit needs no list.</summary>
internal static class FxAnchors
{
    private const float UsualHeight = 1.9f;

    private const float BadgeSize = 0.85f;

    /// <summary>From the middle of the hit points to that of a badge.</summary>
    private const float AboveBar = 0.27f;

    /// <param name="shift">Units to add; x to where the unit looks.</param>
    /// <param name="grows">Larger on large units.</param>
    public static void Add(SceneObject item, FxSpot spot, Vector2 shift = default, bool grows = false) => item.Add<InGameFxPosition>(places =>
    {
        // Scales count for units that look to the left. Heroes look to the right, and letters on them should still be readable.
        places.heroesPosition = List(UnitTemplates.HeroLooks, -1);
        places.kingsPosition = List(UnitTemplates.KingLooks, -1);
        places.enemiesPosition = [.. List(UnitTemplates.EnemyLooks, 1), At(IDs.ENEMIES_99, new UnitLook(UnitTemplates.GoldMonsterFigure), 1)];

        FxPosition[] List(UnitLook[] looks, int side) => [.. looks.Select((look, id) => At(id, look, side))];

        FxPosition At(int id, UnitLook look, int side)
        {
            var shape = UnitShape.Of(World.Current.Services.Content.FindFigure(look.Figure));
            var place = spot switch
            {
                FxSpot.Body => new Vector2(0, shape.Drawn.Max.Y / 2),
                FxSpot.Head => shape.HeadTop,
                FxSpot.AboveBar => UnitTemplates.BarPlace(shape, look) + new Vector2(0, AboveBar * look.BarSize),
                _ => Vector2.Zero,
            };
            var size = spot == FxSpot.AboveBar ? look.BarSize * BadgeSize : grows ? shape.Drawn.Max.Y / UsualHeight : 1;
            return new FxPosition(id, place + shift * size) { scale = new Vector2(size * side, size) };
        }
    });
}
