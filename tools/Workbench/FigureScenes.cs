using System.Numerics;

namespace Varrow.Workbench;

/// <summary>The contact sheet: every figure that moves, in every skin.</summary>
public sealed class FigureScenes : SceneSet
{
    private const int Columns = 13, Rows = 5;
    private const float Scale = 0.42f;

    /// <summary>The first that a figure has is how it stands.</summary>
    private static readonly string[] Stances = ["idle1", "idle", "skillIdle", "run"];

    public FigureScenes() => Add("figures", Show);

    private static void Show(World world)
    {
        AnimationScenes.Backdrop(world);
        var looks = (from figure in world.Services.Content.Figures
                     let stance = Array.Find(Stances, figure.HasAnimation)
                     where stance != null && !figure.Name.StartsWith("fx", StringComparison.Ordinal)
                     orderby figure.Frame.Max.Y - figure.Frame.Min.Y descending, figure.Name
                     from skin in figure.Skins
                     select (figure, stance, skin.Name)).ToList();
        for (var i = 0; i < looks.Count; i++)
        {
            var (figure, stance, skin) = looks[i];
            var item = world.Create($"{figure.Name} {skin}");
            item.Position = new Vector3((i % Columns - (Columns - 1) / 2f) * 1.45f, 5.2f - (i / Columns + 1) * 10.4f / Rows, 0);
            item.Scale = new Vector2(Scale);
            item.Add<Skeleton>(s => (s.Data, s.InitialSkin, s.StartingAnimation) = (figure, skin, stance));
        }
    }
}
