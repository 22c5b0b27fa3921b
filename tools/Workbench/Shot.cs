namespace Varrow.Workbench;

/// <summary>Pictures one scene, or a few moments of it.</summary>
internal static class Shot
{
    /// <summary>Seconds between the pictures of a series.</summary>
    private const float Pause = 0.1f;

    /// <summary>The game has to load first, and to open what is shown.</summary>
    private const float ForGame = 9, ForRest = 0.5f;

    public static int Take(string scene, Action<World> build, string file, ShotOptions options)
    {
        using var studio = new Studio();
        studio.Begin(build, options.Size, options.Language);
        var best = options.Seconds ?? GameScreens.BestTimeOf(scene);
        studio.Run(best ?? ForRest);
        if (best == null && studio.ShowsGame) studio.Run(ForGame - ForRest);
        if (options.Pointer is { } place) studio.Point(place, options.IsPressed);
        for (var i = 0; i < options.Pictures; i++)
        {
            if (i > 0 || options.Pointer != null) studio.Run(Pause);
            var name = options.Pictures == 1 ? file : Path.ChangeExtension(file, $"{i:00}{Path.GetExtension(file)}");
            if (!studio.Save(name)) Console.Error.WriteLine("Nothing can be seen.");
        }
        return studio.Failures == 0 ? 0 : 1;
    }
}
