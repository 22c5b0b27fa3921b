/*
 * Lays out skeleton figures in a grid on a canvas, for comparing them at a glance. ShowAll gives
 * each wanted figure and skin one cell and lets it play a stance, while ShowOne gives each
 * animation a row and freezes it at eight moments. Both make the backdrop first and then place
 * figures through Put, which scales and centres them.
 */
using System.Numerics;

namespace Varrow.Workbench;

/// <summary>
/// Contact sheets. "figures" shows whoever fights, "figures:tavern_" all figures whose names begin so, in every skin.
/// "figure:chest" shows each animation of one figure in eight moments, "figure:chest/3" in that skin.
/// </summary>
public sealed class FigureScenes : SceneSet
{
    private const int Moments = 8;
    private const float Width = 1900, Height = 1060, Step = 1 / 60f;

    /// <summary>The first that a figure has is how it stands.</summary>
    private static readonly string[] Stances = ["idle1", "idle", "skillIdle", "run"];

    public FigureScenes()
    {
        Add("figures", world => ShowAll(world, figure => figure.HasAnimation("idle1") || figure.HasAnimation("die")));
        AddFor("figures", (world, start) => ShowAll(world, figure => figure.Name.StartsWith(start, StringComparison.Ordinal)));
        AddFor("figure", ShowOne);
    }

    private static void ShowAll(World world, Func<SkeletonData, bool> isWanted)
    {
        var looks = (from figure in world.Services.Content.Figures
                     where isWanted(figure)
                     orderby figure.Frame.Max.Y - figure.Frame.Min.Y descending, figure.Name
                     from skin in figure.Skins
                     select (figure, skin.Name)).ToList();
        // Picks a grid about as wide in proportion as the sheet. 50 looks give the root of 89.6,
        // so 10 columns and 5 rows with cells of 190 by 212. With no looks the loop below does
        // nothing and the backdrop stays empty.
        var columns = (int)MathF.Ceiling(MathF.Sqrt(looks.Count * Width / Height));
        var cell = new Vector2(Width / columns, Height / MathF.Ceiling((float)looks.Count / columns));
        var canvas = Backdrop(world);
        for (var i = 0; i < looks.Count; i++)
        {
            var (figure, skin) = looks[i];
            // The stances are tried in their listed order, then the figure's first animation, then
            // an empty name for a figure that has none.
            Put(canvas, figure, skin, Array.Find(Stances, figure.HasAnimation) ?? figure.Animations.Select(a => a.Name).FirstOrDefault(""), i % columns, i / columns, cell);
        }
    }

    private static void ShowOne(World world, string name)
    {
        // "chest/3" gives figure "chest" and skin "3". Without a slash the skin is null and the
        // figure's first one is used below. An unknown figure leaves the scene empty.
        var (figure, skin) = (world.Services.Content.FindFigure(name.Split('/')[0]), name.Split('/').ElementAtOrDefault(1));
        if (figure == null) return;
        var cell = new Vector2(Width / Moments, Height / figure.Animations.Count);
        var canvas = Backdrop(world);
        for (var row = 0; row < figure.Animations.Count; row++)
            for (var i = 0; i < Moments; i++)
            {
                var graphic = Put(canvas, figure, skin ?? figure.Skins[0].Name, figure.Animations[row].Name, i, row, cell);
                // Moments lie at 0/8 to 7/8 of the length, so the end, which in a loop looks like
                // the start, is left out. Time passes in steps no longer than a frame, the last
                // one taking the rest.
                for (var left = figure.Animations[row].Length * i / Moments; left > 0; left -= Step) graphic.Animate(Math.Min(Step, left));
                graphic.IsFrozen = true;
            }
    }

    /// <summary>In the middle of its cell, as large as fits but not larger than in the game.</summary>
    private static SkeletonGraphic Put(SceneObject canvas, SkeletonData figure, string skin, string animation, int column, int row, Vector2 cell)
    {
        var size = (figure.Frame.Max - figure.Frame.Min) / 2;
        // Fills at most 80% of the cell in the tighter direction. A size of 200 by 300 in a cell
        // of 190 by 212 gives 0.71 * 0.8, about 0.57.
        var scale = Math.Min(1, Math.Min(cell.X / size.X, cell.Y / size.Y) * 0.8f);
        var ground = figure.Bones[0].Pivot;
        var middle = (figure.Frame.Min + figure.Frame.Max) / 2 - ground;
        // The cell's middle, counted from the middle of the sheet with row 0 on top, then moved so
        // that the middle of the frame lands there and not the root bone. X is subtracted but Y
        // added, as the figure's Y runs against the canvas's.
        var place = new Vector2((column + 0.5f) * cell.X - Width / 2, Height / 2 - (row + 0.5f) * cell.Y) + new Vector2(-middle.X, middle.Y) / 2 * scale;
        var item = Kit.Area(canvas, new Spot(place.X, place.Y, 0, 0), $"{figure.Name} {skin}").Object;
        item.LocalScale = new Vector2(scale);
        return item.Add<SkeletonGraphic>(s => (s.Data, s.InitialSkin, s.StartingAnimation, s.StartingLoop, s.IsUnscaled) = (figure, skin, animation, true, false));
    }

    private static SceneObject Backdrop(World world)
    {
        var canvas = world.Create("canvas").Add<Canvas>().Object;
        canvas.Add<CanvasScaler>();
        Kit.Area(canvas, Spot.Fill(-200)).Object.Add<Image>(static i => i.Tint = Color.Rgb(0xB9B4CC));
        return canvas;
    }
}
