using System.Numerics;

namespace Varrow.Game;

/// <summary>The title over the whole cast, in front of the castle.</summary>
internal static class SplashScene
{
    /// <summary>Who stands where, on the canvas; from the back to the front.</summary>
    private static readonly (string Figure, string Animation, float X, float Y, bool FacesLeft)[] Cast =
    [
        ("hunter", "idle1", -805, -268, false), ("cannoneer", "idle1", 800, -268, true),
        ("knight", "idle1", -500, -285, false), ("lion", "idle1", 530, -285, true),
        ("witch", "idle1", -665, -325, false), ("musketeer", "idle1", 690, -325, true),
        ("king", "idle1", -195, -335, false), ("queen", "idle1", 195, -335, true),
        ("dryad", "idle1", -370, -350, false), ("duelist", "idle1", 350, -350, true),
        ("dog", "idle1", 440, -395, true),
    ];

    public static void Build()
    {
        var world = World.Current;
        var content = world.Services.Content;
        var camera = world.Create("Camera").Add<OrthoCamera>();
        Backgrounds.Plain.Create(world.Create("Background")).setFollowCamera(camera);
        var canvas = Kit.Screen("Canvas");
        Kit.Icon(canvas, new Spot(0, 60, 640, 640), "castle");
        foreach (var (figure, animation, x, y, facesLeft) in Cast)
        {
            var place = Kit.Area(canvas, new Spot(x, y, 0, 0), figure).Object;
            if (facesLeft) place.LocalScale = new Vector2(-1, 1);
            place.Add<SkeletonGraphic>(s => (s.Data, s.StartingAnimation) = (content.FindFigure(figure), animation));
        }
        canvas.Add<SceneLoader>();
        canvas.Add<SplashScreen>(splash =>
        {
            splash.gameBanner = Banner(canvas);
            splash.loadingHub = Kit.Progress(canvas, new Spot(0, -424, 900, 62, Align.Bottom));
            splash.txtLoadingProgress = Kit.Text(canvas, new Spot(0, -482, 900, 44, Align.Bottom), "", 34);
        });
    }

    private static SceneObject Banner(SceneObject canvas)
    {
        var banner = Kit.Area(canvas, new Spot(0, 330, 1170, 400, Align.Top), "Banner").Object;
        Kit.Icon(banner, Spot.Fill(), "title_banner");
        Kit.Text(banner, new Spot(0, -35, 700, 190), "VARROW", 150).Tint = KitColors.Yellow;
        return banner;
    }
}
