using System.Numerics;
using Varrow.Engine;

namespace Varrow.Workbench;

/// <summary>Figures in motion. "strip:knight/run" shows eight moments of an animation in a row.</summary>
public sealed class AnimationScenes : SceneSet
{
    private const int Moments = 8, Columns = 4;
    private const float Step = 1 / 120f;

    /// <summary>Seconds that a loop runs before it is looked at, so that loose parts have found their rhythm.</summary>
    private const float WarmUp = 2;

    private static readonly Color Ground = Color.Rgb(0xE6E29A), Ink = Color.Rgb(0xA39C5A);

    public AnimationScenes()
    {
        Add("animation/figures", world =>
        {
            Backdrop(world);
            string[] figures = ["knight", "king", "imp"], animations = ["run", "attackmelee1", "die"];
            for (var i = 0; i < 9; i++) Show(world, figures[i / 3], animations[i % 3], new Vector3(i % 3 * 6 - 6, i / 3 * -3.4f + 2, 0));
        });
        AddFor("strip", Strip);
    }

    private static void Strip(World world, string name)
    {
        Backdrop(world);
        var (figure, animation) = (name[..name.IndexOf('/')], name[(name.IndexOf('/') + 1)..]);
        for (var i = 0; i < Moments; i++)
        {
            var skeleton = Show(world, figure, animation, new Vector3((i % Columns - 1.5f) * 4.6f, i / Columns * -4.8f + 0.8f, 0));
            if (skeleton.Data?.FindAnimation(animation) is not { } played) return;
            var time = played.Length * i / (played.Loops ? Moments : Moments - 1);
            Advance(skeleton, played, played.Loops ? time + played.Length * MathF.Ceiling(WarmUp / played.Length) : time);
        }
    }

    /// <summary>Plays to a moment and stays there. A loop comes walking, so that it arrives where it stands now.</summary>
    private static void Advance(Skeleton skeleton, AnimationData animation, float time)
    {
        var place = skeleton.Object.Position;
        var speed = animation.Loops ? animation.Travel / 200 / animation.Length : 0;
        for (var left = time; left > 0; left -= Step)
        {
            skeleton.Object.Position = place - new Vector3(left * speed, 0, 0);
            skeleton.Animate(Math.Min(Step, left));
            skeleton.BonePosition(0);
        }
        skeleton.Object.Position = place;
        skeleton.IsFrozen = true;
    }

    private static Skeleton Show(World world, string figure, string animation, Vector3 place)
    {
        var item = world.Create(figure);
        item.Position = place;
        var line = world.Create("ground", item).Add<Line>();
        line.Points.AddRange([new Vector2(-2.2f, 0), new Vector2(2.2f, 0)]);
        (line.Width, line.EndWidth, line.Tint) = (0.03f, 0.03f, Ink);
        var data = world.Services.Content.FindFigure(figure);
        return item.Add<Skeleton>(s => (s.Data, s.StartingAnimation, s.StartingLoop, s.Order) = (data, animation, data?.FindAnimation(animation)?.Loops == true, 1));
    }

    private static void Backdrop(World world)
    {
        var line = world.Create("backdrop").Add<Line>();
        line.Points.AddRange([new Vector2(-30, 0), new Vector2(30, 0)]);
        (line.Width, line.EndWidth, line.Tint, line.Order) = (40, 40, Ground, -1);
    }
}
