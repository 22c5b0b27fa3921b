using Varrow.Engine;
using Varrow.Game;

namespace Varrow.Workbench;

/// <summary>What lies over all screens: the cover with its hole, messages, rewards and hints.</summary>
public sealed class ShellScenes : SceneSet
{
    public ShellScenes()
    {
        Add("cover/focus", world => Focus(world, Alignment.Left, false));
        Add("cover/focus-round", world => Focus(world, Alignment.TopRight, true));
        Add("cover/close", world => MakeCover(world).startNewWorldFX(null));
        Add("cover/open", world => MakeCover(world).startOpenGameFX(null));
    }

    private static SceneObject Canvas(World world, int order = 0)
    {
        var canvas = world.Create("Canvas").Add<Canvas>(c => (c.Order, c.HasOwnOrder) = (order, true)).Object;
        canvas.Add<CanvasScaler>();
        return canvas;
    }

    /// <summary>Something to lie over.</summary>
    private static SceneObject Background(World world)
    {
        var canvas = Canvas(world);
        Kit.Area(canvas, Spot.Fill(-200)).Object.Add<Image>(i => i.Sprite = Kit.FindSprite("bg_plain_2_far"));
        return canvas;
    }

    private static TransitionFXController MakeCover(World world)
    {
        Background(world);
        return TransitionFXController.Template.Create(Canvas(world, 1000));
    }

    private static void Focus(World world, Alignment pointer, bool isRound)
    {
        var cover = MakeCover(world);
        var screen = Canvas(world, 1);
        Kit.Button(screen, new Spot(-300, -100, 330, 104), "UPGRADE", ButtonColor.Green);
        var target = Kit.SquareButton(screen, new Spot(200, -100, 128, 112), "icon_shop", "SHOP");
        cover.SetOverlayAlpha(0.33f);
        cover.FocusToTarget(target.Rect, pointer, isRound);
    }
}
