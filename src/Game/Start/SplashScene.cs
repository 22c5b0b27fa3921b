/*
 * Builds the splash scene from code: camera, background, castle, the cast with their shadows, and
 * last the title and the loading bar. Things are made from back to front, so the order of the
 * calls and of the Cast rows decides what covers what. SplashScreen is handed its banner, bar and
 * label here and drives them from then on.
 */
namespace Varrow.Game;

/// <summary>The title over the whole cast, in front of the castle.</summary>
internal static class SplashScene
{
    private const float FigureScale = 1.3f, ShadowWidth = 195, PetShadowWidth = 120, ShadowHeight = 34;

    /// <summary>Who stands where, on the canvas; from the back to the front.</summary>
    private static readonly (string Figure, float X, float Y, bool FacesLeft)[] Cast =
    [
        ("hunter", -805, -268, false), ("cannoneer", 845, -268, true),
        ("knight", -500, -285, false), ("lion", 520, -285, true),
        ("witch", -665, -325, false), ("musketeer", 680, -325, true),
        ("king", -195, -335, false), ("queen", 195, -335, true),
        ("dryad", -370, -350, false), ("duelist", 350, -350, true),
        ("dog", 440, -395, true),
    ];

    public static void Build()
    {
        var world = World.Current;
        var camera = world.Create("Camera").Add<OrthoCamera>();
        Backgrounds.Plain.Create(world.Create("Background")).setFollowCamera(camera);
        var canvas = Kit.Screen("Canvas");
        Kit.Icon(canvas, new Spot(0, 60, 640, 640), "castle");
        foreach (var (figure, x, y, facesLeft) in Cast)
        {
            // Only the dog gets the narrow shadow; the lion casts one as wide as a person's.
            Kit.Shadow(canvas, new Spot(x, y, figure == "dog" ? PetShadowWidth : ShadowWidth, ShadowHeight));
            Kit.Figure(canvas, x, y, figure, FigureScale, facesLeft);
        }
        // Has to be there before the splash starts: SplashScreen reads SceneLoader.Instance
        // without a null check.
        canvas.Add<SceneLoader>();
        canvas.Add<SplashScreen>(splash =>
        {
            // These three are null until set here, and SplashScreen.Load uses them from its first
            // step.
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
