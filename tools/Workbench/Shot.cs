using System.Numerics;
using Varrow.Desktop;

namespace Varrow.Workbench;

/// <summary>Runs a scene without waiting for the clock, and draws what it came to.</summary>
internal static class Shot
{
    private const float Step = 1 / 60f;

    /// <summary>Seconds between the pictures of a series.</summary>
    private const float Pause = 0.1f;

    /// <param name="pictures">More than one are numbered, so that motion can be judged.</param>
    public static int Take(Action<World> build, string file, Vector2 size, float seconds, string language, int pictures)
    {
        var content = GameProgram.OpenContent();
        var time = new ManualTime();
        var services = new WorldServices { Content = content, RealTime = time, Documents = new MemoryDocuments() };
        var failures = 0;
        services.Log.Written += (level, text) =>
        {
            Console.Error.WriteLine($"{level}: {text}");
            if (level == LogLevel.Error) failures++;
        };
        using var window = new GameWindow("Workbench");
        using var pages = new TexturePages(content);
        using var renderer = new Renderer(pages);
        TestPage.AddTo(pages);
        using var world = new World(services);
        world.Input.ScreenSize = size;
        using (world.Enter())
        {
            Localization.currentLanguage = language;
            build(world);
        }
        for (var i = 0; i < pictures; i++)
        {
            for (var frames = Math.Max(1, MathF.Round((i == 0 ? seconds : Pause) / Step)); frames > 0; frames--)
            {
                world.Frame(Step);
                time.Advance(Step);
            }
            var name = pictures == 1 ? file : Path.ChangeExtension(file, $"{i:00}{Path.GetExtension(file)}");
            if (!Screenshot.Save(renderer, world.Drawing, size, name)) Console.Error.WriteLine("Nothing can be seen.");
        }
        return failures == 0 ? 0 : 1;
    }
}
