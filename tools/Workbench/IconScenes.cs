/*
 * Draws a sheet of all sprites whose names begin with the text after "icons:". Show sorts them,
 * picks a number of columns that lets all rows fit the height of 1080, and puts each sprite twice
 * into its cell through Put: large, and 32 units small in the corner.
 */
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>"icons:skill_0" shows every picture whose name begins so, large and as small as 32 pixels.</summary>
public sealed class IconScenes : SceneSet
{
    private const float Small = 32;

    public IconScenes() => AddFor("icons", Show);

    private static void Show(World world, string start)
    {
        var sprites = world.Services.Content.Sprites.Where(s => s.Name.StartsWith(start, StringComparison.Ordinal)).OrderBy(s => s.Name, StringComparer.Ordinal).ToArray();
        // Widens the grid until its rows fit. With 50 sprites, 9 columns need 6 rows of 211, which
        // is too high; 10 columns need 5 rows of 190, which is 950 and fits.
        var columns = 4;
        while ((sprites.Length + columns - 1) / columns * 1900 / columns > 1080) columns++;
        var cell = 1900f / columns;
        var canvas = world.Create("canvas").Add<Canvas>().Object;
        canvas.Add<CanvasScaler>();
        Kit.Area(canvas, Spot.Fill(-200)).Object.Add<Image>(i => i.Tint = Color.Rgb(0xFFF4DC));
        for (var i = 0; i < sprites.Length; i++)
        {
            // Measured from the middle of the canvas with Y upwards. With 10 columns the first
            // cell has its centre at -855, 445.
            var place = new Vector2((i % columns - (columns - 1) / 2f) * cell, 540 - cell * (i / columns + 0.5f));
            Put(sprites[i], place + new Vector2(-12, 6), cell * 0.78f);
            // Touches the lower right corner of the cell; the large picture is moved left and up
            // to make room.
            Put(sprites[i], place + new Vector2(cell / 2 - Small / 2, Small / 2 - cell / 2), Small);
        }

        void Put(Sprite sprite, Vector2 place, float size)
        {
            // The longer side becomes the size and the shape is kept: 64 by 32 at size 32 gives 32
            // by 16.
            var shape = sprite.Size * (size / Math.Max(sprite.Size.X, sprite.Size.Y));
            Kit.Area(canvas, new Spot(place.X, place.Y, shape.X, shape.Y), sprite.Name).Object.Add<Image>(i => i.Sprite = sprite);
        }
    }
}
