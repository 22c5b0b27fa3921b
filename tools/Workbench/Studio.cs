using System.Numerics;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>Runs scenes without waiting for the clock, and pictures what they come to.</summary>
internal sealed class Studio : IDisposable
{
    private const float Step = 1 / 60f;

    private readonly ContentPack content = GameProgram.OpenContent();
    private readonly GameWindow window = new("Workbench");
    private readonly TexturePages pages;
    private readonly Renderer renderer;
    private ManualTime time = null!;
    private World? world;

    public Studio()
    {
        pages = new TexturePages(content);
        renderer = new Renderer(pages);
        TestPage.AddTo(pages);
    }

    /// <summary>Errors that the scenes have written to their logs.</summary>
    public int Failures { get; private set; }

    /// <summary>The scene is the game itself. Known after its first frame.</summary>
    public bool ShowsGame => world!.Scenes.Loaded.Count > 0;

    /// <summary>The scene that ran before ends.</summary>
    public void Begin(Action<World> build, Vector2 size, string language)
    {
        world?.Dispose();
        time = new ManualTime();
        var services = new WorldServices { Content = content, RealTime = time, Documents = new MemoryDocuments() };
        services.Log.Written += (level, text) =>
        {
            if (level != LogLevel.Info) Console.Error.WriteLine($"{level}: {text}");
            if (level == LogLevel.Error) Failures++;
        };
        world = new World(services);
        world.Input.ScreenSize = size;
        using (world.Enter())
        {
            Localization.currentLanguage = language;
            DevSetting.EnableLog = true;
            build(world);
        }
    }

    public void Run(float seconds)
    {
        for (var frames = Math.Max(1, MathF.Round(seconds / Step)); frames > 0; frames--)
        {
            world!.Frame(Step);
            time.Advance(Step);
        }
    }

    /// <summary>Moves the mouse to a place of the picture, counted from its upper left corner.</summary>
    public void Point(Vector2 place, bool isPressed)
    {
        var pixel = place with { Y = world!.Input.ScreenSize.Y - place.Y };
        if (isPressed) world.Input.ReportPress(pixel);
        else world.Input.ReportPointer(pixel);
    }

    /// <summary>As a player may at any moment.</summary>
    public void Resize(Vector2 size) => world!.Input.ScreenSize = size;

    /// <returns>Whether anything can be seen.</returns>
    public bool Save(string file) => Screenshot.Save(renderer, world!.Drawing, world.Input.ScreenSize, file);

    /// <summary>Unload it after use.</summary>
    public Raylib_cs.Image Picture() => Screenshot.Take(renderer, world!.Drawing, world.Input.ScreenSize);

    public void Dispose()
    {
        world?.Dispose();
        renderer.Dispose();
        pages.Dispose();
        window.Dispose();
    }
}
