using System.Diagnostics;
using System.Numerics;
using Raylib_cs;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>The same sprites through the game's own batch, and one by one through the graphics library.</summary>
internal sealed class SpriteBenchmark : IDisposable
{
    private const int Rounds = 100;

    /// <summary>Two runs of the same code differ by as much.</summary>
    private const double Noise = 1.1;

    private readonly record struct Item(Vector2 Place, float Degrees, float Scale, Engine.Color Tint);

    private sealed class Painter : Component, IPainter
    {
        public Item[] Items = [];

        public void Paint(DrawList list)
        {
            var disc = TestPage.Disc;
            var style = new DrawStyle(new DrawOrder(0, 0, 0));
            foreach (ref readonly var item in Items.AsSpan())
            {
                var (sin, cos) = MathF.SinCos(item.Degrees * (MathF.PI / 180));
                style.Tint = item.Tint;
                list.AddSprite(style, disc, new Matrix3x2(cos * item.Scale, sin * item.Scale, -sin * item.Scale, cos * item.Scale, item.Place.X, item.Place.Y));
            }
        }
    }

    private readonly World world = new(new WorldServices());
    private readonly GameWindow window = new("Workbench");
    private readonly TexturePages pages = new(new ContentPack());
    private readonly Renderer renderer;
    private readonly Painter painter;
    private readonly Texture2D texture;

    public SpriteBenchmark()
    {
        renderer = new Renderer(pages);
        TestPage.AddTo(pages, hasLetters: false);
        painter = world.Create("sprites").Add<Painter>();
        world.Input.ScreenSize = window.PixelSize;
        texture = new Texture2D { Id = pages.Get(0), Width = 256, Height = 256, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
    }

    /// <returns>Whether the batch kept its promise: never slower, and half the time or less taken from the game's thread.</returns>
    public bool Run(int sprites)
    {
        var random = new RandomSource(1);
        painter.Items = new Item[sprites];
        foreach (ref var item in painter.Items.AsSpan())
            item = new Item(new Vector2(random.Float(-9, 9), random.Float(-5, 5)), random.Float(0, 360), random.Float(0.2f, 0.5f), new Engine.Color((byte)random.Int(0, 256), 255, 255));

        double[] game = new double[Rounds], batch = new double[Rounds], plain = new double[Rounds], plainPicture = new double[Rounds];
        for (var i = -Rounds; i < Rounds; i++)       // the first half warms up
        {
            var at = Math.Max(i, 0);
            Raylib.BeginDrawing();
            game[at] = Time(() => world.Frame(0));
            (_, batch[at]) = Picture(() => renderer.Draw(world.Drawing, window.PixelSize));
            (plain[at], plainPicture[at]) = Picture(DrawPlain);
            Raylib.EndDrawing();
        }
        // The window's thread draws while the game goes on, so the game pays for its list alone.
        var isGood = Undisturbed(game) <= Undisturbed(plain) / 2 && Undisturbed(batch) <= Undisturbed(plainPicture) * Noise;
        Benchmarks.Report(isGood, $"{sprites,6} sprites: the game's thread gives {Undisturbed(game):0.00} ms, one by one {Undisturbed(plain):0.00} ms; picture after {Undisturbed(batch):0.0} ms, one by one {Undisturbed(plainPicture):0.0} ms");
        return isGood;
    }

    private void DrawPlain()
    {
        var size = window.PixelSize;
        var unit = size.Y / 10.8f;
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        foreach (ref readonly var item in painter.Items.AsSpan())
        {
            var side = 0.64f * item.Scale * unit;
            var place = new Rectangle(size.X / 2 + item.Place.X * unit, size.Y / 2 - item.Place.Y * unit, side, side);
            Raylib.DrawTexturePro(texture, new Rectangle(0, 0, 64, 64), place, new Vector2(side / 2), -item.Degrees, new Raylib_cs.Color(item.Tint.R, item.Tint.G, item.Tint.B, item.Tint.A));
        }
        Rlgl.DrawRenderBatchActive();
    }

    /// <summary>Milliseconds until the commands are given, and until the picture is there.</summary>
    private static (double Given, double Done) Picture(Action draw)
    {
        Raylib.ClearBackground(GameLoop.Background);
        WaitForPicture();
        var given = 0.0;
        var done = Time(() =>
        {
            given = Time(draw);
            WaitForPicture();
        });
        return (given, done);
    }

    private static double Time(Action action)
    {
        var start = Stopwatch.GetTimestamp();
        action();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>What it takes when other programs do not disturb it: one in ten rounds is quicker.</summary>
    private static double Undisturbed(double[] times) => times.Order().ElementAt(times.Length / 10);

    private static unsafe void WaitForPicture() => Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));

    public void Dispose()
    {
        renderer.Dispose();
        pages.Dispose();
        window.Dispose();
        world.Dispose();
    }
}
