using System.Numerics;

namespace Varrow.Workbench;

/// <summary>Pictures one scene, or a few moments of it.</summary>
internal static class Shot
{
    /// <summary>Seconds between the pictures of a series.</summary>
    private const float Pause = 0.1f;

    /// <param name="pictures">More than one are numbered, so that motion can be judged.</param>
    public static int Take(Action<World> build, string file, Vector2 size, float seconds, string language, int pictures)
    {
        using var studio = new Studio();
        studio.Begin(build, size, language);
        for (var i = 0; i < pictures; i++)
        {
            studio.Run(i == 0 ? seconds : Pause);
            var name = pictures == 1 ? file : Path.ChangeExtension(file, $"{i:00}{Path.GetExtension(file)}");
            if (!studio.Save(name)) Console.Error.WriteLine("Nothing can be seen.");
        }
        return studio.Failures == 0 ? 0 : 1;
    }
}
