using System.Numerics;
using Varrow.Workbench;

namespace Varrow.Desktop.Tests;

[Collection(nameof(GameWindow))]
public class LetterTests
{
    private const int Side = 64;

    /// <summary>The rim lies below the letter and would turn it grey.</summary>
    [ScreenFact]
    public void A_white_letter_that_fades_stays_white_within_its_dark_rim()
    {
        using var screen = VirtualScreen.StartIfNone();
        using var window = new GameWindow("Letters");
        // The only letter is a bar. Its field falls from the middle to both sides, so that it is half as wide as the page.
        var field = new byte[Side * Side * 4];
        for (var i = 0; i < field.Length; i++) field[i] = (byte)(255 - Math.Abs(i / 4 % Side - Side / 2) * 255 / (Side / 2));
        var bar = new Glyph { Char = 'I', Advance = 1, Max = Vector2.One, UvMax = Vector2.One };
        var content = new ContentPack(font: new Font(0, 1, 0, 0.5f, 0.5f, [bar]));
        using var pages = new TexturePages(content);
        pages.Add(field, Side, Side, hasLetters: true);
        using var renderer = new Renderer(pages);

        using var world = new World(new WorldServices { Content = content });
        var canvas = world.Create("Canvas").Add<Canvas>().Object;
        canvas.Add<CanvasScaler>();
        world.Create("ground", canvas).Add<Image>().Rect.Stretch();
        var text = world.Create("text", canvas).Add<Label>(l => (l.Text, l.Size, l.Outline, l.Alpha) = ("I", 1000, 0.2f, 0.5f));
        text.Rect.SizeDelta = new Vector2(1000);
        world.Frame(0);

        var picture = Screenshot.Take(renderer, world.Drawing, world.Input.ScreenSize);
        var (letter, rim) = (RedAt(0), RedAt(350));
        Raylib_cs.Raylib.UnloadImage(picture);
        Assert.InRange(letter, 240, 255);
        Assert.InRange(rim, 140, 160);

        byte RedAt(int fromMiddle) => Raylib_cs.Raylib.GetImageColor(picture, picture.Width / 2 + fromMiddle, picture.Height / 2).R;
    }
}
