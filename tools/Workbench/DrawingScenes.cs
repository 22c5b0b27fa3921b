/*
 * Builds two test pictures for judging the renderer by eye. The card sets rows of eleven sprites,
 * in which one property grows from 0 to 1, above shapes that a painter writes straight into the
 * draw list. The tile scene fills the view with touching squares under a camera that is slightly
 * off the grid.
 */
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>What the renderer must get right, at a glance.</summary>
public sealed class DrawingScenes : SceneSet
{
    public DrawingScenes()
    {
        Add("drawing/card", Card);
        Add("drawing/tiles", Tiles);
    }

    /// <summary>Rows from the top: tint and opacity, greyness, fill, adding light, slices and cuts, distance fields.</summary>
    private static void Card(World world)
    {
        Row(4.4f, TestPage.Disc, (sprite, share) => sprite.Tint = Color.White.WithAlpha(share));
        Row(3.6f, TestPage.Disc, (sprite, share) => sprite.Grey = share);
        Row(2.8f, TestPage.Disc, (sprite, share) => (sprite.FillColor, sprite.FillPhase) = (Color.White, share));
        Row(2.0f, TestPage.Disc, (sprite, share) => (sprite.Blend, sprite.Tint) = (Blend.Additive, Color.White.WithAlpha(share)));
        Row(1.2f, TestPage.Lines, (_, _) => { });
        // The width grows from 0.2 to 0.9 while the height stays 1, so the borders are seen on a
        // very narrow frame too.
        Row(0.2f, TestPage.Frame, (sprite, share) => sprite.SlicedSize = new Vector2(0.2f + share * 0.7f, 1));
        world.Create("shapes").Add<Shapes>();

        void Row(float y, Sprite sprite, Action<SpriteRenderer, float> set)
        {
            // Eleven items at x from -5 to 5, with shares from 0 to 1 in tenths. The sprite is
            // assigned while the component is added, and the row's own setting follows.
            for (var i = 0; i <= 10; i++)
            {
                var item = world.Create(sprite.Name);
                item.LocalPosition = new Vector3(i - 5, y, 0);
                set(item.Add<SpriteRenderer>(s => s.Sprite = sprite), i / 10f);
            }
        }
    }

    private sealed class Shapes : Component, IPainter
    {
        public void Paint(DrawList list)
        {
            var style = new DrawStyle(new DrawOrder(0, 0, 1));
            // The enum's number is also the place: value 0 stands at x = -5, value 1 at -4.
            foreach (var direction in Enum.GetValues<FillDirection>())
                list.AddFilled(style, TestPage.Frame, Matrix3x2.Identity, Bounds.Around(new Vector2((int)direction - 5, -0.9f), new Vector2(0.8f)), direction, 0.7f);
            list.AddTiled(style, TestPage.Frame, Matrix3x2.Identity, Bounds.Around(new Vector2(3, -0.9f), new Vector2(3, 0.8f)), 0.004f);
            for (var i = 0; i < 6; i++)
            {
                var look = DrawVertex.From(style with { Tint = new Color(255, 201, 51), Fill = new Color(238, 74, 67) }, DrawKind.Letter);
                // Six letters give rims from 0 to 200. An eighth would need 280, which does not
                // fit a byte.
                look.Rim = (byte)(i * 40);
                var area = Bounds.Around(new Vector2(i * 1.6f - 5, -2.4f), new Vector2(0.4f + i * 0.25f));
                // Skips a letter for which no place is found, before any quad is asked for.
                if (!list.TryPlace(style, Matrix3x2.Identity, area, out var toScreen, out var clip)) continue;
                var (min, max) = (TestPage.Field.UvMin, TestPage.Field.UvMax);
                DrawList.SetQuad(list.Add(style.Order, TestPage.Number, 1, clip), look, toScreen, area, new Vector2(min.X, max.Y), new Vector2(max.X, min.Y));
            }
            // The opening reaches from -4.5 to 4.5, but the squares' middles lie from -5.5 to 5.5,
            // so both ends of the row are cut.
            var hole = list.AddClip(0, Matrix3x2.Identity, Bounds.Around(new Vector2(0, -4.2f), new Vector2(9, 0.7f)));
            for (var i = 0; i < 12; i++)
                list.AddImage(style with { Clip = hole, Tint = Color.Mix(new Color(238, 74, 67), new Color(63, 130, 242), i / 11f) }, null, Matrix3x2.CreateRotation(0.5f) * Matrix3x2.CreateTranslation(i - 5.5f, -4.2f), Bounds.Around(Vector2.Zero, new Vector2(0.7f)));
        }
    }

    /// <summary>Tiles side by side at places that fall between pixels: no line may show between them.</summary>
    private static void Tiles(World world)
    {
        world.Create("camera").Add<OrthoCamera>().Object.LocalPosition = new Vector3(0.123f, 0.456f, 0);
        for (var i = 0; i < 40 * 24; i++)
        {
            var item = world.Create("tile");
            // 40 columns and 24 rows, 0.6 apart. The division by 40 is one of whole numbers and
            // gives the row: tile 41 is in column 1 of row 1.
            item.LocalPosition = new Vector3((i % 40 - 20) * 0.6f, (i / 40 - 12) * 0.6f, 0);
            item.Add<SpriteRenderer>(s => s.Sprite = TestPage.Tile);
        }
    }
}
