/*
 * Registers scenes that show animated figures and effects, each built by a callback once its world
 * exists. Every scene first lays a Backdrop, and figures come from Show, which puts a skeleton on
 * a short ground line. Strip goes further: it plays each of its figures forward to its own moment
 * with Advance and freezes it there, so that the row stands still while the other scenes keep
 * moving.
 */
using System.Numerics;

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
            // Rows are figures and columns are animations: i = 5 is the king with "die", at x = 6
            // and y = -1.4.
            for (var i = 0; i < 9; i++) Show(world, figures[i / 3], animations[i % 3], new Vector3(i % 3 * 6 - 6, i / 3 * -3.4f + 2, 0));
        });
        AddFor("strip", Strip);
        Add("animation/effects", Effects);
    }

    /// <summary>Above: a stream, a burst, a trail and a line. Below: a stream and figures in the interface.</summary>
    private static void Effects(World world)
    {
        Backdrop(world);
        // The shared settings of all three particle systems; the others change only what differs,
        // by "with".
        var sparks = new ParticleData { Sprites = [TestPage.Disc], Loops = true, Rate = 60, Direction = new(60, 120), Speed = new(2, 4), Gravity = new(0, -4), Size = new(0.1f, 0.3f), EndSize = 0.2f, EndTint = Color.Rgb(0xEE4A43) };
        Emit(world.Create("stream"), -8, sparks);
        Emit(world.Create("burst"), -5, sparks with { Loops = false, Rate = 0, Bursts = [new(0.2f, 40, 40)], Direction = new(0, 360), Gravity = default });

        var comet = world.Create("comet");
        comet.Add<Trail>(t => (t.Time, t.Width, t.Tint, t.EndTint) = (0.4f, 0.5f, Color.Rgb(0xFFC933), Color.Rgb(0xEE4A43).WithAlpha(0)));
        // One turn around (-1, 2) with radius 1. It ends where it began and runs linearly, so the
        // repeat shows no jump or change of pace.
        world.Tweens.Value(0, MathF.Tau, 1, turn => comet.Position = new Vector3(-1 + MathF.Cos(turn), 2 + MathF.Sin(turn), 0)).With(Easing.Linear).Forever();

        var bolt = world.Create("bolt").Add<Line>();
        // A zigzag: x changes between 1.5 and 1.9 while y falls from 3.2 to 0.8.
        for (var i = 0; i < 7; i++) bolt.Points.Add(new Vector2(1.5f + i % 2 * 0.4f, 3.2f - i * 0.4f));
        (bolt.Width, bolt.EndWidth, bolt.Tint) = (0.25f, 0.02f, Color.Rgb(0x3F82F2));

        var canvas = world.Create("canvas");
        canvas.Add<Canvas>();
        canvas.Add<CanvasScaler>();
        var stream = world.Create("stream", canvas);
        stream.MakeRect().AnchoredPosition = new Vector2(-800, -350);
        // Speed and gravity are a hundred times those in the world, in keeping with canvas
        // positions that run to hundreds.
        stream.Add<ParticleSystem>(p => (p.View, p.Order, p.Data) = (DrawOrder.InterfaceView, 1, sparks with { Speed = new(200, 400), Gravity = new(0, -400) }));
        // The first king stays plain for comparison; each of the others changes one thing: tint,
        // grey or fill.
        for (var i = 0; i < 4; i++)
        {
            var model = world.Create("model", canvas);
            model.MakeRect().AnchoredPosition = new Vector2(i * 350 - 400, -450);
            var graphic = model.Add<SkeletonGraphic>(s => (s.Data, s.StartingAnimation) = (world.Services.Content.FindFigure("king"), "idle1"));
            if (i == 1) graphic.Tint = Color.Black;
            if (i == 2) graphic.Material = new Material { Grey = 1 };
            if (i == 3) graphic.Material = new Material { FillPhase = 0.6f };
        }

        void Emit(SceneObject item, float x, ParticleData data)
        {
            item.Position = new Vector3(x, 1, 0);
            item.Add<ParticleSystem>(p => p.Data = data);
        }
    }

    private static void Strip(World world, string name)
    {
        Backdrop(world);
        // Splits at the first slash, "knight/run" into "knight" and "run". The slash is required:
        // without it the range would end at -1 and throw.
        var (figure, animation) = (name[..name.IndexOf('/')], name[(name.IndexOf('/') + 1)..]);
        for (var i = 0; i < Moments; i++)
        {
            // Two rows of four, centred by the 1.5: x is -6.9, -2.3, 2.3 and 6.9, y is 0.8 and
            // then -4.
            var skeleton = Show(world, figure, animation, new Vector3((i % Columns - 1.5f) * 4.6f, i / Columns * -4.8f + 0.8f, 0));
            // An unknown figure or animation ends the strip after the first place, as there is no
            // length to divide.
            if (skeleton.Data?.FindAnimation(animation) is not { } played) return;
            // A loop's end looks like its start, so it is cut into eighths and the end left out.
            // Other animations are cut into sevenths, so that the eighth figure shows the very
            // end: 1.4 seconds give steps of 0.175 or 0.2.
            var time = played.Length * i / (played.Loops ? Moments : Moments - 1);
            // Only whole rounds are added, so the moment within the loop stays the same: a loop of
            // 0.8 seconds gets 3 rounds, 2.4 seconds.
            Advance(skeleton, played, played.Loops ? time + played.Length * MathF.Ceiling(WarmUp / played.Length) : time);
        }
    }

    /// <summary>Plays to a moment and stays there. A loop comes walking, so that it arrives where it stands now.</summary>
    private static void Advance(Skeleton skeleton, AnimationData animation, float time)
    {
        var place = skeleton.Object.Position;
        // Zero for what does not loop: such a figure is played on the spot.
        var speed = animation.Loops ? animation.Travel / 200 / animation.Length : 0;
        // Goes in small steps rather than one leap, so that loose parts can follow the motion. The
        // last step is only what is left: 0.02 seconds are two full steps and one of about 0.0033.
        for (var left = time; left > 0; left -= Step)
        {
            skeleton.Object.Position = place - new Vector3(left * speed, 0, 0);
            skeleton.Animate(Math.Min(Step, left));
            skeleton.BonePosition(0);
        }
        // The loop's last position still lies a short step behind, so the exact place is set again
        // before freezing.
        skeleton.Object.Position = place;
        skeleton.IsFrozen = true;
    }

    /// <summary>
    /// The ground line is a child of the figure's object, so it goes along when Advance moves that
    /// object. A figure that is not found leaves Data null and the loop off, which Strip checks
    /// afterwards.
    /// </summary>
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

    internal static void Backdrop(World world)
    {
        var line = world.Create("backdrop").Add<Line>();
        line.Points.AddRange([new Vector2(-30, 0), new Vector2(30, 0)]);
        (line.Width, line.EndWidth, line.Tint, line.Order) = (40, 40, Ground, -20000);
    }
}
